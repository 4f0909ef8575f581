/*
 * Shows an editable table of 500 invented payroll corrections, and offers measurements of how fast
 * it reacts. The component owns the rows, the selection and the sort order, and `GridTable`
 * reports each change of them back. Columns, renderers and the configuration are created once,
 * outside the component or in `useMemo`, so a rendering passes in the same objects again. The
 * measurements at the end work on the page itself: they find fields by selector, and type or click
 * in them.
 */
import { useMemo, useState } from 'react';
import { nextFrame, round, time, timeEach } from '../table/longTable/measureFrames.example';
import { GRID_TABLE_CELL_ENUMS } from './cellModel';
import type { ItemRef } from './features/itemRefs';
import { GridTable } from './GridTable';
import type { GridTableColumn, GridTableConfig, SortOrder } from './gridTableTypes';

const { CELL_SIZE, CELL_PADDING } = GRID_TABLE_CELL_ENUMS;
const toOptions = (names: readonly string[]) => names.map((name) => ({ label: name, value: name }));

const CODES = toOptions(['Regular', 'Overtime', 'Night shift', 'Bonus', 'Sick leave', 'Refund']);
/**
 * Runs from "Cost center 101" to "Cost center 300", a long list for a select field.
 */
const PLACES = Array.from({ length: 200 }, (_, index) => `Cost center ${index + 101}`);
const REASONS = ['Missing shift', 'Wrong rate', 'Paid twice', 'Late approval'];
/**
 * The first three names take turns. The fourth, a longer one, stands in a single row, the one with
 * index 417.
 */
const NAMES = ['Amélie Novák', 'Bram Visser', 'Ioana Popescu', 'Oluwaseun Oyelaran-Fitzgerald'];

/** Corrections to the last payroll. The data is the same each time the example opens. */
const CORRECTIONS = Array.from({ length: 500 }, (_, index) => ({
  id: index + 1,
  employee: NAMES[index === 417 ? 3 : index % 3],
  badge: 10_400 + index * 7,
  code: CODES[index % 6]?.value,
  place: PLACES[(index * 11) % 200],
  day: `2027-03-${String((index % 28) + 1).padStart(2, '0')}`,
  hours: ((index * 3) % 17) / 2 || null,
  rate: 18 + (index % 9) * 1.25,
  amount: Math.round(((index * 7919) % 90_000) + 1_000) / 100,
  isTaxed: index % 4 > 0,
  reason: REASONS[index % 4],
  isApproved: index % 7 === 0,
  note: index % 12 ? '' : 'See the mail of the shift lead',
}));

const head = (text: string) => () => ({
  content: { text },
  modifications: { size: CELL_SIZE.MAX_CONTENT },
});
/**
 * Builds the options once for each column, so all its cells get the same array from `getOptions`.
 */
const chooseFrom = (names: readonly string[]) => {
  const options = toOptions(names);
  return GridTable.createSelectRenderer({
    props: { getOptions: () => options, allowEmpty: true, widthSettings: 'FULL_WIDTH' },
    modifications: { size: CELL_SIZE.MAX_CONTENT },
  });
};
const TEXT = GridTable.createTextInputRenderer();
const NUMBER = GridTable.createNumberInputRenderer();
const TICK = GridTable.createCheckBoxRenderer();

const FIELDS: GridTableColumn[] = [
  { key: 'employee', header: head('Employee'), body: TEXT, isFrozen: true, isSortable: true },
  {
    key: 'badge',
    header: head('Badge'),
    body: GridTable.createTextViewRenderer(),
    isSortable: true,
  },
  { key: 'code', header: head('Pay code'), body: chooseFrom(CODES.map(({ value }) => value)) },
  { key: 'place', header: head('Cost center'), body: chooseFrom(PLACES) },
  { key: 'day', header: head('Day'), body: GridTable.createDateInputRenderer(), isSortable: true },
  { key: 'hours', header: head('Hours'), body: NUMBER, isSortable: true },
  { key: 'rate', header: head('Rate'), body: NUMBER },
  { key: 'amount', header: head('Amount'), body: NUMBER, isSortable: true },
  { key: 'isTaxed', header: head('Taxed'), body: TICK },
  { key: 'reason', header: head('Reason'), body: chooseFrom(REASONS) },
  { key: 'isApproved', header: head('Approved'), body: TICK },
  { key: 'note', header: head('Note'), body: TEXT },
];

const SMALL = { size: CELL_SIZE.SMALL, padding: CELL_PADDING.NO_PADDING };
const createDeleteColumn = (remove: (item: object) => void): GridTableColumn => ({
  key: 'rowDelete',
  // The head has no content, but takes the same size and padding as the buttons below it.
  header: () => ({ modifications: SMALL }),
  body: GridTable.createActionButtonRenderer({
    props: {
      icon: 'icon-delete',
      ariaLabel: 'Delete',
      // The record comes from the cell that is clicked, so one column definition serves all rows.
      onClick: ({ dataItem }) => remove(dataItem),
    },
    modifications: SMALL,
  }),
});

/**
 * Stands outside the component, so it stays the same object in each rendering.
 */
const CONFIG: GridTableConfig = {
  header: { isFrozen: true },
  selection: { mode: 'multiple', control: { hasHeaderControl: true, isFrozenColumn: true } },
};

type Correction = (typeof CORRECTIONS)[number];

/**
 * Sorts a copy by one field. An empty value counts as '', which comes before any other text and
 * compares with numbers as 0: empty hours stand before 0.5 when ascending.
 */
function sortBy(rows: readonly Correction[], { order, sort }: SortOrder) {
  // Without a field or direction, the rows stay in their present order. Their earlier order isn't
  // stored, so it doesn't come back.
  if (!order || !sort) return [...rows];
  const direction = sort === 'asc' ? 1 : -1;
  const read = (row: Correction) => Reflect.get(row, order) ?? '';
  // Equal rows keep their order, because `toSorted` is stable. Sorting by day after employee thus
  // leaves the employees of one day sorted.
  return rows.toSorted((a, b) => direction * (read(a) > read(b) ? 1 : read(a) < read(b) ? -1 : 0));
}

/** A table that an AI assistant has filled in. The user reviews, changes and returns it. */
export function PayrollCorrections() {
  const [rows, setRows] = useState(CORRECTIONS);
  const [selected, setSelected] = useState<ItemRef[]>([]);
  const [sortOrder, setSortOrder] = useState<SortOrder>({});
  // The empty list of dependencies is enough, since `remove` reads no rows from the rendering: it
  // gets the newest ones from `setRows`.
  const columns = useMemo(() => {
    // Compares ids rather than objects, because a changed row is a new object with the same id.
    const remove = (item: object) =>
      setRows((old) => old.filter(({ id }) => id !== Reflect.get(item, 'id')));
    return [createDeleteColumn(remove), ...FIELDS];
  }, []);
  return (
    <GridTable
      columns={columns}
      data={rows}
      config={CONFIG}
      selected={selected}
      onSelect={setSelected}
      onDataChange={setRows}
      sortOrder={sortOrder}
      onSortOrderChange={(order) => {
        // The order is stored for the head, and the rows are sorted here, in the state that the
        // table gets as `data`.
        setSortOrder(order);
        setRows((old) => sortBy(old, order));
      }}
      modifiers="m-column-max-width"
    />
  );
}

const findFields = (selector: string) => [
  ...document.querySelectorAll<HTMLInputElement>(`.c-base-table__tbody ${selector}`),
];
/**
 * Looks again in each frame until the body has at least as many rows as there are corrections.
 * With fewer it would wait forever, so it must run before any row is deleted.
 */
const allAreThere = async () => {
  while (findFields('tr').length < CORRECTIONS.length) await nextFrame();
};

/**
 * Types ten characters into the amount of the fourth row, and measures each one separately.
 */
async function measureKeys() {
  await allAreThere();
  const field = findFields('[aria-label="Amount"]')[3];
  field?.focus();
  // Selects the old amount, so that the first character replaces it instead of being added to it.
  field?.select();
  // `insertText` changes the field as typing does, with an input event. Setting `value` would send
  // none.
  const type = (character: string) => () => document.execCommand('insertText', false, character);
  return timeEach([...'1234567.89'].map(type));
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, {
  measurements: {
    'A key in 500 payroll corrections of 12 fields': measureKeys,
    'A tick there, beside frozen columns': () =>
      timeEach(
        findFields('td:first-child input')
          .slice(2, 17)
          .map((box) => () => box.click()),
      ),
    'All rows ticked': async () => {
      // The first click ticks all rows and the second one clears them again, so the table ends as
      // it began. Each click is timed separately.
      const box = document.querySelector<HTMLElement>('thead input');
      return `${round(await time(() => box?.click()))}, ${round(await time(() => box?.click()))} back`;
    },
  },
});
