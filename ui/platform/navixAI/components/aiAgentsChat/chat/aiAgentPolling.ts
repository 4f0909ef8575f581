import { createCorrelationId } from '../../../../services/aiAgents/AiAgentsService';
import type {
  AiAgentMessage,
  AiReplyLinks,
  AiReplyRecord,
  TypedReply,
} from '../../../../services/aiAgents/aiAgentRecords';

const SESSIONS = '/ui/ai/agents/sessions';
const RESPONSES = '/ui/ai/agents/response';

export const toResponseAddress = (key: string) => `${RESPONSES}/${encodeURIComponent(key)}`;

const toActionAddress = ({ session_id = '' }: AiReplyRecord, action: string) =>
  `${SESSIONS}/${encodeURIComponent(session_id)}/actions/${action}`;
const toSyncAddress = (id = '') => `${toResponseAddress(id)}/sync`;

const findContextLinks = ({ session_id }: AiReplyRecord) => ({ sync: toSyncAddress(session_id) });
const findNoLinks = () => ({});

/** The addresses to which an answer to a reply is sent, by the reply's status. */
const LINKS: Record<string, (reply: AiReplyRecord) => AiReplyLinks> = {
  WAITING_CONFIRMATION: (reply) => ({
    accept: toActionAddress(reply, 'accept'),
    reject: toActionAddress(reply, 'reject'),
  }),
  WAITING_SYNC_EXEC: (reply) => ({ sync: toActionAddress(reply, 'sync_execution') }),
  WAITING_EXTERNAL_SYNC: ({ message_key }) => ({ polling_url: toSyncAddress(message_key) }),
  WAITING_CONTEXT_SYNC: findContextLinks,
  WAITING_UI_SYNC: findContextLinks,
  OK: findNoLinks,
  ERROR: findNoLinks,
  STREAMING_MESSAGE: findNoLinks,
  REDIRECT: findNoLinks,
};

/** Replaces an agent's reply that isn't valid JSON. */
const UNREADABLE: TypedReply = { response: '', uuid: '-1' };

interface TimerHolder {
  current?: ReturnType<typeof setTimeout>;
}

/** Settings and helpers for requesting replies. Times are in ms. */
export const AI_AGENT_POLLING = {
  MAX_ATTEMPTS: 60,
  POLLING_INTERVAL: 2000,
  POLLING_STREAMING_INTERVAL: 30_000,
  OUTAGE_INTERVAL: 10_000,
  /** How long replies that may take some time are requested at short intervals. */
  QUICK_PERIOD: 60_000,
  /** Text that comes in pieces has probably ended after such a pause. */
  TEXT_PAUSE: 1000,
  FEATURE_TOGGLE: 'NAVIX_AI_AGENT_STREAMING',

  /** The reply with its links, or `undefined` if its status isn't known. */
  toSessionLinks(reply: AiReplyRecord) {
    const findLinks = isOneOf(reply.status, Object.keys(LINKS)) && LINKS[reply.status as string];
    return findLinks ? { ...reply, _links: { ...reply._links, ...findLinks(reply) } } : undefined;
  },

  /**
   * Wraps a request for an AI agent's reply so that it is sent after a delay. If the chat stops requesting
   * the reply meanwhile, nothing is sent, and the promise never settles.
   */
  createDelayedCaller:
    (timer: TimerHolder, isStopped: () => boolean) =>
    <Args extends unknown[], Answer>(request: (...args: Args) => Promise<Answer>) =>
    (delay: number, ...args: Args) => {
      if (!delay) return request(...args);
      return new Promise<Answer>((resolve, reject) => {
        timer.current = setTimeout(() => {
          if (!isStopped()) request(...args).then(resolve, reject);
        }, delay);
      });
    },

  isOneOf,

  parseAgentMessage(value: string | TypedReply): TypedReply {
    if (typeof value !== 'string') return value;
    try {
      return JSON.parse(value);
    } catch (error) {
      console.error(error);
      return UNREADABLE;
    }
  },

  findLastUserMessage: (messages: readonly AiAgentMessage[]) =>
    messages.findLast(({ sender }) => sender === 'user'),

  newCorrelationId: () => createCorrelationId(),
};

function isOneOf<Value>(value: Value | undefined, list: readonly Value[]) {
  return value ? list.includes(value) : false;
}
