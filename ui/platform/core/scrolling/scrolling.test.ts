/*
 * Checks scrolling in a real browser, since the results depend on layout, frames and the window's
 * size. Most tests take the box that is written anew into the body before each of them, scroll it
 * directly or through Scroll, and then read positions or the calls that a ScrollObserver made. No
 * common clean-up follows, so each test disposes its observers and restores its mocks and the
 * window's size itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { findScrollParent, getScrollParent } from './getScrollParent';
import { miniHeader } from './miniHeader';
import { Scroll, scrollIntoViewAnimated } from './Scroll';
import { ScrollObserver } from './ScrollObserver';
import type { ScrollEasing } from './scrollEasings';
import { getOffsetTop, isElementInView } from './scrollGeometry';

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** A box 100 px high without a CSS position, whose content is 1000 px high, with an item at 300 px. */
beforeEach(() => {
  // The item's offsetParent is the wrapper with the relative position, not the box, so its
  // offsetTop would be 0. The expected 300 px come out only when rectangles are compared, and only
  // when the 3 px border is left out.
  document.body.innerHTML = `
    <div id="_layout"><div id="box" style="height: 100px; overflow: auto; border: 3px solid">
      <div style="height: 300px"></div>
      <div style="position: relative"><p id="item" style="height: 20px; margin: 0"></p></div>
      <div style="height: 680px"></div>
    </div></div>`;
});

function get(id: string) {
  const element = document.getElementById(id);
  if (!element) throw new Error(`No ${id}`);
  return element;
}

test('the direction is steady: a turn counts after 10 px, or at once from the bottom', async () => {
  const box = get('box');
  const reports: string[] = [];
  const note = (name: string) => () => {
    reports.push(name);
  };
  const observer = ScrollObserver.for({ container: box })
    .onScrollUp(note('up'))
    .onScrollDown(note('down'))
    .onScrollBottom(note('bottom'));
  // Waits two frames, as the browser sends the scroll event with a later frame and not at the
  // assignment. Reports of earlier steps are cleared first.
  const scrollTo = async (top: number) => {
    reports.length = 0;
    box.scrollTop = top;
    await nextFrame();
    await nextFrame();
    return reports.join();
  };
  expect(await scrollTo(3)).toBe('down');
  expect(await scrollTo(50)).toBe('down');
  // Going from 50 back to 40 is exactly 10 px and doesn't count as a turn yet; 39 is 11 px away
  // and does. After that, 38 is reported at once, as the direction stays the same.
  expect(await scrollTo(40)).toBe('');
  expect(await scrollTo(39)).toBe('up');
  expect(await scrollTo(38)).toBe('up');
  // The browser limits 1000 to the largest offset, 900, since 100 of the 1000 px are visible. From
  // that bottom, 2 px upwards are enough for a turn.
  expect(await scrollTo(1000)).toBe('down,bottom');
  expect(await scrollTo(box.scrollTop - 2)).toBe('up');
  observer.dispose();
  expect(await scrollTo(0)).toBe('');
});

test('a newer scroll calls off what the listeners had scheduled', async () => {
  const box = get('box');
  const cancel = vi.fn();
  const listener = vi.fn(() => cancel);
  const observer = ScrollObserver.for({ container: box }).onScroll(listener);
  // The frames in between keep the two positions apart; without them the browser would send one
  // event for both.
  for (const top of [10, 20]) {
    box.scrollTop = top;
    await nextFrame();
    await nextFrame();
  }
  const rest = box.scrollHeight - box.clientHeight;
  expect(listener.mock.calls).toEqual([
    [{ scrollOffset: 10, remainingScroll: rest - 10 }],
    [{ scrollOffset: 20, remainingScroll: rest - 20 }],
  ]);
  // The second scroll calls the function that the listener returned for the first. The one
  // returned for the second is still pending here.
  expect(cancel).toHaveBeenCalledTimes(1);
  observer.dispose();
});

test('an element comes to the top of its container, below the mini header', async () => {
  const box = get('box');
  expect(isElementInView(get('item'))).toBe(false);
  await new Scroll(box).toElement(get('item'), { duration: 50 });
  expect(box.scrollTop).toBe(300);
  expect(isElementInView(get('item'))).toBe(true);

  vi.spyOn(miniHeader, 'isVisible').mockReturnValue(true);
  await new Scroll(box).toElement(get('item'), { duration: 50 });
  // The item stops 56 px below the top of the box, which is the mini header's height, so the box
  // is scrolled to 244 and not to 300.
  expect(box.scrollTop).toBe(300 - 56);
  vi.mocked(miniHeader.isVisible).mockRestore();
});

test('a newer animation takes over', async () => {
  const box = get('box');
  const arrived = vi.fn();
  const goTo = (top: number) =>
    new Scroll(box).to(
      () => 0,
      () => top,
      { duration: 60 },
    );
  // Not awaited, so that the next call meets an animation that is still running.
  goTo(800).then(arrived);
  await nextFrame();
  await goTo(120);
  // Together with the second animation, 80 ms outlast the 60 ms of the first. Had it gone on, the
  // box would be at 800 by now and its promise resolved.
  await new Promise((resolve) => setTimeout(resolve, 80));
  expect(box.scrollTop).toBe(120);
  expect(arrived).not.toHaveBeenCalled();
});

test('the page itself scrolls to an element from where it is', async () => {
  // The space after the item lets it reach the top of the window; without it the page would end
  // too early.
  document.body.innerHTML =
    '<div style="height: 3000px"></div><p id="item">!</p><div style="height: 3000px">';
  window.scrollTo(0, 2000);
  const positions: number[] = [];
  const note = () => positions.push(window.scrollY);
  window.addEventListener('scroll', note);
  scrollIntoViewAnimated(get('item'), { duration: 100 });
  await vi.waitFor(() => expect(get('item').getBoundingClientRect().top).toBeCloseTo(0, 0));
  window.removeEventListener('scroll', note);
  // An animation that began at the top of the page instead of at 2000 would leave a smaller
  // position here.
  expect(Math.min(...positions)).toBeGreaterThanOrEqual(2000);
});

test('wrong calls are told', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const error = vi.spyOn(console, 'error').mockReturnValue();
  await new Scroll(get('box')).to(
    () => 0,
    () => 50,
    { duration: 20, easing: 'bounce' as ScrollEasing },
  );
  // The unknown easing only changes the curve to linear; the box still arrives.
  expect(get('box').scrollTop).toBe(50);
  expect(warn).toHaveBeenCalledTimes(1);
  await expect(new Scroll().toElement(undefined)).rejects.toThrow('toElement is missing');
  expect(error).toHaveBeenCalledTimes(1);
  vi.restoreAllMocks();
});

test('offsets count from the top of the content, however far it is scrolled', () => {
  const box = get('box');
  box.scrollTop = 70;
  // The item's rectangle begins 233 px below that of the box: 3 for the border and 300 for the
  // space above, less the 70 scrolled. Without the border and with the 70 added back, that is 300.
  expect(getOffsetTop(box, get('item'))).toBe(300);
  box.style.paddingTop = '7px';
  // The padding moves the item to 307, and subtracting the 7 px gives 300 again.
  expect(getOffsetTop(box, get('item'), { isSubtractPadding: true })).toBe(300);
  expect(getOffsetTop(box, null)).toBe(0);
});

test('the layout counts as scrolling on narrow windows, whatever its style', async () => {
  const [item, box, layout] = [get('item'), get('box'), get('_layout')];
  expect(getScrollParent(item)).toBe(box);
  expect(getScrollParent(box)).toBe(document.body);
  const { innerWidth, innerHeight } = window;
  await page.viewport(600, innerHeight);
  expect(getScrollParent(box)).toBe(layout);
  expect(getScrollParent(layout)).toBe(layout);
  // This search goes by the computed overflow alone, which the layout doesn't set, so it passes
  // the layout even in a narrow window.
  expect(findScrollParent(box)).toBe(document.body);
  await page.viewport(innerWidth, innerHeight);
});
