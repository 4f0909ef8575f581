import { type ChangedPiece, findChangedPiece, replaceText } from '../../../core/dom/replaceText';
import { InputCaret } from '../inputs/InputCaret';
import type { EditedText, Mask, TextChange } from './Mask';

/** The texts that a mask has let stand in a field: where undo and redo may lead. */
const accepted = new WeakMap<HTMLInputElement, Set<string>>();

/**
 * Lets a mask decide on all that happens to the text of a field, in whatever way it comes; returns
 * what ends that. `onComposed` gets the text that an input method leaves behind.
 */
export function maskField(
  field: HTMLInputElement,
  getMask: () => Mask,
  onComposed?: (text: string) => void,
) {
  const caret = new InputCaret();
  /** The text before a change that couldn't be stopped, until the mask has had its say. */
  let unchecked: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isWriting = false;
  const acceptedTexts = accepted.get(field) ?? new Set();
  accepted.set(field, acceptedTexts);
  /** The newest of them. */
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

  /** Goes on to a text that the mask has let stand: between two of them lies what it refused. */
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
    // The browser selects the piece that it has put back.
    field.setSelectionRange(field.selectionEnd, field.selectionEnd);
  };

  const handleBeforeInput = (event: InputEvent) => {
    if (isWriting || event.inputType.startsWith('history')) return;
    if (!event.isComposing) checkAfterwards();
    if (unchecked === undefined) accept();
    if (!event.cancelable) {
      unchecked ??= field.value;
      return;
    }
    const change = readChange(field, event);
    if (!change) return;
    event.preventDefault();
    const edited = getMask().edit(change);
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
    // Nothing announces what a browser or an extension fills in. The attribute has the text before.
    const { value, defaultValue: text } = field;
    check(text, { start: 0, end: text.length, inserted: value });
  };
  const stopWaiting = () => clearTimeout(timer);
  const waitForEnd = () => {
    // The browser still places the caret.
    timer = setTimeout(checkAfterwards);
  };

  const listeners = {
    beforeinput: handleBeforeInput,
    input: handleInput,
    compositionstart: stopWaiting,
    compositionend: waitForEnd,
    // Enter may follow at once, and submit the form.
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

/** What an event is about to do to the text; nothing when it concerns something else. */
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
  // A masked text is one word and one line.
  const isOne = inputType.startsWith('deleteContent');
  if (isBackward) return start ? { ...change, start: isOne ? start - 1 : 0 } : undefined;
  return end < text.length ? { ...change, end: isOne ? end + 1 : text.length } : undefined;
}

/**
 * Asian input methods give wide digits and letters, web pages the minus sign of mathematics, and tables
 * blanks around what is copied.
 */
function toPlainCharacters(text: string) {
  const plain = text.normalize('NFKC').replace(/[−ー]/g, '-');
  return plain.trim() || plain;
}
