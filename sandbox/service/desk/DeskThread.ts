/*
 * Keeps one user's conversation in memory and plays the support agent's side of it. A user's
 * message is stored at once, while its answer is queued as timed steps, whose entries are stored
 * first and then passed to the `tell` callback. The queued steps share the current agent and the
 * time of the last entry, and since they run one by one, the answers to quick messages don't mix.
 * Ending the conversation aborts the pauses, and with them the answers.
 */
import { randomUUID } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import { Temporal } from 'temporal-polyfill';
import type {
  ChatEntry,
  MessageContent,
  SupportAgent,
  SupportAttachment,
  SupportEvent,
  SupportMessage,
} from '../../../ui/platform/app/common/supportPanel/supportChat/SupportChatClient';
import { now } from '../clock';
import type { Language } from '../data/languages';
import { type DeskStep, findAnswer } from './deskAnswers';
import { MARA, TOM } from './deskPeople';
import { createPast } from './pastTalks';

/** How long the support agent waits before writing, in ms. `WRITING` is how long the writing takes. */
const THINKING = 500;
const WRITING = 1500;
const PAGE_SIZE = 25;

/**
 * What the listeners hear about. Typing has no entry, as it isn't part of the stored conversation.
 */
export type DeskNews =
  | { event: 'message'; entry: SupportMessage }
  | { event: 'event'; entry: SupportEvent }
  | { event: 'agentTypingStarted' | 'agentTypingEnded' };

/** The conversation between a user and the support. */
export class DeskThread {
  customer: Record<string, string> = {};
  private readonly entries: ChatEntry[];
  private agent: SupportAgent | null = null;
  private lastMoment: Temporal.Instant;
  /** The support agent's tasks run one after the other. */
  private work = Promise.resolve();
  private readonly ending = new AbortController();

  constructor(
    private readonly language: Language,
    private readonly tell: (news: DeskNews) => void,
  ) {
    // The past is built back from this same moment, so all of it is earlier than the first new
    // entry.
    this.lastMoment = now();
    this.entries = createPast(this.lastMoment, language);
  }

  /** A page of the chat's entries before the given one, the latest first. */
  list(before?: string) {
    // The first 350 entries give 325 to 349 as the first page, and the id of entry 325 then gives
    // 300 to 324. An unknown id counts as position 0, which gives an empty page.
    const end = before === undefined ? this.entries.length : this.find(before);
    return this.entries.slice(Math.max(0, end - PAGE_SIZE), end).reverse();
  }

  describe() {
    return { messages: this.list(), inboxAssignee: this.agent };
  }

  /** Adds a user's chat message, unless it was added before: clients repeat it if they got no response. */
  take(id: string, messageContent: MessageContent, attachments: readonly SupportAttachment[]) {
    // Events have no direction, so only messages are compared. A repeated message returns the
    // stored one and must not queue a second answer.
    const known = this.entries.find(
      (entry): entry is SupportMessage => 'direction' in entry && entry.idOnExternalPlatform === id,
    );
    if (known) return { message: known, isNew: false };
    const message = this.add({
      idOnExternalPlatform: id,
      direction: 'inbound',
      messageContent,
      attachments,
    });
    const { postback, text } = messageContent.payload ?? {};
    // A pressed button's postback wins over its label, because topics such as "absence" only match
    // the postback. Without any text the words are empty, which leads to the last topic.
    const words = postback || (typeof text === 'string' ? text : '');
    this.do(() => this.answer(words));
    return { message, isNew: true };
  }

  /** Sends a message of the support agent that isn't a reply to the user. */
  say(text: string) {
    this.agent ??= MARA;
    this.tellMessage({ type: 'TEXT', payload: { text } });
  }

  /**
   * The signal stays aborted, so the current pause and all later ones reject. Each queued answer
   * begins with a pause and therefore adds nothing more.
   */
  end() {
    this.ending.abort();
  }

  private do(task: () => Promise<void>) {
    // The catch keeps the chain resolved. Otherwise one failed task would make all later ones be
    // skipped.
    this.work = this.work.then(task).catch((error) => {
      if (!this.ending.signal.aborted) console.error(error);
    });
  }

  private async answer(words: string) {
    if (!this.agent) {
      await this.pause(THINKING);
      this.change(MARA);
    }
    for (const step of findAnswer(words, this.language)) await this.carryOut(step);
  }

  private async carryOut(step: DeskStep) {
    await this.pause(THINKING);
    if ('passOn' in step) {
      this.tellEvent({ type: 'QUEUE_CHANGED', context: { initiator: { type: 'user' } } });
      await this.pause(WRITING);
      // The two agents take turns: Mara hands over to Tom, and Tom to Mara.
      this.change(this.agent === TOM ? MARA : TOM);
    } else if ('leave' in step) {
      this.change(null);
    } else {
      this.tell({ event: 'agentTypingStarted' });
      await this.pause(WRITING);
      this.tell({ event: 'agentTypingEnded' });
      this.tellMessage(step.content, step.files);
    }
  }

  private pause(time: number) {
    return wait(time, undefined, { signal: this.ending.signal });
  }

  private change(inboxAssignee: SupportAgent | null) {
    // Has to be read before the agent is replaced, as the event names both.
    const previousInboxAssignee = this.agent;
    this.agent = inboxAssignee;
    this.tellEvent({ type: 'AGENT_CHANGED', data: { inboxAssignee, previousInboxAssignee } });
  }

  private tellEvent(event: Omit<SupportEvent, 'id' | 'createdAt'>) {
    this.tell({ event: 'event', entry: this.add<SupportEvent>(event) });
  }

  private tellMessage(messageContent: MessageContent, files: readonly string[] = []) {
    const attachments = files.map((fileName) => ({
      id: randomUUID(),
      fileName,
      friendlyName: fileName,
      url: `/sandbox/desk/files/${encodeURIComponent(fileName)}`,
    }));
    const entry = this.add<SupportMessage>({
      direction: 'outbound',
      authorUser: this.agent,
      messageContent,
      attachments,
    });
    this.tell({ event: 'message', entry });
  }

  /** Adds an entry to the support chat. No two entries have the same time. */
  private add<Entry extends ChatEntry = SupportMessage>(entry: Omit<Entry, 'id' | 'createdAt'>) {
    // Two entries within the same millisecond get times 1 ms apart, and a clock that was set back
    // can't break the order.
    const next = this.lastMoment.add({ milliseconds: 1 });
    this.lastMoment = Temporal.Instant.compare(now(), next) > 0 ? now() : next;
    const createdAt = this.lastMoment.toString({ smallestUnit: 'millisecond' });
    const whole = { ...entry, id: randomUUID(), createdAt } as Entry;
    this.entries.push(whole);
    return whole;
  }

  private find(id: string) {
    return Math.max(
      0,
      this.entries.findIndex((entry) => entry.id === id),
    );
  }
}
