export type TextField = HTMLInputElement | HTMLTextAreaElement;

/** The piece in which two texts differ. */
export interface ChangedPiece {
  /** The range in the old text that is replaced; `end` is exclusive. */
  start: number;
  end: number;
  inserted: string;
}

/**
 * Changes a field's text as if the user had typed it: React gets an event, and the browser can undo the
 * change, which setting `value` would prevent. Only the piece that differs is replaced.
 */
export function replaceText(field: TextField, text: string, caret = text.length) {
  const { start, end, inserted } = findChangedPiece(field.value, text, caret);
  // Sets the selection only if the field has the focus, since this would focus it otherwise.
  const hasFocus = field === document.activeElement;
  if (start !== end || inserted) {
    const canType = hasFocus && !field.readOnly && !field.disabled;
    if (canType) field.setSelectionRange(start, end);
    const command = inserted ? 'insertText' : 'delete';
    if (!canType || !document.execCommand(command, false, inserted)) writeValue(field, text);
  }
  if (hasFocus) field.setSelectionRange(caret, caret);
}

/** The piece that changed between two texts. The caret of the new text decides between repeated characters. */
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

/** Whether the position would split an emoji, which is two characters long in JavaScript. */
const isSecondHalf = (text: string, place: number) =>
  place > 0 && /[\uDC00-\uDFFF]/.test(text.charAt(place));

function writeValue(field: TextField, text: string) {
  // Uses the browser's own `value` setter, since React ignores changes through the one that it adds.
  const prototype = field instanceof HTMLInputElement ? HTMLInputElement : HTMLTextAreaElement;
  Object.getOwnPropertyDescriptor(prototype.prototype, 'value')?.set?.call(field, text);
  field.dispatchEvent(new InputEvent('input', { bubbles: true }));
}
