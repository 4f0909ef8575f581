/*
 * Checks the formatting rules on two levels: formulas and rows as plain functions, then the popup
 * in a browser page. The popup tests open it on a test table, work with it by role and label as a
 * user would, and compare the table's conditions after Apply or Cancel. The table is therefore the
 * only place where results are read, except for the focus and the question about unsaved changes.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import type { PivotCondition } from '../../contract/tableRecords';
import { createTestTable, TEST_TABLE_VIEW } from '../../table/createTestTable';
import { buildFormula, type FormatConditionId, readConditionFormula } from './conditionFormulas';
import { changeCondition, toConditionRow, toPivotCondition } from './conditionRows';
import { openConditionalFormatting } from './openConditionalFormatting';

setUpPopupPage();
beforeEach(() => {
  // Here a comma separates decimals, while the formulas expected below have a point, as in 7.5.
  // Stored formulas must not follow the user's locale.
  User.set({ locale: { group_separator: '.', decimal_separator: ',', currency_code: 'EUR' } });
});
afterEach(() => User.set({ locale: undefined }));

// The last case guards small numbers: as 1e-7 the value would be read as two numbers, 1 and -7,
// and the formula would no longer be recognized.
test.each<[string, FormatConditionId, number[]]>([
  ['#value >= -2.5', 'greater_equal', [-2.5]],
  ['AND(#value > 10, #value < 20)', 'between', [10, 20]],
  ['isNaN(#value)', 'is_null', []],
  ['#value != 0.0000001', 'not_equal', [1e-7]],
])('%s is read, and written again', (formula, condition, [first, second]) => {
  expect(readConditionFormula(formula)).toEqual({ condition, values: [first, second] });
  expect(buildFormula(condition, [first, second])).toBe(formula);
});

// Reading yields undefined, which adds nothing when spread into the row. Without a condition, the
// stored formula is written back as it is.
test('a formula that is no text is nobody’s, and stays', () => {
  const stored = { formula: 5 as unknown as string, measure: '', format: {} };
  expect(toPivotCondition(toConditionRow(stored))).toEqual(stored);
});

// A leading 0 counts as not filled in, so 0 and 5 leave 5, whereas 3 and 5 leave 3.
test.each([
  ['AND(#value > 0, #value < 5)', '#value > 5'],
  ['AND(#value > 3, #value < 5)', '#value > 3'],
])('from %s one value goes on: %s', (formula, greater) => {
  const row = toConditionRow({ formula, measure: '', format: {} });
  expect(toPivotCondition(changeCondition(row, 'greater')).formula).toBe(greater);
});

const createRule = (id: string, measure: string, formula: string): PivotCondition => ({
  id,
  measure,
  formula,
  format: { color: `#00000${id}` },
});
const openRules = async (conditions: PivotCondition[]) => {
  const table = createTestTable({ tableViewData: { ...TEST_TABLE_VIEW, conditions } });
  await openConditionalFormatting({ tableApi: table });
  return table;
};
const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Finds a rule by its current place, counted from 1, so after a move the same number means another
 * rule.
 */
const rule = (place: number) => page.getByRole('group', { name: `Rule ${place}` });
const openMenu = (place: number) => userEvent.click(button(`More actions: Rule ${place}`));

test('rules change places by keyboard, and those that can’t be read stay', async () => {
  // An OR formula can't be edited in the popup, but its metric can, and the rule can be moved.
  const own = createRule('2', 'TravelTime', 'OR(#value = 1, #value > 500)');
  const first = createRule('1', 'Hours', '#value > 8');
  const table = await openRules([first, own]);
  await userEvent.selectOptions(rule(2).getByRole('combobox', { name: 'Metric' }), 'Sum of Cost');

  (button('More actions: Rule 2').element() as HTMLElement).focus();
  await userEvent.keyboard('{Enter}');
  // The rule is the last one, so it can only move up. The next Enter does this, without a pointer.
  await expect.element(page.getByRole('menuitem', { name: 'Move down' })).toBeDisabled();
  await userEvent.keyboard('{Enter}');
  // The focus follows the moved rule to its new place.
  await expect.element(button('More actions: Rule 1')).toHaveFocus();
  await userEvent.click(button('Apply'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // The formula is unchanged although the metric is new, and the rules have changed places.
  expect(table.getAllConditions()).toEqual([
    { ...own, measure: 'Cost', aggregation: 'sum' },
    first,
  ]);
});

test('a new rule is entered as its metric is written', async () => {
  const table = await openRules([]);
  await userEvent.click(button('Add rule'));
  const metric = rule(1).getByRole('combobox', { name: 'Metric' });
  // Adding a rule focuses its first select, which is the metric.
  await expect.element(metric).toHaveFocus();
  await userEvent.selectOptions(metric, 'Sum of Hours');
  await userEvent.selectOptions(rule(1).getByRole('combobox', { name: 'Condition' }), 'between');
  // Matched exactly, since "Value" would also be found in "Second value". For this metric 7:30 is
  // entered as a time and stored as 7.5.
  await userEvent.fill(rule(1).getByRole('textbox', { name: 'Value', exact: true }), '7:30');
  await userEvent.fill(rule(1).getByRole('textbox', { name: 'Second value' }), '100:00');
  await userEvent.click(button('Text color'));
  await userEvent.click(button('Red').first());
  // Two popups are open now, and the last Apply belongs to the colors. After it closes, the plain
  // name is unique again.
  await userEvent.click(button('Apply').last());
  await userEvent.click(button('Apply'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  // A new row starts without an id, so the id expected here is assigned later. The font and the
  // highlight are the defaults of a new rule.
  expect(table.getAllConditions()).toEqual([
    {
      id: '1',
      measure: 'Hours',
      aggregation: 'sum',
      formula: 'AND(#value > 7.5, #value < 100)',
      format: {
        backgroundColor: '#FFFFFF',
        color: expect.stringMatching(/^#B/),
        fontFamily: 'Arial',
        fontSize: '12px',
      },
    },
  ]);
});

test('Escape asks before rules are lost, Cancel doesn’t', async () => {
  // Answers the question with "cancel" at once, so the popup stays open after Escape.
  const ask = vi
    .spyOn(leaveDialogs, 'unsavedChanges')
    .mockImplementation(({ onCancel }) => onCancel());
  const table = await openRules([createRule('1', 'Hours', '#value > 8')]);
  await openMenu(1);
  await userEvent.click(page.getByRole('menuitem', { name: 'Delete' }));
  // With its only rule deleted, the popup has no row to focus and falls back to the add button.
  await expect.element(button('Add rule')).toHaveFocus();
  await userEvent.keyboard('{Escape}');
  expect(ask).toHaveBeenCalledOnce();
  await userEvent.click(button('Cancel'));
  // If Cancel asked as well, the mocked answer would keep the popup open, and this would fail.
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
  expect(table.getAllConditions()).toHaveLength(1);
});
