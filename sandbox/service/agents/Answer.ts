import type { Request } from 'express';
import type {
  AiReplySource,
  TypedReply,
} from '../../../ui/platform/services/aiAgents/aiAgentRecords';
import type { Employee } from '../data/employees';
import { type Language, languageOf, type Text } from '../data/languages';
import { getSignedIn } from '../people';
import type { Service } from '../Service';

/** The user who talks to a chat agent. Data is read and changed with this user's rights. */
export interface Asker {
  service: Service;
  request: Request;
  person: Employee;
  language: Language;
  /** A text in the user's language, with values in place of its `{names}`. */
  say(text: Text, values?: Record<string, string | number>): string;
}

export function getAsker(service: Service, request: Request): Asker {
  const language = languageOf(request);
  const { format } = new Intl.NumberFormat(language);
  const write = (value: string | number) => (typeof value === 'number' ? format(value) : value);
  return {
    service,
    request,
    language,
    person: getSignedIn(service, request),
    say: (text, values = {}) =>
      text[language].replace(/\{(\w+)\}/g, (found, name) => write(values[name] ?? found)),
  };
}

/** Work for an answer that takes a while. Returns `undefined` until the answer is ready. */
export type Work = (asker: Asker) => Answer | undefined;

/** A chat agent's answer, and what happens once the user or the page responds to it. */
export interface Answer {
  /** The content of the agent's answer: markdown, or a reply of another kind. */
  message: string | TypedReply;
  sources?: AiReplySource[];
  /** Does what the answer suggests once the user accepts it. If this fails, the user can accept it again. */
  onAccept?(asker: Asker, payload: unknown): Answer;
  /** Handles the reply's custom buttons, which send `instructions`. */
  onInstructions?(asker: Asker, instructions: string): Answer;
  /** Set if the agent needs data from the page, which `message` requests, before it can answer. */
  onContext?(asker: Asker, context: Record<string, unknown>): Answer;
  /**
   * Starts work, such as planning next year's staffing. The service first sends `message` to the client, and
   * the work starts once the client has sent it back.
   */
  onExecute?(asker: Asker, message: unknown): Answer;
  /** Set if the answer comes from another service, which has to be requested first. */
  external?: Work;
  /** The work that `message` announces, such as a long calculation. Its answer becomes the next reply. */
  next?: Work;
  /** Another agent's answer, which replaces this one. */
  redirect?: Answer;
}
