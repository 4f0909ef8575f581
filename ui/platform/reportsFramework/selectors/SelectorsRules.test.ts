/*
 * Runs small lists of report parameters through the rules for order, visibility, counting and
 * locking, and compares the results with tables of expected values. `select` builds a parameter
 * whose name is its type, so a case can point to a controlling parameter by its type. The weights
 * and counters come from the real `selectorsMap`, so a change there can alter the expected values
 * here. The last tests cover the comparison of reported values and the lookup of components.
 */
import { expect, test, vi } from 'vitest';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { reportsNothingNew } from './reportsNothingNew';
import { isSelectorDisabled, SelectorsRules } from './SelectorsRules';
import { getPillComponent, getSelectorComponent } from './selectorComponents';
import { selectorsMap } from './selectorsMap';

/**
 * Visible and without values by default. `more` is spread last, so a case can override any of
 * these fields.
 */
const select = (type: string, more: Partial<ReportSelector> = {}): ReportSelector => ({
  name: type,
  type,
  is_visible: true,
  parameters: {},
  ...more,
});
const after = (controller: string) => ({ options: { visibility_selector: controller } });
/**
 * Makes `BOX` count as more than 0, which is what shows the parameters it controls. With empty
 * parameters it counts as 0 and hides them.
 */
const ticked = { parameters: { LimitTS: '1' } };
const BOX = 'TimesheetWithCostCentersManagedByEE';
/**
 * Has a negative weight, so it ends up even behind `Unknown`, which has no weight.
 */
const LAST = 'RecruitmentDataWithCostCentersManagedByEE';

// Two parameters behind one controller share a single place in the map of followers, so `States`
// overwrites `Gender`. In the last case `States` passes the visibility check, but it is attached
// to `Gender`, which is itself taken out of the main list, so `States` is lost.
test.each<[string, ReportSelector[], string[]]>([
  [
    'by weight, the rest as they come',
    [LAST, 'Gender', 'AccountList', 'Unknown', 'OneDay', 'Date', 'CompanyXRF'].map((type) =>
      select(type),
    ),
    ['CompanyXRF', 'Date', 'OneDay', 'AccountList', 'Gender', 'Unknown', LAST],
  ],
  [
    'behind what shows it, even if it is hidden itself',
    [select('Gender', { ...after(BOX), is_visible: false }), select('List'), select(BOX, ticked)],
    ['List', BOX, 'Gender'],
  ],
  ['without what an empty one hides', [select('Gender', after(BOX)), select(BOX)], [BOX]],
  [
    'by its own word when the other is missing',
    [select('Gender', after('Gone')), select('List', { ...after('Gone'), is_visible: false })],
    ['Gender'],
  ],
  [
    'only the last of two behind one',
    [select('Gender', after(BOX)), select('States', after(BOX)), select(BOX, ticked)],
    [BOX, 'States'],
  ],
  [
    'without a third behind the second',
    [select(BOX, ticked), select('Gender', after(BOX)), select('States', after('Gender'))],
    [BOX, 'Gender'],
  ],
])('parameters are listed %s', (_, selectors, expected) => {
  const sorted = SelectorsRules.getSortedVisibleSelectors(selectors);
  expect(sorted.map(({ name }) => name)).toEqual(expected);
});

// `Hidden`, `W2Audit` and `Unknown` give 0 because they have no usual editor, before any counter
// is asked. `CheckedOptions` shows that one parameter can add more than 1: two of its three boxes
// are ticked.
test.each<[string, Record<string, unknown>, number]>([
  ['AccountList', { accounts: '', selection: null }, 0],
  ['AccountList', { accounts: '7' }, 1],
  ['AttestationCategory', { PunchIn: 'false', PunchOut: false }, 0],
  ['AttestationCategory', { PunchIn: 'true' }, 1],
  ['CheckedOptions', { A: '1', B: '0', C: '1' }, 2],
  ['Color', { Color: '#000000' }, 0],
  ['CompanyEIN', {}, 0],
  ['CompanyEIN', { EIN: '' }, 1],
  ['CostCenterFilter', {}, 0],
  ['CostCenterFilter', { displaySettings: 'CostCenter1=String=0' }, 0],
  ['CostCenterFilter', { displaySettings: 'CostCenter1=String=5', Name_CostCenter_0: 'North' }, 1],
  ['Date', { RangeType: '1', CalendarType: '0' }, 0],
  ['Date', { RangeType: '3', PayPeriodProfile: '' }, 0],
  ['PayrollDate', { RangeType: '5' }, 1],
  ['DetailedHoursOverview', { ShowIfHasData: '0', NumberOfHours: '0' }, 0],
  ['DetailedHoursOverview', { NumberOfHours: 8 }, 1],
  ['Year', {}, 1],
  ['Position', {}, 0],
  ['Position', { Position: '' }, 0],
  ['Position', { Position: '5' }, 1],
  ['Hidden', {}, 0],
  ['W2Audit', {}, 0],
  ['Unknown', {}, 0],
])('%s with %j counts %i for the filters button', (type, parameters, expected) => {
  expect(SelectorsRules.countEnabledSelectors([select(type, { parameters })])).toBe(expected);
});

// `BOX` is left out of the sum because `Gender` names it as its controller, so the 1 comes from
// `Gender` alone.
test('what only shows another parameter isn’t counted, and what it shows has no pill', () => {
  const gender = select('Gender', after(BOX));
  expect(SelectorsRules.countEnabledSelectors([select(BOX, ticked), gender])).toBe(1);
  expect(getPillComponent(gender)).toBeUndefined();
});

// The pattern "Show_{id}" cuts "Show_12" down to the key "12", so a value stored under "Show_12"
// is not found. A name that doesn't fit the pattern, or a missing pattern, leaves the whole name
// as the key.
test.each<[string, string | undefined, Record<string, unknown>, boolean]>([
  ['Show_12', 'Show_{id}', { 12: '1' }, true],
  ['Show_12', 'Show_{id}', { 12: 'true' }, true],
  ['Show_12', 'Show_{id}', { Show_12: '1' }, false],
  ['Other', 'Show_{id}', { Other: 1 }, true],
  ['Show_12', undefined, { Show_12: true }, true],
  ['Show_12', undefined, { Show_12: '0' }, false],
])('%s with the pattern %s and %j locks: %s', (name, pattern, parameters, expected) => {
  const controller = select('CheckedOptions', {
    parameters,
    options: { param_name_pattern: pattern },
  });
  const options = { disabled_selector: 'CheckedOptions', disabled_param_name: name };
  const locked = select('Gender', { options });
  expect(isSelectorDisabled(locked, [controller, locked])).toBe(expected);
  // A controller that isn't in the list can't lock anything.
  expect(isSelectorDisabled(locked, [locked])).toBe(false);
});

// Numbers and flags equal their text form, and an empty value equals a missing one, but not false.
// Of the error fields, `hasErrors: false` and an empty list change nothing, while `hasErrors:
// true` is news.
test.each<[Record<string, unknown>, Record<string, unknown>, boolean]>([
  [{ a: '1.5', b: 'true', c: '' }, { a: 1.5, b: true, d: null }, true],
  [{ a: '1' }, { a: '1', hasErrors: false, errors: [] }, true],
  [{ a: '1' }, { a: '1', hasErrors: true }, false],
  [{ a: '' }, { a: false }, false],
  [{ a: '1', b: '2' }, { a: '1' }, false],
])('%j and then %j says nothing new: %s', (known, reported, expected) => {
  expect(reportsNothingNew(known, reported)).toBe(expected);
});

test('owners get the same components each time, and hear of what is missing', () => {
  expect(selectorsMap.size).toBe(69);
  const gender = select('Gender');
  // A copy of the parameter must give the identical component, since React would mount a new field
  // for a different one and lose its state.
  expect(getSelectorComponent(gender)).toBe(getSelectorComponent({ ...gender }));
  expect(getPillComponent(gender)).toBe(getPillComponent({ ...gender }));

  // Keeps the expected error out of the test output and records it. The message about the pill
  // goes to the given array instead, so the log holds one entry.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const messages: string[] = [];
  expect(getPillComponent(select('SuccessionProfile'), messages)).toBeUndefined();
  expect(messages).toEqual(['Unable to find pill component for type SuccessionProfile']);
  expect(getSelectorComponent(select('Unknown'))).toBeUndefined();
  expect(log.mock.calls).toEqual([['Unable to find selector component for type Unknown']]);
  expect(getSelectorComponent(select('Hidden'))).toBeUndefined();
});
