/*
 * Shows the popups for fields and calculated metrics with test tables, and measures how fast they
 * open. `Fields` keeps one table per button and lists the layout below it, so the effect of
 * applying is visible. The measurements are put on `window`, where a script can call them by their
 * titles; each opens a popup several times and returns its median times as text.
 */
import { type ReactElement, useState } from 'react';
import { Row } from '../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import { nextFrame, round } from '../../../components/table/longTable/measureFrames.example';
import type { PivotSlice, SavedTableView } from '../../contract/tableRecords';
import { createTestTable, TEST_TABLE_VIEW } from '../../table/createTestTable';
import { CalculatedMetricPopupContainer } from './CalculatedMetricPopupContainer';
import { createWideTable } from './createWideTable.example';
import { FieldsListPopupContainer } from './FieldsListPopupContainer';
import { openCalculatedMetric } from './openCalculatedMetric';
import { openFieldsList } from './openFieldsList';

/**
 * Overrides the rows and measures of the test view and keeps everything else. It is the saved view
 * behind the example "Columns are gone".
 */
const GONE: SavedTableView = {
  ...TEST_TABLE_VIEW,
  slice: {
    ...TEST_TABLE_VIEW.slice,
    rows: [{ uniqueName: 'BadgeNumber' }, { uniqueName: 'Department' }],
    measures: [
      { uniqueName: 'Hours', aggregation: 'sum' },
      { uniqueName: 'TravelTime', aggregation: 'sum' },
    ],
  },
};

/**
 * Writes one text per area, such as "rows: BadgeNumber, Department" for the view above. As each
 * text starts with its area, the texts differ and can serve as React keys.
 */
const listNames = ({ rows, columns, measures, reportFilters }: PivotSlice) =>
  Object.entries({ rows, columns, measures, reportFilters }).map(
    ([area, entries]) => `${area}: ${entries?.map(({ uniqueName }) => uniqueName).join(', ')}`,
  );

function Fields({ label, create }: { label: string; create: typeof createTestTable }) {
  // React calls `create` itself, without arguments, and keeps the result. Calling it in the
  // component's body would give a new table on every render and lose the applied changes.
  const [table] = useState(create);
  // A copy in the state, as a change inside the table doesn't render this component again.
  // `onApply` refreshes it.
  const [slice, setSlice] = useState(() => table.getReport().slice);
  return (
    <div>
      <StyledButton
        label={label}
        onClick={() =>
          openFieldsList({
            tableApi: table,
            onApply: () => setSlice(table.getReport().slice),
            onOpenGuidedAnalysis: () => console.log('Guided analysis'),
          })
        }
      />
      {listNames(slice).map((text) => (
        <p key={text}>{text}</p>
      ))}
    </div>
  );
}

/**
 * Covers the usual table, one without a saved view, a long list of fields, and a view with its own
 * rows and measures.
 */
export const Popups = () => (
  <Row>
    <Fields label="Edit fields" create={createTestTable} />
    <Fields label="Empty table" create={() => createTestTable({ tableViewData: null })} />
    <Fields label="300 fields" create={() => createWideTable()} />
    <Fields label="Columns are gone" create={() => createTestTable({ tableViewData: GONE })} />
  </Row>
);

export const CalculatedMetrics = () => {
  // Both buttons share this table, so a metric created with the first stays in it when the second
  // is used.
  const [table] = useState(() => createTestTable());
  return (
    <Row>
      <StyledButton label="New metric" onClick={() => openCalculatedMetric({ tableApi: table })} />
      <StyledButton
        label="Edit metric"
        onClick={() => openCalculatedMetric({ tableApi: table, uniqueName: 'CalculatedMetric-1' })}
      />
    </Row>
  );
};

/** Measures the time until a popup is visible, and until all its rows are rendered, as medians. */
async function measurePopups(popup: ReactElement) {
  // Counts the list items in the open popup. Zero means that no row is rendered yet.
  const countRows = () => document.querySelectorAll('.c-popup li').length;
  const first: number[] = [];
  const all: number[] = [];
  for (let index = 0; index < 6; index++) {
    // Lets a frame pass before the clock starts, so that closing the previous popup weighs less on
    // this run.
    await nextFrame();
    const start = performance.now();
    ViewPopupService.show(popup);
    // Looks once per frame, so the times are only as exact as the length of a frame.
    while (!countRows()) await nextFrame();
    first.push(performance.now() - start);
    // Ends only when 300 items exist. A table with fewer would keep this loop running forever.
    while (countRows() < 300) await nextFrame();
    all.push(performance.now() - start);
    // Without closing, the next run would find the old rows at once and measure nothing.
    ViewPopupService.close();
  }
  // Takes index 3 of six sorted times, the upper of the two middle ones. For 10, 12, 13, 15, 20
  // and 90 that is 15, so one slow run doesn't distort the result.
  const getUsual = (times: number[]) => round(times.toSorted((a, b) => a - b)[3] ?? 0);
  return `${getUsual(first)}, with all rows ${getUsual(all)}`;
}

// `npm run bench` runs these measurements and prints the results.
Object.assign(window, {
  measurements: {
    'A list of 300 fields for the explorer': () =>
      measurePopups(<FieldsListPopupContainer tableApi={createWideTable()} />),
    '300 fields for a formula': () =>
      measurePopups(<CalculatedMetricPopupContainer tableApi={createWideTable()} />),
  },
});
