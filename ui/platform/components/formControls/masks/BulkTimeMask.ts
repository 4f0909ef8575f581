import { Config } from '@tovu/runtime';
import { parseTime24hourToMilliseconds } from '../../../core/dates/dateFormatUtils';
import { hrsToMs, msToFormattedHrs } from '../../../core/dates/decimalHours';
import { isInteger } from '../../../core/numbers/numberUtils';
import type { Mask, TextChange } from './Mask';
import { MilitaryTimeMask } from './MilitaryTimeMask';
import { NumericMask, readTypedNumber } from './NumericMask';

const MINUTE = 60_000;

export interface BulkTimeMaskSettings {
  /** The minimum of the time that users can enter, in hours. `max` is the maximum. */
  min?: number;
  max?: number;
  /** The maximum number of decimals in hours such as "8.5". */
  fraction?: number;
  /** Whether a whole number that is too large for hours becomes minutes, or hours and minutes. */
  isConvertTimeOnComplete?: boolean;
}

/** A number of hours. Users can type "8:30" or "8.5", whatever format the company has for totals. */
export class BulkTimeMask implements Mask {
  readonly separator: string;
  readonly fraction: number;
  readonly negative: boolean;
  private readonly decimal: NumericMask;
  private readonly military: MilitaryTimeMask;
  private readonly isConverting: boolean;

  constructor({
    min,
    max,
    fraction = 2,
    isConvertTimeOnComplete = false,
  }: BulkTimeMaskSettings = {}) {
    this.decimal = new NumericMask({ min, max, fraction });
    this.military = new MilitaryTimeMask({ min, max });
    this.isConverting = isConvertTimeOnComplete;
    this.fraction = fraction;
    this.negative = this.military.negative;
    this.separator = this.choose('').separator;
  }

  edit(change: TextChange) {
    const { text, start, end, inserted } = change;
    if (!inserted) return this.choose(text).edit(change);
    const insert = (from: number, to: number) =>
      this.choose(text.slice(0, from) + inserted + text.slice(to)).edit({
        ...change,
        start: from,
        end: to,
      });
    // A pasted amount that doesn't fit at the caret replaces the whole text.
    return insert(start, end) ?? (inserted.length > 1 ? insert(0, text.length) : null);
  }

  complete(text: string) {
    const value = this.read(text, true);
    return value === null ? '' : String(msToFormattedHrs(value, this.fraction));
  }

  /** The milliseconds that a text represents, or null if the text isn't a time. */
  read(text: string, isFinished = false) {
    const typed = isFinished && this.isConverting ? splitWholeNumber(text) : text;
    if (this.choose(typed) === this.military) {
      return parseTime24hourToMilliseconds(this.military.complete(typed)) ?? null;
    }
    const hours = readTypedNumber(typed);
    if (hours === null) return null;
    const milliseconds = hrsToMs(isFinished ? this.decimal.holdInRange(hours) : hours);
    // Where users see whole minutes, the value is rounded to them: "0.33" is 20 minutes, not 19.8.
    return Config.timeTotal ? milliseconds : Math.round(milliseconds / MINUTE) * MINUTE;
  }

  private choose(text: string) {
    const [sign] = /[.,|:]/.exec(text) ?? [Config.timeTotal ? '.' : ':'];
    return sign === ':' ? this.military : this.decimal;
  }
}

/** Reads "45" as minutes, and "130" as an hour and a half. Smaller numbers are hours. */
function splitWholeNumber(text: string) {
  const amount = Math.abs(Number(text));
  if (!isInteger(text) || amount < 30) return text;
  const isInDigits = amount >= 100 && amount < 2460 && amount % 100 < 60;
  const base = isInDigits ? 100 : 60;
  const minutes = String(amount % base).padStart(2, '0');
  return `${text.startsWith('-') ? '-' : ''}${Math.floor(amount / base)}:${minutes}`;
}
