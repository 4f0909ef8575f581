/*
 * Checks, without rendering anything, how a drop changes the order and pinning of columns, which
 * drops and steps the rules allow, and how clicks with a key held down change the selection. Short
 * strings stand for the tables: `toColumns` turns each word into a column, and the results are
 * turned back into such strings to compare them. The toggles live in the shared `User`, so they
 * are set again before each test, and one table of cases switches a toggle off halfway.
 */
import { User } from '@tovu/runtime';
import { beforeEach, expect, test } from 'vitest';
import type { ReportColumn } from '../../model/reportRecords';
import { applyColumnDrop } from './applyColumnDrop';
import { createColumnRules } from './columnRules';
import { selectByClick } from './useColumnSelection';

/**
 * Builds one toggle name per ending, so `''` gives the bare name. The rest of the company is kept,
 * but its list of toggles is replaced, which lets a shorter call switch toggles off.
 */
const setToggles = (...ends: string[]) => {
  const toggles = ends.map((end) => `REPORTS_UI_MODERNIZATION${end}`);
  User.set({ company: { ...User.company, toggles } });
};
beforeEach(() => setToggles('', '_R102', '_R104', '_R105'));

/** "A*" is pinned, "+" is a custom column, "x" a control, and "H0 H1" are parts of "H". */
const toColumns = (text: string) =>
  text.split(' ').map((word): ReportColumn => {
    // The star has to go before the name is read, so that "A*" and "A" name the same column.
    const name = word.replace('*', '');
    // "H1" gives the parent "H" and index 1. Other names leave both undefined, and the spread
    // below then adds no parent.
    const [parentName, part] = name.startsWith('H') ? ['H', Number(name[1])] : [];
    return {
      name,
      label: name,
      data_type: 'STRING',
      server_data_type: 'string',
      isFixed: false,
      isVisible: true,
      control: name === 'x',
      ...(parentName && { parentName, index: part }),
      ...(name === '+' && { format: { custom_column: {} as never } }),
      ...(word.endsWith('*') && { format: { freeze: { side: 'LEFT', order: 1 } } }),
    };
  });
const createRules = (text: string, isFreezeLimitReached = false, firstSelectedName?: string) =>
  createColumnRules({ visibleColumns: toColumns(text), isFreezeLimitReached, firstSelectedName });

// The fields afterwards mark only what the drop changed: "*" for newly pinned, "-" for unpinned. A
// column that was pinned before and stays so has no mark. With a limit of 3 and A and B pinned,
// dropping C and D on A leaves room for one: C is pinned and moves to the front, while D stays
// where it was.
test.each<[string, string, string, string?, string?]>([
  // columns, dragged columns, target, fields afterwards, message
  ['A B C D', 'A', 'D', 'B C D A'],
  ['A B C D', 'D', 'A', 'D A B C'],
  ['A B C D', 'B', 'B', undefined],
  ['A B C D', 'A,C', 'D', 'B D A C'],
  ['A B C D', 'A,C', 'C', undefined],
  ['A H0 H1 B', 'A', 'H1', 'H A B'],
  ['A H0 H1 B', 'H0,H1', 'B', 'A B H'],
  // Columns dropped among the pinned ones are pinned, too, as far as the limit allows.
  ['A* B C D', 'B,C', 'A', 'B* C* A D'],
  ['A* B* C D', 'C,D', 'A', 'C* A B D', 'Only C could be pinned. You can pin up to 3 columns.'],
  ['A* B* C* D', 'D', 'A', undefined],
  ['A* B* C* D', 'C', 'A', 'C A B D'],
  ['A* B +', 'B,+', 'A', 'B* A +', 'Only B could be pinned. Custom columns can’t be pinned.'],
  ['A* B H0 H1', 'B,H0', 'A', 'B* A H', 'Only B could be pinned.'],
  ['A* B +', '+', 'A', undefined],
  // Columns dropped outside of the pinned ones are unpinned.
  ['A* B* C D', 'A', 'C', 'B C A- D'],
])('%s: %s dropped on %s gives %s', (text, moving, targetName, expected, message) => {
  const visibleColumns = toColumns(text);
  // Parts of a repeating column share one field, and the set keeps the first place of each: "A H0
  // H1 B" gives A, H, B.
  const fields = [...new Set(visibleColumns.map(({ parentName, name }) => parentName ?? name))];
  const selectedNames = moving.split(',');
  const [draggedName = ''] = selectedNames;
  const result = applyColumnDrop({
    draggedName,
    targetName,
    selectedNames,
    fields,
    visibleColumns,
    frozenColumnsLimit: 3,
  });
  const formats = result?.change.selectedFieldsFormatsMap ?? {};
  // Columns without an entry in the map keep their plain name. An entry whose format has no
  // `freeze` means that the column was unpinned.
  const describe = (name: string) => {
    const changed = formats[name];
    if (!changed) return name;
    return changed.format?.freeze ? `${name}*` : `${name}-`;
  };
  // If the drop is refused, the whole chain gives `undefined`, which is what the cases without
  // fields expect.
  expect(result?.change.selectedFieldsNames.map(describe).join(' ')).toBe(expected);
  expect(result?.message).toBe(message);
});

test('without a limit, any number of columns can be pinned by a drop', () => {
  const drop = { draggedName: 'E', targetName: 'A', selectedNames: ['E'] };
  // Four columns are pinned already, more than the limit of 3 in the cases above would allow.
  const visibleColumns = toColumns('A* B* C* D* E');
  const result = applyColumnDrop({ ...drop, fields: [...'ABCDE'], visibleColumns });
  expect(result?.change.selectedFieldsNames).toEqual([...'EABCD']);
  expect(Object.keys(result?.change.selectedFieldsFormatsMap ?? {})).toEqual(['E']);
});

// Whether a part of "H" accepts a drop depends on the side the column comes from: A, coming from
// the left, must pass the last part, H1, and C, from the right, the first, H0. A full pin limit
// still lets B move onto A if both are pinned, since the number of pinned columns stays the same.
test.each([
  // "H0" and "H1" are the parts of the repeatable column "H", and "*" marks pinned columns.
  // columns, pin limit reached, dragged column, target, allowed, allowed if drops can't pin columns
  ['A B H0 H1 C', false, 'A', 'H1', true, true],
  ['A B H0 H1 C', false, 'A', 'H0', false, false],
  ['A B H0 H1 C', false, 'C', 'H0', true, true],
  ['A B H0 H1 C', false, 'H0', 'H1', false, false],
  ['A* B C', false, 'B', 'A', true, false],
  ['A* B C', true, 'B', 'A', false, false],
  ['A* B* C', true, 'B', 'A', true, true],
  ['A* B C', false, 'A', 'C', true, false],
  ['A* + C', false, '+', 'A', false, false],
  ['A* H0 H1', false, 'H0', 'A', false, false],
])('%s (limit reached: %s): %s onto %s: %s', (text, isFull, dragged, target, isAllowed, isOld) => {
  expect(createRules(text, isFull).isColumnDroppable(target, dragged)).toBe(isAllowed);
  // Leaves out the last toggle, after which a column can only be dropped on one that is pinned or
  // unpinned like itself.
  setToggles('', '_R102', '_R104');
  expect(createRules(text, isFull).isColumnDroppable(target, dragged)).toBe(isOld);
});

test('a step leads past the neighbour, and nowhere from the ends or into a column that repeats', () => {
  const rules = createRules('A B H0 H1 C');
  expect(rules.findStepTarget('B', 'backward')).toEqual({ name: 'A', place: 0 });
  // The step starts from the last part of the group, H1 at index 3, so the neighbour is C at 4.
  expect(rules.findStepTarget('H0', 'forward')).toEqual({ name: 'C', place: 4 });
  expect(rules.canMoveColumn('A', 'backward')).toBe(false);
  expect(rules.canMoveColumn('C', 'forward')).toBe(false);
  expect(rules.canMoveColumn('B', 'forward')).toBe(false);
});

// With Shift, the range runs from the column selected last to the clicked one, in either
// direction. From C at 5 to B at 2 it covers B, H0, H1 and C; C stays first, as columns selected
// before keep their place. The control "x" is left out of ranges, and one part of "H" brings in
// the other.
test.each([
  // selected before, key held down, clicked column, selected afterwards
  ['', 'ctrlKey', 'A', 'A'],
  ['A', 'metaKey', 'H1', 'A H0 H1'],
  ['A H0 H1', 'ctrlKey', 'H0', 'A'],
  ['A', 'shiftKey', 'H0', 'A B H0 H1'],
  ['C', 'shiftKey', 'B', 'C B H0 H1'],
  ['', 'shiftKey', 'B', ''],
  ['A', 'altKey', 'B', 'A'],
  ['A', 'ctrlKey', 'x', 'A'],
])('with "%s" chosen, %s and a click on %s choose "%s"', (before, key, name, after) => {
  const text = 'A x B H0 H1 C';
  // Splitting an empty text gives one empty name, which has to be dropped to get an empty
  // selection.
  const selectedNames = before.split(' ').filter(Boolean);
  const event = { ctrlKey: false, metaKey: false, shiftKey: false, [key]: true };
  const rules = createRules(text);
  const press = { name, event, selectedNames, visibleColumns: toColumns(text), rules };
  expect(selectByClick(press).join(' ')).toBe(after);
});
