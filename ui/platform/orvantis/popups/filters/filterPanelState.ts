import type { PivotFieldFilter } from '../../contract/tableRecords';
import type { FilterPanelRequest } from '../../controls/PivotFilters';
import { isRealFilter } from '../../rules/exploreFilterUtils';
import {
  buildLabelFilterState,
  buildNewCondition,
  type ConditionState,
  FILTER_KINDS,
  type FilterKind,
  getFilterKind,
  hasValueConditions,
  listMetricOptions,
  type MemberOption,
  type MetricConditionState,
  type MetricOption,
  parseFilterQuery,
  toMetricsFilter,
  toValuesFilter,
} from './pivotFilterUtils';

interface FieldOfPanel {
  uniqueName: string;
  caption: string;
  dataType?: string;
  isChanged?: boolean;
}

/** A field that is filtered by values selected in a list, or by a condition: never by both. */
export interface MembersField extends FieldOfPanel {
  options: readonly MemberOption[];
  selected: readonly string[];
  /** `undefined` if the values of the field can't be compared. */
  values?: ConditionState;
}

/** A field that is filtered by a metric of each of its values, such as the hours of each cost center. */
export interface MetricField extends FieldOfPanel {
  metricOptions: readonly MetricOption[];
  metrics: MetricConditionState;
}

export type PanelField = MembersField | MetricField;

export const isMetricField = (field: PanelField): field is MetricField => 'metrics' in field;

const hasValues = (field: PanelField): field is MembersField & { values: ConditionState } =>
  !isMetricField(field) && Boolean(field.values);

/** The fields that can be filtered in the given way: by selected values, a condition or a metric. */
export function listFieldsOfKind(fields: readonly PanelField[], kind: FilterKind) {
  if (kind === FILTER_KINDS.METRICS) return fields.filter(isMetricField);
  return fields.filter(kind === FILTER_KINDS.VALUES ? hasValues : (field) => !isMetricField(field));
}

const withoutValue = ({ condition }: ConditionState): ConditionState => ({
  condition,
  inputValue: {},
});

/** Reads the stored filters of all fields in the panel. */
export function readPanelFields({
  filters,
  filtersSettings,
  filterService,
  metaFields,
}: FilterPanelRequest): PanelField[] {
  return filters.map(({ uniqueName, caption = uniqueName, dataType, filterType }): PanelField => {
    const filter = filtersSettings[uniqueName];
    const kind = getFilterKind(filter);
    const stored = parseFilterQuery(filter?.query);
    const field = { uniqueName, caption, dataType };
    if ((filterType ?? kind) === FILTER_KINDS.METRICS) {
      const measures = filterService.getMeasures();
      const { formats } = filterService.getDataModel();
      const metricOptions = listMetricOptions({ measures, formats, metaFields }, filter?.measure);
      const condition = (kind === 'metrics' && stored) || { condition: 'top', inputValue: {} };
      const measure = filter?.measure ?? metricOptions[0]?.measure;
      return { ...field, metricOptions, metrics: { ...condition, measure } };
    }
    const members = filterService.getMembers(uniqueName);
    const labels = buildLabelFilterState({ uniqueName, filter, members, metaFields });
    const values = (kind === 'values' && stored) || withoutValue(buildNewCondition(dataType));
    return {
      ...field,
      options: labels.options,
      selected: [...labels.selected],
      ...(hasValueConditions(dataType) && { values }),
    };
  });
}

export const selectAll = ({ options }: MembersField) => options.map(({ value }) => value);

export const changeLabels = (field: MembersField, selected: readonly string[]): MembersField => ({
  ...field,
  selected,
  values: field.values && withoutValue(field.values),
  isChanged: true,
});

export const changeValues = (field: MembersField, values: ConditionState): MembersField => ({
  ...field,
  values,
  selected: selectAll(field),
  isChanged: true,
});

export const changeMetrics = (field: MetricField, metrics: MetricConditionState): MetricField => ({
  ...field,
  metrics,
  isChanged: true,
});

/** Clears all filters of the given kind, such as those by a metric. Other filters stay. */
export const clearFilters = (fields: readonly PanelField[], kind: FilterKind) =>
  fields.map((field): PanelField => {
    if (isMetricField(field)) {
      if (kind !== FILTER_KINDS.METRICS) return field;
      return changeMetrics(field, { ...field.metrics, inputValue: {} });
    }
    if (kind === FILTER_KINDS.VALUES && field.values) {
      return { ...field, values: withoutValue(field.values), isChanged: true };
    }
    return kind === FILTER_KINDS.LABELS
      ? { ...field, selected: selectAll(field), isChanged: true }
      : field;
  });

function toFilter(field: PanelField): PivotFieldFilter {
  if (isMetricField(field)) return toMetricsFilter(field.metrics);
  const { options, selected, values } = field;
  if (selected.length !== options.length) return { members: [...selected] };
  return values ? toValuesFilter(values) : {};
}

/** The filters that the user has changed. Empty filters are included only if they replace a stored one. */
export const listChangedFilters = (
  fields: readonly PanelField[],
  stored: FilterPanelRequest['filtersSettings'],
) =>
  fields
    .filter(({ isChanged }) => isChanged)
    .map((field) => ({ uniqueName: field.uniqueName, filter: toFilter(field) }))
    .filter(({ uniqueName, filter }) => isRealFilter(filter) || isRealFilter(stored[uniqueName]));
