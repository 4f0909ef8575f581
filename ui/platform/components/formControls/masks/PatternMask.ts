import { deleteAtEnd, endWith } from './fixedPlaces';
import type { EditedText, Mask, TextChange } from './Mask';

interface Slot {
  accepts: RegExp;
  isUpperCase?: boolean;
}

/** The placeholders that a pattern can contain. All other characters are fixed. */
const SLOTS: Record<string, Slot> = {
  '0': { accepts: /^\d$/ },
  a: { accepts: /^[a-z]$/i },
  A: { accepts: /^[a-z]$/i, isUpperCase: true },
  '*': { accepts: /^[a-z\d]$/i },
  '#': { accepts: /^[a-z\d]$/i, isUpperCase: true },
};

/** A text with a fixed format, such as "000-00-0000". The mask adds the fixed characters. */
export class PatternMask implements Mask {
  private readonly pattern: string;

  constructor(pattern?: string) {
    if (typeof pattern !== 'string') {
      throw new Error('pattern is not defined (please, check data-mask-pattern attribute)');
    }
    this.pattern = pattern;
  }

  edit(change: TextChange): EditedText | null {
    const { text, start, end, inserted } = change;
    if (!inserted) return this.dropMarks(deleteAtEnd(change));
    const isAtEnd = end === text.length;
    const isPasted = inserted.length > 1;
    const characters = isPasted ? inserted.replace(/[^a-z\d]/gi, '') : inserted;
    let edited: EditedText | null = { text: isAtEnd ? text.slice(0, start) : text, caret: start };
    for (const character of characters) {
      // If a pasted text is too long, only its beginning is used.
      if (isPasted && edited.caret >= this.pattern.length && edited.caret > start) break;
      edited = (isPasted && this.passMark(edited, character)) || this.type(edited, character);
      if (!edited) return null;
    }
    return characters ? edited : null;
  }

  complete(text: string) {
    return text;
  }

  /**
   * Formats a value with the pattern, whether the value contains the fixed characters or not. A value that
   * doesn't fit stays as it is, since its field would look empty otherwise.
   */
  format(value: string) {
    let text = '';
    let rest = value;
    while (rest && text.length < this.pattern.length) {
      const mark = this.pattern.charAt(text.length);
      const [first = ''] = rest;
      const slot = SLOTS[mark];
      if (slot && !slot.accepts.test(first)) return value;
      text += slot ? first : mark;
      if (slot || first === mark) rest = rest.slice(1);
    }
    return rest ? value : text;
  }

  get length() {
    return this.pattern.length;
  }

  /** Whether users can type only digits. */
  get isNumeric() {
    return [...this.pattern].every((mark) => mark === '0' || !SLOTS[mark]);
  }

  /** Deleting a character also deletes the fixed characters before it. */
  private dropMarks(edited: EditedText | null) {
    let length = edited?.text.length ?? 0;
    while (length > 0 && !SLOTS[this.pattern.charAt(length - 1)]) length--;
    return edited && endWith(edited.text.slice(0, length));
  }

  /** A pasted text may contain the pattern's fixed characters, such as the 1 of "+1 000 0000". */
  private passMark({ text, caret }: EditedText, character: string): EditedText | null {
    const [marks = ''] = this.pattern.slice(caret).split(/[0aA*#]/, 1);
    const end = caret + marks.indexOf(character) + 1;
    if (end === caret) return null;
    return {
      text: text.slice(0, caret) + this.pattern.slice(caret, end) + text.slice(end),
      caret: end,
    };
  }

  /** Types a character at the next placeholder, replacing any character there. */
  private type({ text, caret }: EditedText, character: string): EditedText | null {
    let place = caret;
    while (place < this.pattern.length && !SLOTS[this.pattern.charAt(place)]) place++;
    const slot = SLOTS[this.pattern.charAt(place)];
    if (!slot?.accepts.test(character)) return null;
    const fitted = slot.isUpperCase ? character.toUpperCase() : character.toLowerCase();
    const left = text.slice(0, place) + this.pattern.slice(Math.min(text.length, place), place);
    return { text: left + fitted + text.slice(place + 1), caret: place + 1 };
  }
}
