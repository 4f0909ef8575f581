import { useEffect, useMemo, useState } from 'react';
import type { ChartOptions } from '../../../charts/ChartOptions';
import type { RawChartData } from '../../contract/chartData';
import type { PivotChartRecord, PivotChartType } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import type { PivotSlice } from '../../contract/tableRecords';
import { buildChartModel, type ChartModel, getDisplaySettings } from '../../rules/chartModel';
import { getChartWarning } from '../../rules/chartWarning';
import { getActiveMeasures } from '../../rules/measureUtils';
import { toReadableSlice } from '../../rules/toReadableSlice';

/** The settings of the table's chart that the user has changed. */
export type TableChartSettings = Partial<
  Pick<
    PivotChartRecord,
    'slice' | 'displaySettings' | 'thresholdSettings' | 'tooltipSettings' | 'name'
  >
>;

interface TableChartData {
  chartType: PivotChartType;
  data: ChartOptions;
  rawData: RawChartData;
}

/** The table as a chart. It changes with the table, unless it has got a slice of its own. */
export function useTableChart(tableApi: TableApi) {
  const [chartType, setChartType] = useState<PivotChartType>();
  const [settings, setSettings] = useState<TableChartSettings>({});
  const [newest, setNewest] = useState<TableChartData>();
  const { slice, displaySettings, tooltipSettings } = settings;
  const isReversed = displaySettings?.reversedColoring;

  useEffect(() => {
    if (!chartType) return undefined;
    const request = tableApi.tableApiAdapterService.buildChartDataOptions({
      chartType,
      slice,
      displaySettings: { reversedColoring: isReversed },
      tooltipSettings,
    });
    const keep = (data: ChartOptions, rawData: RawChartData) =>
      setNewest({ chartType, data, rawData });
    const prepareSlice = (shown: PivotSlice) => toReadableSlice(shown, chartType, tableApi);
    return tableApi.getChartData({ ...request, prepareSlice }, keep, (...data) => {
      keep(...data);
      // When the table changes, its chart loses all settings except a slice of its own.
      setSettings(({ slice: own }) => ({ slice: own }));
    });
  }, [tableApi, chartType, slice, isReversed, tooltipSettings]);

  // After a change of the chart type, the data of the previous type aren't shown.
  const chartData = newest?.chartType === chartType ? newest : undefined;
  const chartModel = useMemo(
    () => chartData && createModel(tableApi, chartData, settings),
    [tableApi, chartData, settings],
  );
  const chartWarning = useMemo(() => chartModel && getChartWarning(chartModel), [chartModel]);
  return {
    chartType,
    /** Without a type, the table itself is shown. */
    onChartTypeChange: (type?: PivotChartType) => {
      setChartType(type);
      setSettings({});
    },
    settings,
    setSettings,
    chartModel,
    chartWarning,
    /** Returns the slice that the chart shows: its own one, or that of the table. */
    getSlice: () => slice ?? toReadableSlice(tableApi.getReport().slice, chartType, tableApi),
  };
}

function createModel(
  tableApi: TableApi,
  { chartType, data, rawData }: TableChartData,
  { slice, displaySettings, thresholdSettings = {}, tooltipSettings }: TableChartSettings,
): ChartModel {
  const { metaFields, formats } = tableApi.getDataModel();
  const shown = slice ?? toReadableSlice(tableApi.getReport().slice, chartType, tableApi);
  return buildChartModel({
    chartType,
    data,
    rawData,
    slice: { ...shown, measures: getActiveMeasures(shown.measures) },
    allMetrics: tableApi.getAllMeasures(),
    metaFields,
    formats,
    savedChartSettings: {
      displaySettings: getDisplaySettings(chartType, rawData, displaySettings),
      thresholdSettings,
      tooltipSettings,
    },
  });
}
