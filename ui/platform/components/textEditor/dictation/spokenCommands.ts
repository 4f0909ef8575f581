import { escapeText } from '../../../core/text/escapeText';

export const NEW_PARAGRAPH = '<p></p>';

/** In this order, as whole words in any case; the blanks around them stay. */
const SPOKEN_COMMANDS: [RegExp, string][] = [
  [/\bquestion mark\b/gi, '?'],
  [/\bcomma\b/gi, ','],
  [/\b(?:period|full stop)\b/gi, '.'],
  [/\bspace\b/gi, ' '],
  [/\b(?:new|next) paragraph\b/gi, NEW_PARAGRAPH],
  [/\b(?:new|next) line\b/gi, '<br>'],
];
const CAPITAL = /\bcapitali[sz]e next word\s+(\w)/gi;

/** The markup of what was said. The words themselves can't be markup. */
export function toDictatedMarkup(words: string) {
  const text = SPOKEN_COMMANDS.reduce(
    (result, [pattern, replacement]) => result.replace(pattern, replacement),
    escapeText(words),
  );
  return text.replace(CAPITAL, (_command, letter: string) => letter.toUpperCase());
}
