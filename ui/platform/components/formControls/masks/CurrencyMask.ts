import { User } from '@tovu/runtime';
import { formatNumber, toPlainNotation } from '../../../core/numbers/numberFormatUtils';
import { fnum, pnum } from '../../../core/numbers/userNumbers';
import type { EditedText, Mask, TextChange } from './Mask';
import {
  canReachRange,
  closeGroups,
  isGroupSeparator,
  isTypedNumber,
  type NumberRange,
} from './typedNumber';

/** More than any real amount, with few enough digits to be exact. */
export const MAX_CURRENCY_VALUE = 9e12;
export const MIN_CURRENCY_VALUE = -9e12;

export interface CurrencyMaskSettings {
  decimalLength?: number;
  /** The maximum number of characters in an amount of money, without group separators. */
  maxlength?: number;
  min?: number;
  max?: number;
}

/** An amount of money in the user's number format. Digits are grouped while the user types. */
export class CurrencyMask implements Mask {
  readonly fraction: number;
  readonly negative: boolean;
  readonly range: NumberRange;
  private readonly maxlength: number;

  constructor({
    decimalLength = 2,
    maxlength = Number.POSITIVE_INFINITY,
    min = MIN_CURRENCY_VALUE,
    max = MAX_CURRENCY_VALUE,
  }: CurrencyMaskSettings = {}) {
    this.fraction = Math.min(Math.max(decimalLength, 0), 20);
    this.negative = min < 0;
    this.maxlength = maxlength;
    this.range = { min, max };
  }

  get separator() {
    return User.locale?.decimal_separator || '.';
  }

  edit(change: TextChange): EditedText | null {
    const { text, inserted } = change;
    const { start, end } = inserted ? change : reachDigit(change);
    const before = toPlainNotation(text.slice(0, start));
    const piece = this.beginFraction(closeGroups(inserted), before);
    if ([...piece].some(isGroupSeparator)) return null;
    const left = before + toPlainNotation(piece);
    const right = toPlainNotation(text.slice(end));
    const number = left + right;
    if (!isTypedNumber(number)) return null;

    // Whether amounts outside the range are accepted: pasted ones, and those left by deleting at the end.
    const isFree = inserted ? piece.length > 1 : end === text.length;
    if (!isFree && !this.fits(number, left.includes('.'))) return null;
    const point = number.indexOf('.');
    const cut = point < 0 ? number : number.slice(0, point + 1 + this.fraction);
    const edited = formatNumber(cut.replace(/^(-?)\./, '$10.'));
    return { text: edited, caret: findCaret(edited, right.length - (number.length - cut.length)) };
  }

  complete(text: string) {
    const value = pnum(text);
    return Number.isNaN(value) ? '' : this.toGroupedString(value, true);
  }

  /** Formats a number with group separators, and with all its decimals or a fixed number of them. */
  toGroupedString(value: number | string, isFixed = false, decimals = this.fraction) {
    return isFixed ? fnum(Number(value), true, decimals) : formatNumber(value);
  }

  /** At the beginning of a number, "." and "," are decimal separators, never group separators. */
  private beginFraction(piece: string, before: string) {
    if (before && before !== '-') return piece;
    return piece.replace(/^(-?)[.,](?!\d{3})/, (_match, minus) => minus + this.separator);
  }

  private fits(number: string, isInFraction: boolean) {
    const { length: decimals } = number.split('.')[1] ?? '';
    return (
      decimals <= this.fraction &&
      number.length <= this.maxlength &&
      canReachRange(number, this.range, isInFraction)
    );
  }
}

/** Deleting only a separator also deletes the digit beyond it. */
function reachDigit({ text, start, end, isBackward }: TextChange) {
  if (toPlainNotation(text.slice(start, end))) return { start, end };
  return isBackward ? { start: Math.max(0, start - 1), end } : { start, end: end + 1 };
}

/** The position of the caret with the same number of digits to its right as before. */
function findCaret(text: string, digits: number) {
  let caret = text.length;
  for (let passed = 0; passed < digits; ) {
    caret--;
    if (!isGroupSeparator(text.charAt(caret))) passed++;
  }
  return caret > 0 && isGroupSeparator(text.charAt(caret - 1)) ? caret - 1 : caret;
}
