import { escapeText } from '../../../core/text/escapeText';

export const NEW_PARAGRAPH = '<p></p>';

/** Spoken commands and what replaces them, applied in this order. The spaces around them stay. */
const SPOKEN_COMMANDS: [RegExp, string][] = [
  [/\bquestion mark\b/gi, '?'],
  [/\bcomma\b/gi, ','],
  [/\b(?:period|full stop)\b/gi, '.'],
  [/\bspace\b/gi, ' '],
  [/\b(?:new|next) paragraph\b/gi, NEW_PARAGRAPH],
  [/\b(?:new|next) line\b/gi, '<br>'],
];
const CAPITAL = /\bcapitali[sz]e next word\s+(\w)/gi;

/** The markup of dictated words. Markup characters within the words are escaped. */
export function toDictatedMarkup(words: string) {
  const text = SPOKEN_COMMANDS.reduce(
    (result, [pattern, replacement]) => result.replace(pattern, replacement),
    escapeText(words),
  );
  return text.replace(CAPITAL, (_command, letter: string) => letter.toUpperCase());
}
