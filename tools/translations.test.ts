/*
 * Checks the real translations against the English texts, and then tries the checks themselves on
 * small examples. The English texts are read once, before the tests are declared, and shared by
 * them. The locales and the start-up files come from the folders, so a new file is tested without
 * a change here.
 */
import { readdirSync } from 'node:fs';
import { expect, test } from 'vitest';
import { checkText, checkTranslation } from './checkTranslation.js';
import { pseudoTexts } from './pseudoTexts.js';
import {
  listLocales,
  listTexts,
  readAllEnglish,
  readStartTexts,
  readTexts,
  translate,
} from './translations.js';

const english = await readAllEnglish();

test.each(listLocales())('the texts in %s are sound', (locale) => {
  expect(checkTranslation(locale, english).faults).toEqual([]);
});

test('a new text is shown in English while it waits for its translators, and harms nothing', () => {
  // Adds the key to copies, so that the shared `english` stays as it is for the other tests.
  // `brandNew` has no German text, so it must be reported as waiting and not as a fault.
  const core = { ...(english.core as object), brandNew: 'Brand new' };
  const { faults, waiting } = checkTranslation('de-DE', { ...english, core });
  expect(faults).toEqual([]);
  expect(waiting).toContainEqual(['core.brandNew', 'Brand new']);
  // `save` shows that existing translations still win, while `brandNew` falls back to English.
  const { save, brandNew } = translate({ ...english, core }, readTexts('de-DE')).core;
  expect([save, brandNew]).toEqual(['Speichern', 'Brand new']);
});

test.each(readdirSync('resources/lang'))('the start-up screens of %s are complete', (file) => {
  const locale = file.replace('.json', '');
  const wanted = new Map(listTexts(readStartTexts('en-US')));
  const texts = new Map(listTexts(readStartTexts(locale)));
  // Compares lists and not sets, so the keys must also stand in the same order as in en-US.
  expect([...texts.keys()]).toEqual([...wanted.keys()]);
  const faults = [...texts].flatMap(([key, text]) => checkText(locale, wanted.get(key), text));
  expect(faults).toEqual([]);
  // The help quotes the label of the field that it explains.
  expect(texts.get('offline.region.shortNameTooltip')).toContain(
    texts.get('offline.region.companyShortname'),
  );
});

// Each row holds the English text, its German translation and the expected faults. German needs
// the forms "one" and "other", and each form must keep the placeholders. Where something is lost,
// the message names all placeholders and tags of the text: `{b} hat {a}` lost only the tags, yet
// `{a}` and `{b}` are listed, too.
test.each([
  ['{0} files', '{0} Dateien', []],
  ['{0} files', { one: '{0} Datei', other: '{0} Dateien' }, []],
  ['{0} files', { other: '{0} Dateien' }, ['lacks the form "one"']],
  ['{0} files', { one: 'Eine Datei', other: '{0} Dateien' }, ['must keep {0}']],
  ['{a} of <b>{b}</b>', '<b>{b}</b> hat {a}', []],
  ['{a} of <b>{b}</b>', '{b} hat {a}', ['must keep </b> <b> {a} {b}']],
  ['Save', ' ', ['is empty']],
  [undefined, 'Alt', ['is no text of the client']],
])('"%s" as %o', (text, german, faults) => {
  expect(checkText('de-DE', text, german)).toEqual(faults);
});

test('pseudo-locales keep placeholders and markup, and show keys', () => {
  const texts = { core: { greet: 'Hello <b>{name}</b>' } };
  expect(pseudoTexts(texts, 'ps-PS')).toEqual({ core: { greet: 'Ĥéļļö <b>{name}</b>' } });
  expect(pseudoTexts(texts, 'll-LL')).toEqual({ core: { greet: 'core.greet' } });
});
