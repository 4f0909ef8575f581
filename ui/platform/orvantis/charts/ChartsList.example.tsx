/*
 * Shows the list of charts over a test table, once editable and once read-only. `List` plays the
 * part of the page around it: it keeps the charts, the spotlight and the full-screen flag in its
 * state and feeds the list's callbacks back into them, so that menus and settings have a visible
 * effect without a server.
 */
import { useState } from 'react';
import type { PivotChartRecord, PivotChartType } from '../contract/chartRecords';
import type { PivotSlice } from '../contract/tableRecords';
import { createTestTable } from '../table/createTestTable';
import { ChartsListContainer } from './ChartsListContainer';

const EXPORT_SETTINGS = {
  exportable: true,
  exportTypes: ['HTML', 'IMAGE', 'EXCEL', 'CSV'].map((type) => ({ type, display_name: type })),
};

const HOURS = { uniqueName: 'Hours', aggregation: 'sum' };
const COST = { uniqueName: 'Cost', aggregation: 'sum' };

/**
 * `further` is spread last, so it can add settings or override the defaults, such as `visible`.
 */
const createChart = (
  id: number,
  name: string,
  type: PivotChartType,
  slice: PivotSlice,
  further?: Partial<PivotChartRecord>,
): PivotChartRecord => ({ id, name, chart: { type }, slice, visible: true, ...further });

/**
 * Three different cases: two measures in one chart, cards with a threshold and an extra measure in
 * the tooltip, and a field that is gone. In the second, a cost of 7000 meets the condition `>
 * 6000` and gets its colour, while exactly 6000 doesn't.
 */
const CHARTS = [
  createChart(1, 'Hours and cost', 'column', {
    rows: [{ uniqueName: 'Department' }],
    measures: [HOURS, COST],
  }),
  createChart(
    2,
    'Cost by employee',
    'kpi',
    { rows: [{ uniqueName: 'Employee' }], measures: [COST] },
    {
      thresholdSettings: {
        type: 'KPI',
        valueSettings: { conditions: [{ condition: '>', value: 6000, color: '#b3261e' }] },
      },
      tooltipSettings: { measures: [HOURS] },
    },
  ),
  createChart(3, 'By a column that is gone', 'pie', {
    rows: [{ uniqueName: 'Gone', name: 'Former job' }],
    measures: [HOURS],
  }),
];

function List({ isReadOnly = false }) {
  // The function form creates the table once; a new one at each rendering would be a new
  // `tableApi` for the list.
  const [tableApi] = useState(() => createTestTable());
  // Changes are merged into the chart with the same `id`. For the others `find` gives `undefined`,
  // and spreading that adds nothing. Selecting charts puts the initial three back.
  const [charts, setCharts] = useState<readonly PivotChartRecord[]>(CHARTS);
  const [spotlightId, setSpotlightId] = useState<number>();
  const [isFullScreen, setIsFullScreen] = useState(false);
  return (
    <ChartsListContainer
      tableApi={tableApi}
      charts={charts}
      isReadOnly={isReadOnly}
      spotlightId={spotlightId}
      {...tableApi.getDataModel()}
      exportSettings={EXPORT_SETTINGS}
      isChartSettingsLoading={false}
      isChartsListFullScreen={isFullScreen}
      onToggleIsChartsListFullScreen={() => setIsFullScreen(!isFullScreen)}
      onToggleSpotlight={setSpotlightId}
      onSelectCharts={() => setCharts(CHARTS)}
      onUpdatePivotChart={async (changes) =>
        setCharts((old) =>
          old.map((chart) => ({ ...chart, ...changes.find(({ id }) => id === chart.id) })),
        )
      }
    />
  );
}

export const StoredCharts = () => <List />;

export const ReadOnly = () => <List isReadOnly />;
