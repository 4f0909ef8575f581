/*
 * Turns a question into an answer: it reads the people, group and period from the text, settles on
 * an intent and lets that intent answer. New files and names shared by several employees are dealt
 * with before an intent is sought. What was understood stays in `talk.topic`, from which the next
 * question can take its missing parts, so the questions of a talk have to be answered in order.
 */
import { type Language, text } from '../data/languages';
import { getReasons } from '../refusals';
import type { Answer, Asker } from './Answer';
import { findPeriod } from './findPeriod';
import { findIntent, intents, suggest } from './intents';
import { sumFiles } from './intents/files';
import { askWho } from './intents/people';
import {
  findGroup,
  findMentions,
  getToday,
  type Question,
  type Subject,
  toWords,
} from './Question';
import { listNewFiles, type Talk } from './Talk';

/** Answers a question. A refusal, such as for missing rights, becomes the answer's text. */
export function answerQuestion(asker: Asker, talk: Talk, question: string): Answer {
  try {
    return answer(asker, talk, question);
  } catch (refusal) {
    return { message: getReasons(refusal).join('\n\n') };
  }
}

function answer(asker: Asker, talk: Talk, asked: string): Answer {
  // Finds files only at the end of the talk, so the question must not have been added as an entry
  // yet.
  const files = listNewFiles(talk);
  if (files.length) return sumFiles(files);
  const mentions = findMentions(asker, asked);
  const unclear = mentions.find(({ people }) => people.length > 1);
  if (unclear) return askWho(asker, asked, unclear);

  const intent = findIntent(asked);
  // Without an intent of its own, a question reads its dates like the previous one: after a
  // question about the past, "in August" is the last August.
  const isPast = (intent ?? talk.topic?.intent)?.isPast ?? false;
  const today = getToday(asker);
  const own: Subject = {
    people: mentions.flatMap(({ people }) => people),
    group: findGroup(asked),
    period: findPeriod(asked, today, asker.language, isPast),
  };
  const words = toWords(asked);
  const isChart = CHART.test(words);
  const isSubject = own.people.length > 0 || own.group !== undefined || own.period !== undefined;
  const goesOn = GOES_ON.en.test(words) || GOES_ON[asker.language].test(words);
  // "In August?" has neither an intent nor a name, so it continues the topic even without a word
  // such as "and".
  const isFollowUp = goesOn || (!intent && !own.people.length);
  const subject = isFollowUp && talk.topic ? merge(talk.topic.subject, own) : own;
  const question: Question = { ...subject, asker, today, isChart, text: asked };

  // After a question about hours, "And Jörg?" asks for Jörg's hours, while a bare "Jörg?" isn't a
  // follow-up and falls through to `aboutPeople`. If nothing is recognised, the topic's intent
  // isn't repeated and the user gets suggestions.
  const meant =
    intent ??
    (isFollowUp && (isSubject || isChart) ? talk.topic?.intent : undefined) ??
    (own.people.length ? aboutPeople : undefined);
  if (!meant) return suggest(question, UNKNOWN);
  // Suggestions don't become the topic of follow-up questions, since clients request them by themselves.
  if (meant.kind !== 'clickable_suggestions') talk.topic = { intent: meant, subject };
  return meant.answer(question);
}

const aboutPeople = intents.find(({ kind }) => kind === 'composite_card');

/** Completes a follow-up question: "And Jörg?" keeps the last period, "and in August?" the employees. */
function merge(before: Subject, own: Subject): Subject {
  // People and group are replaced together: `listPeople` prefers people, so names kept from before
  // would hide a newly asked group.
  const isAboutOthers = own.people.length > 0 || own.group !== undefined;
  const { people, group } = isAboutOthers ? own : before;
  return { people, group, period: own.period ?? before.period };
}

const CHART = / (chart|graph|diagramm|graphique) /;
/** Words that mark a question as a follow-up to the previous one. */
const GOES_ON: Record<Language, RegExp> = {
  en: /^ (and|also) | (his|her|their|he|she|they) /,
  de: /^ (und|auch) | (sein|seine|seinen|ihren) /,
  fr: /^ (et|aussi) | (son|sa|ses|leur|leurs) /,
};

const UNKNOWN = text(
  'I didn’t understand that. You can ask me about hours, days off, punches, people, pages and reports.',
  'Das habe ich nicht verstanden. Ich kenne mich mit Stunden, freien Tagen, Stempelungen, Personen, Seiten und Berichten aus.',
  'Je n’ai pas compris. Je connais les heures, les congés, les pointages, les personnes, les pages et les rapports.',
);
