import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  getSister,
  hasForms,
  listTexts,
  readOwnTexts,
  readTexts,
  TRANSLATIONS,
} from './translations.js';

/** Names and symbols that may be the same in all languages. */
const NAMES =
  /\b(A–Z|Z–A|[KMGT]?B|DocuSign|(Insights )?Explorer|KPI|Morvane( Quenta| Pro)?|Navix AI|OK|Orvantis|SMS|Worvio)\b/g;
/** What a translation has to keep unchanged: placeholders and markup. */
const KEPT = /\{\w+\}|<[^>]*>/g;

/** The errors in the texts of a language, and the English texts that aren't translated yet. */
export function checkTranslation(locale, english) {
  const wanted = new Map(listTexts(english));
  const own = new Map(listTexts(readOwnTexts(locale)));
  const sister = getSister(locale);
  const faults = [...own].flatMap(([key, text]) =>
    checkText(locale, wanted.get(key), text).map((fault) => `${key}: ${fault}`),
  );
  if (sister) {
    const sisterTexts = new Map([...wanted, ...listTexts(readTexts(sister))]);
    const repeated = [...own].filter(([key, text]) => isSame(text, sisterTexts.get(key)));
    return {
      faults: [...faults, ...repeated.map(([key]) => `${key}: is the same in ${sister}`)],
      waiting: [],
    };
  }
  const sameWords = new Set(listSameWords(locale));
  const isEnglish = ([key, text]) =>
    isSame(text, wanted.get(key)) && hasWords(text) && !sameWords.has(text);
  const copied = [...own].filter(isEnglish).map(([key]) => `${key}: is still English`);
  return {
    faults: [...faults, ...copied],
    waiting: [...wanted].filter(([key]) => !own.has(key)),
  };
}

export function checkText(locale, english, text) {
  if (english === undefined) return ['is no text of the client'];
  const places = listKept(Object.values(asForms(english))[0]);
  const different = Object.values(asForms(text)).filter((form) => listKept(form) !== places);
  const kinds = hasForms(text) ? listNumberKinds(locale).filter((kind) => !(kind in text)) : [];
  return [
    ...(Object.values(asForms(text)).every((form) => form.trim()) ? [] : ['is empty']),
    ...(different.length ? [`must keep ${places || 'no places'}`] : []),
    ...kinds.map((kind) => `lacks the form "${kind}"`),
  ];
}

const asForms = (text) => (hasForms(text) ? text : { other: text });
const listKept = (text) => [...new Set(text.match(KEPT))].sort().join(' ');
const isSame = (text, other) => JSON.stringify(text) === JSON.stringify(other);
const hasWords = (text) =>
  Object.values(asForms(text)).some((form) =>
    /\p{L}/u.test(form.replace(KEPT, '').replace(NAMES, '')),
  );

/** The plural forms that whole numbers take. Some languages have further ones for fractions. */
function listNumberKinds(locale) {
  const rules = new Intl.PluralRules(locale);
  return [...new Set(Array.from({ length: 200 }, (_, count) => rules.select(count)))];
}

/** The texts that are rightly the same as in English. They stand at the end of a language's word list. */
function listSameWords(locale) {
  const path = join(TRANSLATIONS, `${locale}.md`);
  const words = existsSync(path) ? readFileSync(path, 'utf8') : '';
  const [, list = ''] = words.split('\n## The same in English\n');
  return [...list.matchAll(/^- (.*)$/gm)].map(([, text]) => text);
}
