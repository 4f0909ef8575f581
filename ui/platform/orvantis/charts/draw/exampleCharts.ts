/*
 * Turns a table and a chart record into a chart model in one synchronous call, by way of the
 * table's own chart request.
 */
import type { PivotChartRecord, PivotChartType } from '../../contract/chartRecords';
import type { TableApi } from '../../contract/TableApi';
import { buildChartModel } from '../../rules/chartModel';

/** The model of a chart that isn't stored, for tests and examples. */
export function createExampleModel(
  tableApi: TableApi,
  chartType: PivotChartType,
  record: Pick<
    PivotChartRecord,
    'slice' | 'displaySettings' | 'thresholdSettings' | 'tooltipSettings'
  >,
) {
  const { slice, displaySettings, tooltipSettings } = record;
  const request = tableApi.tableApiAdapterService.buildChartDataOptions({
    chartType,
    slice,
    displaySettings,
    tooltipSettings,
  });
  let model: ReturnType<typeof buildChartModel> | undefined;
  // The returned function is called at once and has to run the callback before it returns.
  // Otherwise `model` is still unset below and the error is thrown.
  tableApi.getChartData(request, (data, rawData) => {
    model = buildChartModel({
      ...tableApi.getDataModel(),
      chartType,
      slice,
      data,
      rawData,
      allMetrics: tableApi.getAllMeasures(),
      savedChartSettings: record,
    });
  })();
  if (!model) throw new Error('The table gave no data');
  return model;
}
