/*
 * Drives the popup for custom columns in a browser, from opening it to applying or cancelling.
 * Tests show it through `open` with stored columns, act on it through the shared locators, and
 * read the outcome from the page, from `onSave` and from `ask`. The services for formats,
 * currencies and functions are replaced by spies before each test, so their replies are fixed, and
 * some tests let a reply fail once. The stored values in the tests have to match these fixed
 * replies, or the popup would find errors in them.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../components/popups/fakePage';
import { leaveDialogs } from '../../../core/unsavedChanges/leaveDialogs';
import { User } from '../../../runtime/stores/User';
import { ExpressionsService } from '../../../services/expressions/ExpressionsService';
import { CompanyCurrencyService } from '../../../services/reports/CompanyCurrencyService';
import { TypeFormatsService } from '../../../services/reports/TypeFormatsService';
import type { CustomColumn } from '../../model/reportRecords';
import {
  type ManageCustomColumnsProps,
  showManageCustomColumnsPopup,
} from './showManageCustomColumnsPopup';

setUpPopupPage();

/**
 * `more` is laid over the format last, so a `custom_column` in it replaces the default one as a
 * whole, including its expression. Tests that select text count on the default expression: in
 * `Round(Net, 2)`, `Net` runs from offset 6 to 9.
 */
const column = (index: number, label: string, data_type: string, more = {}): CustomColumn => ({
  name: `CustomColumn${index}`,
  position: index,
  format: { label, custom_column: { data_type, expression: 'Round(Net, 2)' }, ...more },
});
/**
 * What enters the expression is `paste`, not `value`: picking Max inserts `Max()`, while
 * `Max(number)` is its caption.
 */
const item = (value: string, advancedCustomColumnSupport = true) => ({
  value: `${value}(number)`,
  label: `What ${value} does`,
  paste: `${value}()`,
  advancedCustomColumnSupport,
});
const field = (name: string, label: string, more = {}) => ({
  name,
  label,
  data_type: 'varchar' as const,
  enabled: true,
  ...more,
});
/**
 * Of these fields, the list of columns is expected to offer Net alone. Each of the others has a
 * trait of its own: Old is disabled, Open is a control, and CustomColumn7 has the name of a custom
 * column.
 */
const fields = Object.fromEntries(
  [
    field('Net', 'Amount paid', { supports_sql_runtime: true }),
    field('Old', 'Old', { enabled: false }),
    field('Open', 'Open', { control: true }),
    field('CustomColumn7', 'Other'),
  ].map((one) => [one.name, one]),
);

const onSave = vi.fn();
const ask = vi.spyOn(leaveDialogs, 'unsavedChanges');
const loadFormats = vi.spyOn(TypeFormatsService, 'load');
/**
 * A locator searches the page whenever it is used, so these can be made before a popup is open.
 * The start of the title tells this dialog from the one named "Add expression".
 */
const dialog = page.getByRole('dialog', { name: /^Custom columns/ });
const button = (name: string | RegExp) => dialog.getByRole('button', { name });
const label = dialog.getByRole('textbox', { name: 'Label' });
const expression = dialog.getByRole('textbox', { name: 'Expression' });

beforeEach(async () => {
  // Sets the size anew, since the test for phones leaves a narrow page behind.
  await page.viewport(1200, 900);
  User.set({ company: { ...User.company, multi_currency_enabled: true } } as never);
  onSave.mockReset();
  // Answers the question about unsaved changes with "cancel", so the popup stays open.
  ask.mockReset().mockImplementation(({ onCancel }) => onCancel());
  // Gives one format, for the first requested type, whose value joins type and currency: `MONEY
  // EUR` for euros, and `NUMERIC ` with a space at the end if there is no currency. Stored formats
  // in the tests have to be spelled the same way.
  loadFormats.mockReset().mockImplementation(async ([type = ''], currency = '') => ({
    items: [{ type, value: `${type} ${currency}`, display_name: `${type} ${currency}`, rowKey: 0 }],
  }));
  vi.spyOn(CompanyCurrencyService, 'loadWithCache').mockResolvedValue([
    { code: 'USD', label: 'Dollar' },
    { code: 'EUR', label: 'Euro' },
  ]);
  vi.spyOn(ExpressionsService, 'getFunctions').mockResolvedValue([
    { groupName: 'Numbers', items: [item('Max'), item('Floor', false)] },
  ]);
});

/**
 * Waits until an expression field is visible, so a test can act at once. `props` comes last and
 * can replace any default. With a maximum of 3, the names CustomColumn0 to 2 are basic and 3 to 5
 * are advanced.
 */
async function open(customColumns: CustomColumn[], props: Partial<ManageCustomColumnsProps> = {}) {
  await showManageCustomColumnsPopup({
    customColumns,
    onSave,
    fieldsProvider: async () => ({ fields }),
    isAdvancedCustomColumnEnabled: true,
    customColumnsSettings: {
      maxCustomColumnsPerReport: 3,
      maxAdvancedCustomColumnsPerReport: 1,
      maxAdvancedCustomColumnExpressionLength: 20,
    },
    ...props,
  });
  await expect.element(expression).toBeVisible();
}

test('stored amounts in several currencies apply at once, as they came', async () => {
  const amount = (index: number, currency_code: string) =>
    column(index, currency_code, 'zmoney', {
      currency_code,
      format_string: `MONEY ${currency_code}`,
    });
  const columns = [amount(0, 'USD'), amount(1, 'EUR')];
  await open(columns);
  // With several currencies, formats of amounts aren't among the types loaded first. Each currency
  // has its own list, so the second column needs a request for EUR.
  await vi.waitFor(() => expect(loadFormats).toHaveBeenCalledWith(['MONEY'], 'EUR'));
  await userEvent.click(button('Apply'));
  await expect.element(dialog).not.toBeInTheDocument();
  // The second argument gives each column's mode by name. Both numbers are below the maximum of 3,
  // hence basic.
  expect(onSave).toHaveBeenCalledWith(columns, { CustomColumn0: 'BASIC', CustomColumn1: 'BASIC' });
  expect(ask).not.toHaveBeenCalled();
});

test('a new column begins with its name, and nobody else chooses the currency of its amounts', async () => {
  // The user's locale has a currency that the company has too, yet the field must stay empty until
  // someone chooses.
  User.set({ locale: { currency_code: 'EUR' } });
  await open([]);
  await expect.element(label).toHaveFocus();
  await dialog.getByRole('combobox', { name: 'Type' }).selectOptions('Money');
  await expect.element(dialog.getByRole('combobox', { name: 'Currency' })).toHaveValue('');
});

test('a sum goes with the type that has one', async () => {
  const custom_column = { data_type: 'double', expression: 'Net', do_sum: true };
  await open([column(0, 'Pay', 'double', { custom_column })]);
  await userEvent.selectOptions(dialog.getByRole('combobox', { name: 'Type' }), 'Text');
  await userEvent.click(button('Apply'));
  await expect.element(dialog).not.toBeInTheDocument();
  // A text can't be summed, so the stored `do_sum: true` must not survive the change of type. Both
  // `false` and a missing value are fine.
  expect(onSave.mock.calls[0]?.[0][0].format.custom_column.do_sum).toBeFalsy();
});

test('whoever picks another type and then clicks into the expression hits it', async () => {
  await open([column(0, 'Pay', 'varchar')]);
  const area = expression.element();
  const { x, y, width, height } = area.getBoundingClientRect();
  // Keeps the coordinates measured before the type changes. The second call therefore tests the
  // same point of the screen after the list of formats has appeared.
  const getHit = () => document.elementFromPoint(x + width / 2, y + height / 2);
  expect(getHit()).toBe(area);
  await userEvent.selectOptions(dialog.getByRole('combobox', { name: 'Type' }), 'Number');
  await expect.element(dialog.getByRole('combobox', { name: 'Format' })).toBeVisible();
  expect(getHit()).toBe(area);
  // Nothing at the end of a long expression is cut off.
  const field = area.closest('.c-form-control__field')?.getBoundingClientRect();
  // If the field isn't found, the limit is 0 and the check fails instead of passing unnoticed.
  expect(area.getBoundingClientRect().bottom).toBeLessThanOrEqual(field?.bottom ?? 0);
});

test('a function takes the place of what is selected, and can be undone', async () => {
  await open([column(0, 'Pay', 'double')]);
  const area = expression.element() as HTMLTextAreaElement;
  expect(area.selectionStart).toBe(area.value.length);
  area.setSelectionRange(6, 9);
  await userEvent.click(button(/^Max/));
  await expect.element(expression).toHaveValue('Round(Max(), 2)');
  // The cursor lands behind the inserted text, 6 + 5 = 11, and the focus returns from the button
  // to the expression.
  expect([area.selectionStart, document.activeElement]).toEqual([11, area]);
  // Uses the browser's own undo history. Text set by assigning `value` isn't recorded there, so
  // the insertion has to go through the browser's editing.
  document.execCommand('undo');
  await expect.element(expression).toHaveValue('Round(Net, 2)');
});

test('whatever is wrong is shown, and nothing is lost', async () => {
  await open([column(0, 'Pay', 'double'), column(1, 'Tax', 'double')]);
  await userEvent.fill(label, ' ');
  // Moves on to another column, so that Apply has to lead back to the one with the blank label.
  await userEvent.click(button('Expand').last());
  await userEvent.click(button('Apply'));
  await expect.element(label).toHaveFocus();
  await expect.element(dialog.getByRole('status').getByText('Label is required.')).toBeVisible();
  await userEvent.click(button('Cancel'));
  await userEvent.keyboard('{Escape}');
  // Cancel and Escape have each asked once, and the popup is still open with its input.
  expect(ask).toHaveBeenCalledTimes(2);

  await userEvent.fill(label, 'Wages');
  onSave.mockRejectedValueOnce({ errors: [{ message: 'Out of order.' }] });
  await userEvent.click(button('Apply'));
  await expect.element(dialog.getByText('Out of order.')).toBeVisible();
  await expect.element(label).toHaveValue('Wages');

  // Completes the save. Until then, the popup takes no input, since the input would be lost.
  let answer = () => {};
  // The promise runs its callback at once, so `answer` is already the function that ends this save
  // when Apply is clicked.
  onSave.mockReturnValueOnce(new Promise<void>((resolve) => (answer = resolve)));
  await userEvent.click(button('Apply'));
  await vi.waitFor(() => expect(label.element().closest('[inert]')).not.toBeNull());
  answer();
  await expect.element(dialog).not.toBeInTheDocument();
});

test('columns can be added up to the limit', async () => {
  await open([]);
  await expect.element(button('Delete Undefined')).toBeDisabled();
  await userEvent.click(button('Add another'));
  // The empty column shown at the start counts as well: 1 + 2 reaches the maximum of 3.
  await userEvent.click(button('Add another'));
  await expect.element(button('Add another')).toBeDisabled();
  await expect.element(dialog.getByText('A report can have up to 3 custom columns.')).toBeVisible();
  await userEvent.click(button('Delete Undefined').first());
  await expect.element(button('Add another')).toBeEnabled();
  // The clicked button disappears with its column, so the focus needs a new place within the
  // popup.
  await expect.element(dialog).toHaveFocus();
});

test('without formats one writes all the same, and can ask for them again', async () => {
  loadFormats.mockRejectedValueOnce(new Error('down'));
  // The format equals what the replaced service returns for numbers, including the space at the
  // end, so it is known once the second request succeeds.
  await open([column(0, 'Pay', 'double', { format_string: 'NUMERIC ' })]);
  await userEvent.fill(expression, 'Net');
  await userEvent.click(button('Try again'));
  await expect.element(dialog.getByRole('combobox', { name: 'Format' })).toBeEnabled();
  await expect.element(button('Try again')).not.toBeInTheDocument();
  await expect.element(expression).toHaveValue('Net');
});

test('advanced mode takes less, and says so', async () => {
  await open([column(0, 'Pay', 'double')]);
  await userEvent.click(dialog.getByRole('radio', { name: 'Advanced (beta)' }));
  await expect.element(dialog.getByText('1 of 1 used')).toBeVisible();
  await expect.element(button(/^Floor/)).toHaveAttribute('aria-disabled', 'true');
  // The button is marked with `aria-disabled` and can still receive clicks. `force` skips the wait
  // for an enabled button, which shows that the click itself has no effect.
  await userEvent.click(button(/^Floor/), { force: true });
  await expect.element(expression).toHaveValue('Round(Net, 2)');
  await userEvent.click(button(/^Max/));
  // These are 21 characters, one more than `open` allows in advanced mode.
  await userEvent.fill(expression, '123456789012345678901');
  const reason = 'In advanced mode, an expression can have up to 20 characters.';
  await expect.element(button(reason)).toBeVisible();
});

test('one search finds what an expression can name', async () => {
  await open([column(0, 'Pay', 'double'), column(1, 'Tax', 'double')]);
  await userEvent.fill(dialog.getByRole('searchbox'), 'AMOUNT');
  await expect.element(button(/^Max/)).not.toBeInTheDocument();
  await userEvent.click(dialog.getByRole('tab', { name: 'Columns' }));
  await expect.element(button('Net Amount paid')).toBeVisible();
  await userEvent.clear(dialog.getByRole('searchbox'));
  const offered = () => dialog.element().querySelectorAll('.c-available-expression').length;
  // Even without a search text, one entry remains: neither the unsuitable fields nor the report's
  // own custom columns are offered.
  expect(offered()).toBe(1);
  await userEvent.click(dialog.getByRole('tab', { name: 'Constants' }));
  await expect.element(button('RowNum 1')).toBeVisible();

  // With the column collapsed, there is no expression that could receive the constant, so picking
  // one brings up a message instead.
  await userEvent.click(button('Collapse'));
  await userEvent.click(button('RowNum 1'));
  await expect
    .element(page.getByText('Choose the custom column for this expression first.'))
    .toBeVisible();
});

test('on phones what is picked enters from a popup of its own', async () => {
  await page.viewport(360, 740);
  await open([column(0, 'Pay', 'double')]);
  (expression.element() as HTMLTextAreaElement).setSelectionRange(6, 9);
  await userEvent.click(button('Add expression'));
  const catalogue = page.getByRole('dialog', { name: 'Add expression' });
  // Looked up within the second popup, since the first one has an Apply button too.
  const apply = catalogue.getByRole('button', { name: 'Apply' });
  await expect.element(apply).toBeDisabled();
  await userEvent.click(catalogue.getByRole('button', { name: /^Max/ }));
  await userEvent.click(apply);
  // The selection made before the second popup opened still decides where the function goes.
  await expect.element(expression).toHaveValue('Round(Max(), 2)');
});
