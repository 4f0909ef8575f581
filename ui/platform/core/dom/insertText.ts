import { replaceText } from './replaceText';

/** In the place of the selection, as if it had been typed. */
export function insertText(field: HTMLTextAreaElement, text: string) {
  if (!text || field.readOnly) return;
  const { value, selectionStart: start, selectionEnd: end } = field;
  const inserted = text.replace(/\r\n?/g, '\n');
  replaceText(field, value.slice(0, start) + inserted + value.slice(end), start + inserted.length);
}
