import type { PivotChartRecord } from '../contract/chartRecords';
import type { TableApi, TableRecords, TableReport } from '../contract/TableApi';
import {
  type MetricFormat,
  type PivotSliceMeasure,
  readGridOptions,
  type SavedTableView,
} from '../contract/tableRecords';
import { readSlice } from '../engine/storedSlice';
import { withoutAvailableAggregations, withoutCaption } from '../rules/exploreUtils';
import { getActiveMeasures } from '../rules/measureUtils';
import { buildGetDataOptions } from '../rules/pivotChartDataUtils';

interface StoredTable {
  tableViewData?: SavedTableView | null;
  /** The formats of the table's metrics. Without them, the table's current formats remain. */
  formats?: readonly (MetricFormat | null)[];
}

/** Converts the pivot explorer's table into the form in which it is stored, and back. */
export class TableApiAdapterService implements TableRecords {
  constructor(private readonly tableApi: TableApi) {}

  /** Converts a stored table into the form that `setReport` takes. */
  compileReport({ tableViewData, formats }: StoredTable): TableReport {
    const { slice: stored, conditions, grid } = tableViewData ?? {};
    const slice = readSlice(stored);
    const { metaFields, formats: known } = this.tableApi.getDataModel();
    const compileMeasure = (measure: PivotSliceMeasure) => {
      const field = metaFields[measure.uniqueName];
      if (!field) return measure;
      const { uniqueName, format = uniqueName } = measure;
      return { ...measure, availableAggregations: field.availableAggregations, format };
    };
    return {
      slice: { ...slice, measures: slice.measures?.map(compileMeasure) },
      conditions: toList(conditions).filter((condition) => condition),
      formats: toList(formats ?? known).filter((format) => format !== null),
      options: { grid: readGridOptions(grid) },
      dataSource: { mapping: metaFields },
    };
  }

  buildTableDataForSave(): SavedTableView {
    const { slice, conditions, options } = this.tableApi.getReport();
    const { rows, columns, measures = [], reportFilters, expands, sorting } = slice;
    const { type, showTotals, showGrandTotals } = options.grid;
    const { formats, contentHeight } = this.tableApi.getDataModel();
    return {
      grid: { type, showTotals, showGrandTotals },
      slice: {
        rows: rows?.map(withoutCaption),
        columns: columns?.map(withoutCaption),
        measures: measures.map(withoutAvailableAggregations),
        reportFilters,
        expands,
        sorting,
      },
      conditions,
      formats,
      contentHeight,
    };
  }

  saveNewFormatToModel(format: MetricFormat) {
    this.tableApi.setFormat(format, format.name ?? '');
  }

  buildChartDataOptions({
    chartType,
    slice,
    displaySettings,
    tooltipSettings,
  }: Parameters<TableRecords['buildChartDataOptions']>[0]) {
    return buildGetDataOptions({
      chartTypeName: chartType,
      slice: slice && withTipMetrics(slice, tooltipSettings),
      displayOptions: displaySettings,
    });
  }
}

/** Returns an empty list if the service has stored something else, such as null. */
const toList = <Entry>(value: readonly Entry[] | null | undefined) =>
  Array.isArray(value) ? (value as readonly Entry[]) : [];

/** Adds the metrics that only a chart's tooltips show, after the metrics of the chart itself. */
const withTipMetrics = (
  slice: PivotChartRecord['slice'],
  { measures = [] }: PivotChartRecord['tooltipSettings'] = {},
) => ({ ...slice, measures: [...getActiveMeasures(slice.measures), ...measures] });
