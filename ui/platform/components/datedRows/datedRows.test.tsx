/*
 * Exercises the dated-row editors in a browser: focus, announcements, locking, validation and what
 * they report. Several tests mount `Jobs`, which keeps the rows in state as an owner would and
 * records each new list in `onChange`. Others mount an editor directly to control when, or
 * whether, a changed value comes back. The two mocks are shared, so their calls are cleared after
 * each test.
 */
import { Config, User } from '@tovu/runtime';
import { type ComponentProps, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormControl } from '../formControls/control/FormControl';
import { TextInput } from '../formControls/inputs/TextInput';
import { EffectiveDatedGroup } from './EffectiveDatedGroup';
import { EffectiveDatedGroup3Control } from './EffectiveDatedGroup3';
import { EffectiveDatedGroupConfigFieldControl } from './EffectiveDatedGroupConfigFieldControl';
import type { EffectiveDatedRenderConfig } from './EffectiveDatedRenderConfig';
import type { EffectiveDatedRow } from './EffectiveDatedRow';

const onChange = vi.fn();
/**
 * The tests read three arguments: the first is false while a row is wrong, the second is true once
 * something has changed, and the third lists the errors.
 */
const onFormChange = vi.fn();
// Dates are typed and read in this format, while rows store them as YYYY-MM-DD.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));
afterEach(() => void vi.clearAllMocks());

const renderConfig: EffectiveDatedRenderConfig = {
  Component: TextInput,
  // `errorProps` comes last so that it can override the props above it.
  ComponentPropsBuilder: ({ value }, errorProps, { isDisabled, isReadOnly, isRequired }) => ({
    fieldName: 'job',
    fieldLabel: 'Job',
    label: 'Job',
    isDisabled,
    isReadOnly,
    isRequired,
    value,
    ...errorProps,
  }),
  // Leaves the decision to the default check, so a missing value is the only error a job can have.
  ComponentValidator: (value, _props, checkRequired, props) => checkRequired({ value, props }),
  Converters: { convertErrorsToProps: (codes) => ({ error: true, errors: codes }) },
};
/**
 * Each row starts on a different day, so the list has no duplicate dates until a test creates one.
 */
const ROWS: readonly EffectiveDatedRow[] = [
  { id: 'Buyer', date_from: '2020-01-01' },
  { id: 'Planner', date_from: '2021-01-01' },
  { id: 'Controller', date_from: '2022-01-01' },
];

/**
 * `errorsShape` comes before the spread, so a test can override it; `renderConfig`, `value` and
 * `onChange` come after it and can't be replaced.
 */
function Jobs({
  rows: first = ROWS,
  ...props
}: Partial<ComponentProps<typeof EffectiveDatedGroupConfigFieldControl>> & {
  rows?: readonly EffectiveDatedRow[];
}) {
  // `rows` is only the initial state: rendering again with other rows doesn't change the list.
  const [rows, setRows] = useState(first);
  const change = (next: readonly EffectiveDatedRow[]) => {
    onChange(next);
    setRows(next);
  };
  return (
    <FormControl displayErrors onChange={onFormChange}>
      <EffectiveDatedGroupConfigFieldControl
        errorsShape="MAP"
        {...props}
        renderConfig={renderConfig}
        value={rows}
        onChange={change}
      />
    </FormControl>
  );
}

const getButtons = (name: string) => page.getByRole('button', { name, exact: true });
const getJobs = () => page.getByLabelText('Job');
const getDates = () => page.getByLabelText('Effective date');
/**
 * Reads the fields in document order, at once and without retrying. `ariaInvalid` is the text
 * "true" or "false", not a boolean.
 */
const read = (fields: ReturnType<typeof getJobs>, name: 'value' | 'ariaInvalid' | 'disabled') =>
  (fields.elements() as HTMLInputElement[]).map((field) => field[name]);
const getAlert = () => document.querySelector('.c-group-section > [aria-live]')?.textContent;

test('what is half-typed stays in its row when the one before goes', async () => {
  await render(<Jobs />);
  // Clears the third date so that the four digits typed next leave it incomplete. That text is in
  // the input and not in the row.
  await userEvent.fill(getDates().nth(2), '');
  await userEvent.click(getDates().nth(2));
  await userEvent.keyboard('0315');
  await getButtons('Delete').nth(1).click();
  expect(read(getJobs(), 'value')).toEqual(['Buyer', 'Controller']);
  // The third row is now the second and still shows its partial text, which would be lost if its
  // input were remounted.
  expect(read(getDates(), 'value')).toEqual(['01/01/2020', '03/15/____']);
  await expect.element(getJobs().nth(1)).toHaveFocus();
  expect(getAlert()).toBe('Row 2 was deleted.');
  // No row follows the deleted one this time, so the focus goes to the add button instead of a
  // job.
  await getButtons('Delete').nth(1).click();
  await expect.element(getButtons('Add')).toHaveFocus();
  // Both deletions give the same sentence. The added no-break space makes the text differ, so the
  // live region changes and can be announced again.
  expect(getAlert()).toBe('Row 2 was deleted.\u00a0');
});

test.each([false, true])('a new row takes the focus; newest first: %s', async (isDescending) => {
  await render(<Jobs isDescending={isDescending} initialValues={{ id: '' }} />);
  await expect.element(getJobs().first()).not.toHaveFocus();
  await getButtons('Add').click();
  // With three rows at first, a new one lands at index 0 beside the old first row, now at 1, or at
  // index 3 beside the last one at 2.
  const [place, beside] = isDescending ? [0, 1] : [3, 2];
  await expect.element(getJobs().nth(place)).toHaveFocus();
  expect(onChange.mock.lastCall?.[0][place]).toMatchObject({
    id: '',
    date_from: onChange.mock.lastCall?.[0][beside].date_from,
  });
  // The new row copies its neighbour's date, so exactly these two of the four dates are
  // duplicates.
  expect(read(getDates(), 'ariaInvalid').filter((isWrong) => isWrong === 'true')).toHaveLength(2);
  await expect.element(getDates().nth(place)).toHaveAccessibleDescription(/Another entry starts/);
});

test('rows that come later leave the focus alone', async () => {
  const mount = (value: readonly EffectiveDatedRow[]) => (
    <>
      <input aria-label="Search" />
      <EffectiveDatedGroupConfigFieldControl
        renderConfig={renderConfig}
        value={value}
        onChange={onChange}
      />
    </>
  );
  // The row arrives through `value` and not through the add button, so it must not take the focus
  // from the search field.
  const screen = await render(mount([]));
  await page.getByLabelText('Search').click();
  await screen.rerender(mount(ROWS.slice(0, 1)));
  await expect.element(getJobs()).toBeVisible();
  await expect.element(page.getByLabelText('Search')).toHaveFocus();
});

test('each row shows what is wrong with it, once the form does', async () => {
  await render(<Jobs isRequired rows={[{ id: '', date_from: '2020-01-01' }, ...ROWS.slice(1)]} />);
  expect(read(getJobs(), 'ariaInvalid')).toEqual(['true', 'false', 'false']);
  // The form's report may come after the render, hence the wait.
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.[0]).toBe(false));
  await userEvent.fill(getJobs().first(), 'Buyer');
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
  expect(read(getJobs(), 'ariaInvalid')).toEqual(['false', 'false', 'false']);
});

test('locked rows, and those that must stay, can’t be deleted', async () => {
  const [locked, kept, free] = ROWS;
  // One row is locked completely, one can be edited but not deleted, and one is free.
  const rows = [{ ...locked, isDisabled: true }, { ...kept, isDeleteDisabled: true }, { ...free }];
  const screen = await render(<Jobs rows={rows} />);
  expect(read(getJobs(), 'disabled')).toEqual([true, false, false]);
  expect(read(getDates(), 'disabled')).toEqual([true, false, false]);
  expect(read(getButtons('Delete'), 'disabled')).toEqual([true, true, false]);
  // Read-only blocks deletion even for the free row, and adding as well.
  await screen.rerender(<Jobs rows={rows} isReadOnly />);
  expect(read(getButtons('Delete'), 'disabled')).toEqual([true, true, true]);
  await expect.element(getButtons('Add')).toBeDisabled();
});

test('where the owner decides, a change is unsaved at once and checked when it comes back', async () => {
  // The spy answers true for whichever toggle is asked about.
  vi.spyOn(User, 'isToggleEnabled').mockReturnValue(true);
  const mount = (value: readonly EffectiveDatedRow[]) => (
    <FormControl onChange={onFormChange}>
      <EffectiveDatedGroupConfigFieldControl
        isRequired
        renderConfig={renderConfig}
        value={value}
        onChange={onChange}
      />
    </FormControl>
  );
  const screen = await render(mount(ROWS));
  await userEvent.fill(getJobs().first(), '');
  // `onChange` only records here, so `value` is still the old, complete list: the form is changed
  // but valid.
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.slice(0, 2)).toEqual([true, true]));
  // Handing the recorded list back brings in the empty first job, and only now does the required
  // check fail.
  await screen.rerender(mount(onChange.mock.lastCall?.[0]));
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.slice(0, 2)).toEqual([false, true]));
  // Clearing calls after each test wouldn't undo the spy, so it is restored here before later
  // tests run.
  vi.restoreAllMocks();
});

test('dates that are bound to the form are checked against one another', async () => {
  function Desks() {
    const [items, setItems] = useState<readonly EffectiveDatedRow[]>(ROWS.slice(0, 2));
    return (
      <FormControl onChange={onFormChange}>
        <EffectiveDatedGroup items={items} onChange={setItems} renderComponent={() => null} />
      </FormControl>
    );
  }
  await render(<Desks />);
  const type = async (index: number, text: string) => {
    await userEvent.fill(getDates().nth(index), text);
    await userEvent.tab();
  };
  // Both rows now start on 2020-01-01, and each of the two dates reports an error.
  await type(1, '01/01/2020');
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.[2]).toHaveLength(2));
  // Moving the first row to 2019 must also clear the error of the second, which wasn't touched.
  await type(0, '01/01/2019');
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
});

test('rows whose owner lays out the cells', async () => {
  await render(
    <EffectiveDatedGroup3Control
      items={ROWS.slice(0, 2)}
      onChange={onChange}
      renderItem={({ item }) => (
        <EffectiveDatedGroup3Control.WideItem>
          {String(item.id)}
        </EffectiveDatedGroup3Control.WideItem>
      )}
    />,
  );
  await expect.element(page.getByText('Planner')).toBeVisible();
  await getButtons('Delete').first().click();
  // Deleting reports a new list without the row. `items` is fixed here, so the editor itself keeps
  // showing both.
  expect(onChange).toHaveBeenLastCalledWith([ROWS[1]]);
});
