import { User } from '@tovu/runtime';
import { isCurrencyMark } from '../../../core/numbers/currencyUtils';
import { findAlike, toPlainNotation } from '../../../core/numbers/numberFormatUtils';
import { toPlainText } from '../../../core/numbers/numberUtils';
import { sanitizeForRegExp } from '../../../core/text/stringUtils';

/** Whether a text in plain notation can be the beginning of a number: "-", "12." and ".5" are that, too. */
export const isTypedNumber = (plain: string) => /^-?\d*\.?\d*$/.test(plain);

/**
 * A minus that isn't allowed can be typed, but nothing behind it: if it were refused, the digits that
 * follow would become another number than the one that was meant.
 */
export const isLoneSign = (plain: string) => plain === '-';

export interface NumberRange {
  min: number;
  max: number;
}

/** Whether a number lies in its range, or may still grow into it while more digits follow. */
export function canReachRange(plain: string, { min, max }: NumberRange, isInFraction: boolean) {
  if (isLoneSign(plain)) return true;
  // "-0." has the value 0, but who types it means less.
  if (min >= 0 && plain.startsWith('-')) return false;
  const value = Number.parseFloat(plain) || 0;
  if (value >= min && value <= max) return true;
  if (isInFraction) {
    const bound = toPlainText(value < min ? min : max);
    return bound.startsWith(plain.replace(/^(-?)\./, '$10.'));
  }
  if (min > 0) return value <= max;
  return max < 0 && value >= min;
}

/** A currency stands at either end of its amount. Behind it, it may be short for a word: "kr.". */
const CURRENCY = /^(-?)([^-\d.,\s]+)\s?|\s?([^-\d.,\s]+\.?)$/;

/**
 * What comes into a number, without its currency. Groups as the user writes them are closed up;
 * others stay, since what groups for one sets the decimals off for another.
 */
export function closeGroups(text: string) {
  const bare =
    text.replace(CURRENCY, (mark, minus = '', before, after) =>
      isCurrencyMark(before ?? after) ? minus : mark,
    ) || text;
  const separator = User.locale?.group_separator;
  if (!separator) return bare;
  const group = findAlike(separator)?.source ?? sanitizeForRegExp(separator);
  const isGrouped = new RegExp(`^-?\\d{1,3}(${group}\\d{3})+(?!\\d|${group})`).test(bare);
  return isGrouped ? bare.replace(new RegExp(group, 'g'), '') : bare;
}

/** Whether a character only groups digits for the user. */
export const isGroupSeparator = (character: string) => toPlainNotation(character) === '';
