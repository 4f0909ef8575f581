/*
 * Shows the grid table in its main states with made-up data: plain, on a phone, with pages,
 * grouped, selectable, expandable, loading and empty. The examples draw on one list of people, and
 * those without groups share one set of columns. Where a table can be changed, the example holds
 * the state, passes it in as props and gives the state's setter as the handler, so each change
 * comes back with the next render.
 */
import { useMemo, useState } from 'react';
import { CustomGroupingGridTable } from './CustomGroupingGridTable';
import type { ItemRef } from './features/itemRefs';
import { GridTable } from './GridTable';
import type { GridTableColumn, GridTableConfig } from './gridTableTypes';

const head = (text: string) => () => ({ content: { text } });
/**
 * The text is shown as given, not summed from the rows. The totals in VIEWS match PEOPLE, as 38.5
 * + 0 + 42.25 is 80.75, so other hours or pay need other texts.
 */
const total = (text: string) => () => ({
  content: { text },
  modifications: { hAlign: 'RIGHT' } as const,
});

/**
 * Ids are the positions 0 to 2, and later examples refer to rows by them. The second person has
 * zero hours and no timesheet, the third no date and no skills, so the cells also meet empty
 * values. The second skills property replaces the spread one and makes each string an object with
 * the string as its id.
 */
const PEOPLE = [
  { name: 'Amélie Novák', hours: 38.5, pay: 1126.4, since: '2019-04-01', skills: ['Forklift'] },
  { name: 'Bram Visser', hours: 0, pay: 980, since: '2024-11-18', skills: ['First aid', 'Night'] },
  { name: 'Ioana Popescu', hours: 42.25, pay: 1338.05, since: null, skills: [] },
].map((person, id) => ({
  ...person,
  id,
  person: { accountId: id, link: { text: person.name, to: `/people/${id}` } },
  sheet: id === 1 ? undefined : { text: 'March', to: `/timesheets/${id}` },
  skills: person.skills.map((value) => ({ id: value, value })),
  isActive: id !== 2,
}));

/**
 * Each key is the name of a field in PEOPLE, so a renamed field has to be renamed here as well.
 */
const VIEWS: GridTableColumn[] = [
  {
    key: 'person',
    header: head('Employee'),
    body: GridTable.createUserInfoViewRenderer(),
    isFrozen: true,
  },
  {
    key: 'since',
    header: head('Since'),
    body: GridTable.createDateViewRenderer(),
    isTransformOnMobile: true,
  },
  {
    key: 'skills',
    header: head('Skills'),
    body: GridTable.createPillsViewRenderer(),
    isTransformOnMobile: true,
  },
  {
    key: 'isActive',
    header: head('Active'),
    body: GridTable.createBooleanViewRenderer(),
    isTransformOnMobile: true,
  },
  { key: 'sheet', header: head('Timesheet'), body: GridTable.createLinkViewRenderer() },
  {
    key: 'hours',
    header: head('Hours'),
    body: GridTable.createNumericViewRenderer(),
    footer: total('80.75'),
    isTransformOnMobile: true,
  },
  {
    key: 'pay',
    header: head('Pay'),
    body: GridTable.createCurrencyViewRenderer(),
    footer: total('$3,444.45'),
    isTransformOnMobile: true,
  },
];

/** An example table whose cells show every type of value, below headers that stand out. */
export const Payroll = () => (
  <GridTable
    columns={VIEWS}
    data={PEOPLE}
    config={{ isLightView: false, header: { isFrozen: true }, footer: {} }}
  />
);

export const PayrollOnPhone = () => (
  <GridTable columns={VIEWS} data={PEOPLE} config={{ isMobile: true, header: {} }} />
);

/**
 * The pages exist only in the controls: the same three rows stay whichever page is chosen. At 10
 * rows a page, 1234 rows make 124 pages. The total is kept out of the state because a page change
 * replaces the state as a whole.
 */
export const WithPages = () => {
  const [shown, setShown] = useState({ pageNumber: 2, rowsOnPage: 10 });
  return (
    <GridTable
      columns={VIEWS}
      data={PEOPLE}
      config={{ header: {} }}
      pagination={{ ...shown, totalRows: 1234 }}
      onPaginationChange={setShown}
    />
  );
};

/**
 * The first person is in two groups, so an item's id alone doesn't tell its rows apart; a
 * reference needs the group's id too. The last group has no members.
 */
const TEAMS = [
  { id: 'early', title: 'Early shift', children: PEOPLE },
  { id: 'late', title: 'Late shift', children: PEOPLE.slice(0, 1) },
  { id: 'night', title: 'Night shift', children: [] },
];
const SHIFT_COLUMNS: GridTableColumn[] = [
  { key: 'name', header: head('Employee'), body: GridTable.createTextViewRenderer() },
  { key: 'hours', header: head('Hours'), body: GridTable.createNumberInputRenderer() },
  { key: 'pay', header: head('Pay'), body: GridTable.createCurrencyInputRenderer() },
];
/**
 * Stands outside the component, so each render passes the same object. The key in columnDisabling
 * has to be that of a column in SHIFT_COLUMNS.
 */
const SHIFT_CONFIG: GridTableConfig = {
  header: {},
  grouping: { showMembersCount: true },
  reordering: {},
  selection: { mode: 'multiple', control: { hasHeaderControl: true } },
  disabling: { hasHeaderControl: true },
  columnDisabling: { columns: [{ key: 'pay', label: 'Pay' }] },
};

/** An example table that groups employees by shift. Its rows can be moved, selected and disabled. */
export function Shifts() {
  // Edits in cells and moves of rows both hand over the complete list of groups, which replaces
  // this one.
  const [teams, setTeams] = useState(TEAMS);
  const [selected, setSelected] = useState<ItemRef[]>([]);
  // Starts with the second person of the early shift disabled.
  const [disabled, setDisabled] = useState<ItemRef[]>([{ groupId: 'early', itemId: 1 }]);
  const [disabledColumns, setDisabledColumns] = useState<string[]>([]);
  return (
    <GridTable
      columns={SHIFT_COLUMNS}
      data={teams}
      config={SHIFT_CONFIG}
      selected={selected}
      disabled={disabled}
      disabledColumns={disabledColumns}
      onSelect={setSelected}
      onDisable={setDisabled}
      onColumnsDisable={setDisabledColumns}
      onDataChange={setTeams}
      onReorder={setTeams}
    />
  );
}

/**
 * Without "as const", the mode would have the type string, which is wider than the literal
 * 'single'.
 */
const ONE = { header: {}, selection: { mode: 'single' } } as const;

/** An example table in which a click on a row selects the row. */
export function OneOfThem() {
  // The rows have no groups here, so the item's id is enough.
  const [selected, setSelected] = useState<ItemRef[]>([{ itemId: 1 }]);
  // A slice is a new array each time. Memoizing it keeps the columns the same when a selection
  // renders the example again.
  const columns = useMemo(() => VIEWS.slice(0, 3), []);
  return (
    <GridTable
      columns={columns}
      data={PEOPLE}
      config={ONE}
      selected={selected}
      onSelect={setSelected}
    />
  );
}

/**
 * The item has the type object, which declares no name, so Reflect.get reads the field without a
 * cast.
 */
const Details = ({ item }: { item: object }) => (
  <p style={{ padding: 16 }}>All that there is to say about {Reflect.get(item, 'name')}.</p>
);
const DETAILS = {
  customContent: {
    // Returns the component and its props separately, not a rendered element.
    getContent: ({ item }: { item: object }) => ({ Component: Details, componentProps: { item } }),
  },
  defaultExpandedIds: [1],
};

export const WithDetails = () => (
  <CustomGroupingGridTable columns={VIEWS} data={PEOPLE} config={DETAILS} modifiers="m-rounded" />
);

/**
 * The placeholder depends on isLoading alone, not on the empty data.
 */
export const Loading = () => (
  <GridTable columns={VIEWS} data={[]} config={{ header: {}, isLoading: true }} />
);

/**
 * The message above the table and the text for missing rows are independent: GridTable shows
 * inline messages whatever the data holds.
 */
export const Empty = () => (
  <GridTable
    columns={VIEWS}
    data={[]}
    config={{ header: {}, noDataMessage: 'Nobody works here yet.' }}
    inlineMessages={[{ id: 1, type: 'warning', message: 'The last import found no people.' }]}
  />
);
