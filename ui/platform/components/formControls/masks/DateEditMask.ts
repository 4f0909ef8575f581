import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { formatPattern, readDate } from '../../../core/dates/datePatterns';
import { chooseCentury, readWrittenDate } from '../../../core/dates/writtenDates';
import type { EditedText, Mask, TextChange } from './Mask';

const EMPTY = '_';

/** A date in the user's format. Digits that are still missing are shown as "_". */
export class DateEditMask implements Mask {
  readonly separator: string;
  private readonly pattern: string;

  /** `latest` is the last possible day, such as "2027-03-15". It determines the century of a short year. */
  constructor(
    pattern = getUserDatePattern(),
    private readonly latest?: string,
  ) {
    this.pattern = pattern.toLowerCase();
    this.separator = /[^ymd]/.exec(this.pattern)?.[0] ?? '';
  }

  edit({ text, start, end, inserted, isBackward }: TextChange): EditedText | null {
    const cleared = this.fill(text, start, end);
    if (!inserted) return finish({ text: cleared, caret: isBackward ? start : end });
    const { latest } = this;
    const pattern = this.pattern.toUpperCase();
    // Reads a pasted date, which may have another format.
    const date = inserted.length > 1 ? readWrittenDate(inserted, { pattern, latest }) : undefined;
    if (date) {
      const whole = formatPattern(date, pattern);
      return { text: whole, caret: whole.length };
    }
    const typed = [...inserted].reduce(this.type, { text: cleared, caret: start });
    // A letter doesn't delete the selected digits.
    return start < end && typed.text === cleared ? null : finish(typed);
  }

  /** Completes a date, whose year can be typed with two digits. */
  complete(text: string) {
    const pattern = this.pattern.toUpperCase();
    const short = pattern.replace('YYYY', 'YY');
    const date = readDate(text.replace(EMPTY + EMPTY, ''), short, { strict: true });
    return date ? formatPattern(chooseCentury(date, text, this.latest), pattern) : text;
  }

  /** The pattern with the digits of a text, except for those between `start` and `end`. */
  private fill(text: string, start: number, end: number) {
    const marks = [...this.pattern].map((mark, place) => {
      if (mark === this.separator) return mark;
      const isKept = /\d/.test(text.charAt(place)) && (place < start || place >= end);
      return isKept ? text.charAt(place) : EMPTY;
    });
    return marks.join('');
  }

  private type = (edited: EditedText, character: string): EditedText => {
    if (/^[-./]$/.test(character) || character === this.separator) return this.endPart(edited);
    const { text } = edited;
    // With the caret at the end, where a click beside the text sets it, typing fills the missing digits.
    const gap = edited.caret === text.length ? /\D*$/ : /_*$/;
    const caret = text.slice(0, edited.caret).search(gap);
    const place = /\d/.test(character) ? this.pattern.slice(caret).search(/[ymd]/) + caret : -1;
    if (place < caret) return edited;
    return { text: text.slice(0, place) + character + text.slice(place + 1), caret: place + 1 };
  };

  /** A separator completes a day or month "5" to "05", and moves the caret to the next part. */
  private endPart(edited: EditedText): EditedText {
    const { text, caret } = edited;
    const part = [...this.pattern.matchAll(/y+|m+|d+/g)].find(
      ({ 0: marks, index }) => caret > index && caret <= index + marks.length,
    );
    if (!part) return edited;
    const end = part.index + part[0].length;
    const digits = text.slice(part.index, caret);
    if (!/^\d+$/.test(digits) || /\d/.test(text.slice(caret, end))) return edited;
    return {
      text: text.slice(0, part.index) + digits.padStart(part[0].length, '0') + text.slice(end),
      caret: end + this.separator.length,
    };
  }
}

/** Without any digit, the text is empty, so that the placeholder shows the format. */
function finish({ text, caret }: EditedText): EditedText {
  const shown = /\d/.test(text) ? text : '';
  return { text: shown, caret: Math.min(caret, shown.length) };
}
