import { randomUUID } from 'node:crypto';
import type {
  AiReplyLinks,
  TypedReply,
} from '../../../ui/platform/services/aiAgents/aiAgentRecords';
import { now } from '../clock';
import type { Answer, Work } from './Answer';

export const REPLIES = '/ui/ai/agents/response';
export const SESSIONS = '/ui/ai/agents/sessions';

/** An agent's reply on its way to the person, or there. */
export class Reply {
  readonly key = randomUUID();
  readonly created_at = now().toString();
  status = 'STREAMING_MESSAGE';
  /** While it is being written, what there is of it. */
  message: string | TypedReply = '';
  /** Absent until it is whole. */
  answer?: Answer;
  /** What the person has answered. */
  input?: { action: string; data: unknown };
  /** What the agent says later on. */
  next?: Reply;
  /** Runs while it is being written. */
  timer?: NodeJS.Timeout;

  /** In a session, an agent does one thing after the other. Work is asked for its answer by and by. */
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

  /** Nothing more comes of it. */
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

  /** As it stands at its own address. */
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

  /** Where the person's answer goes. */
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
