/*
 * Shows the narrow table in typical situations, each an exported component filled with invented
 * rows. Small builders make the columns, data rows and group heads, and let a caller replace
 * single values. `NarrowTable` lays the given part of a state over its defaults and keeps the
 * result in React state, so the table's actions take effect, though nothing is loaded.
 */
import { useState } from 'react';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { INITIAL_REPORT_STATE, ReportLoadingState, type ReportState } from '../model/ReportState';
import type { ReportColumn, ReportDataRow, ReportGroupTotal } from '../model/reportRecords';
import { GridOfState } from './GridOfState.example';

const convert = new convertersFactoryBuilder().get() as ConvertersFactory;

const column = (name: string, more: Partial<ReportColumn> = {}): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  sortable: true,
  ...more,
});
const amount = (name: string) => column(name, { server_data_type: 'zmoney', alignment: 'right' });
const COLUMNS = [
  column('Person'),
  column('Job'),
  amount('Gross'),
  amount('Taxes'),
  amount('Net'),
  ...['Employer', 'Department', 'Paid on', 'Bank', 'Approved by'].map((name) => column(name)),
];
const SHOW_PAYSLIP = {
  type: 'link',
  properties: { label: 'Show payslip', 'spa-href': 'payslips/1' },
};
const PEOPLE = ['Amélie Novak', 'Jörg Weißmüller', 'Zoé Lefèvre-Dubois', 'Bram Ødegård'];
/**
 * The name is picked by the remainder of the key, so key 5 gets the second of the four names (5 %
 * 4 = 1). `more` is spread last and can thus replace any of these values.
 */
const createRow = (rowKey: number, more: Partial<ReportDataRow> = {}): ReportDataRow => ({
  rowKey,
  Person: PEOPLE[rowKey % PEOPLE.length],
  Job: 'Crane operator',
  Gross: '2,480.00',
  Taxes: '669.60',
  Net: '1,810.40',
  Employer: 'Halden & Voss Inc.',
  Department: 'Container terminal',
  'Paid on': '12/28/2026',
  Bank: 'Hafenkasse',
  __rowSelectionParams: {
    isRowSelectionEnabled: true,
    rowSelectionKeyValue: { name: 'id', value: rowKey },
  },
  rowActions: [{ label: '', default: true, converters: [SHOW_PAYSLIP] }],
  ...more,
});
/**
 * Keys run from 0 to `count - 1`, so none occurs twice within a table.
 */
const createRows = (count: number) => Array.from({ length: count }, (_, key) => createRow(key));

/**
 * The markup is percent-encoded because its quotes, spaces and angle brackets can't stand in a URL
 * as they are.
 */
const CHART = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="96" height="32"><path d="M2 28 24 14 46 20 70 6 94 10" fill="none" stroke="teal" stroke-width="3"/></svg>',
)}`;
/**
 * A total is marked as an image if its value is the chart's URL, so callers needn't say it
 * themselves.
 */
const total = (totalsName: string, label: string, value: string): ReportGroupTotal => ({
  totalsName,
  label,
  value,
  hasBoldValues: false,
  isTotalImage: value === CHART,
});
/**
 * The columns differ on purpose of display: two totals in one cell, a single one, and a picture.
 */
const GROUP_TOTALS = {
  Gross: [total('EUR', 'EUR', '12,400.00'), total('NOK', 'NOK', '98,110.00')],
  Taxes: [total('EUR', 'EUR', '3,348.00')],
  Net: [total('trend', 'Trend', CHART)],
};
const GROUPS = ['Employer', 'Department'].map((name, level) => ({
  name,
  level,
  field_names: [name],
}));
/**
 * A head is an ordinary row with `_groupInfo` and totals. Its group's value is read from the
 * column of that name: at level 1 this is `Department`, so callers pass another `Department` to
 * get another group.
 */
const head = (rowKey: number, level: number, more: Partial<ReportDataRow> = {}) => {
  const [name = ''] = GROUPS[level]?.field_names ?? [];
  const _groupInfo = { name, level, field_names: [name] };
  return createRow(rowKey, { _groupInfo, totals: GROUP_TOTALS, ...more });
};
/**
 * Turns `GROUP_TOTALS` round, from totals by column to columns by total: `EUR` gets entries for
 * Gross and Taxes, `NOK` for Gross alone, and `trend` for Net alone.
 */
const TOTALS: ReportState['totals'] = (['EUR', 'NOK', 'trend'] as const).map((totalsName) => ({
  totalsName,
  label: totalsName === 'trend' ? 'Trend' : totalsName,
  hasBoldValues: true,
  data: Object.fromEntries(
    Object.entries(GROUP_TOTALS).flatMap(([name, totals]) =>
      totals
        .filter((one) => one.totalsName === totalsName)
        .map(({ value, isTotalImage }) => [name, { name, value, isTotalImage }]),
    ),
  ),
}));

/**
 * `first` is read on the first render only, as `useState` ignores its argument afterwards.
 * `hasBoxes` is taken out of it so that it doesn't end up in the state. The number of rows in
 * total counts group heads as well: the nine entries of `Grouped` give 9.
 */
function NarrowTable({ hasBoxes = true, ...first }: Partial<ReportState> & { hasBoxes?: boolean }) {
  const [state, setState] = useState<ReportState>({
    ...INITIAL_REPORT_STATE,
    columns: COLUMNS,
    loadingState: ReportLoadingState.LOADED,
    __metadata: { checkboxColumnsNames: [], hasRowSelectionColumn: hasBoxes },
    show_actions_menu: true,
    paging: { pageNumber: 1, rowsOnPage: 500, totalRows: first.data?.length ?? 0 },
    ...first,
  });
  return (
    <GridOfState isNarrow reportId="NARROW" state={state} convert={convert} change={setState} />
  );
}

export const FewColumns = () => (
  <NarrowTable hasBoxes={false} columns={COLUMNS.slice(0, 2)} data={createRows(3)} />
);

export const ManyColumns = () => <NarrowTable data={createRows(6)} totals={TOTALS} />;

/**
 * The list is flat, and order alone says what belongs to a group: a head is followed by its rows
 * until the next head of the same or an outer level. Keys go on through heads and rows alike, from
 * 0 to 8, so that they stay unique. One row starts expanded.
 */
export const Grouped = () => (
  <NarrowTable
    groups={GROUPS}
    totals={TOTALS}
    data={[
      head(0, 0),
      head(1, 1),
      createRow(2),
      createRow(3, { _rowInfo: { isExpanded: true } }),
      head(4, 1, { Department: 'Ship maintenance and dry dock' }),
      createRow(5),
      head(6, 0, { Employer: 'Nordlicht Schifffahrtsgesellschaft' }),
      head(7, 1),
      createRow(8),
    ]}
  />
);

/**
 * Without `data` the total number of rows falls back to 0.
 */
export const Empty = () => <NarrowTable />;

/**
 * Rows are given together with the loading state, so this is a reload over present rows and not a
 * first load.
 */
export const Loading = () => (
  <NarrowTable data={createRows(6)} loadingState={ReportLoadingState.LOADING} />
);

/**
 * The 500 rows just fill the page size set in `NarrowTable`, so they all stand on one page.
 */
export const LongPage = () => <NarrowTable data={createRows(500)} />;
