import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { uncoverFocus } from './uncoverFocus';

const scroller = document.createElement('div');
beforeAll(uncoverFocus);
afterEach(() => scroller.remove());

test.each([
  ['forwards', false],
  ['backwards', true],
])('what gets the focus comes out from below what sticks: %s', async (_, shift) => {
  const rows = Array.from({ length: 30 }, (_, row) => `<p><button>Row ${row}</button></p>`);
  scroller.innerHTML = `
    <header style="position: sticky; z-index: 1; top: 0; height: 50px; background: #fff">Hours</header>
    ${rows.join('')}
    <footer style="position: sticky; bottom: 0; height: 60px; background: #fff">1 of 3</footer>`;
  scroller.style.cssText = 'height: 240px; overflow: auto';
  document.body.append(scroller);
  const buttons = [...scroller.querySelectorAll('button')];
  if (shift) buttons.reverse();
  buttons[0]?.focus();
  for (const button of buttons.slice(1, 12)) {
    await userEvent.tab({ shift });
    expect(document.activeElement).toBe(button);
    await vi.waitFor(() => {
      const { left, top, bottom } = button.getBoundingClientRect();
      const seen = [top + 1, bottom - 1].map((y) => document.elementFromPoint(left + 3, y));
      expect(seen).toEqual([button, button]);
    });
  }
});
