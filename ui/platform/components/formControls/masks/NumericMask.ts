import { Config } from '@tovu/runtime';
import { roundToText, toPlainText } from '../../../core/numbers/numberUtils';
import type { EditedText, Mask, TextChange } from './Mask';
import {
  canReachRange,
  closeGroups,
  isLoneSign,
  isTypedNumber,
  type NumberRange,
} from './typedNumber';

export interface NumericMaskSettings {
  negative?: boolean;
  /** The count of decimals: exactly as many when it is fixed, any otherwise, but none for 0. */
  fraction?: number;
  isFixedFraction?: boolean;
  /** What sets the decimals off when the field is left; any of the usual signs can be typed. */
  separator?: string;
  min?: number;
  max?: number;
  maxlength?: number;
  /** Any number can be typed; one outside the bounds goes to the nearest when the field is left. */
  isRangeHeldLate?: boolean;
}

/** A number that isn't grouped. */
export class NumericMask implements Mask {
  readonly separator: string;
  readonly fraction: number;
  readonly negative: boolean;
  readonly range: NumberRange;
  private readonly isFixedFraction: boolean;
  private readonly maxlength: number;
  private readonly isRangeHeldLate: boolean;

  constructor({
    negative = true,
    fraction = 2,
    isFixedFraction = true,
    separator = Config.separator || '.',
    min = Number.NEGATIVE_INFINITY,
    max = Number.POSITIVE_INFINITY,
    maxlength = Number.POSITIVE_INFINITY,
    isRangeHeldLate = false,
  }: NumericMaskSettings = {}) {
    this.separator = separator;
    this.fraction = fraction;
    this.negative = negative && min < 0;
    this.range = { min, max };
    this.isFixedFraction = isFixedFraction;
    this.maxlength = maxlength;
    this.isRangeHeldLate = isRangeHeldLate;
  }

  edit({ text, start, end, inserted }: TextChange): EditedText | null {
    const left = text.slice(0, start) + closeGroups(inserted);
    const edited = { text: left + text.slice(end), caret: left.length };
    // The last digits can always go; what is left without one in the middle must do as a number.
    const isRight = inserted
      ? this.canBeTyped(edited.text, hasDecimalSign(left))
      : end === text.length || this.isInRange(readTypedNumber(edited.text));
    return isRight ? edited : null;
  }

  complete(text: string) {
    const value = readTypedNumber(text);
    return value === null ? '' : this.write(this.holdInRange(value));
  }

  holdInRange(value: number) {
    return Math.min(Math.max(value, this.range.min), this.range.max);
  }

  write(value: number | string) {
    const isRounded = this.isFixedFraction && typeof value === 'number';
    const text = isRounded ? roundToText(value, this.fraction) : toPlainText(value);
    return text.replace('.', () => this.separator);
  }

  private canBeTyped(text: string, isInFraction: boolean) {
    const number = toPlainNumber(text);
    const [, decimals] = number.split('.');
    const most = this.isFixedFraction ? this.fraction : Number.POSITIVE_INFINITY;
    return (
      isTypedNumber(number) &&
      text.length <= this.maxlength &&
      (this.negative || !number.startsWith('-') || (isLoneSign(number) && this.maxlength > 1)) &&
      (decimals === undefined || (this.fraction > 0 && decimals.length <= most)) &&
      (this.isRangeHeldLate || canReachRange(number, this.range, isInFraction))
    );
  }

  private isInRange(value: number | null) {
    const { min, max } = this.range;
    return value === null || this.isRangeHeldLate || (value >= min && value <= max);
  }
}

/** The number that a text without groups begins with, whichever sign sets its decimals off. */
export function readTypedNumber(text: string) {
  const value = Number.parseFloat(toPlainNumber(text));
  return Number.isNaN(value) ? null : value;
}

const DECIMAL_SIGN = /[.,|]/;
const hasDecimalSign = (text: string) => DECIMAL_SIGN.test(text);
const toPlainNumber = (text: string) => text.replace(DECIMAL_SIGN, '.');
