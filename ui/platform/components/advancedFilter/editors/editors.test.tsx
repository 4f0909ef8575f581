/*
 * Tests the condition editors in a real browser against a faked service. The Editor component
 * below stands in for the filter: it keeps one condition in its state, finds the editor by the
 * condition's type and applies the changes. A test sets answer, calls show, works with the
 * controls and compares getFields with what should be stored. The variables answer, requests and
 * leaf are shared, and the first two are set anew before each test.
 */
import { useMemo, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../../core/http/fakeService';
import { setUpPopupPage } from '../../popups/fakePage';
import { conditionMap, findDescriptor } from '../conditions/conditionMap';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';

setUpPopupPage();

const option = (value: number, display_name: string) => ({ value, display_name });
const OPTIONS = [option(1, 'Hourly'), option(2, 'Salary')];

let answer: (url: URL) => Promise<object> | object;
let requests: Request[];
let leaf: ExpressionTreeNode;
beforeEach(() => {
  answer = () => ({ items: OPTIONS });
  // Reads answer when a request arrives, so a test can replace the function after this setup has
  // run.
  requests = fakeService(async ({ url }) => Response.json(await answer(new URL(url))));
});
afterEach(() => vi.restoreAllMocks());

function Editor({ first }: { first: object }) {
  const [shown, setShown] = useState<ExpressionTreeNode>({ id: '1', type_name: 'It', ...first });
  // Copied out at each render, so that getFields sees the condition as last rendered.
  leaf = shown;
  // Must stay the same function between renders, since the editors' effects depend on onChange and
  // would otherwise run again each time. The state setter accepts both a whole condition and a
  // function of the old one.
  const onChange = useMemo(
    () => (change: ExpressionTreeNode | ((old: ExpressionTreeNode) => ExpressionTreeNode)) =>
      setShown(change),
    [],
  );
  const { renderer: Shown } = findDescriptor(conditionMap, shown.type);
  const settings = { showErrors: false, conditionMap, defaultCondition: { type: '' }, onChange };
  return Shown && <Shown {...shown} {...settings} />;
}
const show = (first: object) => render(<Editor first={first} />);
/**
 * Leaves out what the harness and the test put in to identify the condition, so that the
 * comparisons cover the fields an editor stores.
 */
const getFields = () => {
  const { id, type, type_name, ...fields } = leaf;
  return fields;
};
/**
 * A locator searches when it is used, so it can be created before anything is rendered. Its name
 * is the type_name set in Editor, which the editors pass on as the label.
 */
const field = page.getByRole('combobox', { name: 'It' });

test.each([
  ['must have a value begins with the first', { type: 'AccountAccountStatus' }, OPTIONS[0]],
  ['may have none stays empty', { type: 'EmplPayType' }, undefined],
  [
    'was stored without one stays so',
    { type: 'AccountAccountStatus', item: { value: 0 } },
    { value: 0 },
  ],
])('a choice that %s', async (_, first, item) => {
  await show(first);
  // The select appears once the options are loaded. The fields are polled after that because an
  // effect stores the first option.
  await expect.element(field).toBeEnabled();
  await expect.poll(getFields).toEqual(item ? { item } : {});
});

test('a choice is kept with its name, and the empty one as 0', async () => {
  const gone = option(9, 'Gone');
  await show({ type: 'EmplPayType', item: gone });
  // Option 9 isn't in the service's answer, so the select can show it only because the stored
  // option is added to the list.
  await expect.element(field).toHaveValue('9');
  await userEvent.selectOptions(field, 'Salary');
  expect(getFields()).toEqual({ item: OPTIONS[1] });
  await userEvent.selectOptions(field, '');
  expect(getFields()).toEqual({ item: { value: 0 } });
});

// 0 is also the number that stands for an empty choice. Since an option with this number is
// offered, its name has to be found and stored with it.
test('an option whose number is 0 keeps its name, too', async () => {
  answer = () => ({ items: [option(0, 'Unknown'), ...OPTIONS] });
  await show({ type: 'AccountAccountStatus', item: OPTIONS[0] });
  await userEvent.selectOptions(field, 'Unknown');
  expect(getFields()).toEqual({ item: option(0, 'Unknown') });
});

test.each(['EmplPayType', 'EmplDateBetween', 'AccountHRCustom1'])(
  'an answer that has nothing for %s can be asked for again',
  async (type) => {
    // The request succeeds here, but the answer lacks the needed data; that has to count as a
    // failure and not leave the spinner turning.
    answer = () => ({});
    await show({ type });
    await expect.element(page.getByRole('button', { name: 'Try again' })).toBeVisible();
    await expect.element(page.getByLabelText('Loading')).not.toBeInTheDocument();
  },
);

test('a list that was stored as null is asked for', async () => {
  // The answer is held back so that the disabled select can be observed before the options arrive.
  const { promise, resolve } = Promise.withResolvers<object>();
  answer = () => promise;
  await show({ type: 'EmplManager_UserContext', account_manager_list: null, user_type_list: null });
  const manager = page.getByRole('combobox', { name: 'Manager of the employee' });
  await expect.element(manager).toBeDisabled();
  resolve({ account_manager_list: OPTIONS, user_type_list: OPTIONS });
  await expect.element(manager).toBeEnabled();
});

test('an emptied number counts as 0, which doesn’t get into the next one', async () => {
  const lists = { date_type_list: OPTIONS, operator_list: OPTIONS };
  await show({ type: 'EmplYearsAsOfToday', ...lists, years_as_of_today: 7 });
  const number = page.getByRole('textbox', { name: 'Number to compare with' });
  // Goes from 7 to an empty field with 0 stored. Typing then gives 25 and not 025, as the 0 isn't
  // shown while the field has the focus. After the second clearing, leaving the field brings the 0
  // into view.
  await userEvent.clear(number);
  expect(getFields()).toMatchObject({ years_as_of_today: 0 });
  await userEvent.type(number, '25');
  expect(getFields()).toMatchObject({ years_as_of_today: 25 });
  await userEvent.clear(number);
  await userEvent.tab();
  await expect.element(number).toHaveValue('0');
});

test('defaults are for new conditions alone', async () => {
  const plan = { id: 1, name: 'Dental' };
  await show({ type: 'EmplBenefitPlan', benefit_plan: plan });
  await expect.element(page.getByRole('combobox', { name: 'Has or hasn’t' })).toHaveValue('false');
  // The select shows "has" for the missing exclude, but showing it must not change a stored
  // condition. The default is stored after the plan is cleared, when the condition has no fields
  // left.
  expect(getFields()).toEqual({ benefit_plan: plan });
  await userEvent.click(page.getByRole('button', { name: /clear/i }));
  expect(getFields()).toEqual({ exclude: false });
});

test('rows once seen keep their names, and the newest search counts', async () => {
  const slow = Promise.withResolvers<object>();
  const found = (id: string, display_name: string) => ({ items: [{ id, display_name }] });
  answer = ({ searchParams }) =>
    searchParams.get('q') === 'f' ? slow.promise : found('IN', 'India');
  const listOptions = [{ id: 'AR', display_name: 'Argentina' }];
  await show({ type: 'CompanyCountries', items: ['AR'], listOptions });
  await expect.element(field).toHaveValue('Argentina');
  await userEvent.fill(field, 'f');
  // Waits until the search for "f" is under way; without this, the second text could replace it
  // before any request was sent and there would be no late answer to test.
  await expect.poll(() => requests.length).toBe(1);
  await userEvent.fill(field, 'in');
  await expect.element(page.getByRole('option', { name: 'India' })).toBeVisible();
  // The older search is answered last. India must still be there to choose, so the late row for
  // France may not replace the newer result.
  slow.resolve(found('FR', 'France'));
  await userEvent.click(page.getByRole('option', { name: 'India' }));
  expect(getFields()).toEqual({
    items: ['IN'],
    listOptions: [{ id: 'IN', display_name: 'India' }],
  });
});

test.each([
  ['AccountCustom1', { is_list: true, items: ['North', 'South'] }, { value: 'South' }],
  [
    'AccountHRCustom1',
    { properties: { type: 'LIST', items: ['North', 'South'] } },
    { value: 'South' },
  ],
])('%s is compared with what the company’s field can have', async (type, data, chosen) => {
  // The same data answers both types: one reads is_list and items directly, the other reads them
  // from properties. Choosing the empty option afterwards must store null and not an empty text.
  answer = () => data;
  await show({ type });
  await userEvent.selectOptions(field, 'South');
  expect(getFields()).toMatchObject(chosen);
  await userEvent.selectOptions(field, '');
  expect(getFields()).toMatchObject({ value: null });
});

test('an operator without a value locks the value, and keeps it', async () => {
  const comparison_operators = [option(1, '='), option(2, 'is null')];
  const stored = { comparison_operators, comparison_operator_value: 1, value: 'ACME' };
  await show({ type: 'TaxExportPayrollName', ...stored });
  const value = page.getByRole('textbox', { name: 'Value' });
  await expect.element(value).toHaveValue('ACME');
  await userEvent.selectOptions(page.getByRole('combobox', { name: 'Comparison' }), 'is null');
  await expect.element(value).toBeDisabled();
  await expect.element(value).toHaveValue('');
  // The input looks empty while "is null" is selected, yet ACME stays stored, so it isn't lost if
  // the user returns to another operator.
  expect(getFields()).toEqual({ ...stored, comparison_operator_value: 2 });
  // The condition came with its comparison_operators, so there was nothing to ask the service for.
  expect(requests).toEqual([]);
});

test('the focus is back on the button once an expression is there', async () => {
  // Requests whose path ends with "execution" get a result for the expression; other requests get
  // an empty list.
  answer = ({ pathname }) =>
    pathname.endsWith('execution') ? { result: '2027-01-01' } : { items: [] };
  await show({ type: 'TaxExportPayrollMasterTaxStartDate', comparison_operators: OPTIONS });
  await userEvent.click(page.getByRole('button', { name: 'Add' }));
  await userEvent.fill(page.getByRole('textbox', { name: 'Expression' }), 'Today');
  await userEvent.click(page.getByRole('button', { name: 'Apply' }));
  // The button is named "Add" before there is an expression and "Edit" afterwards, so the focus
  // has to be found under the new name.
  await expect.element(page.getByRole('button', { name: 'Edit' })).toHaveFocus();
  expect(getFields()).toMatchObject({ expression: 'Today' });
});
