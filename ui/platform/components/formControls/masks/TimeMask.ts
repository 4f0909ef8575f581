/*
 * Reduces a time to at most four digits and rebuilds the text from them after each insertion, so
 * the colon comes from the layout and not from the typed text. Deletions bypass this and work only
 * at the end of the text. `complete` then pads a partial time to hours and minutes.
 */
import { Config } from '@tovu/runtime';
import { Device } from '../../../core/shell/Device';
import { deleteAtEnd } from './fixedPlaces';
import type { EditedText, Mask, TextChange } from './Mask';
import { fillMinutes } from './typedTime';

/** A time in plain inputs of classic pages, where "am" and "pm" have a separate field. */
export class TimeMask implements Mask {
  constructor(private readonly isAmPm = Boolean(Config.ampm)) {}

  edit(change: TextChange): EditedText | null {
    if (!change.inserted) return deleteAtEnd(change);
    const typed = toDigits(change.inserted);
    const before = toDigits(change.text.slice(0, change.start)) + typed;
    // Once there are four digits, a digit that is typed between others replaces the next one.
    const behind = toDigits(change.text.slice(change.end));
    const after = behind.slice(Math.max(0, before.length + behind.length - 4));
    if (!typed || before.length > 4) return null;
    const text = this.layOut(before + after);
    // Typing 1 in `|12:34` leaves `234` behind the caret, more than the two minute digits, so the
    // colon is counted too: 5 - 3 - 1 puts the caret at 1.
    const isInHours = after.length > text.length - 3;
    return { text, caret: text.length - after.length - (isInHours && after ? 1 : 0) };
  }

  complete(text: string) {
    const [hours = '', minutes = ''] = text.split(':');
    if (!hours) return '';
    const hour = hours.padStart(2, '0');
    return `${this.isAmPm && hour === '00' ? '12' : hour}:${minutes.padEnd(2, '0')}`;
  }

  private layOut(digits: string) {
    const lastHour = this.isAmPm && !Device.mobile ? 12 : 23;
    let [hours, minutes] = [digits.slice(0, 2), digits.slice(2)];
    // A lone digit is tested as tens: 3 counts as 30, so it becomes `03` at once.
    if (Number(hours.padEnd(2, '0')) > lastHour) {
      // The digit that doesn't fit the hour moves to the minutes if they have room: `25` becomes
      // `02:5`.
      if (minutes.length < 2) minutes = hours.slice(1) + minutes;
      hours = `0${hours.charAt(0)}`;
    }
    return minutes ? `${hours}:${fillMinutes(minutes)}` : hours;
  }
}

const toDigits = (text: string) => text.replace(/\D/g, '');
