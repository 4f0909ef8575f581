import { KEY_CODES } from '../../core/UiConstants';

interface ComboState {
  isListShown: boolean;
  /** The row on which the arrow keys stand; -1 for none. */
  highlighted: number;
  /** The row on which the arrow keys begin. */
  first: number;
  last: number;
  hasText: boolean;
}

/** `moveTo` is a row. After "settle" the key does what it does in any field, such as to submit a form. */
type ComboKeyAction = { moveTo: number } | 'open' | 'close' | 'pick' | 'settle';

const { UP_ARROW, DOWN_ARROW, ESCAPE, ENTER, SPACE } = KEY_CODES;

/** What a key means to a combobox; nothing for one that belongs to the text. */
export function getComboKeyAction(
  key: number,
  { isListShown, highlighted, first, last, hasText }: ComboState,
): ComboKeyAction | undefined {
  if (key === DOWN_ARROW) {
    if (!isListShown) return 'open';
    return { moveTo: highlighted < 0 ? first : Math.min(highlighted + 1, last) };
  }
  if (key === UP_ARROW) {
    return highlighted === 0 ? 'close' : { moveTo: Math.max(highlighted - 1, -1) };
  }
  if (key === ESCAPE) return isListShown ? 'close' : undefined;
  if (key === ENTER) return highlighted >= 0 ? 'pick' : 'settle';
  if (key !== SPACE) return undefined;
  if (highlighted >= 0) return 'pick';
  // A blank alone would find nothing.
  return isListShown || hasText ? undefined : { moveTo: -1 };
}
