import type { KeyboardEvent } from 'react';
import { foldCase } from '../../core/text/stringUtils';

/** How long, in ms, letters belong to one word. */
const PAUSE = 1000;

let typed = '';
let lastTime = 0;

/**
 * Goes to the entry of an open select that begins with what is typed. The browser's own search
 * would take a blank for a choice, and doesn't find "Zürich" by "zu".
 */
export function searchByLetters(event: KeyboardEvent) {
  const { key, target, ctrlKey, altKey, metaKey, timeStamp } = event;
  // These end the search, and the next one may come soon, in another select.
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
  // The same letter again goes on to the next entry with it.
  const isRepeated = typed.length > 1 && [...typed].every((letter) => letter === typed[0]);
  const start = typed.length === 1 || isRepeated ? current + 1 : current;
  const inOrder = [...options.slice(start), ...options.slice(0, start)];
  const find = (text: string) =>
    inOrder.find((option) => !option.disabled && fold(option.text).startsWith(text));
  (find(typed) ?? (isRepeated ? find(typed.charAt(0)) : undefined))?.focus();
}

const fold = (text: string) => foldCase(text.normalize('NFD').replace(/\p{M}/gu, ''));
