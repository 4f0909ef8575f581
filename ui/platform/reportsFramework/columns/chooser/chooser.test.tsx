/*
 * Runs the columns editor in a browser, from the header action that opens it to the callback that
 * stores the result, and then tests the button that repeats while held and the form that requests
 * a column on their own. `open` fakes a report with three shown columns, and `loadFields` offers
 * three more. The tests then act through roles and labels, as a user would. The user's toggles and
 * the spies are global, so they are reset after each test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { IconButton } from '../../../components/buttons/IconButton';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { fakeService } from '../../../core/http/fakeService';
import { Device } from '../../../core/shell/Device';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import type { ReportColumnFormat, ServerColumn } from '../../../services/reports/reportViewRecords';
import { fakeOwnedReport } from '../../api/fakeOwnedReport';
import { addRemoveColumnsAction } from '../../header/actions/addRemoveColumnsAction';
import { transformColumnsToUiFormat } from '../../model/columns/reportColumnsTransform';
import { ColumnFeedbackPanel } from './feedback/ColumnFeedbackPanel';
import { LongClick } from './LongClick';

setUpPopupPage();
beforeEach(() => {
  User.set({ company: { toggles: ['REPORTS_UI_MODERNIZATION', 'REPORTS_UI_MODERNIZATION_R102'] } });
});
afterEach(() => {
  User.set({ company: undefined });
  vi.restoreAllMocks();
});

/**
 * The label equals the name, so tests can find a column's checkbox and buttons by its name.
 */
const column = (name: string, format?: ReportColumnFormat): ServerColumn => ({
  name,
  label: name,
  data_type: 'varchar',
  hideable: true,
  format,
});
/**
 * The editor takes a custom column's label from its format, so this one is listed as "Custom
 * column: Net", not as "CustomColumn0".
 */
const CUSTOM = column('CustomColumn0', { label: 'Net', custom_column: { expression: '1' } });
const SHOWN = [column('Name'), column('Job'), CUSTOM];
/**
 * "Pay" is also the start of "Pay day", so a lookup of "Pay" has to be exact.
 */
const OTHERS = ['Hired on', 'Pay', 'Pay day'].map((name) => column(name));

/**
 * Defaults are evaluated at each call, so every test gets a fresh `onSave`, and `loadFields` can
 * be declared further down.
 */
function open({ onSave = vi.fn(), fieldsProvider = loadFields } = {}) {
  const { report } = fakeOwnedReport(
    {
      reportTitle: 'People',
      columns: transformColumnsToUiFormat(SHOWN),
      fields: SHOWN.map(({ name }) => name),
      customColumnsSettings: {
        maxCustomColumnsPerReport: 10,
        maxAdvancedCustomColumnsPerReport: 5,
        maxAdvancedCustomColumnExpressionLength: 100,
      },
      showCustomSettings: true,
      isAdvancedCustomColumnEnabled: false,
      show_actions_menu: false,
      frozenColumnsLimit: 2,
    },
    { getActions: () => ({ fieldsProvider, onSaveReportColumnSettings: onSave }) },
  );
  addRemoveColumnsAction.triggerAction(report);
  return onSave;
}

/**
 * The custom column is left out here: it has no field, and the editor knows it only from the
 * report.
 */
const loadFields = async () => ({
  fields: Object.fromEntries([...SHOWN.slice(0, 2), ...OTHERS].map((field) => [field.name, field])),
});
const button = (name: string) => page.getByRole('button', { name, exact: true });
const tick = (name: string) =>
  userEvent.click(page.getByRole('checkbox', { name: `Select ${name}`, exact: true }));
/**
 * Reads the rows once, without waiting, so callers wrap it in `vi.waitFor` where the change comes
 * later. It compares the whole text of a row, so any text besides the label would count.
 */
const list = (name: string) =>
  [...page.getByRole('grid', { name }).element().querySelectorAll('tbody tr')].map(
    ({ textContent }) => textContent,
  );
const CURRENT = 'Columns in the report';

test('nothing that is chosen gets lost until the report has it', async () => {
  const onSave = open();
  await tick('Pay');
  await tick('Pay day');
  await userEvent.click(button('Add columns'));
  const ask = vi
    .spyOn(leaveDialogs, 'unsavedChanges')
    .mockImplementation(({ onCancel }) => onCancel());
  await userEvent.keyboard('{Escape}');
  expect(ask).toHaveBeenCalled();
  expect(list(CURRENT)).toEqual(['Name', 'Job', 'Custom column: Net', 'Pay', 'Pay day']);

  // Only the first save fails. The second "Apply" gets the plain mock, which returns undefined,
  // and that counts as success and closes the popup.
  onSave.mockRejectedValueOnce({ errors: [{ message: 'Not now.' }] });
  await userEvent.click(button('Apply'));
  await expect.element(page.getByText('Not now.')).toBeVisible();
  expect(list(CURRENT)).toHaveLength(5);
  await userEvent.click(button('Apply'));
  await expect.element(page.getByRole('grid', { name: CURRENT })).not.toBeInTheDocument();
  // Names are saved in the order of the list, and the custom column goes by its name, not by its
  // label.
  expect(onSave.mock.lastCall?.[0].selectedFieldsNames).toEqual([
    'Name',
    'Job',
    'CustomColumn0',
    'Pay',
    'Pay day',
  ]);
});

test('people are asked before custom columns are deleted', async () => {
  open();
  await tick('Job');
  await tick('Custom column: Net');
  await userEvent.click(button('Remove columns'));
  await userEvent.click(button('No'));
  // "No" spares only the custom column; Job goes anyway. Net also stays ticked, so the next
  // "Remove columns" works without another tick.
  await vi.waitFor(() => expect(list(CURRENT)).toEqual(['Name', 'Custom column: Net']));
  await userEvent.click(button('Remove columns'));
  await userEvent.click(button('Yes'));
  await vi.waitFor(() => expect(list(CURRENT)).toEqual(['Name']));
  // Job is back at its place in the alphabet, whereas Net is gone for good and isn't offered
  // again.
  expect(list('Available columns')).toEqual(['Hired on', 'Job', 'Pay', 'Pay day']);
});

test('the search finds columns in both lists, and ends when some are added', async () => {
  open();
  const search = page.getByRole('searchbox');
  await expect.element(search).toHaveFocus();
  // The odd capitals show that case is ignored. None of "Name", "Job" and "Custom column: Net"
  // contains "pay", so the current list must become empty.
  await userEvent.keyboard('pAy{Enter}');
  await vi.waitFor(() => expect(list('Available columns')).toEqual(['Pay', 'Pay day']));
  expect(list(CURRENT)).toEqual([]);
  // "Select all" means the two rows that were found. "Hired on" is hidden by the search, so it
  // must still be available after the others are added.
  await userEvent.click(
    page
      .getByRole('grid', { name: 'Available columns' })
      .getByRole('checkbox', { name: 'Select all' }),
  );
  await userEvent.click(button('Add columns'));
  // If the search stayed "pAy", the remaining "Hired on" would not be listed below.
  await expect.element(search).toHaveValue('');
  expect(list('Available columns')).toEqual(['Hired on']);
});

test('as many columns are pinned as may be', async () => {
  open();
  // A pinned column moves to the front, so Job passes Name. The limit of two comes from
  // `frozenColumnsLimit` in `open`.
  await userEvent.click(button('Pin Job'));
  expect(list(CURRENT)[0]).toBe('Job');
  await userEvent.click(button('Pin Name'));
  await expect
    .element(page.getByText('You can pin up to 2 columns', { exact: false }))
    .toBeVisible();
  // At the limit, a pinned column keeps its button enabled so that it can be unpinned; only
  // further columns, such as Pay, can't be pinned.
  await expect.element(button('Pin Name')).toBeEnabled();
  await tick('Pay');
  await userEvent.click(button('Add columns'));
  await expect.element(button('Pin Pay')).toBeDisabled();
});

test('a table is one stop for the keyboard, and opens with Enter', async () => {
  open();
  await expect.element(page.getByRole('searchbox')).toHaveFocus();
  // A function, because the focused element has to be read anew after each key.
  const focused = () => document.activeElement?.getAttribute('aria-label');
  await userEvent.keyboard('{Tab}{Tab}');
  expect(focused()).toBe(CURRENT);
  await userEvent.keyboard('{Enter}{ArrowDown}{ArrowDown}');
  expect(focused()).toBe('Select Job');
  // Tab goes on from the checkbox to the pin button in the same row, and the arrow keeps to that
  // kind of button one row higher.
  await userEvent.keyboard('{Tab}{ArrowUp}');
  expect(focused()).toBe('Pin Name');
  // Escape moves the focus from the row to the table, and doesn't close the popup.
  await userEvent.keyboard('{Escape}');
  expect(focused()).toBe(CURRENT);
});

test('columns that don’t come can be asked for again', async () => {
  // Only the first call fails; later ones run `loadFields`, so "Try again" gets the fields.
  const fieldsProvider = vi
    .fn(loadFields)
    .mockRejectedValueOnce({ errors: [{ message: 'The service is down.' }] });
  open({ fieldsProvider });
  await expect.element(page.getByText('The service is down.')).toBeVisible();
  await userEvent.click(button('Try again'));
  await expect.element(page.getByRole('grid', { name: CURRENT })).toBeVisible();
});

test('on a phone, other columns are added in a popup of their own, whose search ends with it', async () => {
  // `Device.mobile` is a getter, so the spy has to name "get".
  vi.spyOn(Device, 'mobile', 'get').mockReturnValue(true);
  open();
  await userEvent.click(button('Add columns'));
  // Two popups are open now, and `last()` picks the search of the one opened second.
  await userEvent.fill(page.getByRole('searchbox').last(), 'hired');
  await vi.waitFor(() => expect(list('Available columns')).toEqual(['Hired on']));
  await userEvent.click(
    page.getByRole('dialog', { name: 'Add columns' }).getByRole('button', { name: 'Close' }),
  );
  // Without `exact`, a part of the name is enough, so "Available" also matches "Available
  // columns".
  await expect.element(page.getByRole('grid', { name: 'Available' })).not.toBeInTheDocument();
  await userEvent.click(button('Add columns'));
  // All three columns are listed again, so "hired" didn't outlive the popup in which it was typed.
  expect(list('Available columns')).toHaveLength(3);
  await tick('Pay');
  await userEvent.click(button('Add'));
  await vi.waitFor(() => expect(list(CURRENT).at(-1)).toBe('Pay'));
});

test('a button that is held repeats its step until there is no further one', async () => {
  // The step returns true for 3, 2 and 1, and false for 0, so holding the button makes four calls
  // and then stops by itself.
  let left = 3;
  const step = vi.fn(() => left-- > 0);
  await render(
    <LongClick onTriggerAction={step}>
      <IconButton ariaLabel="Up" />
    </LongClick>,
  );
  const up = button('Up').element() as HTMLElement;
  // The events must bubble to reach handlers outside the button, such as those that React attaches
  // at its root.
  const send = (type: string) =>
    up.dispatchEvent(new PointerEvent(type, { bubbles: true, pointerType: 'touch' }));
  send('pointerdown');
  // The first step comes with the press itself, not after a delay.
  expect(step).toHaveBeenCalledTimes(1);
  await vi.waitFor(() => expect(step).toHaveBeenCalledTimes(4), { timeout: 2000 });
  send('pointerup');
  // The counter is at -1 by now; refilling it lets the step report again that there is more to do.
  left = 9;
  // A real click sends pointer events and a click event, and together they must count as one step:
  // 4 becomes 5.
  await userEvent.click(button('Up'));
  expect(step).toHaveBeenCalledTimes(5);
  up.focus();
  // Enter and the space bar trigger one step each, 5 to 7, and the letter "a" none.
  await userEvent.keyboard('{Enter} a');
  expect(step).toHaveBeenCalledTimes(7);
  // A click without pointer events, as screen readers send it, also triggers the action.
  up.click();
  expect(step).toHaveBeenCalledTimes(8);
});

test('a request for a column keeps what was typed until the service has it', async () => {
  document.body.insertAdjacentHTML(
    'beforeend',
    '<div id="_app"><div id="_global-panel_portal"></div></div>',
  );
  // The failed request is logged by the panel, and this keeps the expected error out of the test
  // output.
  vi.spyOn(console, 'error').mockReturnValue();
  let isDown = true;
  // The answer is chosen at each request, so changing `isDown` later is enough to let the next one
  // succeed.
  const requests = fakeService(() =>
    isDown
      ? Response.json({ user_messages: [{ text: 'Later, please.' }] }, { status: 400 })
      : Response.json({}),
  );
  ColumnFeedbackPanel.open({ reportName: 'People' });
  await expect.element(page.getByRole('textbox', { name: 'Report name' })).toBeDisabled();
  const name = page.getByRole('textbox', { name: 'Column name' });
  // Spaces alone don't count as a name.
  await userEvent.fill(name, '  ');
  await expect.element(button('Submit')).toBeDisabled();
  await userEvent.fill(name, 'Shoe size');
  await userEvent.click(button('Submit'));
  await expect.element(page.getByText('Later, please.')).toBeVisible();
  await expect.element(name).toHaveValue('Shoe size');
  isDown = false;
  await userEvent.click(button('Submit'));
  await expect.element(page.getByText('Thanks for your suggestion')).toBeVisible();
  // The last request is the repeated one. A comment that wasn't typed is sent as an empty text.
  expect(await requests.at(-1)?.json()).toEqual({
    report_name: 'People',
    column_name: 'Shoe size',
    comment: '',
  });
});
