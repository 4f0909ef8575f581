import { useEffect, useMemo, useState } from 'react';
import type { ChartOptions } from '../../../charts/ChartOptions';
import type { RawChartData } from '../../contract/chartData';
import type { PivotChartRecord, PivotChartType } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import type { PivotSlice, PivotSliceField } from '../../contract/tableRecords';
import { buildChartModel, type ChartModel, getDisplaySettings } from '../../rules/chartModel';
import { getChartWarning } from '../../rules/chartWarning';
import { getActiveMeasures } from '../../rules/measureUtils';
import { toReadableSlice } from '../../rules/toReadableSlice';

/** The settings of the table's chart that the user has changed. */
export interface TableChartSettings
  extends Partial<
    Pick<
      PivotChartRecord,
      'slice' | 'displaySettings' | 'thresholdSettings' | 'tooltipSettings' | 'name'
    >
  > {
  /** The field that the user wants to see first on its axis, as charts show only the first one. */
  firstField?: string;
}

interface TableChartData {
  chartType: PivotChartType;
  data: ChartOptions;
  rawData: RawChartData;
}

/** The table as a chart. It changes with the table, unless it has its own fields and filters. */
export function useTableChart(tableApi: TableApi) {
  const [chartType, setChartType] = useState<PivotChartType>();
  const [settings, setSettings] = useState<TableChartSettings>({});
  const [newest, setNewest] = useState<TableChartData>();
  const { slice, firstField, displaySettings, tooltipSettings } = settings;
  const isReversed = displaySettings?.reversedColoring;

  useEffect(() => {
    if (!chartType) return undefined;
    const request = tableApi.tableApiAdapterService.buildChartDataOptions({
      chartType,
      slice: slice && putFirst(slice, firstField),
      displaySettings: { reversedColoring: isReversed },
      tooltipSettings,
    });
    const keep = (data: ChartOptions, rawData: RawChartData) =>
      setNewest({ chartType, data, rawData });
    const prepareSlice = (ofTable: PivotSlice) =>
      getShownSlice(tableApi, chartType, { firstField }, ofTable);
    return tableApi.getChartData({ ...request, prepareSlice }, keep, (...data) => {
      keep(...data);
      // When the table changes, its chart keeps only the choice of its fields.
      setSettings((old) => ({ slice: old.slice, firstField: old.firstField }));
    });
  }, [tableApi, chartType, slice, firstField, isReversed, tooltipSettings]);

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
    /** Returns the fields, metrics and filters that the chart shows: its own, or those of the table. */
    getSlice: () => getShownSlice(tableApi, chartType, settings),
  };
}

function getShownSlice(
  tableApi: TableApi,
  chartType: PivotChartType | undefined,
  { slice, firstField }: TableChartSettings,
  ofTable = tableApi.getReport().slice,
) {
  if (slice) return putFirst(slice, firstField);
  return toReadableSlice(putFirst(ofTable, firstField), chartType, tableApi);
}

/** Moves a field to the first position on its axis. */
function putFirst(slice: PivotSlice, name?: string): PivotSlice {
  const order = (fields: readonly PivotSliceField[] = []) => [
    ...fields.filter(({ uniqueName }) => uniqueName === name),
    ...fields.filter(({ uniqueName }) => uniqueName !== name),
  ];
  return { ...slice, rows: order(slice.rows), columns: order(slice.columns) };
}

function createModel(
  tableApi: TableApi,
  { chartType, data, rawData }: TableChartData,
  settings: TableChartSettings,
): ChartModel {
  const { displaySettings, thresholdSettings = {}, tooltipSettings } = settings;
  const { metaFields, formats } = tableApi.getDataModel();
  const shown = getShownSlice(tableApi, chartType, settings);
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
