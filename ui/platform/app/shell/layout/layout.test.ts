/*
 * Checks in a browser how the layout reacts to scrolling: headers shrink, stuck elements keep
 * their place, footers come and go, and the button to the top hides or moves. Most tests build a
 * page with `render`, which also starts a controller on it, then scroll and look at classes or
 * positions. The order of the offsets matters, since the direction of a move counts as well as
 * where it ends.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { toggleDesktopScrollingClass } from '../../../core/scrolling/desktopScrollUtils';
import { DynamicFooter } from './DynamicFooter';
import { LayoutScrollControllerClass } from './LayoutScrollController';

/** Resolves after the next frame, when all scroll listeners have changed the page. */
const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

function get(id: string) {
  const element = document.getElementById(id);
  if (!element) throw new Error(`No ${id}`);
  return element;
}

/**
 * Waits after the move, so that the next expectation sees the classes and transforms that belong
 * to the new offset.
 */
async function scrollTo(top: number, container = get('_layout')) {
  container.scrollTop = top;
  await nextFrame();
}

/** A header 200 px high, and a table 300 px down the layout. */
function render({ footerHeight = 90, rest = '<div id="_head"></div>' } = {}) {
  document.body.innerHTML = `
    <div id="_layout" style="position: relative; height: 400px; overflow: auto">
      <div id="_header" style="height: 200px">${rest}</div>
      <div id="_mini-sub-header"></div>
      <div id="_feature" style="padding-top: 100px">
        <table id="table"><thead><tr><th>Name</th><th>Hours</th></tr></thead></table>
        <div style="height: 2000px"></div>
      </div>
      <div id="_page-footer"><div style="height: ${footerHeight}px"></div></div>
    </div>
    <button id="_go-top-btn"></button>`;
  // The markup has to come first: `LayoutElements` looks up the header, the button and `_head`
  // once, when it is constructed.
  const controller = new LayoutScrollControllerClass();
  controller.start();
  return controller;
}

beforeEach(() => toggleDesktopScrollingClass(true));
// The class and the window size outlast a test, and some tests narrow the window to 500 px.
afterEach(async () => {
  toggleDesktopScrollingClass(false);
  await page.viewport(1280, 800);
});

test('the header shrinks when it is gone, and comes back when the whole one fits', async () => {
  const controller = render();
  const states: [number, boolean][] = [];
  // On the way down the header shrinks between 190 and 210, around its height of 200. On the way
  // up it stays small at 150 and returns at 140, around 200 - 56 = 144, so the two limits differ
  // by the mini header.
  for (const offset of [190, 210, 150, 140, 210]) {
    await scrollTo(offset);
    states.push([offset, controller.isMiniHeaderVisible()]);
  }
  expect(states).toEqual([
    [190, false],
    [210, true],
    [150, true],
    [140, false],
    [210, true],
  ]);
  expect(get('_header').className).toBe('minimized');
  expect(get('_go-top-btn').classList).toContain('m-visible');
  expect(get('_go-top-btn').ariaLabel).toBe('Back to top');
});

test('without a mini header, the header goes together with that of the page', async () => {
  // There is no `_head` here, so `measureSubHeader` subtracts nothing from the 80 px of the page's
  // header: 80 is still within the limit, 81 is past it.
  const controller = render({
    rest: '<div class="l-page-layout-header" style="height: 80px"></div>',
  });
  await scrollTo(80);
  expect(controller.isMiniHeaderVisible()).toBe(false);
  await scrollTo(81);
  expect(controller.isMiniHeaderVisible()).toBe(true);
  expect(get('_layout').classList).toContain('m-subheader-minimized');
});

test('table heads stay below the mini headers, in every frame of a scroll', async () => {
  const controller = render({
    rest: '<div id="_head"></div><div class="l-page-layout-header" style="height: 60px"></div>',
  });
  const release = controller.makeSticky({ element: get('table'), subSelector: 'tr>th' });
  const cell = get('table').querySelector('th') as HTMLElement;
  const getDistance = () =>
    cell.getBoundingClientRect().top - get('_layout').getBoundingClientRect().top;
  await scrollTo(400);
  expect(getDistance()).toBeCloseTo(56, 0);

  // Until now the sub header was empty and only the 56 px of the mini header counted. With text in
  // it, its 45 px are added: 56 + 45 = 101.
  get('_mini-sub-header').textContent = 'Save';
  const distances: number[] = [];
  for (const offset of [403, 406, 409, 420, 440]) {
    get('_layout').scrollTop = offset;
    await nextFrame();
    distances.push(Math.round(getDistance()));
  }
  expect(distances).toEqual([101, 101, 101, 101, 101]);

  // Crossing the breakpoint releases the cells, and on a phone a scroll doesn't move them again.
  await page.viewport(500, 800);
  await scrollTo(300);
  expect(cell.style.transform).toBe('');
  await page.viewport(1280, 800);
  await scrollTo(600);
  expect(cell.style.transform).not.toBe('');
  release();
  expect(cell.style.transform).toBe('');
});

test('a stuck column keeps its place, however often it is measured', async () => {
  const controller = render();
  const column = get('table');
  controller.makeSticky({ element: column, isAdjustHeight: true, extraHeight: 10 });
  // The column itself moves, so `ownShift` must be taken off each measurement, or the shifts would
  // add up. At 455 the shift is 455 + 56 - 300 + 10 = 221, which puts the column at 300 + 221 -
  // 455 = 66.
  for (const offset of [400, 500, 450, 455]) await scrollTo(offset);
  const top = column.getBoundingClientRect().top - get('_layout').getBoundingClientRect().top;
  expect(Math.round(top)).toBe(66);
  // The mini header's 56 px plus the footer's 90. `extraHeight` isn't part of this sum.
  expect(column.style.maxHeight).toBe('calc(var(--viewport-height) - 146px)');
});

// Two steps of 44 px make 88: a footer of 90 reaches that and doubles the move, one of 80 doesn't.
test.each([
  [90, 'm-bounced-x2'],
  [80, 'm-bounced'],
])('a page footer of %i px pushes the go-top button up: %s', async (footerHeight, expected) => {
  render({ footerHeight });
  const classes = get('_go-top-btn').classList;
  await scrollTo(1000);
  expect(classes).not.toContain(expected);
  await scrollTo(900);
  expect(classes).toContain(expected);
  expect(get('_page-footer').classList).toContain('m-fixed');
  await scrollTo(1000);
  expect(classes).not.toContain(expected);
  expect(get('_page-footer').classList).not.toContain('m-fixed');
  // The browser stops at the end of the content. There the button is pushed up although the move
  // went down.
  await scrollTo(5000);
  expect(classes).toContain(expected);
});

test('a notice that appears above the visible content doesn’t hide the page footer', async () => {
  render();
  // As on the site, the footer doesn't make the page longer when it slides away.
  get('_page-footer').style.cssText = 'translate: none; transition: none';
  await scrollTo(1000);
  await scrollTo(900);
  // The browser's own correction goes down, which must not be taken for the user reading on.
  get('_feature').insertAdjacentHTML('afterbegin', '<p style="height: 60px">You’re offline</p>');
  // The browser scrolls by itself, to keep the visible content in place, and reports it a frame later.
  await expect.poll(() => get('_layout').scrollTop).toBeGreaterThan(950);
  await nextFrame();
  await nextFrame();
  expect(get('_page-footer').classList).toContain('m-fixed');
  await scrollTo(1100);
  expect(get('_page-footer').classList).not.toContain('m-fixed');
});

test('the button to the top stays away from what can be pressed', async () => {
  render();
  const { style, classList } = get('_go-top-btn');
  style.cssText = 'position: fixed; top: 200px; left: 0; width: 44px; height: 44px';
  // At an offset of 1000 the label lies near 200, under the button. At 400 it is far below the
  // button, at 1100 about 100 px above it.
  get('_feature').insertAdjacentHTML(
    'beforeend',
    '<label style="position: absolute; top: 1200px; left: 0">Name <input></label>',
  );
  await scrollTo(400);
  expect(classList).toContain('m-visible');
  await scrollTo(1000);
  await expect.poll(() => [...classList]).not.toContain('m-visible');
  await scrollTo(1100);
  await expect.poll(() => [...classList]).toContain('m-visible');
});

test('the button to the top makes way when the footer appears for selected rows', async () => {
  render({ footerHeight: 0 });
  const { style, classList } = get('_go-top-btn');
  style.cssText = 'position: fixed; top: 350px; left: 0; width: 44px; height: 44px';
  get('_page-footer').innerHTML =
    '<button data-for-selection disabled style="width: 100%; height: 60px">Approve</button>';
  for (const offset of [1000, 900, 1000]) await scrollTo(offset);
  await expect.poll(() => [...classList]).toContain('m-visible');
  const approve = get('_page-footer').querySelector('button') as HTMLButtonElement;
  // Nothing scrolls from here on, so the change of `disabled` alone has to bring in the footer,
  // whose 60 px at the layout's lower edge overlap the go-top button.
  approve.disabled = false;
  await expect.poll(() => [...classList]).not.toContain('m-visible');
  approve.disabled = true;
  await expect.poll(() => [...classList]).toContain('m-visible');
});

test('an element is brought below what is stuck, also when the header shrinks on the way', async () => {
  const controller = render();
  controller.scrollLayoutIntoView({ element: get('table'), extraSpace: 20 });
  // The table is 300 px down. At 224 the header has already shrunk, so the small one's 56 px
  // count, not the 200 it had at the start.
  await expect.poll(() => get('_layout').scrollTop).toBe(300 - 20 - 56);
  controller.scrollToTop();
  await expect.poll(() => get('_layout').scrollTop).toBe(0);
});

test('of the two footers of a page, one takes the focus, also while it is away', async () => {
  await page.viewport(500, 800);
  render({ footerHeight: 0 });
  const footer = (name: string) => `<div class="c-page-footer"><button>${name}</button></div>`;
  get('_feature').insertAdjacentHTML(
    'beforeend',
    `<div class="l-page-layout-footer">${footer('in the page')}</div>`,
  );
  get('_page-footer').innerHTML = footer('in sight');
  const getDistance = () =>
    Math.round(
      get('_layout').getBoundingClientRect().bottom -
        get('_page-footer').getBoundingClientRect().bottom,
    );
  // `own` is the button within `_feature`, which comes first in the document, and `copy` the one
  // in `_page-footer`.
  const [own, copy] = document.querySelectorAll<HTMLElement>('.c-page-footer button');
  await scrollTo(200);
  await expect.poll(getDistance).toBeLessThan(0);
  own?.focus();
  expect(document.activeElement).not.toBe(own);
  // `preventScroll` keeps the browser from scrolling the button into view, so the footer has to
  // return because of the focus.
  copy?.focus({ preventScroll: true });
  expect(document.activeElement).toBe(copy);
  await expect.poll(getDistance).toBe(0);
});

test("a popup's footer goes while the user reads on, until little is left", async () => {
  document.body.innerHTML = `
    <div id="body" style="height: 200px; overflow: auto"><div style="height: 900px"></div></div>
    <div id="footer" style="height: 60px"></div>`;
  const container = get('body');
  const footer = DynamicFooter.for({ container, footer: get('footer'), isTrackFooterHidden: true });
  const isAway = () => container.classList.contains('m-footer-hidden');
  expect(get('footer').className).toBe('c-dynamic-footer m-fixed');
  const states = [isAway()];
  // The content allows 900 - 200 = 700 px of scrolling. At 650 only 50 are left, less than the
  // footer's 60, so it returns in spite of the move down.
  for (const offset of [300, 250, 300, 650]) {
    await scrollTo(offset, container);
    states.push(isAway());
  }
  expect(states).toEqual([false, true, false, true, false]);
  footer.dispose();
  // Going up first makes the step to 300 a move down, which would hide the footer if it were still
  // tracked.
  await scrollTo(100, container);
  await scrollTo(300, container);
  expect(isAway()).toBe(false);
});
