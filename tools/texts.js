import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { checkTranslation } from './checkTranslation.js';
import {
  getSister,
  hasForms,
  listLocales,
  readAllEnglish,
  readOwnTexts,
  TRANSLATIONS,
  translate,
} from './translations.js';

/**
 * Brings the files of the translators up to date with the English texts: what is new comes in English,
 * what is gone goes. Then says what is left to translate.
 */
const english = await readAllEnglish();
const wanted = process.argv.slice(2);
const unknown = wanted.filter((locale) => !listLocales().includes(locale));
if (unknown.length) {
  console.error(`There are no translations in ${unknown.join(', ')}.`);
  process.exit(1);
}
for (const locale of wanted.length ? wanted : listLocales()) {
  const own = readOwnTexts(locale);
  // A locale with a sister has what differs from it, and no more.
  const texts = getSister(locale) ? keepKnown(own, english) : translate(english, own);
  writeFileSync(join(TRANSLATIONS, `${locale}.json`), `${JSON.stringify(sort(texts), null, 2)}\n`);
  const { faults, missing } = checkTranslation(locale, english);
  for (const fault of faults) console.log(`${locale}: ${fault}`);
  console.log(`${locale}: ${missing.length} texts to translate, ${faults.length} to mend`);
}

function keepKnown(texts, known) {
  const kept = Object.entries(texts).filter(([key]) => key in known);
  return Object.fromEntries(
    kept.map(([key, text]) => [
      key,
      typeof text === 'string' || hasForms(text) ? text : keepKnown(text, known[key]),
    ]),
  );
}

function sort(texts) {
  if (typeof texts === 'string' || hasForms(texts)) return texts;
  const keys = Object.keys(texts).sort();
  return Object.fromEntries(keys.map((key) => [key, sort(texts[key])]));
}
