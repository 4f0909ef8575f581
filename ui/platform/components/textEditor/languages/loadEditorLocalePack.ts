export type EditorTexts = Record<string, string>;

/** Each language is loaded separately. The imported packs pass their texts to a global function. */
const EDITOR_LOCALE_PACKS: Record<string, () => Promise<{ texts: EditorTexts } | object>> = {
  'cs-CZ': () => import('tinymce-i18n/langs7/cs.js'),
  'da-DK': () => import('tinymce-i18n/langs7/da.js'),
  'de-DE': () => import('tinymce-i18n/langs7/de.js'),
  'en-AU': () => import('./british'),
  'en-GB': () => import('./british'),
  // The editor library's own texts are in American English.
  'en-US': async () => ({ texts: {} }),
  'es-ES': () => import('tinymce-i18n/langs7/es.js'),
  'es-MX': () => import('tinymce-i18n/langs7/es_MX.js'),
  'fil-PH': () => import('./filipino'),
  'fr-CA': () => import('tinymce-i18n/langs7/fr_FR.js'),
  'fr-FR': () => import('tinymce-i18n/langs7/fr_FR.js'),
  'it-IT': () => import('tinymce-i18n/langs7/it.js'),
  'nl-NL': () => import('tinymce-i18n/langs7/nl.js'),
  'pl-PL': () => import('tinymce-i18n/langs7/pl.js'),
  'ps-PS': async () => ({ texts: {} }),
  'pt-BR': () => import('tinymce-i18n/langs7/pt_BR.js'),
  'ro-RO': async () => {
    await import('tinymce-i18n/langs7/ro.js');
    return import('./romanian');
  },
  'tr-TR': () => import('tinymce-i18n/langs7/tr.js'),
};

declare global {
  var tinymce: { addI18n(code: string, texts: EditorTexts): void } | undefined;
}

/** Labels such as "Font {0}", and the shorter texts that replace them if a language lacks the labels. */
const NAMES = {
  'Font {0}': 'Font',
  'Font size {0}': 'Font sizes',
  'Text color {0}': 'Text color',
  'Background color {0}': 'Background color',
};

/** The texts of the editor's menus for a complete locale code, such as "de-DE". */
export async function loadEditorLocalePack(code: string): Promise<EditorTexts> {
  const load = Object.hasOwn(EDITOR_LOCALE_PACKS, code) && EDITOR_LOCALE_PACKS[code];
  if (!load) throw new Error(`There is no locale pack for "${code}".`);
  let registered: EditorTexts = {};
  const before = globalThis.tinymce;
  globalThis.tinymce = {
    addI18n(_code, texts) {
      registered = texts;
    },
  };
  try {
    const part = await load();
    const texts = { ...registered, ...('texts' in part && part.texts) };
    const names = Object.entries(NAMES).map(([key, name]) => [
      key,
      texts[name] && `${texts[name]} {0}`,
    ]);
    // Leaves out empty translations, which would leave labels blank.
    return Object.fromEntries([...names, ...Object.entries(texts)].filter(([, text]) => text));
  } finally {
    globalThis.tinymce = before;
  }
}
