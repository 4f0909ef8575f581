import { localize } from '@tovu/i18n';
import { companyToday } from '../../../core/dates/companyNow';
import type { PivotFieldMapping } from '../../contract/fieldMapping';
import type { PivotMember, TableFieldDescription } from '../../contract/TableApi';
import type { MetricFormat, MetricKey, PivotFieldFilter } from '../../contract/tableRecords';
import { getMonthName } from '../../formats/dateCaptions';
import { MetricFormatService } from '../../formats/MetricFormatService';
import { getTotalCaption } from '../../rules/aggregationCaptions';
import {
  CONDITIONS_BY_DATA_TYPE,
  FILTER_DATA_TYPES,
  getFilterDataType,
  hasTwoValues,
} from '../../rules/filterConditions';
import { isSameMetric } from '../../rules/measureUtils';
import './texts';

/** A field can be filtered by selected values, by a condition, or by a metric of each of its values. */
export const FILTER_KINDS = { LABELS: 'labels', VALUES: 'values', METRICS: 'metrics' } as const;
export type FilterKind = (typeof FILTER_KINDS)[keyof typeof FILTER_KINDS];

const KIND_TEXTS: Readonly<Record<FilterKind, string>> = {
  labels: 'insights_explorer.filter.labelsFilter',
  values: 'core.values',
  metrics: 'reports.metrics',
};

export const getFilterKindOptions = (kinds: readonly FilterKind[]) =>
  Object.values(FILTER_KINDS)
    .filter((kind) => kinds.includes(kind))
    .map((value) => ({ value, label: localize(KIND_TEXTS[value]) }));

/** Whether conditions can filter the field. For parts of dates, such as months, a list is enough. */
export const hasValueConditions = (dataType = '') =>
  dataType !== FILTER_DATA_TYPES.DATE && CONDITIONS_BY_DATA_TYPE[dataType] !== undefined;

/** The values with which a condition compares. Only ranges have a second value. */
export interface ConditionInputValue {
  'input-1'?: unknown;
  'input-2'?: unknown;
}

export interface ConditionState {
  condition: string;
  inputValue: ConditionInputValue;
}

export interface MetricConditionState extends ConditionState {
  /** `undefined` if the table has no metric. */
  measure?: MetricKey;
}

export function getFilterKind({ members, exclude, query, measure }: PivotFieldFilter = {}) {
  if (members || exclude || !query) return FILTER_KINDS.LABELS;
  return measure ? FILTER_KINDS.METRICS : FILTER_KINDS.VALUES;
}

export const isValidInputValue = (value: unknown) =>
  value !== '' && value !== undefined && value !== null && !Number.isNaN(value);

/** A condition that lacks a value filters nothing. */
export function toValuesFilter({ condition, inputValue }: ConditionState): PivotFieldFilter {
  const { 'input-1': first, 'input-2': second } = inputValue;
  const values = hasTwoValues(condition) ? [first, second] : [first];
  if (!values.every(isValidInputValue)) return {};
  return { query: { [condition]: hasTwoValues(condition) ? values : first } };
}

export function toMetricsFilter(state: MetricConditionState): PivotFieldFilter {
  const filter = toValuesFilter(state);
  return filter.query && state.measure ? { ...filter, measure: state.measure } : {};
}

export function parseFilterQuery(query: PivotFieldFilter['query']): ConditionState | undefined {
  const [[condition, value] = []] = Object.entries(query ?? {});
  if (condition === undefined) return undefined;
  const [first, second] = Array.isArray(value) ? value : [value];
  return {
    condition,
    inputValue: Array.isArray(value)
      ? { 'input-1': first, 'input-2': second }
      : { 'input-1': first },
  };
}

export interface MemberOption {
  /** Identifies a value of the field, such as one cost center. */
  value: string;
  label: string;
}

/** All values of a field, and those that are selected in its filter. */
export interface LabelFilterState {
  options: readonly MemberOption[];
  selected: ReadonlySet<string>;
}

interface FieldToFilter {
  uniqueName: string;
  filter?: PivotFieldFilter;
  members: readonly PivotMember[];
  metaFields: PivotFieldMapping;
}

/**
 * Lists a field's values, such as cost centers, including those of the stored filter that no longer occur in
 * the rows. Otherwise the next change would remove them from the filter.
 */
export function buildLabelFilterState({
  uniqueName,
  filter = {},
  members,
  metaFields,
}: FieldToFilter): LabelFilterState {
  const write = createCaptionWriter(uniqueName, metaFields);
  const known = new Set(members.map((member) => member.uniqueName.toLowerCase()));
  const gone = (filter.members ?? []).filter((name) => !known.has(name.toLowerCase()));
  const options = [
    ...members.map((member) => ({ value: member.uniqueName, label: write(member.caption) })),
    ...gone.map((name) => ({
      value: name,
      label: write(getMonthName(uniqueName, name) ?? name),
    })),
  ];
  const names = filter.members ?? filter.exclude;
  if (!names) return { options, selected: new Set(options.map(({ value }) => value)) };
  const listed = new Set(names.map((name) => name.toLowerCase()));
  const picked = options.filter(
    ({ value }) => listed.has(value.toLowerCase()) === Boolean(filter.members),
  );
  return { options, selected: new Set(picked.map(({ value }) => value)) };
}

/** Returns a function that formats a field's values as in the table's headers. */
function createCaptionWriter(uniqueName: string, metaFields: PivotFieldMapping) {
  const dimension = {
    dimensionType: getFilterDataType(uniqueName, metaFields) ?? FILTER_DATA_TYPES.STRING,
    dimensionFormat: MetricFormatService.getDimensionFormat(uniqueName, metaFields),
  };
  return (caption: string) => MetricFormatService.formatDimensionValueInFilter(caption, dimension);
}

/** The initial condition of a filter by values. */
export function buildNewCondition(dataType = ''): ConditionState {
  const [condition = 'equal'] = CONDITIONS_BY_DATA_TYPE[dataType] ?? [];
  return { condition, inputValue: { 'input-1': getDefaultValue(dataType) } };
}

function getDefaultValue(dataType: string) {
  if (dataType === FILTER_DATA_TYPES.STRING) return '';
  return dataType === FILTER_DATA_TYPES.DATE_STRING ? companyToday().toString() : 0;
}

const FIRST_COUNT = 10;

/** Only the conditions "top" and "bottom" have an initial value. */
export const buildNewMetricCondition = (condition = 'top'): ConditionState => ({
  condition,
  inputValue: ['top', 'bottom'].includes(condition) ? { 'input-1': FIRST_COUNT } : {},
});

/** A metric by which the user can filter, and the format of the number with which it is compared. */
export interface MetricOption {
  value: string;
  label: string;
  measure: MetricKey;
  dataType: string;
  formatSettings: MetricFormat;
}

interface KnownMetrics {
  measures: readonly TableFieldDescription[];
  formats: readonly MetricFormat[];
  metaFields: PivotFieldMapping;
}

/** The visible metrics, and the metric of the stored filter, which may be hidden by now. */
export function listMetricOptions(
  { measures, formats, metaFields }: KnownMetrics,
  stored?: MetricKey,
): MetricOption[] {
  const isGone = stored && !measures.some((measure) => isSameMetric(measure, stored));
  const name = stored && (metaFields[stored.uniqueName]?.caption ?? stored.uniqueName);
  const gone = isGone
    ? [{ ...stored, caption: getTotalCaption(name ?? '', stored.aggregation) }]
    : [];
  return [...measures, ...gone].map(({ uniqueName, aggregation, caption, ...measure }) => {
    const key = { uniqueName, aggregation };
    const formatSettings = MetricFormatService.getMetricFormat(
      formats,
      { ...measure, ...key },
      metaFields,
    );
    return {
      value: getMetricKeyText(key),
      label: caption ?? uniqueName,
      measure: key,
      dataType: formatSettings.type?.toLowerCase() ?? FILTER_DATA_TYPES.NUMBER,
      formatSettings,
    };
  });
}

const getMetricKeyText = ({ uniqueName, aggregation }: MetricKey) =>
  JSON.stringify({ uniqueName, aggregation });

export const findMetricOption = (options: readonly MetricOption[], measure?: MetricKey) =>
  measure && options.find((option) => isSameMetric(option.measure, measure));
