/*
 * Checks the size hooks and the tracking of visible events in a browser. Tests start on fake
 * timers, so that the debounced measuring can be stepped to the millisecond; those that depend on
 * the browser's own resize observation or scrolling switch to real timers first. The tracker is
 * tested by itself before the hook that feeds it.
 */
import { useRef } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render, renderHook } from 'vitest-browser-react';
import { VisibleEventsTracker } from '../../scrolling/VisibleEventsTracker';
import { ElementResizeSource } from './resizeSources';
import { useElementSize } from './useElementSize';
import { useResizeObserver } from './useResizeObserver';
import { useVisibleEventsOnScroll } from './useVisibleEventsOnScroll';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('the window is measured once its resize is over, an element as its source says', async () => {
  const inWindow = await renderHook(() => useElementSize());
  expect(inWindow.result.current).toEqual({ width: undefined });
  await vi.advanceTimersByTimeAsync(100);
  // Mounting has already started the 150 ms delay, and this event at 100 ms starts it anew: the
  // width is still empty at 249 ms and arrives at 250 ms.
  window.dispatchEvent(new UIEvent('resize', { view: window }));
  await vi.advanceTimersByTimeAsync(149);
  expect(inWindow.result.current.width).toBeUndefined();
  await inWindow.act(() => vi.advanceTimersByTimeAsync(1));
  expect(inWindow.result.current).toEqual({ width: window.innerWidth });

  const source = new ElementResizeSource();
  const element = document.createElement('div');
  const wrapperRef = { current: element };
  const ofElement = await renderHook(
    (isActive?: boolean) =>
      useElementSize({ resizeObserver: source, wrapperRef, isActive, isProvideHeight: true }),
    { initialProps: false },
  );
  // Reaches nobody, because an inactive hook neither subscribes nor schedules a measurement.
  source.trigger({ width: 300 });
  await ofElement.act(() => vi.advanceTimersByTimeAsync(150));
  expect(ofElement.result.current.width).toBeUndefined();
  await ofElement.rerender(true);
  source.trigger({ width: 300 });
  await ofElement.act(() => vi.advanceTimersByTimeAsync(150));
  // The report has a width but no height, so the height is read from `scrollHeight`, which is 0
  // for a detached element.
  expect(ofElement.result.current).toEqual({ width: 300, height: 0 });
});

test('an element that comes late is observed; of a burst of changes the last one counts', async () => {
  // The browser's ResizeObserver doesn't follow fake time, so the delay has to run on the real
  // clock.
  vi.useRealTimers();
  const report = vi.fn();
  const Table = ({ width }: { width?: number }) => {
    const ref = useRef<HTMLDivElement>(null);
    useResizeObserver(ref, report, { debounceDelay: 40 });
    return width && <div ref={ref} style={{ width, height: 10 }} />;
  };
  const screen = await render(<Table />);
  await screen.rerender(<Table width={200} />);
  await vi.waitFor(() =>
    expect(report).toHaveBeenCalledExactlyOnceWith({ width: 200, height: 10 }),
  );
  for (const width of [210, 220, 230]) {
    await screen.rerender(<Table width={width} />);
    // Spreads the widths over frames instead of one batch. While they follow each other within 40
    // ms, the delay restarts and just 230 is reported.
    await new Promise(requestAnimationFrame);
  }
  await vi.waitFor(() => expect(report).toHaveBeenCalledTimes(2));
  expect(report).toHaveBeenLastCalledWith({ width: 230, height: 10 });
});

test('who waits for an event learns once that it was seen, or at once when it was before', () => {
  const tracker = new VisibleEventsTracker();
  const [early, late, gone] = [vi.fn(), vi.fn(), vi.fn()];
  tracker.subscribe('shift', early);
  tracker.subscribe('shift', gone);
  tracker.unsubscribe('shift', gone);
  // Nobody waits for `break` yet, but the tracker remembers it, so the later subscriber is called
  // at once.
  tracker.triggerEventsBecomeVisible(['shift', 'break']);
  tracker.triggerEventsBecomeVisible(['shift']);
  expect(early).toHaveBeenCalledOnce();
  expect(gone).not.toHaveBeenCalled();
  tracker.subscribe('break', late);
  expect(late).toHaveBeenCalledOnce();
  expect(() => tracker.subscribe('shift', undefined as never)).toThrow('must be a function');
});

test('events are seen as the list scrolls to them', async () => {
  const seen: string[] = [];
  // More than one event, since the hook reports a single one without checking its position.
  const events = ['a', 'b', 'c'].map((eventId) => ({ eventId }));
  const List = () => {
    const scrollRef = useRef<HTMLDivElement>(null);
    const eventItemsRefs = useRef<Record<string, Element | null>>({});
    const tracker = useVisibleEventsOnScroll({ events, scrollRef, eventItemsRefs });
    return (
      <div ref={scrollRef} data-testid="list" style={{ height: 50, overflow: 'auto' }}>
        {events.map(({ eventId }) => (
          <div
            key={eventId}
            style={{ height: 60 }}
            ref={(element) => {
              eventItemsRefs.current[eventId] = element;
              if (element) tracker.subscribe(eventId, () => seen.push(eventId));
            }}
          />
        ))}
      </div>
    );
  };
  vi.useRealTimers();
  const screen = await render(<List />);
  expect(seen).toEqual(['a']);
  // Puts the 60 px rows at -130, -70 and -10 in a 50 px list: `b` is jumped over, and only `c` is
  // in sight.
  screen.getByTestId('list').element().scrollTo(0, 130);
  await vi.waitFor(() => expect(seen).toEqual(['a', 'c']));
});
