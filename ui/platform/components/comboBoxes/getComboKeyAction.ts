import { KEY_CODES } from '../../core/UiConstants';

interface ComboState {
  isListShown: boolean;
  /** The row on which the arrow keys stand; -1 for none. */
  highlighted: number;
  /** The row on which the arrow keys begin. */
  first: number;
  last: number;
  hasText: boolean;
  /** The text is typed to find an option, and has found some or still may. */
  isSearch: boolean;
  /** One of the rows must be meant by it. */
  isClear: boolean;
  /** The text isn't that of the choice. */
  canRestore: boolean;
  /** The rows don't fit the newest text yet. */
  isWaiting: boolean;
  /** The arrow keys go to the first match once it comes. */
  isEarly: boolean;
}

/**
 * `moveTo` is a row. "wait" moves to the first match once it is there. After "settle" the key does what it
 * does in any field, such as to submit a form.
 */
type ComboKeyAction =
  { moveTo: number } | 'open' | 'close' | 'restore' | 'pick' | 'settle' | 'wait';

const { UP_ARROW, DOWN_ARROW, ESCAPE, ENTER, SPACE } = KEY_CODES;

/** What a key means to a combobox; nothing for one that belongs to the text. */
export function getComboKeyAction(
  key: number,
  { isListShown, highlighted, first, last, hasText, ...state }: ComboState,
): ComboKeyAction | undefined {
  if (key === DOWN_ARROW) {
    if (!isListShown) return 'open';
    // Whoever presses the key again means what is there already, such as the entry to browse.
    if (state.isWaiting && highlighted < 0 && !state.isEarly) return 'wait';
    return { moveTo: highlighted < 0 ? first : Math.min(highlighted + 1, last) };
  }
  if (key === UP_ARROW) {
    return highlighted === 0 ? 'close' : { moveTo: Math.max(highlighted - 1, -1) };
  }
  if (key === ESCAPE) return isListShown || state.canRestore ? 'restore' : undefined;
  if (key === ENTER && highlighted < 0) {
    if (state.isWaiting && (state.isEarly || state.isSearch)) return 'wait';
    // Whoever sees matches means one of them, and isn't done with the form yet.
    if (!isListShown || !state.isSearch) return 'settle';
    return state.isClear ? 'pick' : { moveTo: first };
  }
  if (key === ENTER) return 'pick';
  if (key !== SPACE) return undefined;
  if (highlighted >= 0) return 'pick';
  // A blank alone would find nothing.
  return isListShown || hasText ? undefined : { moveTo: -1 };
}
