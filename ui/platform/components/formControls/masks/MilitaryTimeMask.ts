import { deleteAtEnd, endWith, typeEach } from './fixedPlaces';
import type { EditedText, Mask, TextChange } from './Mask';
import { isLoneSign, type NumberRange } from './typedNumber';
import { fillMinutes, typeInside } from './typedTime';

/** A duration in hours and minutes, which can be longer than a day, or negative. */
export class MilitaryTimeMask implements Mask {
  readonly separator = ':';
  readonly negative: boolean;
  readonly range: NumberRange;

  /** The bounds of the duration are in hours. */
  constructor({ min = Number.NEGATIVE_INFINITY, max = Number.POSITIVE_INFINITY } = {}) {
    this.range = { min, max };
    this.negative = min < 0;
  }

  edit(change: TextChange): EditedText | null {
    return change.inserted ? typeEach(change, this.type) : deleteAtEnd(change);
  }

  /** "8" is eight hours, "1:5" is one hour and fifty minutes, and ":30" is half an hour. */
  complete(text: string) {
    const [, sign = '', hours = '', minutes = ''] = /^(-?)(\d*):?(\d*)$/.exec(text) ?? [];
    if (!hours && !minutes) return '';
    return `${sign}${hours.padStart(2, '0')}:${minutes.padEnd(2, '0')}`;
  }

  private type = (edited: EditedText, character: string): EditedText | null => {
    const { text, caret } = edited;
    if (/^\d$/.test(character)) {
      if (caret < text.length) return typeInside(edited, character, this.isTyped);
      return endWith(this.append(text, character));
    }
    const next = text.slice(0, caret) + character + text.slice(caret);
    return this.isTyped(next) ? { text: next, caret: caret + 1 } : null;
  };

  /** A digit that is too many for the hours begins the minutes. */
  private append(text: string, digit: string) {
    const [hours = '', minutes] = text.split(':');
    const options =
      minutes === undefined
        ? [hours + digit, `${hours}:${fillMinutes(digit)}`]
        : [`${hours}:${fillMinutes(minutes + digit)}`];
    return options.find(this.isTyped) ?? null;
  }

  private isTyped = (text: string) => {
    const [, sign, hours] = /^(-?)(0?\d?|[1-9]\d{1,5})(?::[0-5]?\d?)?$/.exec(text) ?? [];
    if (hours === undefined) return false;
    if (sign && !this.negative) return isLoneSign(text);
    return Number(hours) <= (sign ? -this.range.min : this.range.max);
  };
}
