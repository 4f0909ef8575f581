import { deleteAtEnd, endWith } from './fixedPlaces';
import type { EditedText, Mask, TextChange } from './Mask';

interface Slot {
  accepts: RegExp;
  isUpperCase?: boolean;
}

/** What the characters of a pattern stand for; all others stand for themselves. */
const SLOTS: Record<string, Slot> = {
  '0': { accepts: /^\d$/ },
  a: { accepts: /^[a-z]$/i },
  A: { accepts: /^[a-z]$/i, isUpperCase: true },
  '*': { accepts: /^[a-z\d]$/i },
  '#': { accepts: /^[a-z\d]$/i, isUpperCase: true },
};

/** A text of a fixed shape, such as "000-00-0000". What stands for itself comes without being typed. */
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
      // Of a text that is too long the beginning will do.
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
   * Lays a value over the pattern, whether it brings the characters between its parts or not. One that
   * doesn't fit stays as it is, or its field would look empty.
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

  /** Only digits are typed into it. */
  get isNumeric() {
    return [...this.pattern].every((mark) => mark === '0' || !SLOTS[mark]);
  }

  /** What came without being typed goes along with the character behind it. */
  private dropMarks(edited: EditedText | null) {
    let length = edited?.text.length ?? 0;
    while (length > 0 && !SLOTS[this.pattern.charAt(length - 1)]) length--;
    return edited && endWith(edited.text.slice(0, length));
  }

  /** A whole text may bring what stands for itself, as the 1 of "+1 000 0000". */
  private passMark({ text, caret }: EditedText, character: string): EditedText | null {
    const [marks = ''] = this.pattern.slice(caret).split(/[0aA*#]/, 1);
    const end = caret + marks.indexOf(character) + 1;
    if (end === caret) return null;
    return {
      text: text.slice(0, caret) + this.pattern.slice(caret, end) + text.slice(end),
      caret: end,
    };
  }

  /** Puts a character into the next free place, or over what stands there. */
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
