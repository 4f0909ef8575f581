/*
 * Supplies everything needed to show the pivot table as a chart: the chosen type, the menu items,
 * and a function that renders the chart. `useTableChart` holds the type, the user's settings and
 * the model made from the table's data, and the handlers here turn these into a stored record, an
 * editing dialog or an export. Rendering the chart also keeps the drawn instance, which printing
 * needs later. Above the chart, a note names what the chart leaves out and lets the user switch to
 * another field.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useRef } from 'react';
import type { Chart } from '../../../charts/Chart';
import { InlineButton } from '../../../components/buttons/InlineButton';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { wrapper } from '../../../core/react/wrapper';
import { openChartSettings } from '../../chartSettings/openChartSettings';
import { describeLimits } from '../../charts/describeLimits';
import { InsightsExplorerChart } from '../../charts/draw/InsightsExplorerChart';
import { exportChart } from '../../charts/exportChart';
import type { PivotChartRecord, PivotChartType } from '../../contract/chartRecords';
import { getYearOfMonth } from '../../contract/fieldMapping';
import type { TableApi } from '../../contract/TableApi';
import type { ExportSettings } from '../../controls/menuEntries';
import { ExplorePrintService } from '../../files/ExplorePrintService';
import { followExport } from '../../files/followExport';
import { buildChartRecord, type ChartModel } from '../../rules/chartModel';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import { findByUniqueName } from '../../rules/exploreUtils';
import { getDefaultExportTitle } from '../../rules/exportTitles';
import { getActiveMeasures, isSameMetric } from '../../rules/measureUtils';
import { isNotMeasuresField } from '../../rules/pivotChartDataUtils';
import { buildTableChartActions, type TableChartAction } from './tableChartActions';
import { type TableChartSettings, useTableChart } from './useTableChart';
import '../texts';

interface WithTableChart {
  tableApi: TableApi;
  exportSettings: ExportSettings;
  /**
   * Used only to count the visible ones, which limits how many can be added to the page.
   */
  charts: readonly PivotChartRecord[];
  onSaveChart: (chart: PivotChartRecord) => unknown;
}

export interface TableChartView {
  /** The type of the chart that replaces the table. `undefined` while the table itself is shown. */
  chartType?: PivotChartType;
  onChartTypeChange: (type?: PivotChartType) => void;
  collapsedChartActions: readonly MenuItem[];
  /** Stores the chart with the view. `undefined` while no chart is shown. */
  onKeepChart?: () => void;
  renderChart: () => ReactNode;
}

/**
 * Export and print find the chart in the page by this id, so it has to be the one that the chart
 * is rendered with.
 */
const CONTAINER_ID = 'ieTableChart';

/** The titles and labels that a chart shows when it is saved, unless the user has changed them. */
const SAVED_VISIBILITY = {
  metricsTitle: true,
  dimensionsTitle: true,
  dimensionsLabel: false,
  metricsLabel: false,
};

/** Lets the table be shown as a chart, which can be edited, saved with the view, and exported. */
export const withIEChart = wrapper(
  'withIEChart',
  ({ tableApi, exportSettings, charts, onSaveChart }: WithTableChart): TableChartView => {
    const tableChart = useTableChart(tableApi);
    const { chartType, chartModel, chartWarning, settings, setSettings } = tableChart;
    // A ref, because a newly drawn chart has to be at hand for printing but mustn't cause another
    // render.
    const drawn = useRef<Chart>(undefined);

    const visibleChartsCount = charts.filter(({ visible }) => visible).length;
    // Gives undefined while no chart type is chosen, so callers check the result. A name set by
    // the user wins over the generated one.
    const buildRecord = (
      visible: boolean,
      displaySettings: TableChartSettings['displaySettings'],
    ) =>
      chartType &&
      buildChartRecord({
        ...settings,
        name: settings.name || (chartModel && describeChart(chartModel)),
        ...tableApi.getDataModel(),
        allMeasures: tableApi.getAllMeasures(),
        selectedChartType: chartType,
        slice: tableChart.getSlice(),
        visible,
        displaySettings,
      });
    // Stores the chart. With `visible` false it is only kept for later, with true it goes on the
    // page.
    const save = (visible: boolean) => {
      const { displaySettings } = settings;
      const { legend } = chartModel?.savedChartSettings?.displaySettings?.visibility ?? {};
      // A legend is saved by default only for two or more series, and only if the shown chart has
      // it on. With a single series it is saved as false.
      const hasSeries = (chartModel?.data?.series?.length ?? 0) > 1;
      // Visibility that the user has set replaces these defaults as a whole. The two aren't
      // merged.
      const visibility = displaySettings?.visibility ?? {
        ...SAVED_VISIBILITY,
        legend: hasSeries && legend === true,
      };
      // `visibility` comes after the spread, so that it overrides the one in the settings.
      const record = buildRecord(visible, { ...displaySettings, visibility });
      if (record) onSaveChart(record);
    };
    // Opens the settings with the chart as it is shown now, including display settings that the
    // model has filled in, whereas saving starts from the user's own settings.
    const edit = () => {
      const record = buildRecord(true, chartModel?.savedChartSettings?.displaySettings);
      if (!record) return;
      void openChartSettings({
        chart: record,
        tableApi,
        // The change holds only what differs, so it is laid over the record to get complete
        // settings. Only the first chart of the list is read.
        onUpdatePivotChart: async ([change]) => {
          const { chart, name, displaySettings, thresholdSettings, tooltipSettings } = {
            ...record,
            ...change,
          };
          // A chart that has got its own fields no longer changes when the table does.
          const { slice, firstField } = change?.slice ? { slice: change.slice } : settings;
          // Has to come before `setSettings`, because changing the type also empties the settings.
          // In the reverse order, the edits would be lost.
          tableChart.onChartTypeChange(chart.type);
          setSettings({
            slice,
            firstField,
            name,
            displaySettings,
            thresholdSettings,
            tooltipSettings,
          });
        },
      });
    };
    // The first three actions are handled here. What remains is an export or print action, which
    // needs a chart type.
    const act = (action: TableChartAction) => {
      if (action === 'EDIT_CHART') edit();
      else if (action === 'SAVE_CHART') save(false);
      else if (action === 'ADD_CHART_TO_THE_PAGE') save(true);
      else if (chartType) void followExport(saveOrPrintChart(action, chartType, drawn.current));
    };

    return {
      chartType,
      onChartTypeChange: tableChart.onChartTypeChange,
      collapsedChartActions: buildTableChartActions({
        isShowMessage: Boolean(chartWarning),
        visibleChartsCount,
        exportSettings,
        onAction: act,
      }),
      onKeepChart: chartModel && !chartWarning ? () => save(true) : undefined,
      // The note on omitted fields is left out while there is a warning or no model yet. The chart
      // component is rendered in either case and gets the warning as its error.
      renderChart: () => (
        <>
          {chartModel && !chartWarning && (
            <FieldsLeftOut
              tableApi={tableApi}
              chartModel={chartModel}
              onShow={(firstField) => setSettings((old) => ({ ...old, firstField }))}
            />
          )}
          <div className="c-insights-explorer-table__chart-body">
            <InsightsExplorerChart
              containerId={CONTAINER_ID}
              chartModel={chartModel}
              error={chartWarning}
              onChartRendered={(chart) => {
                drawn.current = chart;
              }}
            />
          </div>
        </>
      ),
    };
  },
);

/** The default name of a chart, such as "Hours by Month & Cost center". */
function describeChart({ slice, allMetrics, ...model }: ChartModel) {
  // A metric's own caption comes first, then its name in the list of all metrics.
  const metrics = getActiveMeasures(slice.measures).map(
    ({ uniqueName, caption }) => caption || findByUniqueName(allMetrics, uniqueName)?.name,
  );
  // An axis can hold a metric as well, so the metrics are searched before the field's own name is
  // used. A field without any name adds nothing.
  const fields = [model.mainChartDimension, model.secondChartDimension].flatMap(
    (field) => field && (findByUniqueName(allMetrics, field.uniqueName)?.name ?? field.name ?? []),
  );
  // Drops repeated and missing names: "Hours", "Hours" and undefined become "Hours".
  const join = (names: readonly (string | undefined)[]) =>
    [...new Set(names)].filter(Boolean).join(' & ');
  const shown = join(metrics);
  // Removes the date field's name from the name of its part: "Work date.Month" becomes "Month".
  const by = join(fields.map((name) => name?.slice(name.lastIndexOf('.') + 1)));
  // A name without a dot stays whole, since `lastIndexOf` gives -1 and the cut then starts at 0.
  // Without dimensions, the title is just the metrics.
  return by ? localize('reports.generatedChartTitle', [shown, by]) : shown;
}

interface FieldsLeftOutProps {
  tableApi: TableApi;
  chartModel: ChartModel;
  onShow: (fieldName: string) => void;
}

/** A chart shows only one field of the rows and one of the columns. The user can switch to the others. */
function FieldsLeftOut({ tableApi, chartModel, onShow }: FieldsLeftOutProps) {
  const { mainChartDimension, secondChartDimension, slice } = chartModel;
  const onAxes = [mainChartDimension, secondChartDimension].filter((field) => field !== undefined);
  // A chart of months shows their years as well, if the user has chosen both fields.
  const shown = onAxes.flatMap((field) => [field.uniqueName, getYearOfMonth(field)]);
  // Taken from the slice of the chart, which may differ from the table's once the chart has its
  // own fields.
  const chosen = [...(slice.rows ?? []), ...(slice.columns ?? [])].map((field) => field.uniqueName);
  // Keeps the table's fields that the chart's slice contains but its axes don't show. With the
  // rows Project and Department, the chart shows Project, and Department is offered.
  const fields = [...tableApi.getRows(), ...tableApi.getColumns()].filter(
    (field) =>
      isNotMeasuresField(field) &&
      chosen.includes(field.uniqueName) &&
      !shown.includes(field.uniqueName),
  );
  // Metrics of the table that the chart's slice lacks. They are named in the note but get no
  // button, as `onShow` only moves fields.
  const metrics = tableApi
    .getMeasures()
    .filter((metric) => !slice.measures?.some((other) => isSameMetric(metric, other)));
  const limits = describeLimits(chartModel);
  if (!fields.length && !metrics.length && !limits.length) return null;
  return (
    <p className="c-insights-explorer-table__left-out">
      {limits.map((limit) => (
        <span key={limit}>{limit}</span>
      ))}
      {fields.length + metrics.length > 0 &&
        localize('insights_explorer.notInChart', {
          fields: [...fields, ...metrics].map(({ caption }) => caption).join(', '),
        })}
      {fields.map(({ uniqueName, caption }) => (
        <InlineButton key={uniqueName} modifiers="m-small-font" onClick={() => onShow(uniqueName)}>
          {localize('insights_explorer.showInChart', [caption])}
        </InlineButton>
      ))}
    </p>
  );
}

/**
 * Printing uses the drawn chart object along with the selector, while the image and HTML exports
 * use the selector alone.
 */
async function saveOrPrintChart(
  action: 'PRINT' | 'HTML' | 'IMAGE',
  chartType: PivotChartType,
  chart?: Chart,
) {
  const selector = `#${CONTAINER_ID}`;
  if (action === 'PRINT') {
    const { chartNameForPrint } = PIVOT_CHART_TYPE_CONFIG[chartType];
    await ExplorePrintService.printChart(selector, chart, chartNameForPrint);
  } else {
    const name = getDefaultExportTitle({ isEscapeSpecialChart: true });
    await exportChart({ type: action, chartType, selector, name });
  }
}
