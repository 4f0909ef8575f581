/*
 * Tests jumps to sections on a page whose contents load on command, so that each test decides what
 * moves while a jump waits or scrolls. The tests start a jump through the layout's handle, replace
 * spinners with content of known height, and then check the scroll position and the focus. They
 * depend on real time: the pauses let a scroll begin, or give an unwanted one the chance to show.
 */
import { createRef, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Spinner } from '../display/Spinner';
import { AnchorLinksLayout, type AnchorLinksLayoutHandle } from './AnchorLinksLayout';

/**
 * The sections keep the order of `HEIGHTS`, so Pay has index 2 and the two taller ones lie above
 * it.
 */
const { Section } = AnchorLinksLayout;

const layout = createRef<AnchorLinksLayoutHandle>();
/** Ends the loading of a section's content. */
let load: (title: string) => void;

const HEIGHTS = { Address: 900, Job: 500, Pay: 60 };

/** A page whose sections load one by one; the longest is above the others. */
function Page() {
  const [loaded, setLoaded] = useState<string[]>([]);
  // Assigned in each rendering, for use outside the component. It adds to the previous titles, so
  // several calls in a row all count.
  load = (title) => setLoaded((titles) => [...titles, title]);
  return (
    <div id="_layout" style={{ height: 600, overflow: 'auto', overflowAnchor: 'none' }}>
      <input aria-label="Search" />
      <AnchorLinksLayout ref={layout} isAllowedOwnScroll={false}>
        {Object.entries(HEIGHTS).map(([title, height]) => (
          <Section key={title} title={title}>
            {loaded.includes(title) ? (
              <div style={{ height }}>
                <input aria-label={`Note on ${title}`} />
              </div>
            ) : (
              <Spinner />
            )}
          </Section>
        ))}
      </AnchorLinksLayout>
      <div style={{ height: 800 }} />
    </div>
  );
}

const getScroller = () => document.getElementById('_layout') as HTMLElement;
const getTop = (title: string) =>
  page.getByRole('heading', { name: title }).element().getBoundingClientRect().top;
const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

beforeEach(async () => {
  await render(<Page />);
});

/**
 * Starts a jump to the last section that waits for spinners. An unknown title would give -1, which
 * leads nowhere.
 */
const jump = () => {
  const index = layout.current?.getSectionIndexByTitle('Pay') ?? -1;
  return layout.current?.scrollToItem(index, { isWaitUntilSpinnersHidden: true });
};

test('a jump waits for what loads above, and ends below the bars with the focus on the section', async () => {
  const end = vi.fn();
  // Not awaited here, since the promise can't resolve before the test loads the sections above.
  jump()?.then(end);
  load('Address');
  await wait(100);
  // Scrolls as the browser does when content above the section has loaded.
  getScroller().scrollTop = 50;
  await wait(500);
  // Job still shows its spinner above Pay, so the jump must neither move the page nor end.
  expect(getScroller().scrollTop).toBe(50);
  expect(end).not.toHaveBeenCalled();

  // Now only Pay itself is loading. This doesn't hold the jump up, because the page is already
  // long enough to bring Pay to its place.
  load('Job');
  await vi.waitFor(() => expect(end).toHaveBeenCalled());
  const section = document.getElementById('anchor-links-section-2');
  // The 20 px are the room that a jump leaves above a section, in addition to the page's bars.
  expect(section?.getBoundingClientRect().top).toBeCloseTo(45 + 20, 0);
  expect(document.activeElement).toBe(section);
  load('Pay');
  await expect.element(page.getByLabelText('Note on Pay')).toBeVisible();
  // Tab continues from the focused section to its first field, even though the content has
  // replaced the spinner meanwhile.
  await userEvent.keyboard('{Tab}');
  await expect.element(page.getByLabelText('Note on Pay')).toHaveFocus();
});

test('what comes while the page scrolls doesn’t push the section away', async () => {
  const end = layout.current?.scrollToItem(2);
  // By now the scrolling is under way, and 900 px of content come in above its destination.
  await wait(200);
  load('Address');
  await end;
  expect(getTop('Pay')).toBeLessThan(100);
  expect(getTop('Pay')).toBeGreaterThan(60);
});

test.each([
  ['scrolls', () => userEvent.wheel(getScroller(), { delta: { y: 100 } })],
  ['types', () => userEvent.type(page.getByLabelText('Search'), 'Zoë')],
])('nothing jumps once the user %s', async (_, move) => {
  const end = jump();
  await move();
  // Resolves although the sections above are still loading, because the user's move ends the jump.
  await end;
  const focused = document.activeElement;
  // Lets the user's own scrolling settle before the position is recorded.
  await wait(100);
  const { scrollTop } = getScroller();
  // Removes what the jump was waiting for. If it were still pending, it would scroll now.
  for (const title of Object.keys(HEIGHTS)) load(title);
  await wait(600);
  expect(getScroller().scrollTop).toBe(scrollTop);
  expect(document.activeElement).toBe(focused);
});

test('a scroll that has begun ends where the user takes over', async () => {
  for (const title of Object.keys(HEIGHTS)) load(title);
  const end = jump();
  await wait(150);
  // A dispatched wheel event doesn't scroll by itself, so any movement afterwards would come from
  // the jump.
  getScroller().dispatchEvent(new WheelEvent('wheel', { bubbles: true }));
  await end;
  const { scrollTop } = getScroller();
  expect(scrollTop).toBeGreaterThan(0);
  await wait(400);
  expect(getScroller().scrollTop).toBe(scrollTop);
  // The jump didn't arrive, so the section must not get the focus.
  expect(document.activeElement).toBe(document.body);
});

test('a jump to a section that isn’t there does nothing', async () => {
  const index = layout.current?.getSectionIndexByTitle('Hobbies');
  expect(index).toBe(-1);
  // Both calls must also settle, or the test would hang: -1 stands for an unknown title, and 7
  // lies beyond the last index, 2.
  await layout.current?.scrollToItem(-1);
  await layout.current?.scrollToItem(7);
  expect(getScroller().scrollTop).toBe(0);
});
