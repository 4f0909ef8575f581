/*
 * Tests the field kinds in a real browser page, through `FieldOfKind` as forms use them. Broad
 * tests first mount every listed kind with awkward values, then single tests follow the behaviour
 * of particular kinds. Most build a model with `buildField` and mount it with `renderField`, whose
 * host feeds each reported change back into the field, as a form would. Assertions then read
 * either the page or the latest stored node.
 */
import { Config } from '@tovu/runtime';
import { useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { TextInput } from '../../components/formControls/inputs/TextInput';
import { PasswordValidationContext } from '../../components/formControls/password/PasswordValidationContext';
import { setUpPopupPage } from '../../components/popups/fakePage';
import { fakeService } from '../../core/http/fakeService';
import { FieldModel } from '../../forms/FieldModel';
import type { FieldNode } from '../../forms/pageModel';
import type { UiType } from '../../forms/UiType';
import { FieldOfKind } from '../view/FieldOfKind';
import { FieldRendererRegistry } from './FieldRendererRegistry';
import { FIELD_KINDS } from './fieldKinds';
import { SAMPLES } from './renderKinds.example';

setUpPopupPage();
afterEach(() => vi.restoreAllMocks());
// The dates typed below, such as `03152027`, depend on month, day and year being in this order.
beforeEach(() => Config.set({ dateFormat: 'MM/DD/YYYY' }));

/**
 * Name and label are the same for all fields, so that tests can find the input by the label
 * `Field`.
 */
const buildField = (uiType: UiType, value: unknown, uiTypeProps = {}) =>
  new FieldModel(FieldModel.getEmptyModel(uiType, uiTypeProps))
    .setName('field')
    .setLabel('Field')
    .setValue(value);

/** Renders a field in a host that stores all reported changes. */
async function renderField(field: FieldModel) {
  // Lives outside the host, which overwrites it at each render, so that `getValue` and `getNode`
  // return the latest state and not the first.
  let node = field.toPlainObject();
  function Host() {
    const [fieldModel, setFieldModel] = useState<FieldNode>(node);
    node = fieldModel;
    return <FieldOfKind fieldModel={fieldModel} onChangeFieldModel={setFieldModel} />;
  }
  const screen = await render(<Host />);
  return { ...screen, getValue: () => node.value, getNode: () => node };
}

test('each kind that is listed has a renderer', async () => {
  const kinds = Object.values(FIELD_KINDS).flat();
  // Renderers are loaded on demand, so this has to finish before they can be looked up.
  await FieldRendererRegistry.load(kinds);
  expect(kinds.filter((kind) => !FieldRendererRegistry.getFieldRenderer(kind))).toEqual([]);
});

test.each<[string, unknown]>([
  ['an empty text', ''],
  ['null', null],
  ['an empty record', {}],
  ['an empty list', []],
  ['a record', { id: 7, _links: {} }],
  ['a list of texts', ['West']],
  ['a text', 'West'],
  ['a number', 12_345],
  ['true', true],
])('every kind copes with %s for a value', async (_what, value) => {
  // Kinds that load their options get an empty list instead of reaching a server.
  fakeService(() => Response.json({ items: [] }));
  // Keeps errors that are logged for unsuitable values out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const changed: string[] = [];
  const mount = (uiType: UiType, isEditable: boolean) => {
    // The value is written straight into the node, whatever type the kind expects. Settings come
    // from the samples, so a kind isn't tested with settings it can't work with.
    const node = { ...FieldModel.getEmptyModel(uiType, SAMPLES[uiType]?.uiTypeProps), value };
    const field = new FieldModel(node)
      .setName(uiType)
      .setIsRequired(true)
      .setIsEditable(isEditable);
    // Makes errors visible as well, so that the way each kind displays them is also exercised.
    field.validate({ allValues: {} }).setIsErrorVisible();
    // The title names the kind in a failure. The key needs the editable state too, because each
    // kind is mounted twice.
    return (
      <section key={`${uiType} ${isEditable}`} title={uiType}>
        <FieldOfKind
          fieldModel={field.toPlainObject()}
          onChangeFieldModel={(next) => next.value !== value && changed.push(uiType)}
        />
      </section>
    );
  };
  const kinds = Object.values(FIELD_KINDS).flat();
  await FieldRendererRegistry.load(kinds);
  const { container } = await render(
    kinds.flatMap((kind) => [mount(kind, true), mount(kind, false)]),
  );
  // A renderer that throws doesn't fail the test by itself, so the message shown in its place is
  // searched for.
  const failed = [...container.querySelectorAll('section')].filter((field) =>
    field.textContent?.includes('This field couldn’t be loaded.'),
  );
  expect(failed.map((field) => field.title)).toEqual([]);
  // Merely showing a value must not change it. The comparison is by identity, so even an equal
  // copy of a record would count as a change.
  expect(changed).toEqual([]);
  // What an input contains isn't part of `textContent`, so it is collected separately.
  const inputs = [...container.querySelectorAll('input, textarea')] as HTMLInputElement[];
  const texts = [container.textContent, ...inputs.map((input) => input.value)];
  // `[object` appears when a record is turned into text without being formatted.
  expect(texts.filter((text) => text?.includes('[object'))).toEqual([]);
});

const options = [
  { id: 6, name: 'South' },
  { id: 7, name: 'North' },
];
// Each row gives the kind, its value, its settings and the text expected when read-only. For
// example, 5,400,000 ms are 90 minutes and so `01:30`, and the weekdays are put in order.
// `hunter2` has seven characters but shows eight dots, so the dots don't tell its length.
test.each<[UiType, unknown, object, string]>([
  // A select reports its value as a text, even if the values of its options are numbers.
  ['single-select', '7', { options, value: 'id', label: 'name' }, 'North'],
  ['simple-combobox', 7, { options, valueFieldName: 'id', labelFieldName: 'name' }, 'North'],
  ['simple-combobox', 'West', { options: [] }, '--'],
  ['simple-combobox', 'West', { options: [], allowNew: true }, 'West'],
  ['toggle', false, {}, 'No'],
  ['toggle', null, {}, '--'],
  ['number-input', 0, {}, '0'],
  ['currency-input', 12.55, { currencyCode: 'EUR', decimalLength: 1 }, '€12.6'],
  ['bulktime-input', 5_400_000, {}, '01:30'],
  ['bulktime-input', null, {}, '--'],
  ['date-time-input', {}, {}, '--'],
  ['week', ['FRIDAY', 'MONDAY'], {}, 'Monday, Friday'],
  ['document-id', 'C01X00T478', {}, '******T478'],
  ['document-id', '', {}, '--'],
  ['password-input', 'hunter2', {}, '••••••••'],
])('%s with %o can be read', async (uiType, value, settings, text) => {
  const { container } = await renderField(buildField(uiType, value, settings).setIsEditable(false));
  await expect.element(page.getByLabelText('Field').first()).toHaveValue(text);
  // Searches the whole markup, attributes included, since a password could be in there without
  // being visible.
  expect(container.innerHTML).not.toContain('hunter2');
});

test('an address that can’t be changed is one line, with a name even if the form gives none', async () => {
  const address = { address_line_1: '5 Quay Street', city: 'Halden' };
  // With the label removed, the name `Address` can only come from the field kind itself.
  await renderField(buildField('address', address).setLabel('').setIsEnabled(false));
  await expect
    .element(page.getByRole('textbox', { name: 'Address' }))
    .toHaveDisplayValue(/Quay Street.*Halden/);
});

test.each<UiType>(['simple-table', 'table'])('a "%s" shows its rows', async (uiType) => {
  const columns = [
    { name: 'course', label: 'Course' },
    { name: 'year', label: 'Year' },
  ];
  const courses = [
    { id: 1, course: 'First aid', year: '2025' },
    { id: 2, course: 'Forklift', year: '2026' },
  ];
  const { container } = await renderField(buildField(uiType, courses, { columns }));
  await expect.element(page.getByRole('cell', { name: 'Forklift' })).toBeVisible();
  // Read only after a cell is visible, as the rows may appear later than the field. The `id` of a
  // course has no column and must not show up.
  const rows = [...container.querySelectorAll('tr')].map(({ cells }) =>
    [...cells].map(({ textContent }) => textContent),
  );
  expect(rows).toEqual([
    ['Course', 'Year'],
    ['First aid', '2025'],
    ['Forklift', '2026'],
  ]);
});

test.each<UiType>(['number-input', 'single_select_tree_lookup'])(
  'a "%s" can be read without settings',
  async (uiType) => {
    // Replaces the empty settings from `buildField` with null, which a field model can also
    // contain.
    const field = buildField(uiType, null).setProp('_display.uiTypeProps', null);
    await renderField(field.setIsEditable(false));
    await expect.element(page.getByLabelText('Field')).toHaveValue('--');
  },
);

test('an empty choice isn’t made before somebody makes it', async () => {
  const choices = [
    { label: 'No preference', value: '' },
    { label: 'Days', value: 1 },
  ];
  // Undefined means that nothing is chosen, while an empty text is the choice `No preference`. If
  // the two were mixed up, that button would already be checked and the click would report
  // nothing.
  const field = buildField('radio-button-group', undefined, { options: choices });
  const { getValue } = await renderField(field);
  await userEvent.click(page.getByRole('radio', { name: 'No preference' }));
  expect(getValue()).toBe('');
  await expect.element(page.getByRole('radio', { name: 'No preference' })).toBeChecked();
});

test('a date and a time that come in one moment are both kept, and half a date is told', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  // The field starts with a text that isn't a date, and that must not end up in the new value.
  const { getValue, getNode, unmount } = await renderField(buildField('date-time-input', 'soon'));
  // Locators search again at each use, so this one also finds the input of the field that is
  // mounted later.
  const date = page.getByRole('combobox', { name: 'Date' });
  await userEvent.type(date, '03152027');
  await userEvent.type(page.getByLabelText('Time'), '0930');
  await userEvent.tab();
  // Both parts must be there: if the time were merged into an outdated value, the date would be
  // lost.
  await vi.waitFor(() => expect(getValue()).toEqual({ date: '2027-03-15', time: '09:30' }));
  await userEvent.clear(date);
  // Clearing one part keeps the other.
  await vi.waitFor(() => expect(getValue()).toEqual({ date: undefined, time: '09:30' }));
  await userEvent.type(date, '03');
  // `03` is no date, so it is reported as an internal error of the field.
  await vi.waitFor(() => expect(getNode()._display?.internalErrors).toHaveLength(1));

  // The half-typed date is still there after the field has been unmounted and mounted again.
  await userEvent.tab();
  // Taken before unmounting, to compare with what the new field shows.
  const { value } = date.element() as HTMLInputElement;
  await unmount();
  // Only the stored node is handed over, so the half-typed text and its error have to be part of
  // it.
  const { getNode: getLater } = await renderField(new FieldModel(getNode()));
  await expect.element(date).toHaveValue(value);
  await expect.element(page.getByLabelText('Time')).toHaveValue('09:30');
  expect(getLater()._display?.internalErrors).toHaveLength(1);
  await userEvent.fill(date, '03152027');
  // Completing the date must also remove the error, or the form would stay invalid.
  await vi.waitFor(() => expect(getLater()._display?.internalErrors).toEqual([]));
  expect(getLater().value).toEqual({ date: '2027-03-15', time: '09:30' });
});

test('the rules for a password stay while the focus is at its field, and tell the screen around it', async () => {
  const updateNewPasswordErrorStatus = vi.fn();
  // Stands in for the screen around the field. The second function is needed only to complete the
  // context.
  const context = { updateNewPasswordErrorStatus, updateCurrentPasswordEmptyStatus() {} };
  const messages = { lengthRule: { min: 3, max: 9 } };
  const field = buildField('new-password-input', '', { messages, isInformationHidden: true });
  await render(
    <PasswordValidationContext value={context}>
      <FieldOfKind fieldModel={field.toPlainObject()} />
    </PasswordValidationContext>,
  );
  const input = page.getByLabelText('Field', { exact: true });
  await userEvent.click(input);
  const rule = page.getByRole('listitem').getByText('3 to 9 characters');
  await expect.element(rule).toBeVisible();
  // An empty password counts as unfit, although the field doesn't show it as wrong yet.
  expect(updateNewPasswordErrorStatus).toHaveBeenLastCalledWith(true);
  await userEvent.type(input, 'four');
  await vi.waitFor(() => expect(updateNewPasswordErrorStatus).toHaveBeenLastCalledWith(false));
  // The first Tab moves to the button that shows the password, which is part of the field.
  await userEvent.tab();
  // Longer than the 500 ms for which the rules stay after blur, so a list that had started to hide
  // would be gone by now.
  await new Promise((resolve) => setTimeout(resolve, 600));
  await expect.element(rule).toBeVisible();
  await userEvent.tab();
  // The second Tab leaves the field. The assertion retries, which covers the delay before the list
  // disappears.
  await expect.element(rule).not.toBeInTheDocument();
});

test('the history of a TTOC can’t be left while a date is there twice', async () => {
  const renderConfig = {
    Component: TextInput,
    // The smallest configuration with which the lookup can draw its input.
    ComponentPropsBuilder: () => ({ fieldName: 'ttoc', fieldLabel: 'TTOC', label: 'TTOC' }),
    ComponentValidator: () => null,
  };
  const ttoc = [
    { id: 1, display_name: 'A', effective_from: '1900-12-31' },
    { id: 2, display_name: 'B', effective_from: '2026-01-01' },
  ];
  // The current entry is the later of the two, so clearing it further below has an earlier one to
  // return to.
  const value = { ttoc, currentTTOC: { id: 2, display_name: 'B' } };
  const { getValue } = await renderField(buildField('ttoc_lookup', value, { renderConfig }));
  await userEvent.click(page.getByRole('button', { name: /browse/i }));
  const popup = page.getByRole('dialog', { name: 'Changes over time' });
  // The new row repeats the date of the last one, which the popup doesn't accept.
  await userEvent.click(popup.getByRole('button', { name: 'Add' }));
  const close = popup.getByRole('button', { name: 'Close' }).last();
  // This click must leave the popup open and show the reason in its status.
  await userEvent.click(close);
  await expect.element(popup.getByRole('status')).toHaveTextContent(/its own effective date/);
  // Removing the repeated row is enough for the same button to close the popup.
  await userEvent.click(popup.getByRole('button', { name: 'Delete' }).last());
  await userEvent.click(close);
  await expect.element(popup).not.toBeInTheDocument();

  // Clearing takes away the current entry `B`, so the field shows `A` instead of becoming empty.
  await userEvent.click(page.getByRole('button', { name: /clear/i }));
  await expect.element(page.getByRole('combobox', { name: 'Field' })).toHaveValue('A');
  expect(getValue()).toMatchObject({ currentTTOC: { id: 1 } });
});

test('of several dated values, those are marked that have no date or one that is there twice', async () => {
  // The second and third dates are equal and the fourth is missing, so only the first is valid.
  // Both equal ones are marked, not just the later.
  const days = ['1900-12-31', '2026-05-01', '2026-05-01', ''];
  const rows = days.map((date_from, index) => ({ id: `Shift ${index}`, date_from }));
  // Errors have to be made visible, as the field is neither touched nor submitted here.
  const field = buildField('simple-effective-dated-field', rows).setIsErrorVisible();
  await renderField(field);
  const dates = page.getByRole('combobox');
  await expect.element(dates.first()).toBeVisible();
  expect(dates.elements().map(({ ariaInvalid }) => ariaInvalid)).toEqual([
    'false',
    'true',
    'true',
    'true',
  ]);
});

test('payments say what is wrong with them, and can’t be changed where the field can’t', async () => {
  // Starts without a value, so the first entry comes from the `Add` button.
  const field = buildField('add_entry', undefined, { isDebitCreditBalanced: true });
  const { getNode, rerender } = await renderField(field);
  await userEvent.click(page.getByRole('button', { name: 'Add' }));
  await userEvent.selectOptions(page.getByLabelText('Type').first(), 'Bank');
  // Validation is run by hand on the stored node, in the place of the form that would normally do
  // it.
  const checked = new FieldModel(getNode()).validate({ allValues: {} }).setIsErrorVisible();
  // Replaces the host, so from here on the field shows exactly the node it is given.
  await rerender(<FieldOfKind fieldModel={checked.toPlainObject()} />);
  await expect.element(page.getByText('Bank is required.')).toBeVisible();
  await expect.element(page.getByText('Debits and credits must be equal.')).toBeVisible();
  // The same entry is shown again as not editable, and its inner inputs have to follow the field.
  await rerender(<FieldOfKind fieldModel={checked.setIsEditable(false).toPlainObject()} />);
  await expect.element(page.getByLabelText('Routing number')).toBeDisabled();
});
