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
  /** Whether the operation was chosen, and isn't just the first that the column allows. */
  isOperationChosen: boolean;
}
export type ChosenCategory = ChosenField<(typeof CHART_GROUP_BYS)[number]>;
export type ChosenMetric = ChosenField<(typeof CHART_AGGREGATES)[number]>;

/** The operations that a column allows, in the order of `operations`. */
export const listOperations = <Kind extends Operation>(
  { available_operations }: ChartFieldOption,
  operations: readonly Kind[],
) => operations.filter(({ id }) => available_operations?.includes(id));

/** Selects a column for a chart, with the given operation or else the first that the column allows. */
export function chooseField<Kind extends Operation>(
  field: ChartFieldOption,
  operations: readonly Kind[],
  operationId?: string | null,
): ChosenField<Kind> {
  const allowed = listOperations(field, operations);
  const chosen = allowed.find(({ id }) => id === operationId);
  return { field, operation: chosen ?? allowed[0], isOperationChosen: Boolean(chosen) };
}

/**
 * Replaces the field of a metric. Amounts of money and time are summed up, unless the user has chosen another
 * operation.
 */
export function replaceMetric(old: ChosenMetric, field: ChartFieldOption) {
  // Rows can only be counted, so that isn't what the user wants for other metrics.
  const isUnchosen = !old.isOperationChosen || old.field.id === ROW_COUNT_METRIC_ID;
  const isAmount = ['MONEY', 'TIME'].includes(field.data_type);
  return chooseField(field, CHART_AGGREGATES, isUnchosen && isAmount ? 'SUM' : old.operation?.id);
}

/**
 * The columns that a row of the chart form can select: the row's own, and those that no other row uses. The
 * service returns data by column, so a column can't be both a category and a metric of the same chart.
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

/** The saved columns of a chart. A column that no longer exists is replaced by one that isn't used yet. */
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

/** The selected columns that another chart type can show, or else the first column of that type. */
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
