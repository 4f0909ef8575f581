/*
 * Tidies the translation files of the locales named on the command line, or of all locales if none
 * is named, and reports what is left to do. Each file is reduced to the keys that the English
 * texts have, sorted and written back before `checkTranslation` is asked about its locale.
 */
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { checkTranslation } from './checkTranslation.js';
import {
  hasForms,
  listLocales,
  readAllEnglish,
  readOwnTexts,
  TRANSLATIONS,
} from './translations.js';

/**
 * Removes texts that the client no longer uses from the translators' files, and lists those that aren't
 * translated yet, which pages show in English. Ends with an error if there are any.
 */
const english = await readAllEnglish();
const wanted = process.argv.slice(2);
const unknown = wanted.filter((locale) => !listLocales().includes(locale));
// Checks all names before the loop, so that a mistyped locale ends the program before any file is
// rewritten.
if (unknown.length) {
  console.error(`There are no translations in ${unknown.join(', ')}.`);
  process.exit(1);
}
for (const locale of wanted.length ? wanted : listLocales()) {
  const texts = sort(keepKnown(readOwnTexts(locale), english));
  writeFileSync(join(TRANSLATIONS, `${locale}.json`), `${JSON.stringify(texts, null, 2)}\n`);
  const { faults, waiting } = checkTranslation(locale, english);
  console.log(`${locale}: ${waiting.length} texts to translate, ${faults.length} to mend`);
  for (const fault of faults) console.log(`  ${fault}`);
  for (const [key, text] of waiting) console.log(`  ${key}: ${JSON.stringify(text)}`);
  // Sets only the exit code and doesn't exit, so that the remaining locales are still written and
  // reported.
  if (faults.length || waiting.length) process.exitCode = 1;
}

/**
 * Walks both trees side by side: if the English texts have only `core.save`, then `{ core: { save,
 * old } }` keeps `core` and loses `old`. A text with forms is kept whole, since a language may
 * have other forms than English.
 */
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
  // The forms of a text keep the order in which the translators wrote them. Only the keys of
  // groups are sorted.
  if (typeof texts === 'string' || hasForms(texts)) return texts;
  const keys = Object.keys(texts).sort();
  return Object.fromEntries(keys.map((key) => [key, sort(texts[key])]));
}
