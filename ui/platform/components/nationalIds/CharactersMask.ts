/*
 * Filters and cuts text typed into a field, by the character set and length that the constructor
 * takes from a format. Only `edit` changes text; `complete` and `format` hand it back as it is.
 */
import type { EditedText, TextChange } from '../formControls/masks/Mask';
import type { TextMask } from '../formControls/patterns/HideableInput';
import { NATIONAL_ID_CONSTANTS, NATIONAL_ID_FORMATS } from './nationalIdConstants';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';

/** A text mask that limits the length and the allowed characters. */
export class CharactersMask implements TextMask {
  readonly length: number;
  readonly isNumeric: boolean;
  readonly placeholder: string;
  private readonly others: RegExp;

  constructor(format: NationalIdTypeConfig['format']) {
    const { type, max_length } = format ?? {};
    const { PLACEHOLDER, OTHERS } = NATIONAL_ID_FORMATS[type ?? 'ANY'] ?? NATIONAL_ID_FORMATS.ANY;
    this.length = max_length || NATIONAL_ID_CONSTANTS.DEFAULT_MAX_LENGTH;
    this.isNumeric = type === 'NUMERIC';
    this.placeholder = PLACEHOLDER.repeat(this.length);
    this.others = OTHERS;
  }

  edit({ text, start, end, inserted }: TextChange): EditedText | null {
    // Characters about to be replaced count as room: with a length of 5, typing over positions 1
    // to 3 of "abcde" leaves 5 - 5 + 3 - 1 = 2.
    const room = Math.max(0, this.length - text.length + end - start);
    const piece = inserted.replace(this.others, '').slice(0, room);
    // Refuses the change, so that a forbidden character doesn't delete the selection.
    if (inserted && !piece) return null;
    return { text: text.slice(0, start) + piece + text.slice(end), caret: start + piece.length };
  }

  complete(text: string) {
    return text;
  }

  format(value: string) {
    return value;
  }
}
