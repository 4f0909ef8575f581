import { type ChangedPiece, findChangedPiece, replaceText } from '../../../core/dom/replaceText';
import { InputCaret } from '../inputs/InputCaret';
import type { EditedText, Mask, TextChange } from './Mask';

/** The texts that a mask has accepted in each field. Undo and redo stop only at these. */
const accepted = new WeakMap<HTMLInputElement, Set<string>>();

interface MaskFieldOptions {
  /** Called with the text that an input method leaves in the field. */
  onComposed?: (text: string) => void;
  /** Whether the user has typed something since the field was focused. */
  isTyping?: () => boolean;
}

/** Lets a mask control all changes to the text of a field. Returns the cleanup. */
export function maskField(
  field: HTMLInputElement,
  getMask: () => Mask,
  { onComposed, isTyping = () => true }: MaskFieldOptions = {},
) {
  const caret = new InputCaret();
  /** The text before a change that couldn't be prevented, until the mask has checked the change. */
  let unchecked: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWriting = false;
  const acceptedTexts = accepted.get(field) ?? new Set();
  accepted.set(field, acceptedTexts);
  /** The latest text that the mask has accepted in the field. */
  let lastText = field.value;
  const accept = () => {
    lastText = field.value;
    acceptedTexts.add(lastText);
  };

  const write = (edited: EditedText) => {
    isWriting = true;
    replaceText(field, edited.text, edited.caret);
    isWriting = false;
    accept();
    if (field === document.activeElement) caret.setCaret(field, edited.caret);
  };

  /** Has the mask decide on a change that has already happened. */
  const check = (text: string, piece: ChangedPiece) => {
    acceptedTexts.add(text);
    const inserted = toPlainCharacters(piece.inserted);
    write(getMask().edit({ ...piece, text, inserted }) ?? { text, caret: piece.end });
  };
  const checkAfterwards = () => {
    clearTimeout(timer);
    if (unchecked === undefined) return;
    const text = unchecked;
    unchecked = undefined;
    const { value, selectionEnd } = field;
    if (text !== value) check(text, findChangedPiece(text, value, selectionEnd ?? value.length));
    onComposed?.(field.value);
  };

  /** Continues undo or redo to an accepted text, past the texts that the mask has refused. */
  const finishHistoryStep = (command: string) => {
    isWriting = true;
    let text: string | undefined;
    while (!acceptedTexts.has(field.value) && field.value !== text) {
      text = field.value;
      document.execCommand(command);
    }
    isWriting = false;
    if (acceptedTexts.has(field.value)) accept();
    else write({ text: lastText, caret: lastText.length });
    // Removes the selection, since the browser selects the text that it has restored.
    field.setSelectionRange(field.selectionEnd, field.selectionEnd);
  };

  const handleBeforeInput = (event: InputEvent) => {
    if (isWriting || event.inputType.startsWith('history')) return;
    // Chromium also announces keys that won't change a read-only field. Those of the page's keypad do.
    if (field.readOnly && event.isTrusted) return;
    if (!event.isComposing) checkAfterwards();
    if (unchecked === undefined) accept();
    if (!event.cancelable) {
      unchecked ??= field.value;
      return;
    }
    const change = readChange(field, event);
    if (!change) return;
    event.preventDefault();
    const edited = editOrReplace(getMask(), change, isTyping());
    if (edited) write(edited);
    else if (event.inputType.startsWith('deleteContent')) field.select();
  };

  const handleInput = (event: Event) => {
    const { inputType, isComposing } = event as InputEvent;
    if (isWriting || isComposing) return;
    if (inputType?.startsWith('history')) {
      finishHistoryStep(inputType === 'historyRedo' ? 'redo' : 'undo');
      return;
    }
    if (unchecked !== undefined) {
      checkAfterwards();
      return;
    }
    // Text from the browser or an extension comes without "beforeinput". `defaultValue` is the old text.
    const { value, defaultValue: text } = field;
    check(text, { start: 0, end: text.length, inserted: value });
  };
  const stopWaiting = () => clearTimeout(timer);
  const waitForEnd = () => {
    // Checks the text later, since the browser sets the caret only after this event.
    timer = setTimeout(checkAfterwards);
  };

  const listeners = {
    beforeinput: handleBeforeInput,
    input: handleInput,
    compositionstart: stopWaiting,
    compositionend: waitForEnd,
    // Checks the text before each key acts, since Enter may submit the form.
    keydown: (event: KeyboardEvent) => event.isComposing || checkAfterwards(),
    blur: checkAfterwards,
  };
  for (const [name, listener] of Object.entries(listeners)) {
    field.addEventListener(name, listener as EventListener);
  }
  return () => {
    stopWaiting();
    caret.dispose();
    for (const [name, listener] of Object.entries(listeners)) {
      field.removeEventListener(name, listener as EventListener);
    }
  };
}

/**
 * The text after a change. What doesn't fit behind a full text, such as a digit after "12:30", replaces the text
 * if the user hasn't just typed it.
 */
function editOrReplace(mask: Mask, change: TextChange, isTyping: boolean) {
  const { text, start, inserted } = change;
  const edited = mask.edit(change);
  const isRefused = !edited || edited.text === text;
  const isReplaced = isRefused && inserted && start === text.length && !isTyping;
  return isReplaced ? mask.edit({ ...change, start: 0 }) : edited;
}

/** The change that an event is about to make, or `undefined` if it doesn't change the text. */
function readChange(field: HTMLInputElement, event: InputEvent): TextChange | undefined {
  const { value: text, selectionStart, selectionEnd } = field;
  const { inputType } = event;
  const start = selectionStart ?? text.length;
  const end = selectionEnd ?? text.length;
  if (inputType.startsWith('insert')) {
    const inserted = toPlainCharacters(event.data ?? event.dataTransfer?.getData('text') ?? '');
    return inserted ? { text, start, end, inserted } : undefined;
  }
  if (!inputType.startsWith('delete')) return undefined;
  const isBackward = inputType.endsWith('Backward');
  const change = { text, start, end, inserted: '', isBackward };
  if (start !== end) return change;
  // Whether one character is deleted, not a whole word. A masked value, such as a date, counts as one word,
  // so all text on that side of the caret is deleted.
  const isOne = inputType.startsWith('deleteContent');
  if (isBackward) return start ? { ...change, start: isOne ? start - 1 : 0 } : undefined;
  return end < text.length ? { ...change, end: isOne ? end + 1 : text.length } : undefined;
}

/**
 * Replaces wide digits and letters of Asian input methods, and the mathematical minus sign of web pages.
 * Removes the blanks around text that was copied from tables.
 */
function toPlainCharacters(text: string) {
  const plain = text.normalize('NFKC').replace(/[−ー]/g, '-');
  return plain.trim() || plain;
}
