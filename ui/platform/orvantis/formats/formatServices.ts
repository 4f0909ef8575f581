/*
 * Turns pivot values into text, and supplies the settings, defaults and validity check for each
 * type of format. getFormatService picks a service by type and falls back to EmptyFormatService.
 * The services are built by createFormatService, which adds the settings and defaults that they
 * share. Numbers pass through toNumber, are limited to the allowed decimals and written with
 * separators, and get their sign or currency pattern last. Defaults read the user's locale when
 * they are requested, not when the module loads.
 */
import { User } from '@tovu/runtime';
import { getCurrencyCodeOrSymbol } from '../../core/numbers/currencyUtils';
import { addPercentSign } from '../../core/numbers/numberFormatUtils';
import { PivotTypeRegistry } from '../../services/reports/pivotTypes/PivotTypeRegistry';
import type { PivotFieldEntry } from '../contract/fieldMapping';
import type { MetricFormat, MetricFormatType } from '../contract/tableRecords';
import {
  applyCurrencyPattern,
  applySign,
  countMoneyDecimals,
  fixToMaxDecimals,
  formatTimeValue,
  toNumber,
  writeNumber,
} from './formatNumbers';

/**
 * The values equal the property names of the formats that getDefaultFormat returns.
 * `maxDecimalPlaces` is absent here, so the form can't offer it.
 */
export const FORMAT_FIELDS = {
  NAME: 'name',
  FORMAT_TYPE: 'type',
  IS_USE_COMP_DEFAULTS: 'isUseCompDefaults',
  TEXT_ALIGN: 'textAlign',
  THOUSANDS_SEPARATOR: 'thousandsSeparator',
  DECIMAL_SEPARATOR: 'decimalSeparator',
  DECIMAL_PLACES: 'decimalPlaces',
  CURRENCY_SYMBOL: 'currencySymbol',
  NEGATIVE_NUMBER_FORMAT: 'negativeNumberFormat',
  NULL_VALUE: 'nullValue',
  IS_PERCENT: 'isPercent',
  POSITIVE_CURRENCY_FORMAT: 'positiveCurrencyFormat',
  NEGATIVE_CURRENCY_FORMAT: 'negativeCurrencyFormat',
  IS_TIME_DECIMAL: 'isTimeDecimal',
} as const;

export type FormatField = (typeof FORMAT_FIELDS)[keyof typeof FORMAT_FIELDS];

/** A format, and details of the values to which it applies. */
export interface ValueFormat extends MetricFormat {
  /** Whether the value is a percentage already: 25, not 0.25. */
  isPercentAggregation?: boolean;
  /** Whether the value stands in a header or on an axis, without a currency or percent sign. */
  isDimension?: boolean;
}

interface FormatRequest {
  format: MetricFormat;
  /** Whether the format belongs to a chart, which has no alignment. */
  isChart?: boolean;
}

/** The settings that a type of format offers, and how it formats values. */
export interface FormatService {
  /** Returns the settings that the user can change, in the order in which the form shows them. */
  getAvailableFields(request: FormatRequest): FormatField[];
  getDefaultFormat(name?: string, field?: PivotFieldEntry): MetricFormat;
  isValidFormat(format: MetricFormat): boolean;
  format(value: unknown, format: ValueFormat): string;
}

const NUMBER_FIELDS: readonly FormatField[] = [
  'thousandsSeparator',
  'decimalSeparator',
  'decimalPlaces',
  'negativeNumberFormat',
  'nullValue',
];

const EmptyFormatService = createFormatService({
  fields: () => NUMBER_FIELDS,
  defaults: () => ({ type: 'EMPTY', ...readSeparators(), negativeNumberFormat: '-1' }),
  format: (value, { nullValue = '' }) => (value ? String(value) : nullValue),
});

export const NumberFormatService = createFormatService({
  fields: () => NUMBER_FIELDS,
  defaults: () => ({ type: 'NUMBER', ...readSeparators(), negativeNumberFormat: '-1' }),
  format: formatPlainNumber,
});

const MoneyFormatService = createFormatService({
  fields: () => [
    'thousandsSeparator',
    'decimalSeparator',
    'decimalPlaces',
    'currencySymbol',
    'positiveCurrencyFormat',
    'negativeCurrencyFormat',
    'nullValue',
  ],
  defaults: (field) => ({
    type: 'MONEY',
    ...readSeparators(),
    currencySymbol: getCurrencySymbol(field),
    positiveCurrencyFormat: '$1',
    negativeCurrencyFormat: '-$1',
  }),
  // A format that follows the defaults needs no symbol of its own. Any other has to bring one that
  // isn't empty.
  isValid: ({ isUseCompDefaults, currencySymbol }) =>
    isUseCompDefaults === true || Boolean(currencySymbol),
  format(value, format) {
    const number = toNumber(value);
    // Headers and axes get a plain number without a symbol. Values that are no numbers take the
    // same way, and end as `nullValue`.
    if (format.isDimension || Number.isNaN(number)) return formatPlainNumber(value, format);
    // The number of decimals depends on the number too, so it is settled before writing and
    // replaces the format's own setting, which can be -1.
    const decimalPlaces = countMoneyDecimals(number, format);
    return applyCurrencyPattern(writeFixedNumber(number, { ...format, decimalPlaces }), format);
  },
});

const PercentFormatService = createFormatService({
  fields: () => [...NUMBER_FIELDS, 'isPercent'],
  defaults: () => ({
    type: 'PERCENT',
    ...readSeparators(),
    negativeNumberFormat: '-1',
    isPercent: true,
  }),
  format(value, format) {
    const number = toNumber(value);
    if (format.isDimension || Number.isNaN(number)) return formatPlainNumber(value, format);
    // A ratio of 0.25 becomes 25, while an aggregation that yields 25 already stays 25. Decimals
    // are limited after this step, so the limit counts those of the percentage, not of the ratio.
    const percentage = format.isPercentAggregation ? number : number * 100;
    // The percent sign is added first, so the pattern for negative numbers applies to the text
    // including that sign.
    return applySign(
      addPercentSign(writeFixedNumber(percentage, format)),
      format.negativeNumberFormat,
    );
  },
});

const TimeFormatService = createFormatService({
  // The list depends on the edited format: the separator and the number of decimals matter only
  // for decimal time. `isTimeDecimal` comes first in both lists, so it keeps its place when the
  // user switches it.
  fields: ({ isTimeDecimal }) =>
    isTimeDecimal
      ? ['isTimeDecimal', 'decimalSeparator', 'decimalPlaces', 'negativeNumberFormat', 'nullValue']
      : ['isTimeDecimal', 'negativeNumberFormat', 'nullValue'],
  defaults: () => ({
    type: 'TIME',
    isTimeDecimal: Boolean(User.locale?.total_time_decimal),
    decimalSeparator: readSeparators().decimalSeparator,
    negativeNumberFormat: '-1',
  }),
  format: formatTimeValue,
});

const FORMAT_SERVICES: Readonly<Record<string, FormatService>> = {
  NUMBER: NumberFormatService,
  MONEY: MoneyFormatService,
  PERCENT: PercentFormatService,
  TIME: TimeFormatService,
  DATE_STRING: EmptyFormatService,
  STRING: EmptyFormatService,
  DATE: EmptyFormatService,
  EMPTY: EmptyFormatService,
};

/**
 * `Object.hasOwn` ignores inherited names. With `in`, a type such as "constructor" would pass as
 * known.
 */
export const isFormatType = (type: string): type is MetricFormatType =>
  Object.hasOwn(FORMAT_SERVICES, type);

/** Formats without a type, or with an unknown type, leave values as they are. */
export const getFormatService = (type = '') =>
  (isFormatType(type) && FORMAT_SERVICES[type]) || EmptyFormatService;

interface ServiceParts {
  fields(format: MetricFormat): readonly FormatField[];
  /**
   * The type is required, so that getFormatService can find a service for a default format later.
   */
  defaults(field?: PivotFieldEntry): MetricFormat & { type: MetricFormatType };
  /**
   * Without this function, every format counts as valid.
   */
  isValid?(format: MetricFormat): boolean;
  format(value: unknown, format: ValueFormat): string;
}

function createFormatService({ fields, defaults, isValid, format }: ServiceParts): FormatService {
  return {
    getAvailableFields: ({ format: edited, isChart }) => [
      'name',
      'isUseCompDefaults',
      ...fields(edited),
      ...(isChart ? [] : ['textAlign' as const]),
    ],
    // The defaults of the type are spread last, so they win over the common values above them.
    getDefaultFormat: (name, field) => ({
      name,
      isUseCompDefaults: true,
      textAlign: 'right',
      decimalPlaces: -1,
      maxDecimalPlaces: 3,
      nullValue: '',
      ...defaults(field),
    }),
    isValidFormat: isValid ?? (() => true),
    format,
  };
}

function formatPlainNumber(value: unknown, format: MetricFormat) {
  const number = toNumber(value);
  if (Number.isNaN(number)) return format.nullValue ?? '';
  return applySign(writeFixedNumber(number, format), format.negativeNumberFormat);
}

/** If a format has more decimals than the usual maximum, all of them are shown. */
function writeFixedNumber(value: number, format: MetricFormat) {
  const { decimalPlaces = -1, maxDecimalPlaces } = format;
  // With the usual defaults, -1 and 3, at most 3 decimals remain. A format with 5 decimal places
  // gets 5 despite a maximum of 3. If both settings are missing, the result is 0.
  const most = Math.max(decimalPlaces, maxDecimalPlaces ?? 0);
  return writeNumber(fixToMaxDecimals(value, most), format, decimalPlaces);
}

/**
 * An empty thousands separator is kept, as it means no grouping. An empty decimal separator is
 * replaced by a point, as 1.5 would otherwise read as 15.
 */
const readSeparators = () => ({
  thousandsSeparator: User.locale?.group_separator ?? '',
  decimalSeparator: User.locale?.decimal_separator || '.',
});

/** A field can have a currency of its own. Otherwise, it has that of the user's company. */
function getCurrencySymbol(field?: PivotFieldEntry) {
  const { pivotType, pivotObjectId, pivotMetadata, customColumnFormat } = field ?? {};
  // The lookup needs an object's ID and a known pivot type. If either is missing, the currency
  // code below decides.
  const ownPrefix =
    pivotObjectId &&
    PivotTypeRegistry.getInstance()
      .findByType(pivotType)
      ?.getInsightsExplorerPrefix(String(pivotObjectId), pivotMetadata);
  const code = customColumnFormat?.currencyCode || User.locale?.currency_code;
  // The result can be empty. MoneyFormatService accepts that as long as `isUseCompDefaults` is
  // true, as it is in default formats.
  return ownPrefix || getCurrencyCodeOrSymbol(code) || '';
}
