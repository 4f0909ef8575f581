/*
 * Tests the path of a custom form: the service's answer is read into fields, fields are validated,
 * and pages are built to be sent back. Most tests go through the read helper, so validation and
 * sending work on fields as the model creates them, not on raw input. The last tests cover error
 * summaries, access to signatures and the reading order.
 */
import { expect, test } from 'vitest';
import { CustomFormModel as model } from './CustomFormModel';
import type { CustomFormField, ServerField } from './customFormTypes';
import { getSignFieldAccess } from './fieldStyles';
import { sortForReading } from './sortForReading';

const BOX = { size: { width: 100, height: 20 }, position: { x: 0, y: 0 } };
const EDIT = { _access: { edit: true } };

/**
 * Reads the given fields as page 1 of a form. Each field gets its index as its id, unless it has
 * one, and tests refer to these ids. Page 2 comes first in the input, so each call also checks
 * that pages are sorted by number.
 */
function read(...fields: Partial<ServerField>[]) {
  const { pages } = model.customForm(undefined, {
    id: 1,
    pages: [
      { number: 2 },
      { number: 1, fields: fields.map((field, id) => ({ id, type: 'CHAR', ...BOX, ...field })) },
    ],
  });
  expect(pages.map(({ number }) => number)).toEqual([1, 2]);
  return pages[0]?.fields as [CustomFormField, ...CustomFormField[]];
}
const list = (...ids: (number | null)[]) => ({
  items: ids.map((id) => ({ id, value: `Entry ${id}` })),
});

// The integer of twenty digits stays a text, because a JavaScript number would lose its last
// digits. "1,000" isn't converted either. An empty checkbox stays null, which differs from false,
// and an impossible time such as "25:00" reads as empty.
test.each([
  ['NUMERIC', '', ''],
  ['NUMERIC', null, null],
  ['NUMERIC', '12', 12],
  ['MONEY', '1,000', '1,000'],
  ['INT', '12345678901234567890', '12345678901234567890'],
  ['CHECKBOX', 'true', true],
  ['CHECKBOX', 'no', false],
  ['CHECKBOX', null, null],
  ['TIME', '25:00', ''],
  ['TIME', '14:30', '14:30'],
  ['RADIO_BUTTON', '12', 12],
  ['EMAIL', ' ann@example.com ', 'ann@example.com'],
])('a %s that is stored as %j reads %j', (type, value, expected) => {
  const [field] = read({ type, value });
  expect(field.value).toBe(expected);
  // Unchanged values are sent as they were received, except for times and checkboxes.
  if (type !== 'TIME' && type !== 'CHECKBOX') {
    const sent = model.buildPageData({ number: 1, fields: [field] }).fields[0]?.value;
    expect(sent).toBe(type === 'RADIO_BUTTON' ? 12 : expected);
  }
});

test('lists, profiles and cost centers are drawn by what they are', () => {
  // The entry without an id stands for "nothing". It is missing from the rendered list but must
  // remain in this record.
  const record = list(null, 3, 4);
  // The second cost center has no value and a list with a single entry, so that entry is selected.
  // Its index is 1, since indexes start at 0. The profile's "4" is a text and still finds the
  // entry with the number 4. Of the eleven characters in "123-45-6789", seven are masked and the
  // last four stay.
  const fields = read(
    { type: 'UNION', list: { ...record, allow_empty: true } },
    { type: 'UNION', list: { ...list(3), allow_new: true }, value: 'Mine' },
    { type: 'HOLIDAY_PROFILE', list: list(3, 4), value: '4' },
    { type: 'COST_CENTER_2', list: list(9) },
    { type: 'SSN', value: '123-45-6789' },
    { type: 'DATE_SUBMITTED' },
    { type: 'HOLIDAY_PROFILE', value: 5 },
  );
  expect(fields).toMatchObject([
    { renderType: 'SELECT', value: '', renderList: [{ value: 3 }, { value: 4 }] },
    { renderType: 'COMBOBOX', value: 'Mine' },
    { renderType: 'PROFILE', value: { id: 4, display_name: 'Entry 4' } },
    { renderType: 'COST_CENTER', ccIndex: 1, value: { id: 9 } },
    { previewField: '*******6789', unMaskedInput: '123-45-6789' },
    { renderType: 'DATE', disabled: true, value: expect.stringMatching(/^\d{4}-\d\d-\d\dT/) },
    { renderType: 'PROFILE', value: { id: 5 } },
  ]);
  expect(fields[2]?.title).toBe('Browse and select holiday profile');
  // The service's record stays unchanged, since it may be read again.
  expect(record.items).toHaveLength(3);
});

// The same 0 is a valid number but an open signature. The value "12|3" counts as filled because
// its first part is in the list, whereas 7 isn't in a list that only has 3 and so counts as
// missing.
test.each<[string, Partial<ServerField>, readonly string[] | undefined]>([
  ['an open one', { ...EDIT, value: ' ' }, ['required']],
  ['0', { ...EDIT, type: 'NUMERIC', value: 0 }, undefined],
  ['no tick', { ...EDIT, type: 'CHECKBOX', value: false }, ['required']],
  ['an open signature', { ...EDIT, type: 'SIGN', value: 0 }, ['required']],
  ['a read-only one', { value: '' }, ['required']],
  ['one that waits', { _access: { skip_sign_field_validation: true }, value: '' }, undefined],
  ['a long text', { ...EDIT, value: 'abcd', max_length: 3 }, ['max_length']],
  ['a hidden number', { ...EDIT, type: 'SSN', value: '*****6789' }, undefined],
  ['a short number', { ...EDIT, type: 'SSN', value: '123-45-678' }, ['field error']],
  ['a wrong number', { ...EDIT, type: 'SIN', value: '123-456-789' }, ['INVALID FORMAT']],
  ['an address', { ...EDIT, type: 'EMAIL', value: 'ann@example' }, ['field error']],
  ['an unknown entry', { ...EDIT, type: 'ACCOUNT', list: list(3), value: 7 }, ['required']],
  [
    'a grade with its step',
    { ...EDIT, type: 'PAY_GRADE', list: list(12), value: '12|3' },
    undefined,
  ],
  ['an open list', { ...EDIT, type: 'ACCOUNT', list: { items: [] }, value: '' }, ['required']],
])('%s is checked', (_name, field, codes) => {
  const fields = read({ ...field, required: true });
  expect(model.validateFieldModel(fields, fields[0])).toEqual(codes);
  // The last argument switches off only the check for missing values. Errors about format and
  // length stay.
  expect(model.validateFieldModel(fields, fields[0], undefined, true)).toEqual(
    codes?.[0] === 'required' ? undefined : codes,
  );
});

// "q1" and "q1_mobile" count as one group, so a value in either one answers both.
test('a group of buttons has one value, also when phones have a copy of it', () => {
  const button = { ...EDIT, type: 'RADIO_BUTTON', required: true };
  const open = read({ ...button, name: 'q1' }, { ...button, name: 'q1_mobile' });
  // Button groups have a code of their own, "field required", unlike the "required" of single
  // fields.
  expect(model.validateFieldModel(open, open[1])).toEqual(['field required']);
  const filled = read({ ...button, name: 'q1', value: '7' }, { ...button, name: 'q1_mobile' });
  expect(model.validateFieldModel(filled, filled[1])).toBeUndefined();
  // If a page only has the radio buttons for phones ("_mobile"), selecting one of them is enough.
  const copies = read({ ...button, name: 'q_mobile', value: 7 }, { ...button, name: 'q_mobile' });
  expect(model.validateFieldModel(copies, copies[1])).toBeUndefined();

  // Only the second button has a value. Both builders must send 1 for each button, as a number.
  const group = read({ ...button, name: 'a' }, { ...button, name: 'a', value: '1' });
  const page = { number: 1, fields: group };
  for (const { fields = [] } of [model.buildPageData(page), model.buildPageDataForHR(page)]) {
    expect(fields.map(({ value }) => value)).toEqual([1, 1]);
  }
  // A value that a screen has set as a text is sent as a number.
  const typed = { number: 1, fields: group.map((field) => ({ ...field, value: '1' })) };
  expect(model.buildPageDataForHR(typed).fields).toMatchObject([{ value: 1 }, { value: 1 }]);
});

// The field has no value of its own, so reading it fills in the default, 3. After the user empties
// it, null must be sent, or the default would return.
test('an emptied list goes to the HR department without its default', () => {
  const fields = read({ type: 'UNION', default_value: 3, list: { ...list(3), allow_empty: true } });
  expect(fields[0].value).toBe(3);
  const emptied = { number: 1, fields: [{ ...fields[0], value: null }] };
  expect(model.buildPageDataForHR(emptied).fields).toMatchObject([
    { value: null, list: { items: [{ id: 3 }] } },
  ]);
});

// The value 7 has no list or name to go with it, so the id alone has to survive reading and
// sending. An empty cost center is sent as null.
test('a cost center that came without its name is sent back', () => {
  const fields = read({ type: 'COST_CENTER_1', value: 7 }, { type: 'COST_CENTER_2', value: '' });
  const page = model.buildPageData({ number: 1, fields });
  expect(page.fields.map(({ value }) => value)).toEqual([7, null]);
});

test('the summaries count by page', () => {
  const message = (severity: string) => ({ severity, text: severity });
  // The pages are in descending order, and page 1 has no messages, so the result has to sort the
  // pages and leave that one out.
  const answer = {
    pages: [
      { number: 3, fields: [{ id: 1, user_messages: [message('ERROR'), message('WARN')] }] },
      { number: 2, fields: [{ id: 2, user_messages: [message('ERROR')] }, { id: 3 }] },
      { number: 1, fields: [{ id: 4 }, { id: 5, user_messages: [] }] },
    ],
  };
  // firstPageIndex is the number of the first page with errors, here 2. Warnings are counted
  // apart: page 3 adds one error and one warning to the totals.
  expect(model.checkErrors(answer)).toMatchObject({
    success: false,
    firstPageIndex: 2,
    totalErrors: 2,
    totalWarns: 1,
    pages: [
      { number: 2, errorsCount: 1, fields: [{ id: 2, errors: ['ERROR'] }] },
      { number: 3, errorsCount: 1, warningsCount: 1 },
    ],
  });
  const fields = read({ ...EDIT, required: true }, { ...EDIT, required: true });
  const form = { pages: [{ number: 4, fields }] };
  // Both fields are required and empty, but the field with the id 1 is disabled, so one error
  // remains. The first page is again given by its number, 4, although it is the only page.
  expect(model.checkModelErrors({ ...form, disabledFields: { 1: true } })).toMatchObject({
    hasAnyErrors: true,
    firstPageIndex: 4,
    totalErrors: 1,
    pages: [{ errorsCount: 1, fields: [{ id: 0, errors: ['required'] }] }],
  });
});

test('nobody signs before all that is covered is filled in', () => {
  // The sign_field_id of 1 points to the signature, which read gives the id 1 as the second field.
  const covered = { ...EDIT, required: true, sign_field_id: 1 };
  const sign = { ...EDIT, type: 'SIGN' };
  const open = read(covered, sign);
  // The signature can't be edited while the covered field is empty. The value "x" below is enough
  // to unlock it.
  expect(getSignFieldAccess([{ fields: open }], open[1] as CustomFormField)?.edit).toBe(false);
  const filled = read({ ...covered, value: 'x' }, sign);
  expect(getSignFieldAccess([{ fields: filled }], filled[1] as CustomFormField)?.edit).toBe(true);
});

test('fields are read line by line', () => {
  const place = (name: string, x: number, y: number) => ({
    name,
    position: { x, y },
    size: { width: 100, height: 20 },
  });
  // "a" starts 6 lower than "b", but with a height of 20 they overlap and form one line, which is
  // read from left to right. Sorting by the vertical position alone would put "b" first. "c"
  // begins at 40, below both.
  const fields = [place('c', 0, 40), place('b', 200, 0), place('a', 0, 6)];
  expect(sortForReading(fields).map(({ name }) => name)).toEqual(['a', 'b', 'c']);
});
