/*
 * Stops questions about other people's data by throwing a refusal in the asker's language.
 */
import type { Employee } from '../data/employees';
import { text } from '../data/languages';
import { settingsOf } from '../data/users';
import { refuse } from '../refusals';
import type { Asker } from './Answer';

/** Refuses a question about other employees, unless the user is a manager. */
export function requireManager({ person, say }: Asker, others: Employee[] = []) {
  // Without the check of the length, an empty list would pass as the person's own, since `every`
  // is true for it. People are compared by identity, so copies of an employee wouldn't match.
  const isOwn = others.length > 0 && others.every((other) => other === person);
  if (!isOwn && !settingsOf(person).isManager) throw refuse(say(NOT_ALLOWED));
}

const NOT_ALLOWED = text(
  'Only managers can see this about other people. You can ask me about your own time.',
  'Das dürfen nur Vorgesetzte über andere wissen. Fragen Sie mich nach Ihrer eigenen Zeit.',
  'Seul un responsable peut le savoir des autres. Interrogez-moi sur votre propre temps.',
);
