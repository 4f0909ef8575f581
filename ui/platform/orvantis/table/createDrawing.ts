/*
 * Builds the object that the grid reads to render a pivot table, from the calculated table, its
 * stored slice and the data model. Fields, metrics, sorting and the place of the metrics are
 * worked out at once, while header texts, cells and the rows behind a cell are functions that
 * compute on request. These functions share two caches of writers, which live as long as the
 * drawing. A cell takes its value from the table's cube, its text from a metric writer and its
 * colors from the conditions.
 */
import { isNumericType } from '../contract/fieldMapping';
import type { TableDataModel, TableFieldDescription, TableOptions } from '../contract/TableApi';
import { MEASURES_FIELD, type PivotCondition, type PivotSlice } from '../contract/tableRecords';
import { type AxisLevel, getMember } from '../engine/axis';
import { readCellConditions } from '../engine/cellConditions';
import type { MemberValue, PivotData } from '../engine/PivotData';
import type { PivotTable } from '../engine/PivotTable';
import { describeFormulaError } from '../engine/readFormula';
import { readSorting } from '../engine/storedSlice';
import { MetricFormatService } from '../formats/MetricFormatService';
import { AGGREGATION_CAPTIONS } from '../rules/aggregationCaptions';
import { isRealFilter } from '../rules/exploreFilterUtils';
import { findByUniqueName } from '../rules/exploreUtils';
import { getActiveMeasures } from '../rules/measureUtils';
import type { DrawnField, DrawnMetric, RowsBehind, TableDrawing } from './DrawnTable';
import { nameMetric } from './fieldDescriptions';
import { createMemberWriter } from './memberTexts';

export interface DrawingParts {
  data: PivotData;
  table: PivotTable;
  slice: PivotSlice;
  conditions: readonly PivotCondition[];
  options: TableOptions;
  dataModel: TableDataModel;
  /** All fields and metrics that the table offers. */
  fields: readonly TableFieldDescription[];
}

/** Creates what the grid renders of the table, except for the expanded groups. */
export function createDrawing(parts: DrawingParts): Omit<TableDrawing, 'folding'> {
  const { data, table, slice, conditions, options, dataModel, fields } = parts;
  const { metaFields } = dataModel;
  const findColors = readCellConditions(conditions);
  // Keyed by the metric object, not by its name, so a writer is reused only if the same object is
  // passed again. The sum and the average of one field thus keep separate formats.
  const metricWriters = new Map<DrawnMetric, (value: number) => string>();
  const getMetricWriter = (metric: DrawnMetric) => {
    const write =
      metricWriters.get(metric) ?? MetricFormatService.createMetricWriter(metric.format);
    metricWriters.set(metric, write);
    return write;
  };
  const writers = new Map<string, (member: MemberValue) => string>();
  const writeMember = (uniqueName: string, member: MemberValue) => {
    const write = writers.get(uniqueName) ?? createMemberWriter(uniqueName, metaFields);
    writers.set(uniqueName, write);
    return write(member);
  };
  return {
    table,
    sorting: readSorting(slice.sorting) ?? {},
    fields: {
      rows: listDrawnFields(table.rows, fields),
      columns: listDrawnFields(table.columns, fields),
    },
    metrics: listDrawnMetrics(parts),
    metricsPlace: findMetricsPlace(slice, table),
    grid: options.grid,
    isReadOnly: Boolean(options.isReadOnly),
    // Returns an empty text for level 0, the total, and for a level that the axis doesn't have.
    getMemberText(axis, { level, group }) {
      const axisLevel = table[axis][level];
      const { field } = axisLevel ?? {};
      return axisLevel && field ? writeMember(field.uniqueName, getMember(axisLevel, group)) : '';
    },
    getCell(metric, row, column) {
      // Text and colors derive from this one value, so a condition tests the number itself and not
      // its formatted text.
      const value = table.cube.getValue(metric, row, column);
      return {
        value,
        text: getMetricWriter(metric)(value),
        format: findColors(metric, value),
      };
    },
    getRowsBehind: (row, column) =>
      readRowsBehind(data, table.cube.listDataRows(row, column), dataModel, writeMember),
  };
}

/** The fields of an axis, as the grid shows them. Level 0 is the total, which has no field. */
const listDrawnFields = (
  levels: readonly AxisLevel[],
  fields: readonly TableFieldDescription[],
): DrawnField[] =>
  levels.flatMap(({ field }) => {
    if (!field) return [];
    const { uniqueName, sort = 'asc', filter } = field;
    const caption =
      field.caption || findByUniqueName(fields, uniqueName)?.caption || field.name || uniqueName;
    return { uniqueName, caption, sort, isFiltered: isRealFilter(filter) };
  });

/** Metrics whose field no longer exists aren't shown. */
const listDrawnMetrics = ({ data, table, slice, dataModel, fields }: DrawingParts) =>
  getActiveMeasures(slice.measures).flatMap((measure): DrawnMetric[] => {
    const { uniqueName, aggregation, grandTotalCaption } = measure;
    const isFormula = Boolean(table.formulas.find(uniqueName));
    // Formulas are exempt, as they are calculated from other fields and need no column of their
    // own.
    if (!isFormula && !data.getColumn(uniqueName)) return [];
    const field = findByUniqueName(fields, uniqueName);
    const caption = nameMetric(measure, field);
    const error = table.formulas.getError(uniqueName);
    const getName = (name: string) => findByUniqueName(fields, name)?.caption ?? name;
    return [
      {
        uniqueName,
        aggregation,
        caption,
        grandTotalCaption:
          grandTotalCaption ||
          AGGREGATION_CAPTIONS[aggregation ?? '']?.getGrandTotalCaption(
            field?.name ?? uniqueName,
          ) ||
          caption,
        format: MetricFormatService.getMetricFormat(
          dataModel.formats,
          measure,
          dataModel.metaFields,
        ),
        ...(error && { error: describeFormulaError(error, getName).message }),
      },
    ];
  });

/** By default, the metrics are next to each other within the last column field. */
function findMetricsPlace(slice: PivotSlice, table: PivotTable): TableDrawing['metricsPlace'] {
  for (const axis of ['rows', 'columns'] as const) {
    const names = slice[axis]?.map(({ uniqueName }) => uniqueName) ?? [];
    const place = names.indexOf(MEASURES_FIELD);
    if (place < 0) continue;
    const before = names.slice(0, place);
    // Counts levels that the table really has, so a slice field without a level doesn't shift the
    // metrics. With year, month and then the metrics in the slice, the level is 2. With the
    // metrics between year and month it is 1, and in front of both it is 0.
    const level = table[axis].filter(({ field }) => field && before.includes(field.uniqueName));
    return { axis, level: level.length };
  }
  // Level 0 is the total, so the last index equals the number of column fields: 2 for total, year
  // and month, and 0 for the total alone.
  return { axis: 'columns', level: table.columns.length - 1 };
}

function readRowsBehind(
  data: PivotData,
  rows: Int32Array,
  { formats, metaFields }: TableDataModel,
  writeMember: (uniqueName: string, member: MemberValue) => string,
): RowsBehind {
  const columns = Object.values(metaFields).flatMap((field) => {
    // Skips extra columns, such as the parts of a date, and fields that the data doesn't contain.
    const column = field && !field.isExtraColumn && data.getColumn(field.uniqueName);
    if (!field || !column) return [];
    const { uniqueName, caption } = field;
    const isNumeric = isNumericType(field.type);
    const writeNumber = MetricFormatService.createMetricWriter(
      MetricFormatService.getMetricFormat(formats, { uniqueName }, metaFields),
    );
    const write = (member: MemberValue) =>
      isNumeric ? writeNumber(member) : writeMember(uniqueName, member);
    return { uniqueName, caption: caption || uniqueName, isNumeric, column, write };
  });
  // Only descriptions are handed out. The place given to getText has to be an index into this same
  // order.
  return {
    columns: columns.map(({ uniqueName, caption, isNumeric }) => ({
      uniqueName,
      caption,
      isNumeric,
    })),
    rowCount: rows.length,
    getText(row, place) {
      const shown = columns[place];
      // A column stores a code per data row, which is the index of its member. If rows is [5, 9],
      // row 1 means data row 9, and a code of 3 there leads to members[3]. A row or place out of
      // range has no code and gives an empty text, whereas a null member still goes to the writer.
      const code = shown?.column.codes[rows[row] ?? -1];
      return code === undefined ? '' : (shown?.write(shown.column.members[code] ?? null) ?? '');
    },
  };
}
