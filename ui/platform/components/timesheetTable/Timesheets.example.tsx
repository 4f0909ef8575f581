/*
 * Shows the timesheet table with sample data: grouped by day, with shared cells, in sets, without
 * grouping and empty, followed by exceptions on their own. The variants build on the same three
 * days and four columns, which are copied and overridden rather than changed. Totals are computed
 * from the entries by one recursive function, so the figures follow the sample shifts.
 */
import type { TimesheetColumn, TimesheetItem } from './TimesheetColumn';
import { TimesheetException } from './TimesheetException';
import { TimesheetTable } from './TimesheetTable';

interface Shift extends TimesheetItem {
  from: string;
  to: string;
  job: string;
  hours: number;
}

const DAYS = ['Monday, March 15', 'Tuesday, March 16', 'Wednesday, March 17'].map((date, index) => {
  const shifts: Shift[] = [
    { id: `${index}-1`, from: '08:00', to: '12:15', job: 'Warehouse', hours: 4.25 },
    { id: `${index}-2`, from: '13:00', to: '17:00', job: 'Front desk', hours: 4 },
  ];
  // The days get 2, 1 and 0 entries in turn, which covers a full day, a partial one and an empty
  // one that can't be expanded.
  const entries = shifts.slice(0, 2 - index);
  return { id: index + 1, date, entries, canExpandDay: entries.length > 0 };
});
const GROUPING = {
  isEnabled: true,
  groupRowKey: 'id',
  groupDataPropName: 'date',
  subItemsPropName: 'entries',
};
/** The total hours of days or of entries. */
const add = (records: readonly object[] = []): number =>
  records.reduce((sum, record) => {
    // An empty list is truthy, so a day without entries adds 0. Were its length tested instead,
    // the missing `hours` of the day would turn the sum into NaN.
    const entries = Reflect.get(record, 'entries');
    return sum + (entries ? add(entries) : Reflect.get(record, 'hours'));
  }, 0);

const COLUMNS: TimesheetColumn[] = [
  {
    name: 'from',
    label: 'From',
    isHeaderOnMobile: true,
    groupCellRender: ({ data }) => (
      <span id={`day-column-title-id-${data.id}`}>{Reflect.get(data, 'date')}</span>
    ),
    tableTotalsCellRender: () => 'Total',
  },
  { name: 'to', label: 'To' },
  { name: 'job', label: 'Job', isSortable: true, isFilterable: true },
  {
    name: 'hours',
    label: 'Hours',
    alignment: 'right',
    isHeaderOnMobile: true,
    groupCellRender: ({ data }) => add(data.entries).toFixed(2),
    // Here `data` holds the days, so the sum goes one level deeper: 8.25 + 4.25 + 0 gives 12.50.
    tableTotalsCellRender: ({ data }) => add(data).toFixed(2),
  },
];

export const Week = () => <TimesheetTable columns={COLUMNS} data={DAYS} grouping={GROUPING} />;

/**
 * Apart from `isAvailable`, the keys are the names of the columns in COLUMNS.
 */
const ON_PHONES = { isAvailable: true, from: true, to: true, job: true, hours: true };
const EXCEPTION = { display_name: 'Missed punch' };
/**
 * Adds a last entry for an exception to the first two days. Its id must contain 'exception', since
 * layOutSpans recognizes such rows by that text, and its `hours: 0` keeps the day's sum a number.
 */
const SHARED_DAYS = DAYS.slice(0, 2).map((day) => ({
  ...day,
  entries: [
    ...day.entries.map((shift) => ({ ...shift, mobileViewSettings: ON_PHONES })),
    { id: `exception-${day.id}`, hours: 0, mobileViewSettings: { isAvailable: false } },
  ],
}));
const SHARED: TimesheetColumn[] = [
  {
    name: 'approver',
    label: 'Approved by',
    isFixed: true,
    isHeaderOnMobile: true,
    // The first cell covers the shifts and the empty second one the exception's row. Monday has 3
    // entries here, so the span is 2; Tuesday has 2, so it is 1.
    rowSpan: ({ data }) => [{ span: data.length - 1, spanRender: () => 'Amélie Novák' }, {}],
    groupFooterCellRender: () => 'Of the day',
  },
  ...COLUMNS.slice(0, 3).map((column, index) => ({
    ...column,
    groupCellRender: undefined,
    tableTotalsCellRender: undefined,
    isHeaderOnMobile: false,
    // In an exception's row, the cell that begins at `from` covers `from`, `to`, `job` and
    // `hours`. The empty lists of the other columns add no cell of their own, so the row keeps its
    // width of 1 + 4 columns.
    colSpan: () =>
      index === 0
        ? [{ span: 4, spanRender: () => <TimesheetException exception={EXCEPTION} /> }]
        : [],
  })),
  {
    name: 'hours',
    label: 'Hours',
    alignment: 'right',
    isHeaderOnMobile: true,
    groupFooterCellRender: ({ data }) => add(data.entries).toFixed(2),
  },
];

/** Cells that span several entries, and rows for problems, such as a missed punch, between the entries. */
export const SharedCells = () => (
  <TimesheetTable columns={SHARED} data={SHARED_DAYS} grouping={GROUPING} />
);

/**
 * Both functions return a list of sets, here a single one with all the day's entries: two shifts
 * on Monday, and an empty set on Wednesday.
 */
const SETS: TimesheetColumn[] = COLUMNS.map((column) => ({
  ...column,
  mergeRows: column.name === 'job' ? ({ data }) => [data.entries ?? []] : undefined,
  mergeColumns: column.name === 'from' ? ({ data }) => [data.entries ?? []] : undefined,
  rowRender: () => 'Before the break and after it',
}));

export const InSets = () => <TimesheetTable columns={SETS} data={DAYS} grouping={GROUPING} />;

export const WithoutDays = () => (
  <TimesheetTable
    columns={COLUMNS}
    data={DAYS}
    grouping={{ ...GROUPING, isEnabled: false }}
    isThinRows
  />
);

export const Empty = () => <TimesheetTable columns={COLUMNS} data={[]} />;

export const Exceptions = () => (
  <>
    <TimesheetException
      exception={{ display_name: 'Missed punch', override: true }}
      onDeleteExceptionsClick={() => {}}
    />{' '}
    <TimesheetException
      exception={{
        display_name: 'Holiday',
        colors: { background: '#edf7f1', foreground: '#1b7444' },
      }}
    />
  </>
);
