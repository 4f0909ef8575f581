/*
 * Tests that a scrollable box and a separate scrollbar stay in step through a `ScrollModel`, using
 * real elements and scroll events. `connect` draws both boxes, subscribes each to the model and
 * publishes the first state. A test then scrolls a box and waits for frames, or publishes
 * directly, where the callbacks run at once.
 */
import { expect, test, vi } from 'vitest';
import { ContentScrollSubscriber, ScrollingRowSubscriber, ScrollModel } from './ScrollModel';

/**
 * Browsers send scroll events before a frame's animation callbacks, and the timeout lets that
 * frame finish. Tests wait for more than one frame because moving the second box causes another
 * scroll event.
 */
const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Content and its scrollbar on a zoomed page, where the browser rounds their positions differently. */
function connect(model = new ScrollModel()) {
  // The content hides 1000 - 300 = 700 px. The filler gets 100% + 700px, or 900 px in a row of 200
  // px, so both boxes can scroll by 700 px.
  document.body.innerHTML = `
    <div style="width: 300px; overflow: auto; zoom: 1.25"><div style="width: 1000px">.</div></div>
    <div style="width: 200px; overflow: auto"><div style="height: 1px"></div></div>`;
  const [content, row] = document.body.children as unknown as HTMLElement[];
  const filler = row?.firstElementChild as HTMLElement;
  if (!content || !row) throw new Error('Nothing is drawn.');
  const moves = { content: vi.fn(), row: vi.fn() };
  const master = new ContentScrollSubscriber(model, () => {
    moves.content();
    master.applyChangesToMasterElement(content);
  });
  const bar = new ScrollingRowSubscriber(model, () => {
    moves.row();
    bar.applyChangesToFakeElement(row, filler);
  });
  content.addEventListener('scroll', () => master.publishModel(content));
  row.addEventListener('scroll', () => bar.publishScrollPos(row));
  // Comes after both subscriptions, so that the row hears of the sizes. Until then the model holds
  // zeros, and the row has nothing to scroll.
  master.publishModel(content);
  return { model, master, bar, content, row, moves };
}

test('both boxes reach their ends together, whichever is scrolled', async () => {
  const { content, row } = connect();
  expect(row.hasAttribute('data-scrollable')).toBe(true);
  row.scrollLeft = 10_000;
  await nextFrame();
  await nextFrame();
  expect(content.scrollLeft).toBeCloseTo(content.scrollWidth - content.clientWidth, 0);
  content.scrollLeft = 0;
  await nextFrame();
  await nextFrame();
  expect(row.scrollLeft).toBe(0);
});

test('the box that follows does not push the other back', async () => {
  const { content, row, moves } = connect();
  moves.row.mockClear();
  // Scrolls by a fraction of a pixel. The scrollbar rounds its position, which mustn't move the content.
  content.scrollLeft = 33.6;
  for (let frame = 0; frame < 4; frame += 1) await nextFrame();
  expect(Math.abs(row.scrollLeft - content.scrollLeft)).toBeLessThan(1);
  expect(content.scrollLeft).toBeCloseTo(33.6, 1);
  // The row's own scroll event reports the model's position instead of its rounded one. That is no
  // news to the model, so the content isn't called.
  expect([moves.row.mock.calls.length, moves.content.mock.calls.length]).toEqual([1, 0]);

  // If the user scrolls the scrollbar back to its earlier position, the content follows again.
  const moved = row.scrollLeft;
  // Position 200 makes the row forget where code had moved it. If it still remembered that, the
  // second step would report the model's 200, and the content would stay there.
  for (const position of [200, moved]) {
    row.scrollLeft = position;
    await nextFrame();
    await nextFrame();
    expect(content.scrollLeft).toBeCloseTo(position, 0);
  }
});

test('only news are told, and only to others', () => {
  const { model, master, bar, content, moves } = connect();
  moves.row.mockClear();
  master.publishModel(content);
  expect(moves.row).not.toHaveBeenCalled();
  model.updateModel({ scrollPos: 5, scrollWidth: 9, clientWidth: 3 }, bar);
  expect([moves.content.mock.calls.length, moves.row.mock.calls.length]).toEqual([1, 0]);
  bar.unRegister();
  // Position 6 instead of 5 makes this a real change, so the row's silence comes from
  // `unRegister`.
  model.updateModel({ scrollPos: 6, scrollWidth: 9, clientWidth: 3 }, master);
  expect(moves.row).not.toHaveBeenCalled();
});
