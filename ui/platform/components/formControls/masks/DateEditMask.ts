import { getUserDatePattern } from '../../../core/dates/dateFormatUtils';
import { formatPattern, readDate } from '../../../core/dates/datePatterns';
import { DATE_FORMAT } from '../../../core/UiConstants';
import type { EditedText, Mask, TextChange } from './Mask';

const EMPTY = '_';

/** A date in the user's pattern. Digits that are still missing stand as "_" in their places. */
export class DateEditMask implements Mask {
  readonly separator: string;
  private readonly pattern: string;

  constructor(pattern = getUserDatePattern()) {
    this.pattern = pattern.toLowerCase();
    this.separator = /[^ymd]/.exec(this.pattern)?.[0] ?? '';
  }

  edit({ text, start, end, inserted, isBackward }: TextChange): EditedText {
    const cleared = this.fill(text, start, end);
    if (!inserted) return finish({ text: cleared, caret: isBackward ? start : end });
    // Dates of web pages and tables may be in the order of the service.
    const date = /^\d{4}-\d\d-\d\d/.test(inserted) ? readDate(inserted, DATE_FORMAT) : undefined;
    if (date) {
      const whole = formatPattern(date, this.pattern.toUpperCase());
      return { text: whole, caret: whole.length };
    }
    const characters = [...inserted];
    return finish(characters.reduce(this.type, { text: cleared, caret: start }));
  }

  complete(text: string) {
    return text;
  }

  /** The whole pattern with the digits of a text, but for those of a piece. */
  private fill(text: string, start: number, end: number) {
    const marks = [...this.pattern].map((mark, place) => {
      if (mark === this.separator) return mark;
      const isKept = /\d/.test(text.charAt(place)) && (place < start || place >= end);
      return isKept ? text.charAt(place) : EMPTY;
    });
    return marks.join('');
  }

  private type = (edited: EditedText, character: string): EditedText => {
    const { text, caret } = edited;
    if (/^[-./]$/.test(character) || character === this.separator) return this.endPart(edited);
    const place = /\d/.test(character) ? this.pattern.slice(caret).search(/[ymd]/) + caret : -1;
    if (place < caret) return edited;
    return { text: text.slice(0, place) + character + text.slice(place + 1), caret: place + 1 };
  };

  /** A separator makes "5" of a day or month "05", and leads on to the next part. */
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

/** Without any digit there is no date, and the placeholder tells the pattern. */
function finish({ text, caret }: EditedText): EditedText {
  const shown = /\d/.test(text) ? text : '';
  return { text: shown, caret: Math.min(caret, shown.length) };
}
