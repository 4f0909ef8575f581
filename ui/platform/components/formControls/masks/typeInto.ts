import type { Mask } from './Mask';

/**
 * For tests: does to a text, in which "|" stands for the caret or "[…]" for a selection, what a person
 * does. "<" and ">" are Backspace and Delete, all else is typed or pasted. Null means refused.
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

/** For tests: what becomes of a text that is typed key by key. */
export function typeText(mask: Mask, keys: string, marked = '|') {
  return [...keys].reduce((state, key) => typeInto(mask, state, key) ?? state, marked);
}
