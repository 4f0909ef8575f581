/*
 * Holds the state of the chart form as one immutable object and derives each next state from the
 * previous one. A form starts from the report's chart types and columns or from a saved chart, and
 * a change of type carries over the columns that still fit. Categories are settled before metrics,
 * because a column used as a category is no longer on offer as a metric. The title follows from
 * the final columns, and `toFormData` turns the result into the data to be saved.
 */
import { localize } from '@tovu/i18n';
import { METRIC_CHART_LABELS } from '../../../charts/chartTypeCatalog';
import { isMetricChart } from '../model/chartConstants';
import { CHART_AGGREGATES, CHART_GROUP_BYS } from '../model/chartOperations';
import type {
  ChartFieldOption,
  ChartFields,
  ChartSettingFormData,
  ReportChartSetting,
} from '../model/chartRecords';
import { type ChartTypeOption, listFieldsFor } from './chartTypeOptions';
import {
  type ChosenCategory,
  type ChosenField,
  type ChosenMetric,
  chooseField,
  keepFields,
  listOptions,
  reopenFields,
} from './chosenFields';
import './texts';

export interface ChartForm {
  type?: ChartTypeOption;
  /** An entry is `undefined` if the chart type needs another category, but no column is left. */
  categories: readonly (ChosenCategory | undefined)[];
  /** All metrics have the aggregate of the first one. */
  metrics: readonly ChosenMetric[];
  title: string;
  /** Whether the user has entered the chart's title. Otherwise it changes with the selected columns. */
  isTitleOwn: boolean;
  showCategoryTitle: boolean;
  showMetricTitle: boolean;
  showCategoryLabels: boolean;
  showDataLabels: boolean;
  isStacked: boolean;
  showStackSumLabels: boolean;
}

/**
 * The on/off display settings. `isTitleOwn` is excluded although it is a boolean, because it only
 * tells where the title comes from.
 */
export type ChartFlag = Exclude<
  keyof ChartForm,
  'type' | 'categories' | 'metrics' | 'title' | 'isTitleOwn'
>;

const EMPTY: ChartForm = {
  categories: [],
  metrics: [],
  title: '',
  isTitleOwn: false,
  showCategoryTitle: true,
  showMetricTitle: true,
  showCategoryLabels: false,
  showDataLabels: false,
  isStacked: false,
  showStackSumLabels: false,
};

export function startForm(types: readonly ChartTypeOption[], fields: ChartFields): ChartForm {
  // VBAR is preferred wherever it stands: of PIE, VBAR and EMHLINE, the form starts with VBAR.
  // Without any chart type, the form stays empty.
  const type = types.find(({ id }) => id === 'VBAR') ?? types[0];
  return type ? changeType(EMPTY, type, fields) : EMPTY;
}

export function reopenForm(
  chart: ReportChartSetting,
  types: readonly ChartTypeOption[],
  { categoryOptions, metricOptions }: ChartFields,
): ChartForm {
  // A saved type that the report doesn't offer gives way to the first one, and the saved columns
  // are then matched against that type.
  const type = types.find(({ id }) => id === chart.chart_type) ?? types[0];
  if (!type) return EMPTY;
  const fields = listFieldsFor(type, categoryOptions);
  const categories = fillUp(reopenFields(chart.categories, fields, CHART_GROUP_BYS), {
    type,
    fields,
  });
  // Must come after the categories, since their columns are taken out of the choice here. `most:
  // 0` below means that no saved metric is cut off, even above the type's own limit.
  const metrics = listOptions(listFieldsFor(type, metricOptions), categories);
  const form: ChartForm = {
    type,
    categories,
    metrics: keepFields(reopenFields(chart.metrics, metrics, CHART_AGGREGATES), metrics, {
      most: 0,
      operations: CHART_AGGREGATES,
    }),
    title: chart.chart_title,
    isTitleOwn: !Object.values(METRIC_CHART_LABELS).includes(chart.chart_title),
    showCategoryTitle: Boolean(chart.show_category_title),
    showMetricTitle: Boolean(chart.show_metric_title),
    showCategoryLabels: Boolean(chart.show_category_labels),
    showDataLabels: Boolean(chart.show_data_labels),
    isStacked: Boolean(chart.is_stacked),
    showStackSumLabels: Boolean(chart.show_stack_sum_labels),
  };
  return { ...form, title: form.title || generateChartTitle(form) };
}

/** Chart types that can't be read without the labels of their categories. */
const WITH_CATEGORY_LABELS = ['HEATMAP', 'TALENTMATRIX'];
const BARS = ['VBAR', 'HBAR'];
export const isBarType = ({ id }: ChartTypeOption) => BARS.includes(id);

/** Changes the chart type, and preserves the selected columns that the new type can show. */
export function changeType(
  form: ChartForm,
  type: ChartTypeOption,
  { categoryOptions, metricOptions }: ChartFields,
): ChartForm {
  const fields = listFieldsFor(type, categoryOptions);
  // A change to a bar type ends stacking even if its config allows it. The totals above the stacks
  // depend on this result, so they go off with it.
  const isStacked = form.isStacked && Boolean(type.config.canStacked) && !isBarType(type);
  const needsLabels = WITH_CATEGORY_LABELS.includes(type.id);
  // Labels that the old type forced on don't carry over: from HEATMAP to VBAR they go off, while
  // from HEATMAP to TALENTMATRIX they stay on.
  const neededLabels = WITH_CATEGORY_LABELS.includes(form.type?.id ?? '');
  const kept = keepFields(form.categories.filter(isChosen), fields, {
    most: type.maxCategories,
    operations: CHART_GROUP_BYS,
  });
  // If the new type needs two categories and one was kept, a second is added from the unused
  // columns. Should it take a column that was a metric, that metric is dropped below.
  const categories = fillUp(kept, { type, fields });
  const metrics = listOptions(listFieldsFor(type, metricOptions), categories);
  return withTitle({
    ...form,
    type,
    categories,
    metrics: keepFields(form.metrics, metrics, {
      most: type.maxMetrics,
      operations: CHART_AGGREGATES,
    }),
    isStacked,
    showStackSumLabels: isStacked && form.showStackSumLabels,
    showCategoryLabels: needsLabels || (form.showCategoryLabels && !neededLabels),
  });
}

const isChosen = (row: ChosenCategory | undefined) => row !== undefined;

type Fields = readonly ChartFieldOption[];

/** Adds a category, with a column that no other category uses. */
export const addCategory = (rows: ChartForm['categories'], fields: Fields) => {
  // `next` is undefined when every column is in use. The entry is still added, so that the form
  // can show that a category is missing.
  const [next] = listOptions(fields, rows);
  return [...rows, next && chooseField(next, CHART_GROUP_BYS)];
};

function fillUp(
  rows: ChartForm['categories'],
  { type, fields }: { type: ChartTypeOption; fields: Fields },
) {
  let filled = rows;
  // Without a first category there is nothing to fill up, so an empty list stays empty. The loop
  // ends even when the columns run out, because `addCategory` makes the list longer each time.
  while (rows.length && filled.length < type.minCategories) filled = addCategory(filled, fields);
  return filled;
}

/** Generates the chart's title from the selected columns, unless the user has entered a title. */
export function withTitle(form: ChartForm): ChartForm {
  if (form.isTitleOwn) return form;
  const id = form.type?.id ?? '';
  // Metric charts have a fixed title by type. `reopenForm` compares saved titles with the same
  // labels to tell whether a title is the user's own.
  const ofType = isMetricChart(id) && METRIC_CHART_LABELS[id as keyof typeof METRIC_CHART_LABELS];
  return { ...form, title: ofType || generateChartTitle(form) };
}

export function generateChartTitle({ type, categories, metrics }: ChartForm) {
  // Rows without a column add nothing, so a missing category leaves no stray separator.
  const join = (rows: readonly (ChosenField | undefined)[]) =>
    rows.flatMap((row) => row?.field.label ?? []).join(' & ');
  const by = type?.config.hideCategories ? '' : join(categories);
  const shown = type?.config.hideMetrics ? '' : join(metrics);
  // Metric "Extra hours" and category "Day" give "Extra hours by Day". If either part is hidden or
  // empty, the other one stands alone.
  return by && shown ? localize('reports.generatedChartTitle', [shown, by]) : by || shown;
}

/**
 * Drops `isTitleOwn` and the categories without a column. Each metric gets the operation of the
 * first one, whatever its own row holds, and the display flags pass through unchanged.
 */
export const toFormData = ({
  type,
  categories,
  metrics,
  title,
  isTitleOwn: _,
  ...flags
}: ChartForm): ChartSettingFormData => ({
  ...flags,
  chartType: type?.id ?? 'VBAR',
  chartTitle: title,
  categorySelections: categories
    .filter(isChosen)
    .map(({ field, operation }) => ({ category: field, groupBy: operation })),
  metricSelections: metrics.map(({ field }) => ({
    metric: field,
    aggregate: metrics[0]?.operation,
  })),
});
