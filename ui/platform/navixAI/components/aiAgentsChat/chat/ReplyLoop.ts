import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { isUnanswered } from '../../../../core/http/isUnanswered';
import { BASE_URL, isServiceAddress } from '../../../../core/http/serviceAddress';
import { isPlainObject } from '../../../../runtime/objects/objectUtils';
import { getResponse, postAgentAction } from '../../../../services/aiAgents/AiAgentsService';
import {
  type AiAgentErrorName,
  reportAiAgentError,
} from '../../../../services/aiAgents/aiAgentErrors';
import type {
  AiAgentMessage,
  AiReplyLinks,
  AiReplyRecord,
} from '../../../../services/aiAgents/aiAgentRecords';
import { findRestPath } from '../../../../services/aiAgents/findRestPath';
import { parseReply, readReplyText } from '../../../../services/aiAgents/readReplyText';
import { AI_AGENT_POLLING, toResponseAddress } from './aiAgentPolling';
import { answerContext } from './answerContext';
import './texts';

const {
  MAX_ATTEMPTS,
  POLLING_INTERVAL,
  POLLING_STREAMING_INTERVAL,
  OUTAGE_INTERVAL,
  QUICK_PERIOD,
  TEXT_PAUSE,
  FEATURE_TOGGLE,
} = AI_AGENT_POLLING;
/** After this many requests without a response, the chat shows a warning and requests less often. */
const SHORT_OUTAGE = 3;

interface ReplyLoopOptions {
  /** The chat's message that shows the agent's reply. */
  message: AiAgentMessage;
  /** The address from which the agent's reply is requested. */
  url?: string;
  agentId?: string;
  onChange(changes: Partial<AiAgentMessage>): void;
  onEnd(): void;
}

/**
 * Requests a reply until it is complete, waits for the user or has failed, one request at a time. It handles
 * every outcome itself.
 */
export class ReplyLoop {
  private message: AiAgentMessage;
  private url = '';
  private readonly timer: { current?: ReturnType<typeof setTimeout> } = {};
  private isStopped = false;
  private isAsking = false;
  private startedAt = Date.now();
  private attempts: number;
  private outages = 0;
  private hops = 0;
  private lastTextAt = Number.NEGATIVE_INFINITY;

  constructor(private readonly options: ReplyLoopOptions) {
    this.message = options.message;
    this.attempts = this.mayTakeLong ? 0 : 1;
  }

  start() {
    const { url } = this.options;
    if (url) this.goTo(url);
    else this.fail('MISSING_RESPONSE_URL');
  }

  /** Stops requesting the reply. Responses that still arrive are ignored. */
  stop() {
    this.isStopped = true;
    clearTimeout(this.timer.current);
  }

  /** Called for each piece of a reply from the socket. While pieces arrive, the reply isn't requested. */
  handleText(key: string) {
    if (key !== this.message.key) return;
    this.lastTextAt = Date.now();
    if (!this.isAsking) this.ask(TEXT_PAUSE);
  }

  /** Called when the socket is lost. The rest of the reply's text has to be requested. */
  handleLoss() {
    const wasComing = Date.now() - this.lastTextAt <= TEXT_PAUSE;
    this.lastTextAt = Number.NEGATIVE_INFINITY;
    if (wasComing && !this.isAsking) this.ask(0);
  }

  private readonly askLater = AI_AGENT_POLLING.createDelayedCaller(
    this.timer,
    () => this.isStopped,
  )((url: string) => {
    this.isAsking = true;
    return getResponse(url);
  });

  private ask(delay: number) {
    clearTimeout(this.timer.current);
    this.askLater(delay, this.url)
      .then((record) => {
        if (this.isStopped) return undefined;
        this.outages = 0;
        if (this.message.isDelayed) this.change({ isDelayed: false });
        return this.handleReply(record);
      })
      .catch((error) => this.handleFailure(error));
  }

  /** Requests the reply from another address. Fails after too many addresses, which may be a circle. */
  private goTo(url: string) {
    if (url === this.url) {
      this.wait();
      return;
    }
    this.hops += 1;
    if (this.hops > MAX_ATTEMPTS || !isReplyAddress(url)) {
      this.fail('REDIRECT_FAILED');
      return;
    }
    this.url = url;
    this.ask(0);
  }

  private wait() {
    this.isAsking = false;
    const pause = Date.now() - this.lastTextAt;
    if (pause < TEXT_PAUSE) {
      this.ask(TEXT_PAUSE - pause);
    } else if (!this.mayTakeLong) {
      this.askCounted(POLLING_INTERVAL);
    } else if (Date.now() - this.startedAt < QUICK_PERIOD) {
      this.ask(POLLING_INTERVAL);
    } else {
      this.askCounted(POLLING_STREAMING_INTERVAL);
    }
  }

  private askCounted(delay: number) {
    this.attempts += 1;
    if (this.attempts > MAX_ATTEMPTS) this.fail('POLLING_TIMEOUT');
    else this.ask(delay);
  }

  private get mayTakeLong() {
    return this.message.status === 'MESSAGE_BLOCKING' || User.isToggleEnabled(FEATURE_TOGGLE);
  }

  private async handleReply(record: AiReplyRecord | null) {
    const reply = record && AI_AGENT_POLLING.toSessionLinks(record);
    const key = reply?.message_key;
    // The socket delivers the reply's text under this key.
    if (key && key !== this.message.key) this.change({ key });
    switch (reply?.status) {
      case 'OK':
        return this.finish(reply);
      case 'ERROR': {
        const text = readReplyText(reply.message);
        return this.fail('AGENT_ERROR', undefined, typeof text === 'string' ? text : '');
      }
      case 'WAITING_CONFIRMATION':
        return this.end({
          ...this.read(reply),
          text: readReplyText(reply.message) || localize('navixAI.pleaseConfirmAction'),
          status: 'USER_CONFIRMING',
        });
      case 'WAITING_SYNC_EXEC': {
        const { _links } = await postAgentAction(
          reply._links.sync ?? '',
          parseReply(reply.message),
          key,
        );
        return this.isStopped ? undefined : this.goTo(_links.message);
      }
      case 'WAITING_CONTEXT_SYNC':
      case 'WAITING_UI_SYNC':
        await answerContext(reply, this.message);
        return this.isStopped ? undefined : this.wait();
      case 'WAITING_EXTERNAL_SYNC':
        return this.goTo(reply._links.polling_url ?? '');
      case 'REDIRECT': {
        const { redirect_url } = reply._links;
        return redirect_url ? this.goTo(redirect_url) : this.fail('REDIRECT_FAILED');
      }
      default:
        return this.wait();
    }
  }

  private read({ message, sources, _links }: AiReplyRecord & { _links: AiReplyLinks }) {
    return {
      text: readReplyText(message),
      actions: _links,
      sources: Array.isArray(sources) ? sources : [],
    };
  }

  /** Stops requesting a complete reply. If it only announces a later result, requests this result. */
  private finish(reply: AiReplyRecord & { _links: AiReplyLinks }) {
    const answer = this.read(reply);
    const next = findLongReply(answer.text);
    if (!next) return this.end({ ...answer, status: 'AGENT_COMPLETED' });
    const isNew = next !== this.message.key || this.message.status !== 'MESSAGE_BLOCKING';
    if (isNew) {
      this.change({ ...answer, status: 'MESSAGE_BLOCKING', key: next });
      this.startedAt = Date.now();
      this.attempts = 0;
    }
    return this.goTo(toResponseAddress(next));
  }

  /** Repeats the request for a reply after an outage, which does no harm. After other errors, gives up. */
  private handleFailure(error: unknown) {
    if (this.isStopped) return;
    if (!isUnanswered(error)) {
      this.fail('POLLING_FETCH_FAILED', error);
      return;
    }
    this.isAsking = false;
    this.outages += 1;
    const isDelayed = this.outages >= SHORT_OUTAGE;
    if (isDelayed && !this.message.isDelayed) this.change({ isDelayed });
    this.ask(isDelayed ? OUTAGE_INTERVAL : POLLING_INTERVAL);
  }

  /** Errors from the agent itself are final. After all others, the user can request the reply again. */
  private fail(name: AiAgentErrorName, error?: unknown, reason = '') {
    const { agentId } = this.options;
    const { url } = this;
    const { status, text } = this.message;
    const isOver = name === 'AGENT_ERROR' || !url;
    this.end({
      text: reason.trim()
        ? reason
        : localize(isOver ? 'navixAI.errors.internalServer' : 'navixAI.answerNotReceived'),
      status: 'ERROR',
      isDelayed: false,
      awaited: isOver ? undefined : { url, status, text },
    });
    reportAiAgentError(name, agentId, error, { messageId: this.message.id });
  }

  private end(changes: Partial<AiAgentMessage>) {
    this.stop();
    this.change(changes);
    this.options.onEnd();
  }

  private change(changes: Partial<AiAgentMessage>) {
    this.message = { ...this.message, ...changes };
    this.options.onChange(changes);
  }
}

/** Whether an address from an agent belongs to the service. Others would get the user's session. */
function isReplyAddress(url: string) {
  if (!/^https?:/i.test(url)) return Boolean(findRestPath(url));
  const { pathname } = new URL(url);
  const isBelow = pathname.startsWith(`${BASE_URL}/`);
  return isServiceAddress(url) && isBelow && Boolean(findRestPath(pathname.slice(BASE_URL.length)));
}

/** The key under which the result of a long-running reply can be requested. */
export function findLongReply(text: AiAgentMessage['text']) {
  if (!isPlainObject(text) || text.type !== 'async_response') return undefined;
  const isAwaited = isPlainObject(text.response) && text.response.requires_polling === true;
  return isAwaited && text.next_response_key ? String(text.next_response_key) : undefined;
}
