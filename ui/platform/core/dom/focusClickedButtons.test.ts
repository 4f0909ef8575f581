/*
 * Plays presses and clicks on a button and looks at which element has the focus while the button's
 * own click handler runs.
 */
import { expect, test } from 'vitest';
import { focusClickedButtons } from './focusClickedButtons';

test('a clicked button has the focus when it acts, unless its press was to leave the focus alone', () => {
  focusClickedButtons();
  document.body.innerHTML = '<div tabindex="-1"><button>Open</button><input></div>';
  const [around, button, field] = document.querySelectorAll<HTMLElement>('div, button, input');
  const press = (event: Event) => event.preventDefault();
  let focused: Element | null = null;
  button?.addEventListener('click', () => {
    focused = document.activeElement;
  });
  // Dispatches the events by hand, since a real click would focus the button in this browser.
  const click = (detail: number) => {
    const options = { bubbles: true, cancelable: true, detail };
    button?.dispatchEvent(new MouseEvent('mousedown', options));
    button?.dispatchEvent(new MouseEvent('click', options));
    return focused;
  };

  // The focus moves to the button only from an element around it, and only for a real click:
  // `detail` 0 counts as keyboard or script, and the field doesn't contain the button.
  around?.focus();
  expect(click(1)).toBe(button);
  around?.focus();
  expect(click(0)).toBe(around);
  field?.focus();
  expect(click(1)).toBe(field);
  // This handler runs on the button before the event bubbles up to the window, where
  // `defaultPrevented` is read.
  button?.addEventListener('mousedown', press);
  around?.focus();
  expect(click(1)).toBe(around);
});
