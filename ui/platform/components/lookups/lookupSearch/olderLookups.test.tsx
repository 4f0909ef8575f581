/*
 * Checks the older comboboxes and lookups in a real browser: what they report while typing, on
 * leaving the field, on phones, and from their table popups. The tests share one `onChange` mock
 * and two locators, so calls are cleared before each test, and a test that renders twice unmounts
 * the first component. Console warnings are replaced by a mock, which keeps the output quiet and
 * lets the first test count them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../core/device/fakeShell';
import { ComboBox } from '../../comboBoxes/ComboBox';
import { setUpPopupPage } from '../../popups/fakePage';
import { EmployeeComboboxControl } from '../EmployeeComboboxControl';
import { LookupSearch } from './LookupSearch';

const onChange = vi.fn();
/**
 * Locators search the page when they are used, so they can be created before anything is rendered.
 */
const field = page.getByRole('combobox');
const dialog = page.getByRole('dialog');

setUpPopupPage();
beforeEach(() => {
  vi.clearAllMocks();
  // Has to be set up again for each test, since `afterEach` restores the real console.
  vi.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

test('the older combobox reports each text, or only what names an option', async () => {
  const options = [
    { label: 'Newark', value: 'NJ' },
    { label: 'Boston', value: 'MA' },
  ];
  const owner = { label: 'Town', name: 'town', options, onChange };
  const screen = await render(<ComboBox {...owner} />);
  // Types key by key, so two letters give two reports, whereas `fill` sets the whole text at once.
  await userEvent.type(field, 'ab');
  expect(onChange.mock.calls).toEqual([
    ['a', 'town'],
    ['ab', 'town'],
  ]);
  // Otherwise `field` would match two comboboxes, and the earlier calls would count below.
  await screen.unmount();
  onChange.mockClear();
  await render(<ComboBox {...owner} value="MA" allowNew={false} />);
  // "NJ" is the value of an option, not its label, and is reported at once.
  await userEvent.fill(field, 'NJ');
  expect(onChange.mock.calls).toEqual([['NJ', 'town']]);
  // No option has this name, so leaving the field empties it and reports an empty text.
  await userEvent.fill(field, 'Nowhere');
  await userEvent.tab();
  await expect.element(field).toHaveValue('');
  // The case of the letters doesn't matter: on leaving, the field takes the label's spelling and
  // reports the value "MA".
  await userEvent.fill(field, 'boston');
  await userEvent.tab();
  await expect.element(field).toHaveValue('Boston');
  expect(onChange.mock.calls.map(([value]) => value)).toEqual(['NJ', '', 'MA']);
  // One warning for each of the two comboboxes rendered; typing adds none.
  expect(console.warn).toHaveBeenCalledTimes(2);
});

test('on phones the older combobox reports what was typed in its popup; a blank opens its list', async () => {
  const owner = { label: 'Town', options: [{ label: 'Newark', value: 'NJ' }], onChange };
  const screen = await render(<ComboBox {...owner} />);
  // A blank doesn't filter the list, so Newark is offered although its label has no blank.
  await userEvent.type(field, ' ');
  await expect.element(page.getByRole('option', { name: 'Newark' })).toBeVisible();
  await screen.unmount();

  // Comes before the render, so the component is drawn for a phone from the start.
  pretendDevice({ mobile: true });
  await render(<ComboBox {...owner} value="NJ" />);
  // The second round checks that emptying the text is reported too, rather than taken for no
  // change.
  for (const text of ['Trenton', '']) {
    await userEvent.click(field);
    await userEvent.fill(dialog.getByRole('textbox'), text);
    await userEvent.click(dialog.getByRole('button', { name: 'Done' }));
    // Waits until the popup is gone, so that the next round's click reaches the field.
    await expect.element(dialog).not.toBeInTheDocument();
    await expect.element(field).toHaveValue(text);
  }
  expect(onChange.mock.calls.map(([value]) => value)).toEqual(['Trenton', '']);
});

test('a lookup over rows in memory chooses in its field, and in a table', async () => {
  // Only row 1 may match "a.b". Row 2 would match if the dot stood for any character, or if
  // `note`, which has no column, were searched.
  const data = [
    { id: 1, name: 'a.b', note: 'x' },
    { id: 2, name: 'axb', note: 'a.b' },
    { id: 3, name: 'Carl', note: '' },
  ];
  await render(
    <LookupSearch
      data={data}
      onChange={onChange}
      label="Parameter"
      name="parameter"
      primaryFieldLabelKey="name"
      primaryFieldValueKey="id"
      labelFieldName="name"
      valueFieldName="id"
      rowKey="id"
      columns={[{ name: 'name', label: 'Name', isSortable: true }]}
      highlightColumns={['name']}
      sorting={[{ name: 'name', isDescending: true }]}
      noSearchResultsMessage="Nobody"
    />,
  );
  await userEvent.fill(field, 'car');
  await userEvent.click(page.getByRole('option', { name: 'Carl' }));
  // Reports the number from `id` rather than the label, followed by the field's name.
  expect(onChange).toHaveBeenLastCalledWith(3, 'parameter');

  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  const apply = dialog.getByRole('button', { name: 'Apply' });
  // Row 0 is the header. Names are sorted in descending order, so row 1 is Carl, which the next
  // search hides.
  await userEvent.click(dialog.getByRole('row').nth(1));
  await expect.element(apply).toBeEnabled();
  // This search takes the dot literally, and hides the selected row, which then can't be applied.
  await userEvent.fill(dialog.getByRole('searchbox'), 'a.b');
  await expect.element(apply).toBeDisabled();
  // Only "a.b" is left, so the same position now means the record with id 1.
  await userEvent.click(dialog.getByRole('row').nth(1));
  await userEvent.click(apply);
  expect(onChange).toHaveBeenLastCalledWith(1, 'parameter');
  await expect.element(field).toHaveValue('a.b');
});

test('the older employee lookup searches where its owner does', async () => {
  const ann = { account_id: 5, display_name: 'Ann', employee_id: 'HV-5' };
  const getOptions = vi.fn(async () => ({ applicants: [ann], _total_count: 1 }));
  await render(
    <EmployeeComboboxControl label="Person" getOptions={getOptions} onChange={onChange} />,
  );
  await userEvent.fill(field, 'an');
  await userEvent.click(page.getByRole('option', { name: 'Ann' }));
  // The list in the field asks for five records and sends no paging.
  expect(getOptions).toHaveBeenCalledWith({ query: 'an', limit: 5 });
  // `employee_id` is missing from the report, although the service returned it: only the id and
  // the name are passed on.
  expect(onChange.mock.lastCall?.[0]).toEqual({ account_id: 5, display_name: 'Ann' });
  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  await expect.element(dialog.getByText('HV-5')).toBeVisible();
  // The table starts with an empty query, not with the "an" typed before, and asks for a first
  // page of 20 rows.
  expect(getOptions).toHaveBeenLastCalledWith({
    query: '',
    limit: 20,
    sorting: undefined,
    pagination: { pageNumber: 1, rowsOnPage: 20 },
  });
});
