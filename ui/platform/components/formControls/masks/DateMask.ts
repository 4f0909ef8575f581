import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { deleteAtEnd, typeEach } from './fixedPlaces';
import type { EditedText, Mask, TextChange } from './Mask';

/** A date in plain inputs of classic pages. Users type only digits, and the mask adds the separators. */
export class DateMask implements Mask {
  private readonly pattern: string;

  constructor(pattern = getUserDatePattern()) {
    this.pattern = pattern.toLowerCase();
  }

  edit(change: TextChange): EditedText | null {
    return change.inserted ? typeEach(change, this.type) : deleteAtEnd(change);
  }

  complete(text: string) {
    return text;
  }

  private type = ({ text, caret }: EditedText, digit: string): EditedText | null => {
    const place = caret + this.pattern.slice(caret).search(/[ymd]/);
    if (place < caret || !/^\d$/.test(digit)) return null;
    const left = text.slice(0, place) + this.pattern.slice(Math.min(text.length, place), place);
    const edited = this.correct(left + digit + text.slice(place + 1));
    const isBehindZero = edited.charAt(place) !== digit;
    return { text: edited, caret: Math.min(place + (isBehindZero ? 2 : 1), edited.length) };
  };

  /** Limits month and day to possible values: "4" can only be April, so it becomes "04". */
  private correct(text: string) {
    const month = this.replacePart(text, /mm/, (digits) => holdPart(digits, 12));
    const day = this.replacePart(month, /dd/, (digits) => holdPart(digits, this.getLastDay(month)));
    return this.replacePart(day, /y{4}/, (digits) => digits.replace(/^00\d\d$/, '0001'));
  }

  private getLastDay(text: string) {
    const month = Number(this.getPart(text, /mm/));
    if (!month) return 31;
    const year = this.getPart(text, /y+/);
    const isYearKnown = year.length === 4;
    if (month === 2 && !isYearKnown) return 29;
    const { year: thisYear } = Temporal.Now.plainDateISO();
    return new Temporal.PlainYearMonth(isYearKnown ? Number(year) : thisYear, month).daysInMonth;
  }

  private getPart(text: string, marks: RegExp) {
    const found = marks.exec(this.pattern);
    return found ? text.slice(found.index, found.index + found[0].length) : '';
  }

  private replacePart(text: string, marks: RegExp, correct: (digits: string) => string) {
    const start = marks.exec(this.pattern)?.index ?? 0;
    const part = this.getPart(text, marks);
    return part ? text.slice(0, start) + correct(part) + text.slice(start + part.length) : text;
  }
}

/** Limits two digits to a maximum. A first digit that is too large for two digits gets a leading 0. */
function holdPart(digits: string, most: number) {
  if (digits === '00') return '01';
  return Number(digits.padEnd(2, '0')) > most ? `0${digits.charAt(0)}` : digits;
}
