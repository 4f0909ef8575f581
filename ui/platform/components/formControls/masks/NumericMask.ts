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
  /** The number of decimals. If `isFixedFraction` is false, 0 allows none, and any other value allows all. */
  fraction?: number;
  isFixedFraction?: boolean;
  /** The decimal separator after the field was left. While typing, any usual separator is accepted. */
  separator?: string;
  min?: number;
  max?: number;
  maxlength?: number;
  /** Whether numbers outside the range can be typed. They are corrected when the field is left. */
  isRangeHeldLate?: boolean;
}

/** A number without group separators. */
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
    // Digits at the end can always be deleted. Elsewhere, the remaining number has to be in range.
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

/** The number at the beginning of a text without group separators, with any usual decimal separator. */
export function readTypedNumber(text: string) {
  const value = Number.parseFloat(toPlainNumber(text));
  return Number.isNaN(value) ? null : value;
}

const DECIMAL_SIGN = /[.,|]/;
const hasDecimalSign = (text: string) => DECIMAL_SIGN.test(text);
const toPlainNumber = (text: string) => text.replace(DECIMAL_SIGN, '.');
