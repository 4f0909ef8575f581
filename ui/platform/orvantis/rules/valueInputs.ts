import { localize } from '@tovu/i18n';
import type { ValueFormat } from '../formats/formatServices';
import { MetricFormatService } from '../formats/MetricFormatService';
import './texts';

export const VALUE_INPUT_LIMITS = {
  MIN: 0,
  MAX: 999_999_999.99,
  MILLISECONDS_IN_HOUR: 3_600_000,
} as const;

const PERIODS = {
  day: 'employee.day',
  week: 'employee.shortWEEK',
  month: 'employee.month',
  quarter: 'employee.quarter',
  year: 'employee.shortYEAR',
};

/** The periods for the conditions "last", "current" and "next". */
export const getPeriodOptions = () =>
  Object.entries(PERIODS).map(([value, key]) => ({ label: localize(key), value }));

/** The type of input for a condition's value. */
export type ValueInput =
  | { kind: 'text' | 'date' | 'period' }
  | { kind: 'duration'; placeholder: string }
  | {
      kind: 'number';
      decimalPlaces: number;
      /** Whether the input always shows all decimal places, even if they are zeros. */
      isFixed: boolean;
      decimalSeparator: string;
      /** Whether the value is a fraction: the user enters 12.5, but 0.125 is stored. */
      isFraction?: boolean;
    };

interface AskedValue {
  /** The data type of the field or metric, see `FILTER_DATA_TYPES`. */
  dataType?: string;
  condition?: string;
  formatSettings?: ValueFormat;
  isFixedFraction?: boolean;
}

export function getValueInput({
  dataType = 'empty',
  condition = '',
  formatSettings = {},
  isFixedFraction = true,
}: AskedValue): ValueInput {
  if (dataType === 'string') return { kind: 'text' };
  if (dataType === 'date string') {
    return { kind: ['last', 'current', 'next'].includes(condition) ? 'period' : 'date' };
  }
  const format = MetricFormatService.incorporateDefaultSettings(formatSettings);
  const { decimalPlaces = -1, maxDecimalPlaces = 0, decimalSeparator = '.' } = format;
  // Counts, such as the 10 of "top 10", and parts of dates, such as years, are whole numbers.
  if (condition === 'top' || condition === 'bottom' || dataType === 'date') {
    return { kind: 'number', decimalPlaces: 0, isFixed: true, decimalSeparator };
  }
  if (dataType === 'time') {
    const placeholder = format.isTimeDecimal ? `HH${decimalSeparator}00` : 'HH:mm';
    return { kind: 'duration', placeholder };
  }
  return {
    kind: 'number',
    decimalPlaces: decimalPlaces < 0 ? maxDecimalPlaces : decimalPlaces,
    isFixed: isFixedFraction || decimalPlaces >= 0,
    decimalSeparator,
    isFraction: dataType === 'percent' && Boolean(format.isPercent) && !format.isPercentAggregation,
  };
}

/** Converts a stored value for its input: hours to milliseconds, a fraction to a percentage. */
export function toShownValue<Value>(value: Value, input: ValueInput) {
  if (typeof value !== 'number' || !value) return value;
  if (input.kind === 'duration') {
    return Math.round(value * VALUE_INPUT_LIMITS.MILLISECONDS_IN_HOUR);
  }
  return isFraction(input) ? cutBinaryRest(value * 100) : value;
}

/** Converts the value of an input to the stored value. */
export function toKeptValue<Value>(shown: Value, input: ValueInput) {
  if (typeof shown !== 'number' || !shown) return shown;
  if (input.kind === 'duration') return shown / VALUE_INPUT_LIMITS.MILLISECONDS_IN_HOUR;
  return isFraction(input) ? cutBinaryRest(shown / 100) : shown;
}

const isFraction = (input: ValueInput) => input.kind === 'number' && input.isFraction;

/** Removes rounding errors: 0.07 * 100 is 7.000000000000001. */
const cutBinaryRest = (value: number) => Number(value.toPrecision(14));
