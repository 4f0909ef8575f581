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

/** The user's own, as long as a format follows the company. */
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

/** Of a field whose members are written. */
interface DimensionToFormat {
  dimensionType?: string | null;
  dimensionFormat?: MetricFormat;
}

/**
 * How a metric is written. Counts are plain numbers and shares are percentages, whatever was counted;
 * with `keepType`, as in the records that are stored, the metric keeps its own type.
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
    // An index is a ratio around 1, whatever its field counts.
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
    // Shares are compared, which needs the same decimals in each, and enough of them for a month among many.
    format = { ...format, decimalPlaces: 2 };
  }
  const whole = incorporateDefaultSettings(format, field);
  return { ...whole, name: whole.name || uniqueName };
}

const isNameOf = (name: string, { format, uniqueName }: MeasureToFormat) =>
  name === format || name === uniqueName;

const getDimensionFormat = (uniqueName?: string, metaFields?: PivotFieldMapping) =>
  getDefaultFormat(uniqueName, metaFields, 'EMPTY');

/** As the field's column is written; the fallback is for fields without a format of their own. */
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

/** The format itself, if it says for whom it is and what it writes. */
const getFormatSettings = (format?: MetricFormat | null) =>
  format?.name && format.type ? format : undefined;

/** Fills in what the format leaves to the user's settings. */
function incorporateDefaultSettings<Format extends MetricFormat>(
  format: Format,
  field?: PivotFieldEntry,
): Format {
  const own = Object.entries(format).filter(([, value]) => value !== undefined);
  const defaults = getDefaultForFormat(format.type, format.name, field);
  return normalizeSeparator({ ...defaults, ...(Object.fromEntries(own) as Format) });
}

/** As formats are stored: what follows the company isn't, so that each user reads their own. */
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

/** The value of a metric. One without a type of its own is a number, too. */
const formatMetricValue = (value: unknown, measure?: { metricFormat?: ValueFormat }) =>
  createMetricWriter(measure?.metricFormat)(value);

/** The same, for who has many values to write. */
function createMetricWriter(metricFormat?: ValueFormat) {
  if (!metricFormat) return (value: unknown) => String(value ?? '');
  const { type = 'EMPTY' } = metricFormat;
  const whole = incorporateDefaultSettings<ValueFormat>(
    type === 'EMPTY' ? { ...metricFormat, type: 'NUMBER' } : metricFormat,
  );
  const service = getFormatService(whole.type);
  return (value: unknown) => service.format(value, whole);
}

/** A member of a field, as heads, menus and charts show it. */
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

/** Filters list whole dates, which come in ISO form. */
function formatDimensionValueInFilter(value: unknown, dimension: DimensionToFormat = {}) {
  return (
    (typeof value === 'string' && formatIsoDate(value, dimension.dimensionType)) ||
    formatDimensionValue(value, dimension)
  );
}

/** Of a range such as "0 - 1500", the upper end. */
const applyFormattingToNumberInString = (text: string, format: ValueFormat) =>
  text.replace(/(?<=- )-?\d+(\.\d+)?$/, (number) => applyFormatting(Number(number), format));

/** "date string" becomes "DATE_STRING". */
const convertFormatType = (type?: string | null) => (type ?? '').replaceAll(' ', '_').toUpperCase();

/** How everything in the explorer is written: table, charts, cards, tips and filters. */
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
