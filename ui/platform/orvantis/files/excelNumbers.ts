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
/** Spreadsheets support no more decimals. */
const MAX_DECIMALS = 15;

/**
 * Returns a function that writes numbers as spreadsheet cells. Spreadsheets can add them up, and show them as
 * the pivot explorer does, but with the separators of the spreadsheet's user.
 */
export function getNumberWriter(
  format: ValueFormat | undefined,
  /** Whether some of the numbers are negative. */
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
      // If some times are negative, all are written as decimals: spreadsheets can't show negative times.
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

/** The pattern for a spreadsheet cell's digits, with as many decimals as the pivot explorer shows. */
function writeDigits(value: number, format: MetricFormat) {
  const { decimalPlaces = -1, maxDecimalPlaces = 0, thousandsSeparator } = format;
  const shown = toPlainText(Number(fixToMaxDecimals(value, maxDecimalPlaces)));
  const decimals = decimalPlaces < 0 ? (shown.split('.')[1]?.length ?? 0) : decimalPlaces;
  const whole = thousandsSeparator ? '#,##0' : '0';
  return decimals ? `${whole}.${'0'.repeat(Math.min(decimals, MAX_DECIMALS))}` : whole;
}

/** Some languages have a space before the percent sign, which has to be escaped in the pattern. */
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

/** Replaces "1" with the number and "$" with the currency. All other characters are escaped. */
const fillPattern = (pattern: string, digits: string, currency = '') =>
  Array.from(pattern, (sign) => {
    if (sign === '1') return digits;
    return Array.from(sign === '$' ? currency : sign, (letter) => `\\${letter}`).join('');
  }).join('');
