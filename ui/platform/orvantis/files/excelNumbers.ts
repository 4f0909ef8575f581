import type { CellObject } from 'write-excel-file/browser';
import { addPercentSign } from '../../core/numbers/numberFormatUtils';
import { toPlainText } from '../../core/numbers/numberUtils';
import type { MetricFormat } from '../contract/tableRecords';
import {
  countMoneyDecimals,
  fixToMaxDecimals,
  orderCurrencyPattern,
} from '../formats/formatNumbers';
import type { ValueFormat } from '../formats/formatServices';

const DAY_HOURS = 24;
/** Spreadsheets know no more. */
const MAX_DECIMALS = 15;

/**
 * How numbers of a format stand in a spreadsheet: they can be added up, and read as on the page, but
 * with the separators of the spreadsheet's own user.
 */
export function getNumberWriter(
  format: ValueFormat | undefined,
  /** Some of its numbers are. */
  isBelowZero: boolean,
): (value: number) => CellObject {
  const write = (value: number, pattern: string): CellObject => ({
    type: Number,
    value,
    format: pattern,
  });
  if (!format) return (value) => ({ type: Number, value });
  switch (format.type) {
    case 'MONEY':
      return (value) => {
        const decimalPlaces = countMoneyDecimals(value, format);
        const digits = writeDigits(value, { ...format, decimalPlaces });
        return write(value, writeMoneyPattern(format, digits));
      };
    case 'PERCENT':
      return (value) => {
        const share = format.isPercentAggregation ? value / 100 : value;
        return write(share, writeSigns(format, writePercent(writeDigits(share * 100, format))));
      };
    case 'TIME': {
      // Spreadsheets show no time below 0.
      const isDecimal = format.isTimeDecimal || isBelowZero;
      const { decimalPlaces = -1 } = format;
      const hours = { ...format, decimalPlaces: decimalPlaces < 0 ? 2 : decimalPlaces };
      return (value) =>
        isDecimal
          ? write(value, writeSigns(hours, writeDigits(value, hours)))
          : write(value / DAY_HOURS, '[h]:mm');
    }
    default:
      return (value) => write(value, writeSigns(format, writeDigits(value, format)));
  }
}

/** Without a fixed number of decimals, as many as this value has on the page. */
function writeDigits(value: number, format: MetricFormat) {
  const { decimalPlaces = -1, maxDecimalPlaces = 0, thousandsSeparator } = format;
  const shown = toPlainText(Number(fixToMaxDecimals(value, maxDecimalPlaces)));
  const decimals = decimalPlaces < 0 ? (shown.split('.')[1]?.length ?? 0) : decimalPlaces;
  const whole = thousandsSeparator ? '#,##0' : '0';
  return decimals ? `${whole}.${'0'.repeat(Math.min(decimals, MAX_DECIMALS))}` : whole;
}

/** In a spreadsheet's pattern a blank of the language is written as it stands. */
const writePercent = (digits: string) => addPercentSign(digits).replace(/\s/, '\\$&');

const writeSigns = ({ negativeNumberFormat = '-1' }: MetricFormat, digits: string) =>
  `${digits};${fillPattern(negativeNumberFormat, digits)}`;

function writeMoneyPattern(format: MetricFormat, digits: string) {
  const {
    positiveCurrencyFormat = '$1',
    negativeCurrencyFormat = '-$1',
    currencySymbol = '',
  } = format;
  return [positiveCurrencyFormat, negativeCurrencyFormat]
    .map((pattern) => fillPattern(orderCurrencyPattern(pattern, format), digits, currencySymbol))
    .join(';');
}

/** "1" stands for the number and "$" for the currency; all else is written as it stands. */
const fillPattern = (pattern: string, digits: string, currency = '') =>
  Array.from(pattern, (sign) => {
    if (sign === '1') return digits;
    return Array.from(sign === '$' ? currency : sign, (letter) => `\\${letter}`).join('');
  }).join('');
