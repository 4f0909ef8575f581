/*
 * Checks the layout components in a real browser, because folding, scrolling and shadows depend on
 * actual layout and styles. Tests of controlled props either wrap the section in a small stateful
 * page or rerender it with new props, which separates what the component reports from what it
 * shows. The highlighting tests replace the timers and step to the last millisecond before the
 * end, then over it. Shadows are awaited, since they follow from observer and scroll events that
 * arrive later.
 */
import { createRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { afterEach, expect, test, vi } from 'vitest';
import { render, renderHook } from 'vitest-browser-react';
import { OverflowContainer } from './OverflowContainer';
import { Section, type SectionHandle } from './Section';
import { SimpleGroup } from './SimpleGroup';
import { useHighlightedSection } from './useHighlightedSection';

// Fake timers and the console spy would otherwise leak into the tests that follow.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a section folds, and keeps what is in it', async () => {
  function Page() {
    const [isExpanded, setIsExpanded] = useState(true);
    return (
      <Section
        title="Home address"
        isExpandable
        isExpanded={isExpanded}
        onChangeIsExpanded={setIsExpanded}
      >
        <input aria-label="Street" />
      </Section>
    );
  }
  const screen = await render(<Page />);
  const street = screen.getByRole('textbox', { name: 'Street' });
  await street.fill('Ulica Długa 12');
  const button = screen.getByRole('button', { name: 'Home address', expanded: true });
  await button.click();
  // A collapsed field has no accessible role to be found by, so it is looked up by its label here.
  await expect.element(screen.getByLabelText('Street')).not.toBeVisible();
  await screen.getByRole('button', { name: 'Home address', expanded: false }).click();
  // The typed text lives in the DOM input alone. It would be lost if folding unmounted the
  // children instead of hiding them.
  await expect.element(street).toHaveValue('Ulica Długa 12');
});

test('without an owner for its state a section stays as it is, and says so', async () => {
  // Silences the expected message and records it for the comparison below.
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const screen = await render(
    <Section title="Pay" isShowSectionTitle={false} isExpandable isExpanded={false}>
      Gross
    </Section>,
  );
  // With the title hidden, the button's name has to come from its aria-label.
  await screen.getByRole('button', { name: 'Pay' }).click();
  await expect.element(screen.getByText('Gross')).not.toBeVisible();
  expect(error.mock.calls).toEqual([
    ['Section is marked as expandable, but onChangeIsExpanded is not provided.'],
  ]);
});

test('the content of a section that can be ticked is there while it is', async () => {
  const onToggle = vi.fn();
  const mount = (isSelected: boolean) => (
    <Section title="Send mail elsewhere" onToggle={onToggle} isSelected={isSelected}>
      Street
    </Section>
  );
  const screen = await render(mount(false));
  // While the section isn't selected, the content wrapper is still rendered, but has nothing in
  // it.
  expect(screen.container.querySelector('.c-section__content')?.childNodes).toHaveLength(0);
  await screen.getByRole('checkbox', { name: 'Send mail elsewhere' }).click();
  // The click merely reports the wish to select. The content appears after the parent passes the
  // new value, as the rerender does.
  expect(onToggle.mock.calls).toEqual([[true]]);
  await screen.rerender(mount(true));
  await expect.element(screen.getByText('Street')).toBeVisible();
});

test('a section is marked for a moment, counted from the first call', async () => {
  // Just these two functions are replaced, so that the rest of the browser and React's scheduling
  // keep running.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const section = createRef<SectionHandle>();
  await render(<Section title="Bank account" wrapperRef={section} />);
  const isMarked = () => section.current?.getDomElement()?.classList.contains('m-highlighted');
  // Without flushSync the class might not be in the DOM yet when the next line reads it.
  flushSync(() => section.current?.setSectionToHighlight());
  expect(isMarked()).toBe(true);
  await vi.advanceTimersByTimeAsync(1000);
  // The second call sets the same index again, so the effect doesn't rerun and the first timer
  // goes on: 1000 + 499 ms is still marked, 1500 ms is not.
  section.current?.setSectionToHighlight();
  await vi.advanceTimersByTimeAsync(499);
  expect(isMarked()).toBe(true);
  await vi.advanceTimersByTimeAsync(1);
  await vi.waitFor(() => expect(isMarked()).toBe(false));
});

test('a group without title and buttons has its content alone', async () => {
  const { container } = await render(
    <SimpleGroup hasSeparator={false}>Nothing to sign</SimpleGroup>,
  );
  expect(container.innerHTML).toBe(
    '<div class="c-simple-group"><div class="c-simple-group__toolbar"></div>Nothing to sign</div>',
  );
});

test('shadows lie where more can be scrolled to', async () => {
  const mount = (width: number) => (
    <div style={{ width: 200 }}>
      <OverflowContainer>
        <div style={{ width, height: 20 }} />
      </OverflowContainer>
    </div>
  );
  // One pixel of overflow counts as none, since 200 + 1 >= 201. The initial right shadow has to
  // disappear.
  const screen = await render(mount(201));
  const root = screen.container.querySelector('.c-overflow-container');
  const expectShadows = (classes: string) =>
    vi.waitFor(() =>
      expect(root).toHaveAttribute('class', `c-overflow-container no-swipe${classes}`),
    );
  await expectShadows('');

  await screen.rerender(mount(500));
  const content = screen.container.querySelector('[data-test=scrollable]');
  // The view is 200 px wide and the end zone starts at 500 - 30 = 470. At 150 the right edge is at
  // 350, so both shadows show. At 275 it is at 475, past the limit, and at 10 the left edge is
  // within 30 px.
  for (const [scrollLeft, classes] of [
    [150, ' m-show-left-shadow m-show-right-shadow'],
    [275, ' m-show-left-shadow'],
    [10, ' m-show-right-shadow'],
  ] as const) {
    content?.scrollTo(scrollLeft, 0);
    await expectShadows(classes);
  }
});

test('another section that is highlighted has its full time', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { result, act } = await renderHook(() => useHighlightedSection());
  const highlight = (index: number) => act(() => result.current.setHighlightedSectionIndex(index));
  const wait = (time: number) => act(() => void vi.advanceTimersByTime(time));
  await highlight(2);
  await wait(1000);
  // Unlike a repeated index, a new one clears the running timer and starts another, so section 3
  // lasts 1500 ms from here, not the 500 ms that were left.
  await highlight(3);
  await wait(1499);
  expect(result.current.highlightedSectionIndex).toBe(3);
  await wait(1);
  expect(result.current.highlightedSectionIndex).toBe(-1);
});
