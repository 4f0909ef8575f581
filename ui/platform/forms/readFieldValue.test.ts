/*
 * Checks how a field's value is read for its control, depending on the field's type. Fitting
 * values come back without a log, and others as undefined. Spies on `console.error` count the
 * reports or keep them out of the output.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createEntry } from './addEntry/createEntry';
import type { FieldNode } from './pageModel';
import { readFieldValue } from './readFieldValue';
import type { UiType } from './UiType';

afterEach(() => void vi.restoreAllMocks());

const read = (uiType: UiType, value: unknown, name = 'field') =>
  readFieldValue({ type: 'field', name, value, _display: { uiType } } as FieldNode);

test.each<[UiType, unknown, unknown]>([
  ['text-input', 12_345, '12345'],
  ['number-input', '37.5', '37.5'],
  ['check-box', false, false],
  ['single-select-companies-lookup', [{ id: 1 }], [{ id: 1 }]],
  ['multi-select-earning-codes-lookup', [1, 2], [1, 2]],
  // The value of a bank lookup can be a key, such as 1, or a record. Both are read unchanged.
  ['bank_lookup', 1, 1],
  ['bank_lookup', { id: 1 }, { id: 1 }],
])('a "%s" takes %o', (uiType, value, shown) => {
  const log = vi.spyOn(console, 'error');
  expect(read(uiType, value)).toEqual(shown);
  expect(log).not.toHaveBeenCalled();
});

test('payments without their cells count as none', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  expect(read('add_entry', [createEntry([])])).toHaveLength(1);
  // The row lacks its cells, so the whole list is dropped, not just this row.
  expect(read('add_entry', [{ amount: 5 }])).toBeUndefined();
});

test('a value of a wrong type is reported once, by the name and kind of its field alone', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  // The field is remembered after its first report, so the second value adds none. That memory
  // outlasts a test, so `taxNumber` must not have been reported before.
  for (const value of [{ secret: 'hunter2' }, { secret: 'hunter3' }]) {
    expect(read('ssn', value, 'taxNumber')).toBeUndefined();
  }
  expect(log.mock.calls).toEqual([
    ['The value of the field "taxNumber" (ssn) is of a wrong type.'],
  ]);
});
