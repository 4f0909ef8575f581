/*
 * Draws a pivot grid with 50,000 report rows, and measures how long it takes to change its slice,
 * its filter or its open groups. The measurements act on the table that FiftyThousandRows stores
 * in `shown`, so the component has to be rendered first.
 */
import { useState } from 'react';
import { timeEach } from '../../components/table/longTable/measureFrames.example';
import type { PivotFieldFilter, PivotSlice } from '../contract/tableRecords';
import { createTestTable, TEST_TABLE_VIEW } from '../table/createTestTable';
import type { ExplorerTable } from '../table/ExplorerTable';
import { PivotGrid } from './PivotGrid';

let shown: ExplorerTable;

/** A table with 50,000 rows of the report. */
export function FiftyThousandRows() {
  // The function runs for the initial state, so later renders don't build the rows again.
  const [table] = useState(() => createTestTable({ rows: 50_000 }));
  shown = table;
  return (
    <div style={{ height: 560 }}>
      <PivotGrid table={table} />
    </div>
  );
}

const { rows = [], columns = [], measures = [] } = TEST_TABLE_VIEW.slice ?? {};
const PEOPLE = { uniqueName: 'Employee', aggregation: 'distinctcount' };
const MEDIAN = { uniqueName: 'Hours', aggregation: 'median' };
/**
 * The last slice restores the original rows, columns and measures.
 */
const SLICES: PivotSlice[] = [
  { rows: [{ uniqueName: 'Project' }, ...rows], columns, measures },
  { rows: columns, columns: rows, measures },
  { rows, columns, measures: [MEDIAN, PEOPLE] },
  { rows, columns, measures },
];
const measureSlices = () =>
  timeEach(
    SLICES.map((slice) => () => {
      // The report is read anew each time, as the step before has changed it. Merging keeps the
      // slice's other settings.
      const report = shown.getReport();
      shown.setReport({ ...report, slice: { ...report.slice, ...slice } });
    }),
  );

const FILTERS: PivotFieldFilter[] = [
  { members: ['sales', 'support'] },
  { query: { contain: 'a' } },
  { query: { top: 2 }, measure: { uniqueName: 'Hours', aggregation: 'sum' } },
  {},
];
const measureFilters = () =>
  timeEach(FILTERS.map((filter) => () => shown.setFilter('Department', filter)));

/** Expands and collapses one group after the other, as users do. */
async function measureFolding() {
  // All groups start folded, so the first five toggles open groups 0 to 4, and the last three
  // close groups 0 to 2 again.
  shown.setAllOpen('rows', false);
  const toggles = [0, 1, 2, 3, 4, 0, 1, 2].map(
    (group) => () => shown.toggleGroup('rows', { level: 1, group }),
  );
  return timeEach(toggles);
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, {
  measurements: {
    'Explorer, 50,000 rows: another slice': measureSlices,
    '  another filter': measureFilters,
    '  a group opened or closed': measureFolding,
  },
});
