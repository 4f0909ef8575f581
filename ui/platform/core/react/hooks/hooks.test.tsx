/*
 * Runs the hooks in a real browser, since several of them depend on the window's width, on clicks
 * or on mounted elements. Most tests render a hook, cause a change from outside, such as a store's
 * new value or another viewport, and read `result.current` again. Where the effect comes with a
 * delay, they wait for it. The user and the viewport are shared by the whole page, so tests that
 * need them set them first.
 */
import { ThemeContext, User } from '@tovu/runtime';
import { createRef, type ReactNode, useContext } from 'react';
import { afterAll, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render, renderHook } from 'vitest-browser-react';
import { ObservableValue } from '../../collections/ObservableValue';
import { mergeRefs, useAsync, useEvent, useObservableValue, usePrevious } from './commonHooks';
import {
  useBackgroundModifiers,
  useIsMobileBreakpoint,
  useVisualRefreshModifier,
} from './modifierHooks';
import { useOutSideClick } from './outsideClickHooks';
import { useRandomId } from './useRandomId';
import {
  getScreenName,
  useHandleWidthBreakpointChange,
  useWidthBreakpoints,
  useWindowResize,
} from './windowResizeHooks';

const { innerWidth, innerHeight } = window;
// The width test resizes the viewport, so the size from the start is put back at the end.
afterAll(() => page.viewport(innerWidth, innerHeight));

test('an asynchronous function: what it gives, what it throws, and its newest run only', async () => {
  // Holds the controls of each run in the order of the calls, so that the test can settle the runs
  // in another order.
  const answers: { resolve(value: string): void; reject(error: unknown): void }[] = [];
  const load = (name: string) =>
    new Promise<string>((resolve, reject) =>
      answers.push({ resolve: (value) => resolve(name + value), reject }),
    );
  const { result, act } = await renderHook(() => useAsync(load, { isLazy: true }));
  expect([result.current.isLoading, answers.length]).toEqual([false, 0]);

  await act(() => {
    result.current.refresh('a');
    result.current.refresh('b');
  });
  expect(result.current.isLoading).toBe(true);
  await act(() => answers[1]?.resolve('!'));
  // The older run "a" answers last. Its answer must not replace "b!".
  await act(() => answers[0]?.resolve('!'));
  expect(result.current).toMatchObject({ data: 'b!', isSuccess: true, isLoading: false });

  const error = new Error('No answer');
  await act(() => {
    // The returned promise gets a handler of its own, since Vitest reports a rejection that nobody
    // handles as an error.
    result.current.refresh('c').catch(() => {});
    answers[2]?.reject(error);
  });
  expect(result.current).toMatchObject({ error, isError: true, isSuccess: false });
  // The failure also clears "b!", the data of the run before.
  expect(result.current.data).toBeUndefined();
});

test('an asynchronous function runs by itself, and again when it changes', async () => {
  const { result, rerender } = await renderHook(
    (load: (() => Promise<string>) | undefined = first) => useAsync(load),
  );
  await vi.waitFor(() => expect(result.current.data).toBe('one'));
  const kept = result.current;
  // The same function starts no new run, and even the result object stays the same.
  await rerender(first);
  expect(result.current).toBe(kept);
  await rerender(fails);
  await vi.waitFor(() => expect(result.current.error).toBe('broken'));
});
/**
 * Both functions stand outside the test's hook, so they keep their identity between renderings.
 * One created inside would be new each time, and a new function means a new run.
 */
const first = async () => 'one';
/**
 * Throws right away instead of returning a rejected promise. The hook has to report both as
 * `error`, and a thrown text as it is.
 */
const fails = () => {
  throw 'broken';
};

test('a store is followed; the value before and the newest function are at hand', async () => {
  const store = new ObservableValue(1);
  const { result, act } = await renderHook(() => {
    const value = useObservableValue(store);
    return { value, previous: usePrevious(value), read: useEvent(() => value) };
  });
  const { read } = result.current;
  await act(() => store.next(2));
  // The rendering with 2 still sees 1 as the previous value, since `usePrevious` stores the new
  // one in an effect, after the rendering. `read` is compared by identity.
  expect(result.current).toEqual({ value: 2, previous: 1, read });
  // This `read` was taken from the first rendering, where the value was 1, but it calls the newest
  // handler.
  expect(read()).toBe(2);
});

test('merged references are all set, and all cleared', async () => {
  const [record, called, cleanUp] = [createRef<HTMLElement>(), vi.fn(), vi.fn()];
  // Covers the four kinds of ref: an object, an empty one, a function without a cleanup, and one
  // that returns its cleanup.
  const merged = mergeRefs<HTMLElement>(record, null, called, () => cleanUp);
  const { container, unmount } = await render(<p ref={merged} />);
  const paragraph = container.firstChild;
  expect([record.current, called.mock.lastCall?.[0]]).toEqual([paragraph, paragraph]);
  await unmount();
  // A function without a cleanup is called again with null. The other one has its cleanup called
  // instead.
  expect([record.current, called.mock.lastCall?.[0]]).toEqual([null, null]);
  expect(cleanUp).toHaveBeenCalledTimes(1);
});

test('widths follow the window, with a pause', async () => {
  const { result } = await renderHook(() => {
    const [isWide] = useWidthBreakpoints({ 639.98: true, 992: false });
    return { isWide, isMobile: useIsMobileBreakpoint() };
  });
  const { result: width } = await renderHook(() =>
    useWindowResize({ debounce: 10, onCalculateDerivedValue: (value) => `${value} px` }),
  );
  // A value applies from its width upwards: 640 lies above 639.98 and gives true, 1000 lies above
  // 992 and gives false. At 639 no breakpoint is reached, so the value is undefined.
  const states: [number, object][] = [
    [640, { isWide: true, isMobile: false }],
    [639, { isWide: undefined, isMobile: true }],
    [1000, { isWide: false, isMobile: false }],
  ];
  for (const [value, state] of states) {
    await page.viewport(value, innerHeight);
    await vi.waitFor(() => expect(result.current).toEqual(state));
    await vi.waitFor(() => expect(width.current).toBe(`${value} px`));
  }
});

const SCREENS = [
  { name: 'small', maxWidth: 640 },
  { name: 'medium', maxWidth: 992 },
  { name: 'large', maxWidth: 1200 },
];

test.each([
  [645, 635, 'small'],
  [700, 635, 'medium'],
  [645, undefined, 'medium'],
  [640, 640, 'medium'],
  [5000, 300, 'large'],
])('a window %i px wide, before %s px, is %s', (width, previous, name) => {
  // With a threshold of 20, going from 635 to 645 is a change of 10 and keeps "small", while going
  // to 700 is a change of 65 and gives "medium". `maxWidth` itself is excluded, so 640 is already
  // "medium". A width beyond all screens gets the last name.
  expect(getScreenName(width, previous, SCREENS, 20)).toBe(name);
});

test('resizes within one screen are not passed on', async () => {
  const onResize = vi.fn();
  const { result } = await renderHook(() =>
    useHandleWidthBreakpointChange({ onResize, widthSizes: SCREENS }),
  );
  // The first call is passed on because no name is stored yet. 500 and 900 stay within "small" and
  // "medium" and are dropped.
  for (const width of [300, 500, 700, 900, 600]) result.current({ width });
  expect(onResize.mock.calls.map(([{ width, screenName }]) => `${screenName} ${width}`)).toEqual([
    'small 300',
    'medium 700',
    'small 600',
  ]);
});

test('presses outside are heard, also when the element comes late', async () => {
  const handler = vi.fn();
  function Panel({ isOpen }: { isOpen: boolean }) {
    // While the panel is closed the ref is empty, so the hook subscribes nothing. The rendering
    // that opens it runs the effect again and finds the element.
    const { ref } = useOutSideClick(handler);
    return (
      <>
        <button type="button">Outside</button>
        {isOpen && (
          <div ref={ref}>
            <button type="button">Inside</button>
          </div>
        )}
      </>
    );
  }
  const screen = await render(<Panel isOpen={false} />);
  await userEvent.click(screen.getByText('Outside'));
  expect(handler).not.toHaveBeenCalled();
  await screen.rerender(<Panel isOpen />);
  await userEvent.click(screen.getByText('Inside'));
  expect(handler).not.toHaveBeenCalled();
  await userEvent.click(screen.getByText('Outside'));
  expect(handler).toHaveBeenCalledTimes(1);
});

test('modifiers follow the surface and the company', async () => {
  // Changes one field of the surrounding theme and keeps the others.
  const Dark = ({ children }: { children: ReactNode }) => (
    <ThemeContext value={{ ...useContext(ThemeContext), isDarkBackground: true }}>
      {children}
    </ThemeContext>
  );
  const read = () => [useBackgroundModifiers(), useVisualRefreshModifier()];
  // The hook asks for the look while it renders and doesn't subscribe to the user, so the company
  // has to be set before. The second company therefore gets a `renderHook` of its own.
  User.set({ company: { toggles: [] } });
  const { result } = await renderHook(read, { wrapper: Dark });
  expect(result.current).toEqual([['m-cm-dark'], ['m-visual-refresh-disabled']]);
  User.set({ company: { toggles: ['ENABLE_VISUAL_REFRESH_STYLES'] } });
  const { result: light } = await renderHook(read);
  expect(light.current).toEqual([[], []]);
});

test('an id lasts as long as its component', async () => {
  const { result, rerender } = await renderHook(useRandomId);
  const id = result.current;
  await rerender();
  expect(result.current).toBe(id);
  expect(id).toMatch(/^\w{20}$/);
});
