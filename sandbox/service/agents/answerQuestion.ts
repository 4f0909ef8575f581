import { text } from '../data/languages';
import type { Answer, Asker } from './Answer';

const HELLO = text(
  'Hello {name}, what can I do for you?',
  'Hallo {name}, was kann ich für Sie tun?',
  'Bonjour {name}, que puis-je faire pour vous ?',
);

export function answerQuestion(asker: Asker, _question: string): Answer {
  return { message: asker.say(HELLO, { name: asker.person.first_name }) };
}
