import type { Mask } from './Mask';

/**
 * For tests: applies a user's input to a text, in which "|" is the caret, or "[…]" the selection. "<" and ">"
 * are Backspace and Delete, everything else is typed or pasted. Null if refused.
 */
export function typeInto(mask: Mask, marked: string, input: string) {
  const text = marked.replace(/[|[\]]/g, '');
  const start = marked.search(/[|[]/);
  const end = marked.includes(']') ? marked.indexOf(']') - 1 : start;
  const isDeletion = /^[<>]$/.test(input);
  const edited = mask.edit({
    text,
    start: input === '<' && start === end ? start - 1 : start,
    end: input === '>' && start === end ? end + 1 : end,
    inserted: isDeletion ? '' : input,
    isBackward: input === '<',
  });
  return edited && `${edited.text.slice(0, edited.caret)}|${edited.text.slice(edited.caret)}`;
}

/** For tests: types the keys one by one. Returns the text with "|" at the caret. */
export function typeText(mask: Mask, keys: string, marked = '|') {
  return [...keys].reduce((state, key) => typeInto(mask, state, key) ?? state, marked);
}
