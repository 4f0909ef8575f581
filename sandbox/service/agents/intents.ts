/*
 * Matches a typed question to the function that answers it. findIntent reduces the question to
 * words and walks through `intents` from top to bottom. The first entry with a fitting phrase
 * wins, so the order of the list is part of the logic, and narrow phrases have to stand above
 * broad ones. The entry's `answer` then receives the whole question and builds the reply. The same
 * list feeds the example buttons: listExamples filters it by the user's role, and suggest wraps
 * the result in a reply.
 */
import { type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import type { Answer, Asker } from './Answer';
import { checkCoverage, explainDecision, showAbsences } from './intents/absences';
import { planFirstWeek, rateWeek } from './intents/cards';
import { tellHours } from './intents/hours';
import { planStaffing, recalculate } from './intents/jobs';
import { askForTimeOff, showOwnDaysOff } from './intents/ownTimeOff';
import { describePage } from './intents/page';
import { listWithoutBankAccount, showPerson } from './intents/people';
import { explainWord, showPages, showReports } from './intents/places';
import { showHoursToConfirm, showWrongPunches } from './intents/punches';
import { type Question, toWords } from './Question';

/** Something that users ask the assistant for, such as their hours or days off. */
export interface Intent {
  /** The type of reply that the assistant usually gives, such as "clickable_suggestions". */
  kind: string;
  /**
   * listExamples offers this as a button if `isSuggested` is set. findIntent doesn't read it, so
   * an example reaches its own intent only if one of the phrases in `words` fits it and no earlier
   * intent has a fitting phrase. Check both after changing either.
   */
  example: Text;
  /**
   * Phrases, separated by commas. A question matches a phrase if it contains all its words in any order. A
   * word of five or more letters also matches longer words that begin with it.
   */
  words: Text;
  /**
   * Builds the reply from the whole question, including the asker, the people named and the
   * period. Matching has looked at words alone, so anything that depends on who asks is decided
   * here.
   */
  answer(question: Question): Answer;
  /** Whether dates without a year in the user's question are in the past. */
  isPast?: boolean;
  /**
   * Keeps the example away from users who aren't managers. findIntent ignores it, so their
   * question can still reach the answer, which has to check rights itself, as findAbsences does
   * with requireManager.
   */
  isForManagers?: boolean;
  /** Whether the chat with the assistant suggests the example question to users. */
  isSuggested?: boolean;
}

/** The first intent with a phrase that matches the question answers it. */
export const intents: Intent[] = [
  {
    kind: 'clickable_suggestions',
    example: text('What can you do?', 'Was kannst du?', 'Que sais-tu faire ?'),
    words: text('clickablesuggestions, what can you, help', 'was kannst, hilfe', 'que sais, aide'),
    // Without a second argument, `suggest` uses GO_ON as its message. That constant is set further
    // down, which works because the default is read when a question is answered, not when this
    // list is built.
    answer: (question) => suggest(question),
  },
  {
    kind: 'page_context',
    example: text('What am I looking at?', 'Was sehe ich hier?', 'Qu’est-ce que je regarde ?'),
    words: text(
      'what looking at, this page, which page',
      'was sehe ich, diese seite, welche seite',
      'que je regarde, cette page, quelle page',
    ),
    answer: describePage,
  },
  {
    kind: 'rich_text',
    example: text(
      'What does pay period mean?',
      'Was bedeutet Abrechnungszeitraum?',
      'Que signifie période de paie ?',
    ),
    words: text(
      'what mean, what is a, explain',
      'was bedeutet, was heisst, was ist ein, erklare',
      'que signifie, que veut dire, explique',
    ),
    answer: explainWord,
  },
  {
    kind: 'navigation_links',
    example: text(
      'Where do I find my timesheet?',
      'Wo finde ich meinen Stundenzettel?',
      'Où trouver ma feuille de temps ?',
    ),
    words: text(
      'where find, where do i, where can, where is the, where are the, open page',
      'wo finde, wo ist, wo sind, wo sehe, wo kann, offne',
      'ou trouver, ou est, ou sont, ou voir, ou puis, ouvre',
    ),
    answer: showPages,
  },
  {
    kind: 'report_links',
    example: text(
      'A report on overtime',
      'Ein Bericht über Überstunden',
      'Un rapport sur les heures sup.',
    ),
    words: text('report', 'bericht, auswertung', 'rapport'),
    answer: showReports,
    isForManagers: true,
  },
  {
    kind: 'job_progress',
    example: text('Recalculate hours', 'Stunden neu berechnen', 'Recalculer les heures'),
    words: text('recalculate, hours anew, hours again', 'stunden neu, neu berechnen', 'recalcul'),
    answer: recalculate,
    isForManagers: true,
  },
  {
    kind: 'async_response',
    example: text(
      'Plan next year’s staffing',
      'Plane den Personalbedarf des nächsten Jahres',
      'Planifie les effectifs de l’an prochain',
    ),
    words: text('staffing, headcount', 'personalbedarf, personalplanung', 'effectifs'),
    answer: planStaffing,
    isForManagers: true,
  },
  {
    kind: 'table',
    example: text(
      'Which hours do I need to approve?',
      'Welche Stunden muss ich genehmigen?',
      'Quelles heures dois-je approuver ?',
    ),
    words: text(
      'hours confirm, hours approve',
      'stunden bestatigen, stunden genehmigen',
      'heures confirmer, heures approuver',
    ),
    answer: showHoursToConfirm,
    isForManagers: true,
  },
  {
    kind: 'paginatorAdvanceTable',
    example: text(
      'Everyone’s missing punches',
      'Die falschen Stempelungen aller',
      'Les pointages faux de tous',
    ),
    words: text(
      'everyone punch, everybody punch, all punches',
      'stempelungen aller, alle stempelungen',
      'pointages tous',
    ),
    // Overrides the group in a copy, so the rest of the question arrives unchanged. This intent
    // must stay above the next one, whose single word "punch" also fits "Everyone's missing
    // punches" and would pass the question on with its own group.
    answer: (question) => showWrongPunches({ ...question, group: 'all' }),
    isForManagers: true,
  },
  {
    kind: 'advanceTable',
    example: text(
      'Which of my team’s punches are missing?',
      'Welche Stempelungen meines Teams sind falsch?',
      'Quels pointages de mon équipe sont faux ?',
    ),
    words: text('punch, forgot clock', 'stempelung, vergessen stempeln', 'pointage'),
    answer: showWrongPunches,
    isForManagers: true,
    isSuggested: true,
  },
  {
    kind: 'text',
    example: text(
      'Who is off next week, and do we have enough hours?',
      'Wer fehlt nächste Woche, und reichen unsere Stunden?',
      'Qui est absent la semaine prochaine, et nos heures suffisent-elles ?',
    ),
    words: text(
      'hours hold, hours enough, enough people',
      'reichen stunden, genug leute, genug personen',
      'heures suffisent, heures tiennent, assez monde',
    ),
    answer: checkCoverage,
    isForManagers: true,
    isSuggested: true,
  },
  {
    kind: 'text',
    example: text(
      'Who has no bank account?',
      'Wer hat kein Bankkonto?',
      'Qui n’a pas de compte bancaire ?',
    ),
    words: text('bank account', 'bankkonto, bankverbindung', 'compte bancaire'),
    answer: listWithoutBankAccount,
    isForManagers: true,
  },
  {
    kind: 'question_cards',
    example: text(
      'A plan for a new colleague',
      'Ein Plan für eine neue Kollegin',
      'Un plan pour une nouvelle collègue',
    ),
    words: text(
      'new colleague, onboarding',
      'neue kolleg, neuen kolleg, einarbeitung',
      'nouvelle collegue, nouveau collegue',
    ),
    answer: planFirstWeek,
  },
  {
    kind: 'cards',
    example: text('Rate my week', 'Meine Woche bewerten', 'Évaluer ma semaine'),
    words: text(
      'rate week, rated week',
      'woche bewerte, woche bewertet',
      'evaluer semaine, noter semaine',
    ),
    answer: rateWeek,
  },
  {
    kind: 'card',
    example: text('My next days off', 'Meine nächsten freien Tage', 'Mes prochains congés'),
    words: text(
      'my next days off, my next day off, days left, vacation left, how many vacation i, how much vacation i, how many off i, how much off i',
      'nachsten freien tage, nachster urlaub, resturlaub, tage ubrig, wie viele urlaub ich, wie viel urlaub ich, wie viele freie ich',
      'prochains conges, conges restants, jours restants, combien conge me, combien conge ai, combien conges ai',
    ),
    answer: showOwnDaysOff,
    isSuggested: true,
  },
  {
    kind: 'calendar',
    example: text(
      'Who is off this month?',
      'Wer fehlt in diesem Monat?',
      'Qui est absent ce mois-ci ?',
    ),
    words: text(
      'who off, who away, who absent, who vacation',
      'wer fehlt, wer frei, wer urlaub, wer weg',
      'qui absent, qui conge, qui conges',
    ),
    answer: showAbsences,
    isForManagers: true,
  },
  {
    kind: 'quickform',
    example: text(
      'Two days off from August 3',
      'Zwei Tage Urlaub ab 3. August',
      'Deux jours de congé à partir du 3 août',
    ),
    words: text(
      'days off, day off, time off, vacation, take off, care leave',
      'urlaub, tage frei, tag frei, pflegetag',
      'conge, conges',
    ),
    // A question that names employees is about their absences. Otherwise the user wants time off.
    answer: (question) =>
      explainDecision(question) ??
      (question.people.length ? showAbsences : askForTimeOff)(question),
  },
  {
    kind: 'highchart',
    example: text(
      'My overtime as a chart',
      'Meine Überstunden als Diagramm',
      'Mes heures supplémentaires en graphique',
    ),
    words: text('hours, overtime, worked', 'stunden, uberstunden, gearbeitet', 'heures, travaille'),
    answer: tellHours,
    isPast: true,
    isSuggested: true,
  },
  {
    kind: 'composite_card',
    example: text(
      'Who is Jörg Weißmüller?',
      'Wer ist Jörg Weißmüller?',
      'Qui est Jörg Weißmüller ?',
    ),
    words: text(
      'who is, who am i, phone, email, contact',
      'wer ist, wer bin ich, telefon, e mail, kontakt',
      'qui est, qui suis je, telephone, e mail, contact',
    ),
    answer: showPerson,
  },
  {
    kind: 'text',
    example: text('Hello', 'Hallo', 'Bonjour'),
    words: text(
      'hello, hi, good morning, thanks',
      'hallo, guten tag, guten morgen, danke',
      'bonjour, salut, merci',
    ),
    // HELLO is declared below this list, so it has to be read inside the function. Read while the
    // list is being built, it would throw a ReferenceError.
    answer: ({ asker }) => ({ message: asker.say(HELLO, { name: asker.person.first_name }) }),
  },
];

/**
 * Returns `undefined` if no phrase fits, which callers have to handle. A blank question leaves one
 * empty string in `asked`, and no phrase contains that. For "Who is off this month?", the phrase
 * "who off" of the calendar fits, since the words between don't matter. "who is" would fit as
 * well, but its intent comes later in the list.
 */
export function findIntent(question: string) {
  const asked = toWords(question).trim().split(' ');
  // The limit keeps short words exact: "hi" must not match "his", and "rate" doesn't cover
  // "rated", which is why both are listed. "punch" has five letters and so covers "punches". It
  // doesn't work the other way round: "punches" in a phrase isn't met by "punch" in the question.
  const isAsked = (word: string) =>
    asked.some((other) => other === word || (word.length > 4 && other.startsWith(word)));
  // Phrases of all languages are tried, whatever language the user has set. They are compared as
  // written, while the question has gone through toWords, so they need the same form, such as
  // "nachsten" without its umlaut. Separate phrases with a comma and one space, and words with one
  // space. Without the space after a comma, two phrases would merge into one that hardly any
  // question meets.
  return intents.find(({ words }) =>
    Object.values(words).some((phrases) =>
      phrases.split(', ').some((phrase) => phrase.split(' ').every(isAsked)),
    ),
  );
}

/** Example questions as buttons. */
export function suggest({ asker }: Pick<Question, 'asker'>, message = GO_ON): Answer {
  // The id is the position in this user's own list, not in `intents`. The overtime chart has id 1
  // for an employee but id 3 for a manager, so an id can't be used to look up an intent.
  const suggestions = listExamples(asker).map((suggestion, id) => ({ id, suggestion }));
  const response = { message: asker.say(message), suggestions };
  return { message: { type: 'clickable_suggestions', response } };
}

/**
 * Keeps the order of `intents` and translates each example for the asker. Managers get four
 * examples at present, and other users get the two that aren't marked for managers: days off and
 * overtime.
 */
export function listExamples({ say, person }: Asker) {
  const { isManager } = settingsOf(person);
  return intents
    .filter(({ isSuggested, isForManagers }) => isSuggested && (isManager || !isForManagers))
    .map(({ example }) => say(example));
}

/**
 * `say` fills in {name}, so the placeholder has to be spelled the same in each language and match
 * the key that the greeting passes.
 */
const HELLO = text(
  'Hello {name}, what can I do for you?',
  'Hallo {name}, was kann ich für Sie tun?',
  'Bonjour {name}, que puis-je faire pour vous ?',
);
/**
 * Stands above the example buttons when the caller of `suggest` gives no message of its own. It
 * has no placeholders, because `suggest` passes no values to `say`.
 */
const GO_ON = text(
  'There’s more I can help with.',
  'Ich kenne mich mit noch mehr aus.',
  'Je connais encore d’autres choses.',
);
