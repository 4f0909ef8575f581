import { randomUUID } from 'node:crypto';
import { settingsOf } from '../data/users';
import { notFound, Refusal } from '../refusals';
import type { Answer, Asker, Work } from './Answer';
import type { Agent } from './agents';
import { Reply } from './Reply';
import { addEntry, hasReply, replaceReply, type Talk } from './Talk';

/** An event that the socket sends while a reply is being written, and after it. */
export interface AgentEvent {
  status: 'STREAMING_RESPONSE' | 'RECOMMENDING';
  /** The event's data, as JSON. */
  message: string;
  message_key: string;
}

const THINKING_MS = 300;
const PIECE_MS = 40;
/** Cuts a streamed reply into pieces, also in the middle of a word. */
const PIECE = /.{1,24}/gsu;

/** The conversations between users and the assistant's chat agents. */
export class AgentTalks {
  private readonly talks = new Map<string, Talk>();
  private readonly replies = new Map<string, { reply: Reply; talk: Talk }>();

  constructor(private readonly publish: (account_id: number, event: AgentEvent) => void) {}

  /** The user's conversation with the agent, created at the first request. */
  open(asker: Asker, agent: Agent) {
    const { account_id } = asker.person;
    const id = `${account_id} ${agent.id}`;
    const known = this.talks.get(id);
    if (known) return known;
    const isStreamed = settingsOf(asker.person).toggles.includes('NAVIX_AI_AGENT_STREAMING');
    const talk: Talk = {
      account_id,
      agent_id: agent.id,
      isStreamed,
      session_id: randomUUID(),
      entries: [],
    };
    this.talks.set(id, talk);
    agent.begin?.(asker, talk, (work, question) => this.workOn(talk, work, question));
    return talk;
  }

  /** Finds a reply to the user. Replies to other users count as not found. */
  find({ person }: Asker, isWanted: (reply: Reply) => boolean) {
    const found = [...this.replies.values()].find(
      ({ reply, talk }) => talk.account_id === person.account_id && isWanted(reply),
    );
    if (!found) throw notFound('This reply');
    return found;
  }

  /** Refuses a message while a reply of the session is being written or waits for the user. */
  checkSession(talk: Talk) {
    const isBusy = [...this.replies.values()].some(
      ({ reply }) => reply.session_id === talk.session_id && !reply.isDone,
    );
    if (!isBusy) return;
    const message = 'Session is not in a state to receive messages';
    throw new Refusal(400, { errors: [{ code: 400, message }] });
  }

  /** Starts the reply to what the user has written, or done in a session. */
  answer(talk: Talk, answer: Answer, { question = '', session_id = talk.session_id } = {}) {
    const reply = this.createReply(talk, session_id);
    if (question) addEntry(talk, { text: question, key: reply.key });
    addEntry(talk, { reply });
    this.write(talk, reply, answer);
    return reply;
  }

  /** Adds a question to which the agent is still working on the answer. */
  workOn(talk: Talk, work: Work, question: string) {
    const reply = this.createReply(talk, talk.session_id, work);
    addEntry(talk, { text: question, key: reply.key });
    addEntry(talk, { reply });
  }

  /** Continues a reply that had to wait for data from the page. */
  goOn(talk: Talk, reply: Reply, answer: Answer) {
    reply.status = 'STREAMING_MESSAGE';
    reply.message = '';
    this.write(talk, reply, answer);
  }

  private createReply(talk: Talk, session_id: string, work?: Work) {
    const reply = new Reply(session_id, work);
    this.replies.set(reply.key, { reply, talk });
    return reply;
  }

  /** Writes a text in pieces if streaming is enabled for the user, and any other reply all at once. */
  private write(talk: Talk, reply: Reply, answer: Answer) {
    const { message, redirect } = answer;
    const isInPieces = talk.isStreamed && typeof message === 'string';
    const pieces = isInPieces ? [...(message.match(PIECE) ?? [])] : [];
    const goOn = () => {
      const piece = pieces.shift();
      if (piece) {
        reply.message += piece;
        this.tell(talk, 'STREAMING_RESPONSE', reply, { response: piece });
        reply.timer = setTimeout(goOn, PIECE_MS);
      } else if (redirect) {
        const next = this.createReply(talk, reply.session_id);
        this.write(talk, next, redirect);
        replaceReply(talk, reply, next);
        reply.finish(answer, next);
      } else {
        this.finish(talk, reply, answer);
      }
    };
    reply.timer = setTimeout(goOn, THINKING_MS);
  }

  private finish(talk: Talk, reply: Reply, answer: Answer) {
    const next = answer.next && this.createReply(talk, reply.session_id, answer.next);
    reply.finish(answer, next);
    // A reply that only announces work is replaced with the one that will contain the work's result.
    if (next && isAsync(answer)) replaceReply(talk, reply, next);
  }

  private tell(
    { account_id }: Talk,
    status: AgentEvent['status'],
    { key }: Reply,
    message: object,
  ) {
    this.publish(account_id, { status, message: JSON.stringify(message), message_key: key });
  }

  /** Sends suggestions for the next question if the conversation ends with a finished reply. */
  recommend(talk: Talk, suggestions: string[]) {
    const last = talk.entries.at(-1);
    if (!last || !('reply' in last) || !last.reply.isDone) return;
    // Waits a moment, since a page that has just opened may not listen to the socket yet.
    setTimeout(() => this.tell(talk, 'RECOMMENDING', last.reply, { suggestions }), THINKING_MS);
  }

  /** Completes the reply if the work behind it has ended. */
  update(asker: Asker, { reply, talk }: { reply: Reply; talk: Talk }) {
    const answer = reply.work?.(asker);
    if (!answer) return;
    if (!hasReply(talk, reply)) addEntry(talk, { reply });
    this.finish(talk, reply, answer);
  }

  updateAll(asker: Asker, talk: Talk) {
    for (const known of this.replies.values()) if (known.talk === talk) this.update(asker, known);
  }

  /** Clears the conversation, and stops replies that aren't finished. */
  forget(talk: Talk) {
    talk.entries = [];
    for (const [key, { reply, talk: other }] of this.replies) {
      if (other !== talk) continue;
      reply.stop();
      this.replies.delete(key);
    }
  }

  stopAll() {
    for (const talk of this.talks.values()) this.forget(talk);
    this.talks.clear();
  }
}

const isAsync = ({ message }: Answer) =>
  typeof message === 'object' && message.type === 'async_response';
