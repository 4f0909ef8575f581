export type TextField = HTMLInputElement | HTMLTextAreaElement;

/** What a text has in the place of a piece of another one. */
export interface ChangedPiece {
  /** The first character that went, and the one behind the last. */
  start: number;
  end: number;
  inserted: string;
}

/**
 * Gives a field another text as if it had been typed: React hears of it, and the browser can undo
 * it, which writing `value` would put an end to. Only the piece that differs is replaced.
 */
export function replaceText(field: TextField, text: string, caret = text.length) {
  const { start, end, inserted } = findChangedPiece(field.value, text, caret);
  // A field that is being left would take the focus back.
  const hasFocus = field === document.activeElement;
  if (start !== end || inserted) {
    const canType = hasFocus && !field.readOnly && !field.disabled;
    if (canType) field.setSelectionRange(start, end);
    const command = inserted ? 'insertText' : 'delete';
    if (!canType || !document.execCommand(command, false, inserted)) writeValue(field, text);
  }
  if (hasFocus) field.setSelectionRange(caret, caret);
}

/** What changed from one text to the next, whose caret tells equal characters apart. */
export function findChangedPiece(before: string, after: string, caret: number): ChangedPiece {
  const most = Math.min(before.length, after.length);
  let kept = 0;
  while (
    kept < Math.min(most, after.length - caret) &&
    before.at(-kept - 1) === after.at(-kept - 1)
  )
    kept++;
  if (isSecondHalf(before, before.length - kept)) kept--;
  let start = 0;
  while (start < most - kept && before[start] === after[start]) start++;
  if (isSecondHalf(before, start) || isSecondHalf(after, start)) start--;
  return { start, end: before.length - kept, inserted: after.slice(start, after.length - kept) };
}

/** Emojis are pairs, of which many share a half; a half alone is no character. */
const isSecondHalf = (text: string, place: number) =>
  place > 0 && /[\uDC00-\uDFFF]/.test(text.charAt(place));

function writeValue(field: TextField, text: string) {
  // React keeps a setter of its own at the element, and takes what goes through it for its own doing.
  const prototype = field instanceof HTMLInputElement ? HTMLInputElement : HTMLTextAreaElement;
  Object.getOwnPropertyDescriptor(prototype.prototype, 'value')?.set?.call(field, text);
  field.dispatchEvent(new InputEvent('input', { bubbles: true }));
}
