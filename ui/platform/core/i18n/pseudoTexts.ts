import type { Texts } from './localize';

const PLAIN = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
const ACCENTED = 'åƀçðéƒĝĥîĵķļɱñöþǫŕšţûṽŵẋýžÅƁÇÐÉƑĜĤÎĴĶĻṀÑÖÞǪŔŠŢÛṼŴẊÝŽ';

/** The texts of a pseudo-locale: accented look-alikes, or each text's own key. */
export function pseudoTexts(texts: Texts, locale: string, path = ''): Texts {
  if (locale !== 'ps-PS' && locale !== 'll-LL') return texts;
  const convert = (value: Texts[string], key: string): Texts[string] => {
    if (Array.isArray(value)) return value.map((text, i) => convert(text, `${key}.${i}`) as string);
    if (typeof value === 'object') return pseudoTexts(value, locale, `${key}.`);
    return locale === 'll-LL' ? key : accent(value);
  };
  return Object.fromEntries(
    Object.entries(texts).map(([key, value]) => [key, convert(value, path + key)]),
  );
}

/** Leaves the names of "{placeholders}" and the tags of markup as they are. */
function accent(text: string) {
  return text.replace(/\{[^}]*\}|<[^>]*>|[a-z]/gi, (piece) =>
    piece.length === 1 ? (ACCENTED[PLAIN.indexOf(piece)] ?? piece) : piece,
  );
}
