import type { Request } from 'express';
import type {
  AiReplySource,
  TypedReply,
} from '../../../ui/platform/services/aiAgents/aiAgentRecords';
import type { Employee } from '../data/employees';
import { type Language, languageOf, type Text } from '../data/languages';
import { getSignedIn } from '../people';
import type { Service } from '../Service';

/** Who talks to an agent. All is looked up, and done, in their name. */
export interface Asker {
  service: Service;
  request: Request;
  person: Employee;
  language: Language;
  /** A text in their language, with values in the place of its `{names}`. */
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

/** Looks whether there is an answer yet. */
export type Work = (asker: Asker) => Answer | undefined;

/** What an agent answers with. */
export interface Answer {
  /** Markdown, or a reply of another kind. */
  message: string | TypedReply;
  sources?: AiReplySource[];
  /** The reply waits for the person. What can't be done is refused, and the reply waits on. */
  onAccept?(asker: Asker, payload: unknown): Answer;
  /** What buttons of the reply's own ask for. */
  onInstructions?(asker: Asker, instructions: string): Answer;
  /** The page first has to tell what `message` asks for. */
  onContext?(asker: Asker, context: Record<string, unknown>): Answer;
  /** The page first has to start the work, by sending `message` back. */
  onExecute?(asker: Asker, message: unknown): Answer;
  /** Somebody outside is asked first. */
  external?: Work;
  /** What follows when the work is done that `message` tells of. */
  next?: Work;
  /** Another agent's answer, which comes in place of this one. */
  redirect?: Answer;
}
