/*
 * Checks which overlays hear a press, depending on the layer that it lands in, on changes made by
 * earlier handlers, and on frames. One started service serves all tests, so each test unsubscribes
 * its overlays, or they would still be notified in the next one.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { OutsideClickServiceClass } from './OutsideClickService';

const service = new OutsideClickServiceClass();
// Started before any test adds a frame, because the service notices only frames that are added
// later.
beforeAll(() => service.start());

const LAYERS = [
  '_popup_portal',
  '_sidePanel',
  '_popover_portal',
  '_tooltip_portal',
  '_control_portal',
];

function add(parent: Element, id: string) {
  const element = document.createElement('div');
  element.id = id;
  element.textContent = id;
  element.style.position = 'static';
  parent.append(element);
  return element;
}

beforeEach(() => {
  document.body.innerHTML = '';
  add(document.body, '_app');
  // Overlays are nested in their portals, since the service finds the layer of an element by its
  // closest portal.
  for (const id of [...LAYERS, '_toast_portal']) add(add(document.body, id), `in${id}`);
});

// Handlers run in the order of `LAYERS`. A press in the popup layer has weight 80: the side panel
// with 100 is skipped, the popup contains the press, and the layers with 60, 50 and 40 hear it. A
// press in a toast is ignored altogether.
test.each([
  ['_app', '_popup_portal _sidePanel _popover_portal _tooltip_portal _control_portal'],
  ['in_sidePanel', '_popup_portal _popover_portal _tooltip_portal _control_portal'],
  ['in_popup_portal', '_popover_portal _tooltip_portal _control_portal'],
  ['in_popover_portal', '_tooltip_portal _control_portal'],
  ['in_tooltip_portal', '_control_portal'],
  ['in_control_portal', ''],
  ['in_toast_portal', ''],
])('a press in %s is heard in %s', async (pressed, heard) => {
  const called: string[] = [];
  const overlays = LAYERS.map((id) => document.getElementById(`in${id}`) as Element);
  for (const [index, overlay] of overlays.entries()) {
    service.subscribe(overlay, () => called.push(LAYERS[index] ?? ''));
  }
  await userEvent.click(document.getElementById(pressed) as Element);
  for (const overlay of overlays) service.unsubscribe(overlay);
  expect(called.join(' ')).toBe(heard);
  // After unsubscribing, even a press in the application, which notified every layer before, adds
  // nothing.
  await userEvent.click(document.getElementById('_app') as Element);
  expect(called.join(' ')).toBe(heard);
});

// All three overlays are subscribed when the press begins. The first handler removes `closed`, so
// its old handler must not run, and for the redrawn overlay only the replacement may run.
test('an earlier handler may close an overlay, or draw it anew with another handler', () => {
  const [first, closed] = [add(document.body, 'first'), add(document.body, 'closed')];
  const rerendered = add(document.body, 'redrawn');
  const [old, current] = [vi.fn(), vi.fn()];
  service.subscribe(first, () => {
    service.unsubscribe(closed);
    service.unsubscribe(rerendered);
    service.subscribe(rerendered, current);
  });
  service.subscribe(closed, old);
  service.subscribe(rerendered, old);
  document.getElementById('_app')?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  for (const overlay of [first, closed, rerendered]) service.unsubscribe(overlay);
  expect([old.mock.calls.length, current.mock.calls.length]).toEqual([0, 1]);
});

test('a click in a frame is heard by all but the overlay that holds the frame', async () => {
  const [holder, other] = [add(document.body, 'holder'), add(document.body, 'other')];
  const [handlerOfHolder, handler] = [vi.fn(), vi.fn()];
  service.subscribe(holder, handlerOfHolder);
  service.subscribe(other, handler);
  const frame = document.createElement('iframe');
  frame.srcdoc = '<button>Inside</button>';
  const loaded = new Promise((resolve) => frame.addEventListener('load', resolve));
  holder.append(frame);
  await loaded;
  // This promise can resolve between two load listeners. Waiting for another task lets the
  // service's own load listener finish and attach its click handler inside the frame.
  await nextTask();
  // Fires only "click" and no "mousedown", which is enough because the service listens for clicks
  // inside frames.
  frame.contentDocument?.querySelector('button')?.click();
  expect(handler).toHaveBeenCalledTimes(1);
  expect(handlerOfHolder).not.toHaveBeenCalled();
  service.unsubscribe(holder);
  service.unsubscribe(other);
});

const nextTask = () => new Promise((resolve) => setTimeout(resolve));
