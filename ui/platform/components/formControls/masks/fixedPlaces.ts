import type { EditedText, TextChange } from './Mask';

/* Helpers for texts whose characters have fixed positions, such as times and identity numbers. */

/** Deletes only at a text's end. Elsewhere, a deletion would change the meaning of what follows. */
export function deleteAtEnd({ text, start, end }: TextChange): EditedText | null {
  return end === text.length ? endWith(text.slice(0, start)) : null;
}

/** Types one character after the other in the place of the selection; null when one is refused. */
export function typeEach(
  { text, start, end, inserted }: TextChange,
  type: (edited: EditedText, character: string) => EditedText | null,
) {
  let edited: EditedText | null = { text: text.slice(0, start) + text.slice(end), caret: start };
  for (const character of inserted) edited = edited && type(edited, character);
  return edited;
}

/** A text with the caret at its end, or null for a refused text. */
export const endWith = (text: string | null): EditedText | null =>
  text === null ? null : { text, caret: text.length };
