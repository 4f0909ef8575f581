/*
 * Checks the validator with a table of conditions, and the editor of a condition in a browser
 * page. `mount` hosts the editor with a condition that its changes update, and returns a function
 * that reads the newest one, so a test can compare what the fields show with what has been stored.
 */
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { ChangeLeaf } from '../../../components/advancedFilter/conditions/ConditionDescriptor';
import type { ExpressionTreeNode } from '../../../components/advancedFilter/tree/ExpressionTreeNode';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import type { ColumnCondition } from './customFilterTree';
import { createDefaultCondition, type FilterableColumns } from './filterableColumns';
import { ReportColumnsConditionRenderer } from './ReportColumnsConditionRenderer';
import { createEmptyValue, reportColumnConditionValidator } from './reportColumnConditionValidator';

setUpPopupPage();

/**
 * A value as loaded: the text is in `values`, and `rawValues` stays empty until the user types.
 */
const READ = { values: ['a'], rawValues: [], rawValuesErrors: [] };
// The rows fill in the condition step by step. A missing value and an empty one both give 4, and
// `undefined` means that the condition is valid.
test.each<[ColumnCondition, number | undefined]>([
  [{}, 2],
  [{ name: 'Job' }, 3],
  [{ name: 'Job', operator: 'like' }, 4],
  [{ name: 'Job', operator: 'like', filterValue: createEmptyValue() }, 4],
  [{ name: 'Job', operator: 'like', filterValue: READ }, undefined],
])('%j lacks first what has the priority %s', (condition, priority) => {
  expect(reportColumnConditionValidator(condition).errorPriority).toBe(priority);
});

const operators = ['like', '=', 'between', 'is null'].map((name) => ({ name, description: name }));
const columns = ['Job', 'Team'].map((name) => ({
  name,
  label: name,
  dataType: 'STRING' as const,
  serverDataType: undefined,
  availableOperators: operators.map((operator) => ({ ...operator, label: operator.name })),
}));

/**
 * `condition` lives outside `Row`, so the returned function sees each change at once. Function
 * updates start from it rather than from `shown`, which changes only with the next render.
 */
async function mount(leaf: ColumnCondition, offered: FilterableColumns) {
  let condition: ExpressionTreeNode = { id: '1', type: 'RepColumn', ...leaf };
  function Row() {
    const [shown, show] = useState(condition);
    const change: ChangeLeaf = (next) => {
      condition = typeof next === 'function' ? next(condition) : next;
      show(condition);
    };
    return (
      <ReportColumnsConditionRenderer
        {...shown}
        showErrors={false}
        conditionMap={{}}
        defaultCondition={createDefaultCondition(offered)}
        onChange={change}
      />
    );
  }
  await render(<Row />);
  return () => condition;
}
/**
 * Locators search the page when they are used, so they can exist before the editor is mounted.
 */
const operator = page.getByRole('combobox', { name: 'Comparison' });
const value = page.getByRole('textbox', { name: 'Value' });

test('a text stays under an operator of its kind, and counts with each key', async () => {
  const read = await mount(
    { name: 'Job', label: 'Job', operator: 'like', filterValue: READ },
    { columns },
  );
  await userEvent.type(value, 'b');
  expect(read().filterValue).toMatchObject({ rawValues: ['ab'], rawValuesErrors: [] });
  await operator.selectOptions('=');
  await expect.element(value).toHaveValue('ab');
  // `between` takes another kind of value, so the text gives way to an empty value with its error;
  // `is null` then clears that error.
  await operator.selectOptions('between');
  expect(read().filterValue).toEqual(createEmptyValue());
  await operator.selectOptions('is null');
  expect(reportColumnConditionValidator(read()).isValid).toBe(true);
});

test('only a list of columns that is there locks a condition', async () => {
  const secret = { name: 'Review', label: 'Last review', operator: '>=', filterValue: READ };
  const onRetry = vi.fn();
  // Without `columns` nobody can tell whether `Review` is restricted, so the fields stay enabled.
  await mount(secret, { hasFailed: true, onRetry });
  await expect.element(value).toBeEnabled();
  await page.getByRole('button', { name: 'Try again' }).click();
  expect(onRetry).toHaveBeenCalledOnce();
});

test('a condition on a column that one may not see can be read only', async () => {
  const secret = { name: 'Review', label: 'Last review', operator: '>=', filterValue: READ };
  // `Review` isn't among these columns, yet its label is still shown, taken from the condition.
  await mount(secret, { columns });
  const column = page.getByRole('combobox', { name: 'Choose' });
  await expect.element(column).toHaveValue('Last review');
  for (const field of [column, operator, value]) await expect.element(field).toBeDisabled();
});
