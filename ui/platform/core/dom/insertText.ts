import { replaceText } from './replaceText';

/** Inserts text in place of the selection, as if the user had typed it. */
export function insertText(field: HTMLTextAreaElement, text: string) {
  if (!text || field.readOnly) return;
  const { value, selectionStart: start, selectionEnd: end } = field;
  const inserted = text.replace(/\r\n?/g, '\n');
  replaceText(field, value.slice(0, start) + inserted + value.slice(end), start + inserted.length);
}
