/*
 * Shows the filters of a pivot table in use and times how fast a long one opens. Two of the
 * examples open filters from the grid's headers; the third shows the filter bar twice, editable
 * and read-only. Each example creates its table once, in state, so rerenders keep the filters set
 * on it. Loading the module also puts `measureOpening` on `window`; it finds its button through
 * the `many-members` id, so `ManyMembers` has to be rendered when it runs.
 */
import { useEffect, useReducer, useState } from 'react';
import { nextFrame, round } from '../../../components/table/longTable/measureFrames.example';
import type { SavedTableView } from '../../contract/tableRecords';
import { PivotFilters } from '../../controls/PivotFilters';
import { PivotGrid, type PivotGridProps } from '../../grid/PivotGrid';
import { createTestTable, TEST_TABLE_VIEW } from '../../table/createTestTable';
import type { ExplorerTable } from '../../table/ExplorerTable';
import { createManyMembers } from './createManyMembers.example';
import { openFilterPanel } from './openFilterPanel';
import { withFilterPopover } from './withFilterPopover';

/**
 * `getFilterKind` tells the filters apart by shape: `members` gives labels, a query alone gives
 * values, and a query with a measure gives metrics. `Cost` has none.
 */
const FILTERED: SavedTableView = {
  ...TEST_TABLE_VIEW,
  slice: {
    ...TEST_TABLE_VIEW.slice,
    rows: [{ uniqueName: 'Department' }],
    reportFilters: [
      { uniqueName: 'Project', filter: { members: ['Website', 'Old intranet'] } },
      { uniqueName: 'WorkDate', filter: { query: { current: 'year' } } },
      {
        uniqueName: 'Employee',
        filter: { query: { top: 10 }, measure: { uniqueName: 'Hours', aggregation: 'sum' } },
      },
      { uniqueName: 'Cost' },
    ],
  },
};

interface TableProps extends Pick<PivotGridProps, 'onFilterButtonClick'> {
  tableApi: ExplorerTable;
}

const Table = withFilterPopover(({ tableApi, onFilterButtonClick }: TableProps) => (
  <div style={{ height: 320 }}>
    <PivotGrid table={tableApi} onFilterButtonClick={onFilterButtonClick} />
  </div>
));

/** A table of fields with different data types. */
const LAID_OUT: SavedTableView = {
  ...TEST_TABLE_VIEW,
  slice: {
    ...TEST_TABLE_VIEW.slice,
    rows: ['Department', 'WorkDate', 'Cost'].map((uniqueName) => ({ uniqueName })),
  },
};

export const HeaderFilters = () => {
  const [tableApi] = useState(() => createTestTable({ tableViewData: LAID_OUT }));
  return <Table tableApi={tableApi} />;
};

export const ManyMembers = () => {
  const [tableApi] = useState(() => createManyMembers());
  return (
    <div id="many-members">
      <Table tableApi={tableApi} />
    </div>
  );
};

/** Measures the median time from a click until the list of the field's values is visible. */
async function measureOpening() {
  const times: number[] = [];
  // The count belongs to the index in the last line: of seven sorted times, number 3 has three
  // below and three above it.
  for (let index = 0; index < 7; index++) {
    const button = document.querySelector<HTMLElement>('#many-members [data-unique-name]');
    await nextFrame();
    const start = performance.now();
    button?.click();
    while (!document.querySelector('.c-members-list li')) await nextFrame();
    times.push(performance.now() - start);
    button?.click();
    // The old list must be gone before the next run. Otherwise the first loop would find it at
    // once and record almost no time.
    while (document.querySelector('.c-members-list')) await nextFrame();
  }
  return round(times.toSorted((a, b) => a - b)[3] ?? 0);
}

// `npm run bench` runs this measurement and prints the result.
Object.assign(window, {
  measurements: { 'A header filter of 5,000 members': measureOpening },
});

/** Three filters: by selected values, by a condition, and by a metric of each value. */
export const FilterPanel = () => {
  const [tableApi] = useState(() => createTestTable({ tableViewData: FILTERED }));
  const { metaFields } = tableApi.getDataModel();
  const [, rerender] = useReducer((count: number) => count + 1, 0);
  // The table changes outside React, so each notification raises a counter to render again and
  // read `getReportFilters` anew.
  useEffect(() => tableApi.subscribe(rerender), [tableApi]);
  const renderBar = (isReadOnly: boolean) => (
    <PivotFilters
      reportFilters={tableApi.getReportFilters()}
      filterService={tableApi}
      onOpenPanel={openFilterPanel}
      metaFields={metaFields}
      isReadOnly={isReadOnly}
    />
  );
  return (
    <>
      {renderBar(false)}
      <p>Only to read</p>
      {renderBar(true)}
    </>
  );
};
