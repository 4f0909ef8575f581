import { containsIgnoreCase } from '../../../core/text/stringUtils';
import type { TableApi } from '../../contract/TableApi';
import type { PivotFieldFilter } from '../../contract/tableRecords';
import { getFilterDataType } from '../../rules/filterConditions';
import {
  buildLabelFilterState,
  buildNewCondition,
  buildNewMetricCondition,
  type ConditionState,
  FILTER_KINDS,
  type FilterKind,
  getFilterKind,
  hasValueConditions,
  type LabelFilterState,
  listMetricOptions,
  type MemberOption,
  type MetricConditionState,
  type MetricOption,
  parseFilterQuery,
  toMetricsFilter,
  toValuesFilter,
} from './pivotFilterUtils';

/** The field's data that stay the same while its filter is open. */
export interface FilteredHeader {
  dataType?: string;
  kinds: readonly FilterKind[];
  metricOptions: readonly MetricOption[];
}

/** A field's filter while the user edits it. Only the settings for the selected `kind` are applied. */
export interface HeaderFilterState extends LabelFilterState {
  kind: FilterKind;
  search: string;
  values: ConditionState;
  metrics: MetricConditionState;
  isChanged: boolean;
}

/** Reads the filter that a field has in the table. */
export function readHeaderFilter(tableApi: TableApi, uniqueName: string) {
  const { metaFields, formats } = tableApi.getDataModel();
  const filter = tableApi.getFilter(uniqueName);
  const kind = getFilterKind(filter);
  const dataType = getFilterDataType(uniqueName, metaFields);
  const measures = tableApi.getMeasures();
  const metricOptions = listMetricOptions({ measures, formats, metaFields }, filter?.measure);
  const stored = parseFilterQuery(filter?.query);
  const state: HeaderFilterState = {
    kind,
    search: '',
    isChanged: false,
    ...buildLabelFilterState({
      uniqueName,
      filter,
      metaFields,
      members: tableApi.getMembers(uniqueName),
    }),
    values: (kind === 'values' && stored) || buildNewCondition(dataType),
    metrics: {
      ...((kind === 'metrics' && stored) || buildNewMetricCondition()),
      measure: filter?.measure ?? metricOptions[0]?.measure,
    },
  };
  const kinds: FilterKind[] = [
    FILTER_KINDS.LABELS,
    ...(hasValueConditions(dataType) ? [FILTER_KINDS.VALUES] : []),
    ...(metricOptions.length ? [FILTER_KINDS.METRICS] : []),
  ];
  return { header: { dataType, kinds, metricOptions } satisfies FilteredHeader, state };
}

/** The values of a field that match the text in the filter's search field. */
export function listFoundMembers({
  options,
  search,
}: Pick<HeaderFilterState, 'options' | 'search'>): readonly MemberOption[] {
  return search ? options.filter(({ label }) => containsIgnoreCase(label, search)) : options;
}

/** Selects or deselects `values` in a field's filter. All other values of the field keep their state. */
export function selectMembers(
  selected: ReadonlySet<string>,
  values: readonly string[],
  isSelected: boolean,
): ReadonlySet<string> {
  if (isSelected) return new Set([...selected, ...values]);
  const removed = new Set(values);
  return new Set([...selected].filter((value) => !removed.has(value)));
}

/** Changes the condition on a metric. If the user has selected another condition, its values are reset. */
export const changeMetricCondition = (
  { condition, measure }: MetricConditionState,
  next: ConditionState,
): MetricConditionState => ({
  ...(next.condition === condition ? next : buildNewMetricCondition(next.condition)),
  measure,
});

/** The filter to apply. If the user has searched, only values in the search results are included. */
export function toPivotFilter(state: HeaderFilterState): PivotFieldFilter {
  if (state.kind === 'values') return toValuesFilter(state.values);
  if (state.kind === 'metrics') return toMetricsFilter(state.metrics);
  const picked = listFoundMembers(state).filter(({ value }) => state.selected.has(value));
  return { members: picked.map(({ value }) => value) };
}
