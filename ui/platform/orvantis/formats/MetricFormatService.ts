import {
  COUNT_AGGREGATIONS,
  listPlainFormats,
  PERCENT_AGGREGATIONS,
} from '../contract/aggregations';
import { EMPTY_VALUE_MARK } from '../contract/exploreSettings';
import {
  isNumericType,
  type PivotFieldEntry,
  type PivotFieldMapping,
} from '../contract/fieldMapping';
import type { MetricFormat, MetricFormatType, PivotSliceMeasure } from '../contract/tableRecords';
import { formatIsoDate } from './dateCaptions';
import { toNumber, toStoredSeparator } from './formatNumbers';
import { getFormatService, isFormatType, type ValueFormat } from './formatServices';

/** Despite the name, these settings follow the user's preferences, unless a format has its own. */
export const COMPANY_DEFAULT_FORMAT_FIELDS = [
  'thousandsSeparator',
  'decimalSeparator',
  'currencySymbol',
  'isTimeDecimal',
] as const satisfies (keyof MetricFormat)[];

type MeasureToFormat = Pick<
  PivotSliceMeasure,
  'uniqueName' | 'aggregation' | 'format' | 'formatSettings'
>;

/** The data type and the format of a field whose values stand in headers or on a chart's axes. */
interface DimensionToFormat {
  dimensionType?: string | null;
  dimensionFormat?: MetricFormat;
}

/**
 * The format of a metric. Counts are plain numbers and shares are percentages, whatever the field's type.
 * With `keepType`, which stored records need, the metric keeps the type of its format.
 */
function getMetricFormat(
  formats: readonly (MetricFormat | null)[] | undefined,
  measure: MeasureToFormat,
  metaFields?: PivotFieldMapping,
  keepType = false,
): ValueFormat {
  const { uniqueName, aggregation = '' } = measure;
  const field = metaFields?.[uniqueName];
  const isCount = COUNT_AGGREGATIONS.includes(aggregation);
  const isPercentAggregation = PERCENT_AGGREGATIONS.includes(aggregation);

  let format: ValueFormat =
    getFormatSettings(measure.formatSettings) ??
    formats?.find((stored) => stored?.name && isNameOf(stored.name, measure)) ??
    // An index is formatted as a plain number: it is a ratio around 1, whatever its field counts.
    (aggregation === 'index'
      ? getDefaultForFormat('NUMBER', uniqueName, field)
      : getDefaultFormat(uniqueName, metaFields, 'NUMBER'));
  const isOfSum = listPlainFormats(aggregation)?.every((type) => type !== format.type);
  if (isOfSum && format.type !== 'EMPTY') {
    format = getDefaultForFormat('NUMBER', format.name, field);
  }
  if (!keepType && (isCount || isPercentAggregation)) {
    format = { ...format, type: isCount ? 'NUMBER' : 'PERCENT', isPercentAggregation };
  }
  if (format.isPercentAggregation && (format.decimalPlaces ?? -1) < 0) {
    // Percentages are easier to compare with the same number of decimals, and small ones need two.
    format = { ...format, decimalPlaces: 2 };
  }
  const whole = incorporateDefaultSettings(format, field);
  return { ...whole, name: whole.name || uniqueName };
}

const isNameOf = (name: string, { format, uniqueName }: MeasureToFormat) =>
  name === format || name === uniqueName;

const getDimensionFormat = (uniqueName?: string, metaFields?: PivotFieldMapping) =>
  getDefaultFormat(uniqueName, metaFields, 'EMPTY');

/** The format of the field's report column. `fallbackType` applies to columns without a format. */
function getDefaultFormat(
  uniqueName?: string,
  metaFields?: PivotFieldMapping,
  fallbackType: MetricFormatType = 'EMPTY',
) {
  if (!uniqueName || !metaFields) return getDefaultForFormat('EMPTY');
  const field = metaFields[uniqueName];
  const type = convertFormatType(field?.columnDefaultFormatType || field?.type);
  return getDefaultForFormat(isFormatType(type) ? type : fallbackType, uniqueName, field);
}

const getDefaultForFormat = (type?: string, name?: string, field?: PivotFieldEntry) =>
  normalizeSeparator(getFormatService(type).getDefaultFormat(name, field));

/** Returns the format only if it has a name and a type. */
const getFormatSettings = (format?: MetricFormat | null) =>
  format?.name && format.type ? format : undefined;

/** Adds the user's preferences to a format, where the format has no settings of its own. */
function incorporateDefaultSettings<Format extends MetricFormat>(
  format: Format,
  field?: PivotFieldEntry,
): Format {
  const own = Object.entries(format).filter(([, value]) => value !== undefined);
  const defaults = getDefaultForFormat(format.type, format.name, field);
  return normalizeSeparator({ ...defaults, ...(Object.fromEntries(own) as Format) });
}

/** The format as it is stored. Settings that follow the user's preferences are left out. */
function excludeDefaultSettings(format: MetricFormat) {
  const stored = { ...format };
  if (stored.isUseCompDefaults) {
    for (const field of COMPANY_DEFAULT_FORMAT_FIELDS) delete stored[field];
  }
  return stored;
}

function normalizeSeparator<Format extends MetricFormat>(format: Format): Format {
  const thousandsSeparator = toStoredSeparator(format.thousandsSeparator);
  return thousandsSeparator === undefined ? format : { ...format, thousandsSeparator };
}

function applyFormatting(value: unknown, format: ValueFormat) {
  const whole = incorporateDefaultSettings(format);
  return getFormatService(whole.type).format(value, whole);
}

/** Formats the value of a metric. If its format has no type, the value is formatted as a number. */
const formatMetricValue = (value: unknown, measure?: { metricFormat?: ValueFormat }) =>
  createMetricWriter(measure?.metricFormat)(value);

/** Returns a function that formats many values of the same metric. */
function createMetricWriter(metricFormat?: ValueFormat) {
  if (!metricFormat) return (value: unknown) => String(value ?? '');
  const { type = 'EMPTY' } = metricFormat;
  const whole = incorporateDefaultSettings<ValueFormat>(
    type === 'EMPTY' ? { ...metricFormat, type: 'NUMBER' } : metricFormat,
  );
  const service = getFormatService(whole.type);
  return (value: unknown) => service.format(value, whole);
}

/** Formats a field's value, such as one cost center, for headers, menus and charts. */
function formatDimensionValue(
  value: unknown,
  { dimensionType, dimensionFormat }: DimensionToFormat = {},
) {
  if (!dimensionType) return String(value ?? '');
  if (!value && value !== 0) return EMPTY_VALUE_MARK;
  const format = { ...dimensionFormat, isDimension: true };
  if (!isNumericType(dimensionType)) return applyFormatting(value, format);
  return Number.isNaN(toNumber(value))
    ? applyFormattingToNumberInString(String(value), format)
    : applyFormatting(toNumber(value), format);
}

/** Formats a field's value for filters, which list whole dates in ISO format. */
function formatDimensionValueInFilter(value: unknown, dimension: DimensionToFormat = {}) {
  return (
    (typeof value === 'string' && formatIsoDate(value, dimension.dimensionType)) ||
    formatDimensionValue(value, dimension)
  );
}

/** In a range such as "0 - 1500", only the upper end is formatted. */
const applyFormattingToNumberInString = (text: string, format: ValueFormat) =>
  text.replace(/(?<=- )-?\d+(\.\d+)?$/, (number) => applyFormatting(Number(number), format));

/** "date string" becomes "DATE_STRING". */
const convertFormatType = (type?: string | null) => (type ?? '').replaceAll(' ', '_').toUpperCase();

/** Formats all values in the pivot explorer: in tables, charts, cards, tooltips and filters. */
export const MetricFormatService = {
  getMetricFormat,
  getDimensionFormat,
  getDefaultFormat,
  getDefaultForFormat,
  getFormatSettings,
  incorporateDefaultSettings,
  excludeDefaultSettings,
  applyFormatting,
  formatMetricValue,
  createMetricWriter,
  formatDimensionValue,
  formatDimensionValueInFilter,
  applyFormattingToNumberInString,
  convertFormatType,
  isValidFormat: (format: MetricFormat) => getFormatService(format.type).isValidFormat(format),
  getAvailableFields: (format: MetricFormat, isChart?: boolean) =>
    getFormatService(format.type).getAvailableFields({ format, isChart }),
};
