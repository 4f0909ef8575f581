/*
 * Renders the pivot grid on generated test data and puts timing functions on the window for a
 * benchmark to call. The plain examples each create their own table from saved view data, whereas
 * the editable example and the timings share one table of 50,000 rows. The timings reach that
 * table's grid through the document, so the editable example has to be on the page when they run.
 * Unfolding goes first, because the other two timings measure the grid in the state it leaves
 * behind.
 */
import { useState } from 'react';
import { StyledButton } from '../../components/buttons/StyledButton';
import { InlineAlert } from '../../components/messages/InlineAlert';
import {
  nextFrame,
  round,
  time,
  timeEach,
} from '../../components/table/longTable/measureFrames.example';
import { MEASURES_FIELD, type PivotSlice, type SavedTableView } from '../contract/tableRecords';
import { createTestTable, TEST_TABLE_VIEW } from '../table/createTestTable';
import { PivotGrid } from './PivotGrid';

const HEIGHT = { height: 480 };
const openFilter = (_button: HTMLElement, uniqueName: string) => console.log(uniqueName);

function Example({ tableViewData, rows = 2000 }: { tableViewData: SavedTableView; rows?: number }) {
  // The initializer runs only on the first render, so the table and its state survive later
  // renders, but new props don't change it.
  const [table] = useState(() => createTestTable({ rows, tableViewData }));
  return (
    <div style={HEIGHT}>
      <PivotGrid table={table} onFilterButtonClick={openFilter} />
    </div>
  );
}

export const DepartmentsByMonth = () => <Example tableViewData={TEST_TABLE_VIEW} />;

const toFields = (names: string[]) => names.map((uniqueName) => ({ uniqueName }));

/** A column for each field, with the totals below. */
export const Classic = () => (
  <Example
    tableViewData={{
      grid: { type: 'classic', showTotals: 'on', showGrandTotals: 'on' },
      slice: {
        rows: toFields(['Department', 'Employee', 'Project']),
        columns: toFields(['WorkDateSplit.Year']),
        measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
        expands: {
          rows: { isOpen: false, except: [['Development'], ['Development', 'Ben Carter']] },
          columns: { isOpen: false, except: [] },
        },
      },
    }}
  />
);

export const MetricsAsLines = () => (
  <Example
    tableViewData={{
      slice: {
        rows: toFields(['Department', 'Employee', MEASURES_FIELD]),
        columns: toFields(['WorkDateSplit.Year']),
        measures: [
          { uniqueName: 'Hours', aggregation: 'sum' },
          { uniqueName: 'Cost', aggregation: 'average' },
        ],
      },
    }}
  />
);

const PEOPLE_BY_DAY: PivotSlice = {
  rows: toFields(['Employee', 'WorkDate']),
  measures: [{ uniqueName: 'Hours', aggregation: 'sum' }],
};

/**
 * Created once when the module loads, not in a component, so that the measurements below change
 * the same table that AnySlice renders.
 */
const manyRows = createTestTable({ rows: 50_000, tableViewData: { slice: PEOPLE_BY_DAY } });

/** A table with 50,000 rows, whose fields, metrics and filters can be edited as JSON. */
export function AnySlice() {
  const table = manyRows;
  const [text, setText] = useState(JSON.stringify(PEOPLE_BY_DAY, null, 2));
  const [error, setError] = useState('');
  const show = () => {
    try {
      // Only the slice is replaced, and the rest of the current report is kept. Malformed JSON
      // throws before setReport is called, so the table keeps its last report and the message
      // appears above it.
      table.setReport({ ...table.getReport(), slice: JSON.parse(text) });
      setError('');
    } catch (reason) {
      setError(String(reason));
    }
  };
  return (
    <div style={{ display: 'grid', gap: 12 }}>
      <textarea
        aria-label="Slice"
        rows={12}
        style={{ fontFamily: 'monospace' }}
        value={text}
        onChange={({ target }) => setText(target.value)}
      />
      <div>
        <StyledButton onClick={show}>Show</StyledButton>
      </div>
      {error && <InlineAlert>{error}</InlineAlert>}
      <div style={HEIGHT}>
        <PivotGrid table={table} onFilterButtonClick={openFilter} />
      </div>
    </div>
  );
}

/**
 * Takes the last grid in the document if there are several, and gives undefined if there is none.
 */
const findGrid = () => [...document.querySelectorAll<HTMLTableElement>('[role=treegrid]')].at(-1);
/**
 * Adds up the rows of all table bodies, as the grid may have more than one. Without a grid, the
 * count is 0.
 */
const countRows = () =>
  [...(findGrid()?.tBodies ?? [])].reduce((sum, { children }) => sum + children.length, 0);

async function measureUnfolding() {
  const start = performance.now();
  const first = await time(() => manyRows.setAllOpen('rows', true));
  // The first call can finish before all rows are in the document, so this checks the count again
  // after each frame. It needs a rendered grid, since the count stays at 0 without one.
  while (countRows() < 50_000) await nextFrame();
  return `${round(first)} the first, ${round(performance.now() - start)} all`;
}

function measureFolding() {
  // Looked up again before each of the ten clicks, so that a click reaches the current first row
  // even if the rows were drawn anew after the previous one.
  const getHead = () => findGrid()?.tBodies[0]?.rows[0]?.cells[0];
  return timeEach(Array.from({ length: 10 }, () => () => getHead()?.click()));
}

function measureScrolling() {
  const box = findGrid()?.parentElement;
  const scrollTo = (top: number) => () => {
    if (box) box.scrollTop = top;
  };
  // The steps go from 0 to 59, so the positions are 0, 250, 500 and so on up to 14,750 pixels.
  // Each one is set only when timeEach calls its function.
  return timeEach(Array.from({ length: 60 }, (_, step) => scrollTo(step * 250)));
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, {
  measurements: {
    'A pivot table of 50,000 rows, unfolded': measureUnfolding,
    'Folding a group there': measureFolding,
    'Scrolling there, frame by frame': measureScrolling,
  },
});
