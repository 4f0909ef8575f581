import { ROW_COUNT_METRIC_ID } from '../../../charts/chartTypeCatalog';
import { CHART_AGGREGATES, type CHART_GROUP_BYS } from '../model/chartOperations';
import type { ChartFieldOption } from '../model/chartRecords';

interface Operation {
  id: string;
}

/** A category with its group-by, or a metric with its aggregate. */
export interface ChosenField<Kind extends Operation = Operation> {
  field: ChartFieldOption;
  operation?: Kind;
}
export type ChosenCategory = ChosenField<(typeof CHART_GROUP_BYS)[number]>;
export type ChosenMetric = ChosenField<(typeof CHART_AGGREGATES)[number]>;

/** What a column allows, in the order of all. */
export const listOperations = <Kind extends Operation>(
  { available_operations }: ChartFieldOption,
  operations: readonly Kind[],
) => operations.filter(({ id }) => available_operations?.includes(id));

/** The first operation stands in for one that the column doesn't have. */
export function chooseField<Kind extends Operation>(
  field: ChartFieldOption,
  operations: readonly Kind[],
  operationId?: string | null,
): ChosenField<Kind> {
  const allowed = listOperations(field, operations);
  return { field, operation: allowed.find(({ id }) => id === operationId) ?? allowed[0] };
}

/** Another metric in place of one. Money and hours are added up, unless somebody has chosen otherwise. */
export function replaceMetric(old: ChosenMetric, field: ChartFieldOption) {
  // Rows can only be counted, so that nobody has chosen it.
  const isUnchosen = old.field.id === ROW_COUNT_METRIC_ID;
  const isAmount = ['MONEY', 'TIME'].includes(field.data_type);
  return chooseField(field, CHART_AGGREGATES, isUnchosen && isAmount ? 'SUM' : old.operation?.id);
}

/**
 * What a row can switch to: its own column, and those that no other row has. The data comes by column, so
 * that no column can be a category and a metric of the same chart, either.
 */
export function listOptions(
  fields: readonly ChartFieldOption[],
  rows: readonly (ChosenField | undefined)[],
  own?: ChosenField,
) {
  const taken = new Set(rows.filter((row) => row !== own).map((row) => row?.field.id));
  return fields.filter(({ id }) => !taken.has(id));
}

/** Many charts count rows, and some reports have hundreds of other metrics. */
export const putRowCountFirst = (metrics: readonly ChartFieldOption[]) => [
  ...metrics.filter(({ id }) => id === ROW_COUNT_METRIC_ID),
  ...metrics.filter(({ id }) => id !== ROW_COUNT_METRIC_ID),
];

/** The saved ones. For a column that is gone, another one comes that the chart doesn't have yet. */
export function reopenFields<Kind extends Operation>(
  saved: readonly { id: string; operation?: string | null }[],
  fields: readonly ChartFieldOption[],
  operations: readonly Kind[],
) {
  const taken = new Set(saved.map(({ id }) => id));
  return saved.flatMap(({ id, operation }) => {
    const field = fields.find((one) => one.id === id) ?? fields.find((one) => !taken.has(one.id));
    if (!field) return [];
    taken.add(field.id);
    return [chooseField(field, operations, operation)];
  });
}

/** Those that another type can show: its first ones, and one at least. */
export function keepFields<Kind extends Operation>(
  rows: readonly ChosenField<Kind>[],
  fields: readonly ChartFieldOption[],
  { most, operations }: { most: number; operations: readonly Kind[] },
) {
  const kept = (most > 0 ? rows.slice(0, most) : rows).filter(({ field }) =>
    fields.some(({ id }) => id === field.id),
  );
  const [first] = fields;
  return kept.length || !first ? kept : [chooseField(first, operations)];
}
