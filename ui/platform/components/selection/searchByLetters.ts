import type { KeyboardEvent } from 'react';
import { foldCase } from '../../core/text/stringUtils';

/** After this pause between two keys, in ms, a new search in the select's options begins. */
const PAUSE = 1000;

let typed = '';
let lastTime = 0;

/**
 * Focuses the option of an open select that begins with the typed text. The browser's own search would take a
 * space as a selection, and doesn't find "Zürich" by "zu".
 */
export function searchByLetters(event: KeyboardEvent) {
  const { key, target, ctrlKey, altKey, metaKey, timeStamp } = event;
  // These keys end the search. The next search may begin soon, in another select.
  if (['Enter', 'Escape', 'Tab'].includes(key)) typed = '';
  if (!(target instanceof HTMLOptionElement) || key.length !== 1) return;
  if (ctrlKey || altKey || metaKey) return;
  if (timeStamp - lastTime > PAUSE) typed = '';
  if (key === ' ' && !typed) return;

  event.preventDefault();
  lastTime = timeStamp;
  typed += fold(key);
  const options = [...(target.closest('select')?.options ?? [])];
  const current = options.indexOf(target);
  // Whether the same letter was typed again, which focuses the next option that begins with it.
  const isRepeated = typed.length > 1 && [...typed].every((letter) => letter === typed[0]);
  const start = typed.length === 1 || isRepeated ? current + 1 : current;
  const inOrder = [...options.slice(start), ...options.slice(0, start)];
  const find = (text: string) =>
    inOrder.find((option) => !option.disabled && fold(option.text).startsWith(text));
  (find(typed) ?? (isRepeated ? find(typed.charAt(0)) : undefined))?.focus();
}

const fold = (text: string) => foldCase(text.normalize('NFD').replace(/\p{M}/gu, ''));
