/*
 * Presses Space on the spans around hidden inputs and reads `aria-checked` after each press. This
 * covers the whole path: the keydown clicks the input, and its change event bubbles to the root,
 * where the box is marked.
 */
import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { serveClassicBoxes } from './classicMarkup';

const root = document.createElement('div');
serveClassicBoxes(root);
afterEach(() => root.remove());

test('boxes of the older site follow the Space key and tell their state', async () => {
  root.innerHTML = `
    <span class="checkbox" tabindex="0"><input type="checkbox" hidden></span>
    <span class="radio" tabindex="0"><input type="radio" name="r" hidden></span>
    <span class="radio" tabindex="0"><input type="radio" name="r" hidden></span>
    <input type="checkbox">`;
  // Focus and `document.getElementsByName`, which finds the other radio button, work only once the
  // root is in the document.
  document.body.append(root);
  const boxes = [...root.querySelectorAll('span')];
  const press = async (index: number) => {
    boxes[index]?.focus();
    await userEvent.keyboard(' ');
    return boxes.map((box) => box.getAttribute('aria-checked'));
  };
  expect(await press(0)).toEqual(['true', null, null]);
  // Choosing a radio button marks its whole group, so the untouched third box goes from null to
  // 'false'.
  expect(await press(1)).toEqual(['true', 'true', 'false']);
  expect(await press(2)).toEqual(['true', 'false', 'true']);
  expect(await press(0)).toEqual(['false', 'false', 'true']);

  // The browser itself toggles this plain checkbox. The script for classic pages mustn't toggle it back.
  const plain = root.querySelector<HTMLInputElement>(':scope > input');
  plain?.focus();
  await userEvent.keyboard(' ');
  // It starts unchecked, so a second toggle would end at false.
  expect(plain?.checked).toBe(true);
});
