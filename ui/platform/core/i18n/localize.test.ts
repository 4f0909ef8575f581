import { beforeEach, expect, test, vi } from 'vitest';
import { mergeTexts } from './addTexts';
import { localize } from './localize';

beforeEach(() => {
  globalThis.__locales = {
    'en-US': {
      list: { add: 'Add', empty: '', count: 'Items ({0}) of {total}, {0}', days: ['Monday'] },
    },
    'ps-PS': { list: { add: 'Åðð' } },
  };
});

test.each([
  ['list.add', undefined, 'Add'],
  ['list.days.0', undefined, 'Monday'],
  ['list.add.length', undefined, 3],
  ['list.count', [3], 'Items (3) of {total}, 3'],
  ['list.count', { total: '$&', 0: 1 }, 'Items (1) of $&, 1'],
])('finds %s with %o', (key, parameters, text) => {
  expect(localize(key, parameters)).toBe(text);
});

test('an empty, missing or inherited text is reported, unless the caller knows', () => {
  const report = vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const key of ['list.empty', 'list.gone', 'list.add.more', 'list.constructor']) {
    expect(localize(key)).toBe(`Lang.${key}`);
  }
  expect(report.mock.calls[1]).toEqual([
    'There is no translation for key list.gone for en-US locale.',
  ]);
  localize('list.gone', null, true);
  expect(report).toHaveBeenCalledTimes(4);
});

test('the first part that brings a text decides it; an empty one is filled later', () => {
  const table = { core: { add: 'Add', later: '' } };
  mergeTexts(table, { core: { add: 'Other', later: 'Later', save: 'Save' } });
  expect(table).toEqual({ core: { add: 'Add', later: 'Later', save: 'Save' } });
});

test('a text that counts takes the form for its number', () => {
  const forms = { one: '{0} plik', few: '{0} pliki', many: '{0} plików', other: '{0} pliku' };
  const group = { other: 'Inne', all: 'Wszystkie' };
  globalThis.__locales = { 'pl-PL': { files: forms, group } };
  const say = (count?: unknown) => localize('files', count ? ['Ann', count] : null, false, 'pl-PL');
  expect([1, 3, 12, 1.5].map(say)).toEqual(
    Object.values(forms).map((form) => form.replace('{0}', 'Ann')),
  );
  expect(say()).toBe(forms.other);
  expect(localize('group', null, false, 'pl-PL')).toBe(group);
});

test('texts of the pseudo-locale stand in brackets', () => {
  expect(localize('list.add', null, false, 'ps-PS')).toBe('[Åðð]');
});
