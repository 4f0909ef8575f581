/*
 * Greets the user by first name to suit the local hour, puts the agent's own words below, and
 * picks example questions by role. Managers are offered questions about the team and its absences,
 * others about their own hours and the pay period; both can ask about days left. The texts are
 * kept in all languages until `say` picks the user's.
 */
import { type Text, text } from '../data/languages';
import { settingsOf } from '../data/users';
import { getLocalTime } from '../people';
import type { Asker } from './Answer';
import { escapeMarkdown } from './writing';

/** An agent's first message, as markdown, and some questions to try. */
export function greet(words: Text, { service, request, person, say }: Asker) {
  const { hour } = getLocalTime(service, request);
  // Evening spans midnight and is tested first. That leaves 5 to 11 for the morning and 12 to 17
  // for the afternoon.
  const time = hour < 5 || hour >= 18 ? 'evening' : hour < 12 ? 'morning' : 'afternoon';
  // The name lands in a markdown heading, where characters such as `*` could act as formatting.
  const greeting = say(GREETINGS[time], { name: escapeMarkdown(person.first_name) });
  const { teamHours, absences, ownHours, payPeriod, daysLeft } = EXAMPLES;
  const examples = settingsOf(person).isManager
    ? [teamHours, absences, daysLeft]
    : [ownHours, daysLeft, payPeriod];
  return {
    welcomeMessage: `# ${greeting}\n\n${say(words)}`,
    exampleQuestions: examples.map((example) => say(example)),
  };
}

const GREETINGS = {
  morning: text('Good morning, {name}', 'Guten Morgen, {name}', 'Bonjour {name}'),
  afternoon: text('Good afternoon, {name}', 'Guten Tag, {name}', 'Bonjour {name}'),
  evening: text('Good evening, {name}', 'Guten Abend, {name}', 'Bonsoir {name}'),
};

/**
 * The no-break space keeps a French question mark from wrapping onto a line of its own.
 */
const EXAMPLES = {
  teamHours: text(
    'How many hours did the team work last month?',
    'Wie viele Stunden hat das Team letzten Monat gearbeitet?',
    'Combien d’heures l’équipe a-t-elle travaillé le mois dernier\u00a0?',
  ),
  ownHours: text(
    'How many hours did I work last month?',
    'Wie viele Stunden habe ich letzten Monat gearbeitet?',
    'Combien d’heures ai-je travaillé le mois dernier\u00a0?',
  ),
  absences: text(
    'Who is off this week?',
    'Wer fehlt diese Woche?',
    'Qui est absent cette semaine\u00a0?',
  ),
  daysLeft: text(
    'How many vacation days do I have left?',
    'Wie viele Urlaubstage habe ich noch?',
    'Combien de jours de congé me reste-t-il\u00a0?',
  ),
  payPeriod: text(
    'What does pay period mean?',
    'Was bedeutet Abrechnungszeitraum?',
    'Que signifie période de paie\u00a0?',
  ),
};
