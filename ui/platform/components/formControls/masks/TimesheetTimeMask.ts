import { User } from '@tovu/runtime';
import { formatTime } from '../../../core/dates/dateFormatUtils';
import { TimeMask2, type TimeMaskSettings } from './TimeMask2';
import {
  type DayHalf,
  isTypedTime,
  joinTime,
  readDayHalf,
  type TypedTime,
  toTimeValue,
} from './typedTime';

/** A time in a timesheet. Users can also type "930a", or decimal hours such as "5.5p". */
export class TimesheetTimeMask extends TimeMask2 {
  private readonly startTime: string;

  /** `startTime` is when the shift began. */
  constructor({ startTime, ...settings }: TimeMaskSettings & { startTime?: string | null } = {}) {
    super(settings);
    this.startTime = formatTime(startTime, 'HH:mm');
  }

  protected override parse(text: string): TypedTime | undefined {
    const decimal = /^(\d{1,2})[.,](\d{0,2})([ap]?)$/i.exec(text);
    if (!decimal) return super.parse(text);
    const [, hours, hundredths = '', letter] = decimal;
    const minutes = Math.floor((Number(hundredths.padEnd(2, '0')) * 60) / 100);
    return { hours: Number(hours), minutes, half: readDayHalf(letter) };
  }

  /** If the shift began in the morning, "12" is noon, and times before its start are in the afternoon. */
  protected override chooseHalf({ hours, minutes }: TypedTime, half: DayHalf) {
    if (this.startTime >= '12') return half;
    const isBeforeStart = toTimeValue({ hours, minutes, half: 'am' }) < this.startTime;
    return hours === 12 || isBeforeStart ? 'pm' : half;
  }

  protected override append(text: string, character: string) {
    const isHalf = this.isAmPm && /^[ap]$/i.test(character);
    const isDecimal = character === (User.locale?.decimal_separator || '.') || /[.,]/.test(text);
    if (!isHalf && !isDecimal) return super.append(text, character);
    return isTypedTime(text + character) ? text + character : null;
  }

  /** "130" is half past one: the colon moves on when a fourth digit follows. */
  protected override splitDigits(digits: string) {
    if (digits.length <= 2 && Number(digits) <= 24) return digits;
    const length = digits.length === 3 && Number(digits.slice(1)) >= 60 ? 2 : 1;
    return joinTime(digits.slice(0, length), digits.slice(length));
  }
}
