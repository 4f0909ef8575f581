import type { ChangedPiece } from '../../../core/dom/replaceText';
import type { NumberRange } from './typedNumber';

/** A change that is about to happen to the text of a field. */
export interface TextChange extends ChangedPiece {
  text: string;
  /** Whether a deletion goes to the left, as with Backspace. */
  isBackward?: boolean;
}

export interface EditedText {
  text: string;
  caret: number;
}

/**
 * Defines which text a field accepts. All changes go through `edit`, whether they come by key, paste, drop or
 * voice. Masks contain only settings, so a mask can be created whenever it is needed.
 */
export interface Mask {
  /** The text after a change with the caret's position in it, or null to refuse the change. */
  edit(change: TextChange): EditedText | null;
  /** Completes the text when the field is left. */
  complete(text: string): string;
  /** The character before decimals or minutes. The keypad has a key for it. */
  readonly separator?: string;
  readonly fraction?: number;
  readonly negative?: boolean;
  readonly range?: NumberRange;
}
