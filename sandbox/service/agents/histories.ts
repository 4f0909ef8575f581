/*
 * Gives new conversations some content before the user writes. One function runs the intents'
 * example questions through `answerQuestion` and stores them with finished replies under past
 * times; the other hands a long job to the `workOn` callback.
 */
import { now } from '../clock';
import { text } from '../data/languages';
import type { Answer, Asker, Work } from './Answer';
import { answerQuestion } from './answerQuestion';
import { intents } from './intents';
import { reportStaffing, workFor } from './intents/jobs';
import { Reply } from './Reply';
import { addEntry, type Talk } from './Talk';

/** The number of questions with which a sample conversation is filled. */
const QUESTION_COUNT = 100;

/** Fills a conversation with all kinds of replies, accepted and rejected by turns. */
export function fillHistory(asker: Asker, talk: Talk) {
  const asked = intents.filter(({ kind }) => !['page_context', 'async_response'].includes(kind));
  // Starts 700 hours ago. The last question, at index 99, is then 7 hours old, so what the user
  // writes next comes after it.
  const start = now().subtract({ hours: 7 * QUESTION_COUNT });
  for (let index = 0; index < QUESTION_COUNT; index++) {
    const { kind, example } = asked[index % asked.length] ?? {};
    if (!example) return;
    const question = asker.say(example);
    const answer =
      kind === 'job_progress' ? FINISHED_JOB(asker) : answerQuestion(asker, talk, question);
    const reply = new Reply(talk.session_id);
    reply.finish(answer);
    if (answer.onAccept) {
      // Changes with each round through the intents: if there were 12, indexes 0 to 11 would be
      // accepted and 12 to 23 rejected.
      const isAccepted = Math.floor(index / asked.length) % 2 === 0;
      // Records a response without calling `onAccept`, so the suggestion isn't carried out.
      reply.input = isAccepted
        ? { action: 'ACCEPT', data: acceptAsItIs(answer) }
        : { action: 'REJECT', data: answer.message };
      // `finish` has set the status to wait for confirmation, so this has to come after it.
      reply.status = 'OK';
    }
    const moment = start.add({ hours: 7 * index });
    addEntry(talk, { text: question, key: reply.key }, moment);
    addEntry(talk, { reply }, moment.add({ seconds: 3 }));
  }
  // `answerQuestion` has left the last sample's topic here, and the user's first question could be
  // taken for a follow-up to it.
  talk.topic = undefined;
}

const FINISHED_JOB = ({ say }: Asker): Answer => ({
  message: { type: 'job_progress', response: { title: say(RECALCULATED) } },
});

/** What the client sends if the user accepts the assistant's suggestion, such as a form, unchanged. */
function acceptAsItIs({ message }: Answer): unknown {
  // A markdown message has no `type`, so it is returned as it is.
  const { type, response } = Object(message);
  if (type === 'quickform') {
    const fields: { name: string; value?: unknown }[] = response.fields;
    return Object.fromEntries(fields.map(({ name, value }) => [name, value]));
  }
  const isOfCards = type === 'cards' || type === 'question_cards';
  return isOfCards ? { user_input: JSON.stringify({ _no_selection: true }) } : message;
}

/** Starts the conversation with a question whose answer takes ten minutes. */
export function beginLongWork(
  asker: Asker,
  _talk: Talk,
  workOn: (work: Work, question: string) => void,
) {
  // Takes only the work itself; the message that would announce it isn't used.
  const { next } = workFor({ minutes: 10 }, asker, reportStaffing);
  if (next) workOn(next, asker.say(STAFFING));
}

const RECALCULATED = text(
  'Hours recalculated for 113 people',
  'Die Stunden von 113 Personen wurden neu berechnet',
  'Les heures de 113 personnes ont été recalculées',
);
const STAFFING = text(
  'Plan staffing for all warehouses',
  'Plane den Personalbedarf aller Lager',
  'Planifie les effectifs de tous les entrepôts',
);
