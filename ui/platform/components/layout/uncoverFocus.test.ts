/*
 * Checks in a real browser that focused elements are scrolled clear of sticky bars, and that the
 * page doesn't move when it shouldn't. The tests share one scrolling element, which each fills
 * anew and which is removed after each test. Visibility is judged by hit testing, so an element
 * under a bar counts as covered even if it is within the scrolled area.
 */
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { focusWithoutScroll } from '../../core/scrolling/focusWithoutScroll';
import { uncoverFocus } from './uncoverFocus';

const scroller = document.createElement('div');
// Adds listeners to the document that are never removed, so it runs once for all tests.
beforeAll(uncoverFocus);
afterEach(() => scroller.remove());

test.each([
  ['forwards', false],
  ['backwards', true],
])('what gets the focus comes out from below what sticks: %s', async (_, shift) => {
  const rows = Array.from(
    { length: 30 },
    (_, row) =>
      `<p><label for="row${row}">Row</label><br><button id="row${row}">${row}</button></p>`,
  );
  scroller.innerHTML = `
    <header style="position: sticky; z-index: 1; top: 0; height: 50px; background: #fff">Hours</header>
    ${rows.join('')}
    <footer style="position: sticky; bottom: 0; height: 60px; background: #fff">1 of 3</footer>`;
  scroller.style.cssText = 'height: 240px; overflow: auto';
  document.body.append(scroller);
  const buttons = [...scroller.querySelectorAll('button')];
  if (shift) buttons.reverse();
  buttons[0]?.focus();
  // The bars leave 240 - 50 - 60 = 130 px free, so eleven steps are enough to force scrolling.
  for (const button of buttons.slice(1, 12)) {
    await userEvent.tab({ shift });
    expect(document.activeElement).toBe(button);
    await vi.waitFor(() => {
      const { left, top, bottom } = button.getBoundingClientRect();
      // Probes one pixel inside the top and bottom edges, so a partly covered button fails as
      // well.
      const seen = [top + 1, bottom - 1].map((y) => document.elementFromPoint(left + 3, y));
      expect(seen).toEqual([button, button]);
      const label = button.labels[0]?.getBoundingClientRect() ?? new DOMRect();
      expect(document.elementFromPoint(label.left + 3, label.top + 3)).toBe(button.labels[0]);
    });
  }
});

test('the page stays where it is for a button that sticks to its edge below a toast', async () => {
  scroller.innerHTML = `
    <div style="height: 2000px">Hours</div>
    <footer style="position: sticky; bottom: 0"><button>Clock in</button></footer>
    <div class="c-toast" style="position: fixed; bottom: 0; width: 100%; height: 90px"></div>`;
  scroller.style.cssText = 'position: fixed; inset: 0; overflow: auto';
  document.body.append(scroller);
  scroller.scrollTop = 100;
  // Keeps the browser from scrolling by itself, so that any movement would come from
  // `uncoverFocus`.
  scroller.querySelector('button')?.focus({ preventScroll: true });
  // Outlasts the second pass, which comes 250 ms after the focus.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(scroller.scrollTop).toBe(100);
});

test('the page stays where it is when a button far down gets the focus without scrolling', async () => {
  scroller.innerHTML = '<div style="height: 2000px">Requests</div><button>Next page</button>';
  scroller.style.cssText = 'position: fixed; inset: 0; overflow: auto';
  document.body.append(scroller);
  // This button isn't stuck to an edge, so it is the check of `isFocusedWithoutScroll` that keeps
  // the page at 0.
  focusWithoutScroll(scroller.querySelector('button'));
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect(scroller.scrollTop).toBe(0);
});
