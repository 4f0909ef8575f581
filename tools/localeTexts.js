import { createHash } from 'node:crypto';
import { copyFileSync, linkSync, mkdirSync, writeFileSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { PSEUDO_LOCALES, pseudoTexts } from './pseudoTexts.js';
import { listLocales, readSource, readTexts, translate } from './translations.js';

/** The folder that built pages refer to, unless it is replaced by that of another language. */
const ENGLISH = 'en-US';
const ADD_TEXTS = resolve(import.meta.dirname, '../ui/platform/core/i18n/addTexts');

/** Matches a placeholder in a script that stands for the texts of a `texts.ts`. */
const PLACE = /(["'`])%texts (\S+) \w+%\1/g;
/** The path of a script that is loaded on demand. */
const SCRIPT_PATH = /(["'`])en-US\/(?=[\w.~-]+\.js\1)/g;
/** Like `SCRIPT_PATH`, but also relative to the script. Static imports follow a word, and don't match. */
const LATER_SCRIPT = /(?<!\w)(["'`])(\.\/|en-US\/)([\w.~-]+\.js)\1/g;

/**
 * Vite plugin: builds the client once, and writes its scripts into a folder for each locale, including the
 * texts of that locale. The service names the folder in its page. A page that chooses its language itself
 * sets the language on its root element, and imports the client after that.
 *
 * @returns {import('vite').Plugin}
 */
export function localeTexts({ isChosenByPage }) {
  const locales = [ENGLISH, ...PSEUDO_LOCALES, ...listLocales()];
  const translations = new Map(listLocales().map((locale) => [locale, readTexts(locale)]));
  /** The texts of each `texts.ts` by locale. */
  const parts = new Map();

  /**
   * Stores the texts of a `texts.ts` in all languages, and returns a placeholder for them. The build replaces
   * the placeholder when it writes the scripts of each language.
   */
  const takePlace = (path, english, getTexts) => {
    const part = relative('.', path).replaceAll('\\', '/');
    const texts = locales.map((locale) => [
      locale,
      PSEUDO_LOCALES.includes(locale) ? pseudoTexts(english, locale) : getTexts(locale),
    ]);
    parts.set(part, Object.fromEntries(texts));
    // Contains a hash of all languages' texts, so that a script's name changes with any of them.
    const version = createHash('md5').update(JSON.stringify(texts)).digest('hex');
    return JSON.stringify(`%texts ${part} ${version}%`);
  };
  const takeClientPlace = (path, english) =>
    takePlace(path, english, (locale) => translate(english, translations.get(locale)));

  const fill = (code, locale) =>
    code
      .replace(PLACE, (_all, _quote, part) => toSource(parts.get(part)[locale]))
      .replace(SCRIPT_PATH, (_all, quote) => `${quote}${locale}/`);

  return {
    name: 'worvio:locale-texts',
    apply: 'build',
    enforce: 'pre',
    config: () => {
      const names = `${ENGLISH}/[name]-[hash].js`;
      const output = { entryFileNames: names, chunkFileNames: names };
      return { build: { rolldownOptions: { output } } };
    },
    transform: {
      filter: { id: [/\/(ui|sandbox\/site)\/.*\/texts\.ts$/, /\/resources\/lang\/en-US\.json$/] },
      async handler(source, id) {
        if (id.endsWith('.json')) return takeClientPlace(id, JSON.parse(source));
        const texts = await readSource(id, source);
        // The `texts.ts` of a page of the site contains the texts of all its languages.
        const place = id.includes('/sandbox/')
          ? takePlace(id, texts.en, (locale) => texts[locale.slice(0, 2)] ?? texts.en)
          : takeClientPlace(id, texts);
        return `import { addTexts } from ${JSON.stringify(ADD_TEXTS)};\naddTexts(${place});`;
      },
    },
    writeBundle({ dir }, bundle) {
      for (const locale of locales) mkdirSync(join(dir, locale), { recursive: true });
      for (const { type, fileName, code, isEntry } of Object.values(bundle)) {
        if (type !== 'chunk') continue;
        const path = join(dir, fileName);
        const english = fill(code, ENGLISH);
        if (isEntry && isChosenByPage) {
          writeFileSync(path, followPage(english));
          continue;
        }
        writeFileSync(path, english);
        for (const locale of locales.slice(1)) {
          const translated = fill(code, locale);
          const copy = join(dir, fileName.replace(ENGLISH, locale));
          if (translated === english) linkFile(path, copy);
          else writeFileSync(copy, translated);
        }
      }
    },
  };
}

/** Makes a script load its later imports from the folder of the page's language. */
const followPage = (code) =>
  code.replace(LATER_SCRIPT, (_all, _quote, folder, name) => {
    const parent = folder === './' ? '../' : '';
    return `\`${parent}\${document.documentElement.dataset.lang||"${ENGLISH}"}/${name}\``;
  });

/** Lets all languages share one file of a script without texts. Some disks don't support links. */
function linkFile(path, copy) {
  try {
    linkSync(path, copy);
  } catch {
    copyFileSync(path, copy);
  }
}

/** Converts texts to source code, which is shorter than JSON. */
function toSource(texts) {
  if (typeof texts === 'string') return JSON.stringify(texts);
  const entries = Object.entries(texts).map(([key, text]) => {
    const name = /^[a-z_$][\w$]*$/i.test(key) ? key : JSON.stringify(key);
    return `${name}:${toSource(text)}`;
  });
  return `{${entries.join()}}`;
}
