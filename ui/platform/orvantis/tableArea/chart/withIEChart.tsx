import { localize } from '@tovu/i18n';
import { type ReactNode, useRef } from 'react';
import type { Chart } from '../../../charts/Chart';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import { wrapper } from '../../../core/react/wrapper';
import { openChartSettings } from '../../chartSettings/openChartSettings';
import { InsightsExplorerChart } from '../../charts/draw/InsightsExplorerChart';
import { exportChart } from '../../charts/exportChart';
import type { PivotChartRecord, PivotChartType } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import type { ExportSettings } from '../../controls/menuEntries';
import { ExplorePrintService } from '../../files/ExplorePrintService';
import { followExport } from '../../files/followExport';
import { buildChartRecord, type ChartModel } from '../../rules/chartModel';
import { PIVOT_CHART_TYPE_CONFIG } from '../../rules/chartTypes';
import { getDefaultExportTitle } from '../../rules/exportTitles';
import { isNotMeasuresField } from '../../rules/pivotChartDataUtils';
import { buildTableChartActions, type TableChartAction } from './tableChartActions';
import { type TableChartSettings, useTableChart } from './useTableChart';
import '../texts';

interface WithTableChart {
  tableApi: TableApi;
  exportSettings: ExportSettings;
  /** All of the view. */
  charts: readonly PivotChartRecord[];
  onSaveChart: (chart: PivotChartRecord) => unknown;
}

export interface TableChartView {
  /** Nothing while the table itself is shown. */
  chartType?: PivotChartType;
  onChartTypeChange: (type?: PivotChartType) => void;
  collapsedChartActions: readonly MenuItem[];
  renderChart: () => ReactNode;
}

const CONTAINER_ID = 'ieTableChart';

/** Of a chart that is saved before anybody has chosen. */
const SAVED_VISIBILITY = {
  metricsTitle: true,
  dimensionsTitle: true,
  dimensionsLabel: false,
  metricsLabel: false,
  legend: false,
};

/** Lets the table be shown as a chart, which can be edited, saved with the view, and exported. */
export const withIEChart = wrapper(
  'withIEChart',
  ({ tableApi, exportSettings, charts, onSaveChart }: WithTableChart): TableChartView => {
    const tableChart = useTableChart(tableApi);
    const { chartType, chartModel, chartWarning, settings, setSettings } = tableChart;
    const drawn = useRef<Chart>(undefined);

    const buildRecord = (
      visible: boolean,
      displaySettings: TableChartSettings['displaySettings'],
    ) =>
      chartType &&
      buildChartRecord({
        ...settings,
        ...tableApi.getDataModel(),
        allMeasures: tableApi.getAllMeasures(),
        selectedChartType: chartType,
        slice: tableChart.getSlice(),
        visible,
        displaySettings,
      });
    const save = (visible: boolean) => {
      const { displaySettings } = settings;
      const visibility = displaySettings?.visibility ?? SAVED_VISIBILITY;
      const record = buildRecord(visible, { ...displaySettings, visibility });
      if (record) onSaveChart(record);
    };
    const edit = () => {
      const record = buildRecord(true, chartModel?.savedChartSettings?.displaySettings);
      if (!record) return;
      void openChartSettings({
        chart: record,
        tableApi,
        onUpdatePivotChart: async ([change]) => {
          const { chart, name, ...edited } = { ...record, ...change };
          const { displaySettings, thresholdSettings, tooltipSettings } = edited;
          // With other fields than the table's, it no longer follows the table.
          const slice = change?.slice ?? settings.slice;
          tableChart.onChartTypeChange(chart.type);
          setSettings({ slice, name, displaySettings, thresholdSettings, tooltipSettings });
        },
      });
    };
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
        visibleChartsCount: charts.filter(({ visible }) => visible).length,
        exportSettings,
        onAction: act,
      }),
      renderChart: () => (
        <>
          {chartModel && !chartWarning && !settings.slice && (
            <FieldsLeftOut tableApi={tableApi} chartModel={chartModel} />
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

/** A chart has one field of the rows and one of the columns. Where the table has more, it says which are missing. */
function FieldsLeftOut({ tableApi, chartModel }: { tableApi: TableApi; chartModel: ChartModel }) {
  const { mainChartDimension, secondChartDimension } = chartModel;
  const shown = [mainChartDimension?.uniqueName, secondChartDimension?.uniqueName];
  const fields = [...tableApi.getRows(), ...tableApi.getColumns()]
    .filter((field) => isNotMeasuresField(field) && !shown.includes(field.uniqueName))
    .map(({ caption }) => caption);
  if (!fields.length) return null;
  return (
    <p className="c-insights-explorer-table__left-out">
      {localize('insights_explorer.notInChart', {
        fields: fields.join(', '),
        action: localize('reports.editChartSettings'),
      })}
    </p>
  );
}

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
