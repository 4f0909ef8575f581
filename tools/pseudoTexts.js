const PLAIN = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
const ACCENTED = 'åƀçðéƒĝĥîĵķļɱñöþǫŕšţûṽŵẋýžÅƁÇÐÉƑĜĤÎĴĶĻṀÑÖÞǪŔŠŢÛṼŴẊÝŽ';

/** Test locales that reveal hard-coded texts, and places without room for longer words. */
export const PSEUDO_LOCALES = ['ps-PS', 'll-LL'];

/** The texts of a test locale: the English ones with accented letters, or the keys of the texts. */
export const pseudoTexts = (texts, locale, path = '') =>
  Object.fromEntries(
    Object.entries(texts).map(([key, text]) => {
      if (typeof text === 'object') return [key, pseudoTexts(text, locale, `${path}${key}.`)];
      return [key, locale === 'll-LL' ? path + key : accent(text)];
    }),
  );

/** Replaces letters by accented ones, except in "{placeholders}" and tags. */
const accent = (text) =>
  text.replace(/\{[^}]*\}|<[^>]*>|[a-z]/gi, (piece) =>
    piece.length === 1 ? (ACCENTED[PLAIN.indexOf(piece)] ?? piece) : piece,
  );
