import { Config } from '@tovu/runtime';
import { formatTime } from '../../../core/dates/dateFormatUtils';
import { deleteAtEnd, endWith, typeEach } from './fixedPlaces';
import type { EditedText, Mask, TextChange } from './Mask';
import {
  type DayHalf,
  getDayHalf,
  joinTime,
  readDayHalf,
  type TypedTime,
  toTimeValue,
  typeInside,
} from './typedTime';

export interface TimeMaskSettings {
  /** Whether the user has a 12-hour clock. */
  isAmPm?: boolean;
}

/** A time of day. The mask assigns digits to hours and minutes. */
export class TimeMask2 implements Mask {
  protected readonly isAmPm: boolean;

  constructor({ isAmPm = Boolean(Config.ampm) }: TimeMaskSettings = {}) {
    this.isAmPm = isAmPm;
  }

  edit(change: TextChange): EditedText | null {
    const { inserted } = change;
    if (!inserted) return deleteAtEnd(change);
    const isWhole = inserted.length > 1 && !/^\d\d$/.test(inserted);
    if (isWhole) return endWith(this.readWhole(inserted) || null);
    return typeEach(change, (edited, character) =>
      edited.caret < edited.text.length
        ? typeInside(edited, character)
        : endWith(this.append(edited.text, character)),
    );
  }

  complete(text: string) {
    return this.write(this.read(text));
  }

  /** Formats a value such as "13:30" for the user's clock, without "am" or "pm". */
  write(value: string) {
    return formatTime(value, this.isAmPm ? 'hh:mm' : 'HH:mm');
  }

  /** Formats a value such as "13:30" for the user's clock, with "am" or "pm" on a 12-hour clock. */
  writeInFull(value: string) {
    return this.isAmPm && value ? `${this.write(value)} ${getDayHalf(value)}` : value;
  }

  /** Converts text to a value. On a 12-hour clock, `half` applies to times without "am" or "pm". */
  read(text: string, half: DayHalf = 'am') {
    const time = this.parse(text);
    if (!time) return '';
    const chosen = this.isAmPm ? this.chooseHalf(time, half) : undefined;
    return toTimeValue({ ...time, half: time.half ?? chosen });
  }

  protected parse(text: string): TypedTime | undefined {
    const [, hours, minutes = '', letter] = /^(\d{1,2}):?(\d*) ?([ap]?)m?$/i.exec(text) ?? [];
    if (!hours) return undefined;
    return {
      hours: Number(hours),
      minutes: Number(minutes.padEnd(2, '0')),
      half: readDayHalf(letter),
    };
  }

  protected chooseHalf(_time: TypedTime, half: DayHalf) {
    return half;
  }

  /** The text with one more character at its end, or null if the character is refused. */
  protected append(text: string, character: string): string | null {
    if (character === ':') return /^\d{1,2}$/.test(text) ? `${text}:` : null;
    if (!/^[\d:]*$/.test(text + character)) return null;
    const [hours = '', minutes] = text.split(':');
    if (minutes === undefined) return this.splitDigits(hours + character);
    if (minutes.length < 2) return joinTime(hours, minutes + character);
    // With a fourth digit, the colon moves behind the second one.
    const digits = hours + minutes + character;
    return digits.length === 4 ? joinTime(digits.slice(0, 2), digits.slice(2)) : null;
  }

  /** Adds a colon as soon as the digits are too many, or their number too large, for the hours. */
  protected splitDigits(digits: string) {
    if (Number(digits) <= 23 && digits.length <= 2) return digits;
    return joinTime(digits.slice(0, -1), digits.slice(-1));
  }

  /** Converts a pasted or spoken time to the user's format. */
  private readWhole(text: string) {
    const [, before = '', letter = ''] = /^([^ap]*)([ap]?)/i.exec(text) ?? [];
    // Skips a date that may stand before the time.
    const [digits] = /\d{1,2}:\d\d/.exec(before) ?? [before];
    const typed = [...digits].reduce((result, next) => this.append(result, next) ?? result, '');
    const time = this.parse(typed + letter);
    if (!time) return '';
    return this.writeInFull(toTimeValue(time));
  }
}
