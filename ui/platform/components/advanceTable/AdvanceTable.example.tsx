/*
 * Shows the searchable table and the link cells with made-up data. `People` passes `findRows` as
 * the table's `onSearch`, which filters, sorts and slices `ROWS` in memory and answers in the
 * shape of a report; the examples built on it differ only in their props. `LinkCells` needs no
 * request: it puts each cell of `LINKS` through the converter in a plain table.
 */
import { Config } from '@tovu/runtime';
import { useState } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { CompactOn } from '../density/Density';
import { Table } from '../table/Table';
import { AdvanceTable, type AdvanceTableProps } from './AdvanceTable';
import { ATQuickLinksAccountListConverter, type LinkCellValue } from './linkConverters';
import type { ReportPageRequest } from './reportPage';

const JOBS = ['Crane operator', 'Dispatcher', 'Electrician', 'Forklift driver', 'Rigger'];
/**
 * Each row holds its values in the order of `NAMES`. Hours run from 30 to 40: the second row has
 * 30 + 7 = 37, the third 30 + 14 % 11 = 33. At ten rows a page, 83 rows fill eight pages and leave
 * three for a ninth.
 */
const ROWS = Array.from({ length: 83 }, (_, index) => [
  `HV-${String(index + 1).padStart(4, '0')}`,
  JOBS[index % JOBS.length] ?? '',
  String(30 + ((index * 7) % 11)),
]);
const NAMES = ['number', 'job', 'hours'];
const LABELS = ['Employee number', 'Job', 'Hours'];

/** Simulates a report, whose response takes a moment. */
async function findRows({ q, sorting, pagination }: ReportPageRequest) {
  await new Promise((resolve) => setTimeout(resolve, 400));
  // Exactly this text makes the request fail, which the `Failed` example uses as its first search.
  if (q?.values?.[0] === 'fail') throw { errors: [{ message: 'The service has a day off.' }] };
  const text = String(q?.values?.[0] ?? '').toLowerCase();
  const column = NAMES.indexOf(q?.field_name ?? '');
  // An empty text keeps every row. With a text but an unknown column, `column` is -1, so no row
  // has a value there and none is found.
  const found = ROWS.filter((row) => !text || row[column]?.toLowerCase().includes(text));
  const [order] = sorting ?? [];
  const place = NAMES.indexOf(order?.name ?? '');
  if (order) {
    const direction = order.isDescending ? -1 : 1;
    // Sorts in place, which leaves `ROWS` alone because `filter` has made a new array. Values are
    // compared as texts, which suits the hours since they all have two digits.
    found.sort((a, b) => direction * (a[place] ?? '').localeCompare(b[place] ?? ''));
  }
  const { pageNumber, rowsOnPage } = pagination;
  // Pages count from 1: page 3 with ten rows a page starts at index 20.
  const start = (pageNumber - 1) * rowsOnPage;
  return {
    data: found.slice(start, start + rowsOnPage).map((values) => ({ values })),
    columns: NAMES.map((name, index) => ({ name, label: LABELS[index] })),
    pagination: { pageNumber, rowsOnPage, totalRows: found.length },
  };
}

function People(props: Partial<AdvanceTableProps>) {
  // Starts with the first searchable column and then follows the choice in the search bar, so that
  // the highlighting stays in the searched column.
  const [marked, setMarked] = useState(['number']);
  return (
    <AdvanceTable
      tableSettings={{
        columns: NAMES.map((name, index) => ({
          name,
          label: LABELS[index],
          isSortable: true,
          alignment: name === 'hours' ? 'right' : undefined,
        })),
        rowKey: 'number',
        highlightColumns: marked,
      }}
      reportColumns={NAMES}
      filterColumnsName={['hours']}
      onSearch={findRows}
      onSearchColumnChange={(name) => setMarked([name])}
      {...props}
    />
  );
}

export const SearchedByColumn = () => <People />;
export const ToChooseFrom = () => (
  <People isSelectable isMultiSelection toolbar={<StyledButton label="Export" />} />
);

/**
 * The cells take different branches of the converters. In the last one, the first employee
 * (account 5) gets quick links and a name, the second (account 6) a name alone.
 */
const LINKS: { name: string; cell: LinkCellValue }[] = [
  {
    name: 'Page',
    cell: { type: 'link', properties: { label: 'Timesheet', 'spa-href': 'my/hours' } },
  },
  {
    name: 'Page with an icon',
    cell: {
      type: 'link',
      properties: {
        'spa-href': 'my/hours',
        tooltip: 'Edit the timesheet',
        'font-icon': { properties: { 'icon-class': 'icon-edit' } },
      },
    },
  },
  {
    name: 'Classic page and script',
    cell: {
      type: 'link',
      properties: {
        label: 'Payroll',
        href: '/ta/payroll',
        onclick: 'printPayroll()',
        'font-icon': { properties: { 'icon-class': 'icon-print', tooltip: 'Print the payroll' } },
      },
    },
  },
  {
    name: 'Employee',
    cell: { type: 'quick-links', properties: { 'account-id': 5, canViewQuickLinks: true } },
  },
  {
    name: 'Employees',
    cell: {
      type: 'quick-links-account-list',
      accounts: ['Ioana Popescu', 'Björn Åkesson'].map((label, index) => ({
        properties: {
          'account-id': index + 5,
          canViewQuickLinks: index === 0,
          link: { label, 'spa-href': `team/people/${index + 5}` },
        },
      })),
    },
  },
];

/** Cells with links, as on pages of the classic site. */
export function LinkCells() {
  Config.set({ isBlendedUX: true });
  return (
    <CompactOn>
      <Table
        rowKey="name"
        data={LINKS}
        columns={[
          { name: 'name', label: 'Leads to' },
          {
            name: 'cell',
            label: 'Cell',
            cellRender: ({ data, column }) =>
              ATQuickLinksAccountListConverter((data as (typeof LINKS)[number]).cell, column),
          },
        ]}
      />
    </CompactOn>
  );
}

export const Failed = () => <People defaultSearch="fail" />;
