/*
 * Shows the chart settings and the list of charts with a test table, and keeps all changes in
 * memory. `EditPanels` holds its charts in state, because its buttons show their names.
 * `ChartsList` holds them in a ref, which the opened list reads through `getCharts`. The callbacks
 * are asynchronous, as saving to a service would be.
 */
import { useRef, useState } from 'react';
import { Row } from '../../components/buttons/exampleLayout';
import { StyledButton } from '../../components/buttons/StyledButton';
import type { PivotChartRecord, PivotChartType } from '../contract/chartRecords';
import { buildChartRecord } from '../rules/chartModel';
import { createTestTable } from '../table/createTestTable';
import { openChartSettings } from './openChartSettings';
import { openManageCharts } from './openManageCharts';

const TYPES: PivotChartType[] = ['bar', 'bubble', 'treemap', 'kpi'];

export function EditPanels() {
  // Created in an initializer, so the charts and the settings work on the same table throughout.
  const [table] = useState(() => createTestTable());
  const [charts, setCharts] = useState(() => TYPES.map((type) => createChart(table, type)));
  return (
    <Row>
      {charts.map((chart) => (
        <StyledButton
          key={chart.id}
          label={`Edit “${chart.name}”`}
          onClick={() =>
            openChartSettings({
              chart,
              tableApi: table,
              async onUpdatePivotChart([changes]) {
                // Finds the chart by the id of the button's own chart, and lets the changed fields
                // replace the old ones.
                setCharts((old) =>
                  old.map((one) => (one.id === chart.id ? { ...one, ...changes } : one)),
                );
              },
            })
          }
        />
      ))}
      <StyledButton
        label="Edit a chart that can't be saved"
        onClick={() =>
          openChartSettings({
            chart: createChart(table, 'column'),
            tableApi: table,
            // Rejects with a list of errors, to try out how the settings handle a failed save.
            onUpdatePivotChart: () =>
              Promise.reject({ errors: [{ message: 'Somebody has locked this view.' }] }),
          })
        }
      />
    </Row>
  );
}

export function ChartsList() {
  const [table] = useState(() => createTestTable());
  // Eight charts, two of each type. Their positions replace the ids of `createChart`, which would
  // occur twice. Charts 0 to 2 are visible, which is just the maximum of 3 set below.
  const charts = useRef(
    [...TYPES, ...TYPES].map((type, id) => ({ ...createChart(table, type), id, visible: id < 3 })),
  );
  return (
    <Row>
      <StyledButton
        label="Manage charts"
        onClick={() =>
          openManageCharts({
            tableApi: table,
            maxChartsPerReport: 3,
            // A function rather than the list itself, since each change puts a new array into the
            // ref.
            getCharts: () => charts.current,
            async onUpdatePivotChart([changes]) {
              // The chart's own id comes last, so the changes can't replace it.
              charts.current = charts.current.map((chart) =>
                chart.id === changes?.id ? { ...chart, ...changes, id: chart.id } : chart,
              );
            },
            async onArrange(settings) {
              // The settings determine the order: ids 2, 0 put chart 2 before chart 0. A chart
              // that no setting mentions drops out.
              charts.current = settings.flatMap((setting) =>
                charts.current
                  .filter(({ id }) => id === setting.id)
                  .map((chart) => ({ ...chart, ...setting })),
              );
            },
            async onDelete(ids) {
              charts.current = charts.current.filter(({ id }) => !ids.includes(id));
            },
          })
        }
      />
    </Row>
  );
}

/**
 * The id is the position of the type in `TYPES`, so "kpi" gets 3, and "column", which isn't in the
 * list, gets -1.
 */
const createChart = (
  table: ReturnType<typeof createTestTable>,
  type: PivotChartType,
): PivotChartRecord => ({
  ...buildChartRecord({
    ...table.getDataModel(),
    allMeasures: table.getAllMeasures(),
    selectedChartType: type,
    slice: table.getReport().slice,
    visible: true,
    name: `Hours as ${type}`,
  }),
  id: TYPES.indexOf(type),
});
