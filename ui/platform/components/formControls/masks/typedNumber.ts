import { User } from '@tovu/runtime';
import { isCurrencyMark } from '../../../core/numbers/currencyUtils';
import { findAlike, toPlainNotation } from '../../../core/numbers/numberFormatUtils';
import { toPlainText } from '../../../core/numbers/numberUtils';
import { sanitizeForRegExp } from '../../../core/text/stringUtils';

/** Whether a text in plain notation can be the beginning of a number: "-", "12." and ".5" are that, too. */
export const isTypedNumber = (plain: string) => /^-?\d*\.?\d*$/.test(plain);

/**
 * A minus sign can be typed even where it isn't allowed, but no digit after it. If the sign were refused, the
 * digits that follow would become another number than the user means.
 */
export const isLoneSign = (plain: string) => plain === '-';

export interface NumberRange {
  min: number;
  max: number;
}

/** Whether a number is within its range, or can still get there with further digits. */
export function canReachRange(plain: string, { min, max }: NumberRange, isInFraction: boolean) {
  if (isLoneSign(plain)) return true;
  // Without negative numbers, refuses texts such as "-0.", too, although their value is 0.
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

/** A currency stands before or after its amount. After it, the currency can be an abbreviation: "kr.". */
const CURRENCY = /^(-?)([^-\d.,\s]+)\s?|\s?([^-\d.,\s]+\.?)$/;

/**
 * Removes the currency and the user's group separators from an inserted number. Other separators stay, since
 * one user's group separator is another user's decimal separator.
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

/** Whether a character is a group separator in the user's number format. */
export const isGroupSeparator = (character: string) => toPlainNotation(character) === '';
