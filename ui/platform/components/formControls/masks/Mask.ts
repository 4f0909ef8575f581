import type { ChangedPiece } from '../../../core/dom/replaceText';
import type { NumberRange } from './typedNumber';

/** What is about to happen to the text of a field. */
export interface TextChange extends ChangedPiece {
  text: string;
  /** A deletion that goes to the left, as Backspace does. */
  isBackward?: boolean;
}

export interface EditedText {
  text: string;
  caret: number;
}

/**
 * Knows what belongs in a field. Whatever comes in, by key, paste, drop or voice, and whatever goes,
 * passes `edit`. Masks hold settings only, so one can be made whenever it is needed.
 */
export interface Mask {
  /** The text after a change, and where the caret stands in it; null refuses the change. */
  edit(change: TextChange): EditedText | null;
  /** What a text becomes when its field is left. */
  complete(text: string): string;
  /** What sets the decimals or the minutes off; the keypad has a key for it. */
  readonly separator?: string;
  readonly fraction?: number;
  readonly negative?: boolean;
  readonly range?: NumberRange;
}
