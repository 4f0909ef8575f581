/*
 * Checks how prompt records and the user's choices become the answers that are sent, and which
 * error texts hold a form back. The first tables and tests go through `getAnswers` and
 * `listErrors` with empty choices, so they see what a form sends if nobody touches it. The later
 * ones call `PromptValidator` directly with one set of rules and one answer text. The current
 * instant is fixed for each test, so that results can't depend on the day of the run.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PromptRecord, PromptRules } from '../../../orvantis/contract/promptRecords';
import { getAnswers, listErrors } from './answers';
import { PromptValidator } from './PromptValidator';

beforeEach(() => {
  vi.spyOn(Temporal.Now, 'instant').mockReturnValue(Temporal.Instant.from('2027-03-01T12:00Z'));
});
afterEach(() => vi.restoreAllMocks());

const toOptions = (...values: string[]) =>
  values.map((value) => ({ value, label: `The ${value}` }));

/**
 * Each pair holds a prompt and its expected answer; an object stands for JSON text, and undefined
 * for an answer that is left out. In the group of selects, two required ones get different
 * options: "main" takes x, so "second" gets y. "free" may stay empty and is left out, although it
 * is required. For `oneOfParameters`, the id of the option goes under the prompt's own name, next
 * to the answers of its inner prompts.
 */
const FIRST_ANSWERS: [PromptRecord, unknown][] = [
  [{ name: 'a', type: 'int', settings: { default: 5 } }, '5'],
  [{ name: 'a', type: 'int', settings: null }, ''],
  [{ name: 'a', type: 'double', settings: { default: '0.5' } }, '0.5'],
  [{ name: 'a', type: 'select', settings: { options: toOptions('x', 'y') } }, 'x'],
  [
    {
      name: 'a',
      type: 'select',
      settings: { options: [...toOptions('x'), { value: 'y', label: 'Y', default: true }] },
    },
    'y',
  ],
  [
    { name: 'a', type: 'nvSelect', isAllowEmpty: true, settings: { options: toOptions('x') } },
    undefined,
  ],
  [{ name: 'a', type: 'multiselect', settings: { options: toOptions('x') } }, ''],
  [
    {
      name: 'a',
      type: 'counterSelectsGroup',
      settings: {
        options: toOptions('x', 'y', 'z'),
        counterSelects: [
          { name: 'main', required: true },
          { name: 'others', isMultiple: true },
          { name: 'second', required: true },
          { name: 'free', isAllowEmpty: true, required: true },
        ],
      },
    },
    { main: 'x', second: 'y', others: '' },
  ],
  [
    {
      name: 'a',
      type: 'managersByLevel',
      settings: {
        managersByLevel: [{ value: '1', label: 'First', managers: toOptions('7', '8') }],
      },
    },
    { level: '1', managers: '7,8' },
  ],
  [
    {
      name: 'a',
      type: 'oneOfParameters',
      settings: {
        options: [
          {
            id: 'days',
            label: 'Days',
            uiConfig: [{ name: 'count', type: 'int', settings: { default: 3 } }],
          },
        ],
      },
    },
    { a: 'days', count: '3' },
  ],
  [
    {
      name: 'a',
      type: 'taxByEin',
      settings: { options: [{ value: '1', label: 'One', taxes: toOptions('x') }] },
    },
    '',
  ],
];

// Objects are compared after parsing, so the order of the keys in the JSON text doesn't matter.
test.each(FIRST_ANSWERS)('%o is answered before anybody touches it', (prompt, expected) => {
  const answer = getAnswers([prompt], {}).a;
  expect(typeof expected === 'object' ? JSON.parse(answer ?? '') : answer).toEqual(expected);
});

// Even with `required: true`, a prompt without a known input gives no error. Otherwise, a field
// that the user can't see would block the form.
test('a type of a newer service is left out', () => {
  const prompts = [{ name: 'a', type: 'hologram', required: true }] as unknown as PromptRecord[];
  expect(getAnswers(prompts, {})).toEqual({});
  expect(listErrors('question', prompts, {})).toEqual([]);
});

/**
 * The cases below show that today counts on top of the number: 31 days with today are 32, which is
 * over a maximum of 31.
 */
const lastDays = (count: number, isTodayIncluded = false) =>
  JSON.stringify({
    RangeType: '1',
    CalendarType: '40',
    CalendarNDays: String(count),
    CalendarNDaysIncludeToday: isTodayIncluded ? '1' : '0',
  });
/**
 * Both bounds are inclusive: 10 passes and 12 doesn't.
 */
const BOUNDS = { min: 1, max: 10 };
/**
 * The limit comes as text, and its own label replaces the usual message.
 */
const LIST = { maxItemsCount: { value: '2', errorLabel: 'Too many' } };

// Each row holds the rules, the answer text, and the expected errors, which start with the label
// of the prompt. An empty answer passes the bounds, since only `required` asks for a value, and
// "0" counts as a value. A bound of null is ignored, so the text names just the other one.
test.each<[PromptRules, string | undefined, string[]]>([
  [BOUNDS, '12', ['Who: Enter a number from 1 to 10.']],
  [BOUNDS, '10', []],
  [BOUNDS, '', []],
  [{ min: 0.5 }, '0.25', ['Who: Enter 0.5 or more.']],
  [{ max: 1000, min: null }, '1001', ['Who: Enter 1000 or less.']],
  [{ required: true }, undefined, ['Who: This is required.']],
  [{ required: false }, '', []],
  [{ required: true }, '0', []],
  [LIST, 'a,b,c', ['Who: Too many']],
  [LIST, 'a,b', []],
  [{ errors: true }, '{"hasErrors":true,"errors":["From?","To?"]}', ['Who: From?', 'Who: To?']],
  [{ errors: true }, '{"hasErrors":false,"errors":["From?"]}', []],
  [{ maxDays: 31 }, lastDays(31), []],
  [{ maxDays: 31 }, lastDays(32), ['Who: Choose up to 31 days.']],
  [{ maxDays: 31 }, lastDays(31, true), ['Who: Choose up to 31 days.']],
  [{ requiredCostCenter: true }, '{"costCenterSelector":"0"}', []],
  [{ requiredCostCenter: true }, '{"costCenterSelector":"1","costCenterLevel":"2"}', []],
  [
    { requiredCostCenter: true },
    '{"costCenterSelector":"2","costCenters":"","costCenterLevel":"2"}',
    ['Who: This is required.'],
  ],
])('%o of "%s"', (rules, value, expected) => {
  const errors = PromptValidator.validate({ rules, value, promptLabel: 'Who' });
  expect(errors.map(({ text }) => text)).toEqual(expected);
});

// The unknown rule and the day limit, which finds no period in an empty text, are logged once
// each. The remaining error comes from `required`.
test('a rule that can’t be checked is reported, and the others count', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const rules = { tomorrow: true, maxDays: 3, required: true } as PromptRules;
  expect(PromptValidator.validate({ rules, value: '' })).toHaveLength(1);
  expect(log).toHaveBeenCalledTimes(2);
});
