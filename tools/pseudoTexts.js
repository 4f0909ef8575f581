const PLAIN = 'abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';
const ACCENTED = 'åƀçðéƒĝĥîĵķļɱñöþǫŕšţûṽŵẋýžÅƁÇÐÉƑĜĤÎĴĶĻṀÑÖÞǪŔŠŢÛṼŴẊÝŽ';

/** Locales that show what isn't looked up, and what has no room for longer words. */
export const PSEUDO_LOCALES = ['ps-PS', 'll-LL'];

/** Their texts: accented look-alikes of the English ones, or each text's own key. */
export const pseudoTexts = (texts, locale, path = '') =>
  Object.fromEntries(
    Object.entries(texts).map(([key, text]) => {
      if (typeof text === 'object') return [key, pseudoTexts(text, locale, `${path}${key}.`)];
      return [key, locale === 'll-LL' ? path + key : accent(text)];
    }),
  );

/** Leaves the names of "{placeholders}" and the tags of markup as they are. */
const accent = (text) =>
  text.replace(/\{[^}]*\}|<[^>]*>|[a-z]/gi, (piece) =>
    piece.length === 1 ? (ACCENTED[PLAIN.indexOf(piece)] ?? piece) : piece,
  );
