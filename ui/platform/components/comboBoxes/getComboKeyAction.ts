import { KEY_CODES } from '../../core/UiConstants';

interface ComboState {
  isListShown: boolean;
  /** The index of the highlighted row in the combobox's list, or -1. */
  highlighted: number;
  /** The index of the row at which the arrow keys start in the combobox's list. */
  first: number;
  last: number;
  hasText: boolean;
  /** Whether the user has typed a text to find an option, and the text has matches or may still get some. */
  isSearch: boolean;
  /** Whether the typed text can only mean one of the options. */
  isClear: boolean;
  /** Whether the text differs from the selected option's, so that Escape can restore the selection. */
  canRestore: boolean;
  /** Whether the options still belong to an earlier typed text. */
  isWaiting: boolean;
  /** Whether the first match will be highlighted as soon as it is loaded. */
  isEarly: boolean;
}

/**
 * `moveTo` is the index of a row. "wait" highlights the first match once it is loaded. "settle" confirms the
 * text, and leaves the key its usual function, such as submitting a form.
 */
type ComboKeyAction =
  { moveTo: number } | 'open' | 'close' | 'restore' | 'pick' | 'settle' | 'wait';

const { UP_ARROW, DOWN_ARROW, ESCAPE, ENTER, SPACE } = KEY_CODES;

/** What a key does in a combobox. `undefined` if the key keeps its usual function in the text field. */
export function getComboKeyAction(
  key: number,
  { isListShown, highlighted, first, last, hasText, ...state }: ComboState,
): ComboKeyAction | undefined {
  if (key === DOWN_ARROW) {
    if (!isListShown) return 'open';
    // During a search, the Down key first waits for results. The next press moves to "Browse…".
    if (state.isWaiting && highlighted < 0 && !state.isEarly) return 'wait';
    return { moveTo: highlighted < 0 ? first : Math.min(highlighted + 1, last) };
  }
  if (key === UP_ARROW) {
    return highlighted === 0 ? 'close' : { moveTo: Math.max(highlighted - 1, -1) };
  }
  if (key === ESCAPE) return isListShown || state.canRestore ? 'restore' : undefined;
  if (key === ENTER && highlighted < 0) {
    if (state.isWaiting && (state.isEarly || state.isSearch)) return 'wait';
    // Confirms the typed text, unless the list shows matches, of which the user wants to select one.
    if (!isListShown || !state.isSearch) return 'settle';
    return state.isClear ? 'pick' : { moveTo: first };
  }
  if (key === ENTER) return 'pick';
  if (key !== SPACE) return undefined;
  if (highlighted >= 0) return 'pick';
  // A blank would find nothing in an empty field whose list is closed, so it is ignored.
  return isListShown || hasText ? undefined : { moveTo: -1 };
}
