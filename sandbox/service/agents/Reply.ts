import { randomUUID } from 'node:crypto';
import type {
  AiReplyLinks,
  TypedReply,
} from '../../../ui/platform/services/aiAgents/aiAgentRecords';
import { now } from '../clock';
import type { Answer, Work } from './Answer';

export const REPLIES = '/ui/ai/agents/response';
export const SESSIONS = '/ui/ai/agents/sessions';

/** A chat agent's reply, complete or still being written. */
export class Reply {
  readonly key = randomUUID();
  readonly created_at = now().toString();
  status = 'STREAMING_MESSAGE';
  /** While the reply is being written, the part written so far. */
  message: string | TypedReply = '';
  /** `undefined` until the reply is complete. */
  answer?: Answer;
  /** How the user has responded to the reply. */
  input?: { action: string; data: unknown };
  /** The reply that replaces this one, or that will contain the result of the work announced here. */
  next?: Reply;
  /** Writes the next piece of the reply. */
  timer?: NodeJS.Timeout;

  /** `work` is called again and again until it returns the answer. */
  constructor(
    readonly session_id: string,
    public work?: Work,
  ) {}

  get isDone() {
    return ['OK', 'ERROR', 'REDIRECT'].includes(this.status);
  }

  finish(answer: Answer, next?: Reply) {
    this.stop();
    this.answer = answer;
    this.next = next;
    this.status = toStatus(answer);
    this.message = answer.message;
    if (typeof answer.message === 'string' || !next) return;
    const response = { ...(answer.message.response as object), response_url: next.address };
    this.message = { ...answer.message, response, next_response_key: next.key };
  }

  /** Ends the reply with an error message. */
  fail(message: string) {
    this.stop();
    this.message = message;
    this.status = 'ERROR';
  }

  stop() {
    clearTimeout(this.timer);
    this.work = undefined;
  }

  get address() {
    return `${REPLIES}/${this.key}`;
  }

  /** The response to requests for this reply. */
  describe() {
    const { status, session_id, key, message, answer, links } = this;
    return {
      status,
      session_id,
      message_key: key,
      sources: answer?.sources ?? [],
      message: { ...(typeof message === 'string' ? { response: message } : message), uuid: key },
      _links: status === 'REDIRECT' ? { redirect_url: this.next?.address } : links,
    };
  }

  /** The addresses for the user's response, if the reply waits for one. */
  get links(): AiReplyLinks {
    const actions = `${SESSIONS}/${this.session_id}/actions`;
    if (this.status !== 'WAITING_CONFIRMATION') return {};
    return {
      accept: `${actions}/accept`,
      reject: `${actions}/reject`,
      ...(this.answer?.onInstructions && { custom_action: `${actions}/custom_action` }),
    };
  }
}

function toStatus({ onAccept, onContext, onExecute, external, redirect }: Answer) {
  if (onAccept) return 'WAITING_CONFIRMATION';
  if (onContext) return 'WAITING_CONTEXT_SYNC';
  if (onExecute) return 'WAITING_SYNC_EXEC';
  if (external) return 'WAITING_EXTERNAL_SYNC';
  return redirect ? 'REDIRECT' : 'OK';
}
