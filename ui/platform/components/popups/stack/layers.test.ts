/*
 * Checks which layer gets a press of Escape, with real focus and keys in a browser. The tests open
 * layers that hold one input each, move the focus and count the calls of `onEscape`. Layers left
 * open would stay in the list that `layers.ts` shares between tests, so each test's clean-ups
 * close them.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { openLayer } from './layers';

let cleanUps: (() => void)[] = [];
afterEach(() => {
  for (const cleanUp of cleanUps) cleanUp();
  cleanUps = [];
});

function addPlace(name: string) {
  const element = document.createElement('div');
  element.innerHTML = `<input aria-label="${name}" />`;
  document.body.append(element);
  cleanUps.push(() => element.remove());
  return element;
}

function open(name: string, isForOwnKeysOnly = false) {
  const element = addPlace(name);
  const onEscape = vi.fn(() => close());
  const close = openLayer({ element, onEscape, isForOwnKeysOnly });
  // May run after Escape has closed the layer, since closing a second time does nothing.
  cleanUps.push(close);
  return { element, onEscape, close, focus: () => element.querySelector('input')?.focus() };
}

test('one Escape reaches one layer: the innermost that the focus belongs to', async () => {
  const page = addPlace('page');
  const below = open('popup below', true);
  const above = open('popup above', true);
  const menu = open('menu');
  const pressed = () => [below, above, menu].map(({ onEscape }) => onEscape.mock.calls.length);

  // The focus is in `above`, but `menu` lies higher and isn't limited to its own keys, so it gets
  // the key and closes.
  above.focus();
  await userEvent.keyboard('{Escape}');
  expect(pressed()).toEqual([0, 0, 1]);
  // Both remaining layers want only their own keys, so Escape on the page reaches neither.
  page.querySelector('input')?.focus();
  await userEvent.keyboard('{Escape}');
  expect(pressed()).toEqual([0, 0, 1]);
  below.focus();
  await userEvent.keyboard('{Escape}');
  expect(pressed()).toEqual([1, 0, 1]);
  // Without a focused element the key goes to the body, and then even `above` accepts it.
  (document.activeElement as HTMLElement).blur();
  await userEvent.keyboard('{Escape}');
  expect(pressed()).toEqual([1, 1, 1]);
});

test('a layer that closes itself, or a field that uses the key, leaves nothing for the next', async () => {
  const popup = open('popup', true);
  const menu = open('menu');
  // `menu` is chosen before this listener closes it, so the key ends there instead of passing to
  // `popup`.
  menu.element.addEventListener('keydown', () => menu.close(), { once: true });
  menu.focus();
  await userEvent.keyboard('{Escape}');
  expect(popup.onEscape).not.toHaveBeenCalled();

  popup.focus();
  popup.element.addEventListener('keydown', (event) => event.preventDefault(), { once: true });
  await userEvent.keyboard('{Escape}');
  expect(popup.onEscape).not.toHaveBeenCalled();
  await userEvent.keyboard('{Escape}');
  expect(popup.onEscape).toHaveBeenCalledOnce();
});
