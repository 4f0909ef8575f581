/*
 * Drives both kinds of search field in a real browser, with real key presses and clicks, and
 * checks what they report and where the focus ends up. The mocks and locators are shared by the
 * tests: the mocks are cleared after each one, and the locators look up their element anew
 * whenever they are used. The tests with suggestions find the field as a combobox, the others as a
 * searchbox. Steps within a test build on each other, so their order matters.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { RealTimeSearchInput } from './RealTimeSearchInput';
import { SearchInput } from './SearchInput';

const [onChange, onSearch, onClear] = [vi.fn(), vi.fn(), vi.fn()];
const [onBlur, onSuggestionClick] = [vi.fn(), vi.fn()];
const field = page.getByRole('searchbox');
const combobox = page.getByRole('combobox');
/**
 * The second group has no label, and its first item has markup in its label, so the list is tested
 * with both.
 */
const SUGGESTIONS = [
  { id: 'people', label: 'People', items: [{ id: 1, label: 'Ann' }] },
  {
    id: 'pages',
    items: [
      { id: 'time', label: '<b>Time</b>sheet' },
      { id: 'pay', label: 'Pay' },
    ],
  },
];

// Gives each test a fresh portal element, which is removed afterwards so that nothing rendered
// there reaches the next test.
beforeEach(() => {
  const portal = document.createElement('div');
  portal.id = '_popover_portal';
  document.body.append(portal);
});
afterEach(() => {
  document.getElementById('_popover_portal')?.remove();
  vi.clearAllMocks();
  // Restores the timers even if the test that replaces them fails halfway.
  vi.useRealTimers();
});

test('a search begins when typing pauses, and at once on Enter', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await render(<RealTimeSearchInput name="q" onChange={onChange} onSearch={onSearch} />);
  await userEvent.type(field, 'a');
  // The second letter comes 1 ms before the pause of 500 ms would end, and starts it again. After
  // 998 ms in all there is still no search; 1 ms more completes the pause after "b", and only "ab"
  // is searched for.
  vi.advanceTimersByTime(499);
  await userEvent.type(field, 'b');
  vi.advanceTimersByTime(499);
  expect(onSearch).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  expect(onSearch.mock.calls).toEqual([['ab']]);
  expect(onChange.mock.calls).toEqual([
    ['a', 'q'],
    ['ab', 'q'],
  ]);

  await userEvent.keyboard('c{Enter}');
  // Lets a whole pause go by, to show that Enter has replaced the delayed search and not merely
  // preceded it.
  vi.advanceTimersByTime(500);
  expect(onSearch.mock.calls).toEqual([['ab'], ['abc']]);

  const clearings = [
    () => userEvent.keyboard('{Escape}'),
    () => userEvent.click(page.getByRole('button', { name: 'Clear search' })),
  ];
  // Each round types a letter and clears the field before the pause ends. The single call with an
  // empty text proves that the search for the typed letter was dropped.
  for (const clear of clearings) {
    onSearch.mockClear();
    await userEvent.keyboard('d');
    await clear();
    vi.advanceTimersByTime(500);
    expect(onSearch.mock.calls).toEqual([['']]);
    expect(onChange).toHaveBeenLastCalledWith('', 'q');
    await expect.element(field).toHaveFocus();
  }
});

test('Escape closes what is around a field only once the field is empty', async () => {
  const onKeyDown = vi.fn((event: KeyboardEvent) => event.defaultPrevented);
  await render(
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for a popup around the input.
    <div onKeyDown={(event) => onKeyDown(event.nativeEvent)}>
      <RealTimeSearchInput value="a" />
    </div>,
  );
  await userEvent.click(field);
  await userEvent.keyboard('{Escape}{Escape}');
  // The first Escape empties the field and is marked as handled; the second finds it empty and
  // reaches the surrounding element unhandled.
  expect(onKeyDown.mock.results.map(({ value }) => value)).toEqual([true, false]);
});

test('the arrows go round the suggestions, and one is chosen once', async () => {
  await render(
    <RealTimeSearchInput
      suggestions={SUGGESTIONS}
      onSuggestionClick={onSuggestionClick}
      debounce={0}
    />,
  );
  await userEvent.click(combobox);
  await expect.element(combobox).toHaveAttribute('aria-expanded', 'true');
  const focused = () => document.activeElement?.textContent;
  const texts: unknown[] = [];
  // Down goes from the field to the first item, Up wraps to the last, Down wraps back, and the
  // next Down crosses into the second group.
  for (const key of ['ArrowDown', 'ArrowUp', 'ArrowDown', 'ArrowDown']) {
    await userEvent.keyboard(`{${key}}`);
    texts.push(focused());
  }
  expect(texts).toEqual(['Ann', 'Pay', 'Ann', 'Timesheet']);
  await userEvent.keyboard('{Enter}');
  expect(onSuggestionClick.mock.calls).toEqual([[SUGGESTIONS[1]?.items[0]]]);
  await expect.element(combobox).toHaveAttribute('aria-expanded', 'false');

  await combobox.element().focus();
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(page.getByRole('button', { name: 'Ann' })).toBeVisible();
  // The letter is typed while a suggestion has the focus, yet has to end up in the search field.
  await userEvent.keyboard('{ArrowDown}x');
  await expect.element(combobox).toHaveValue('x');
  // The first Escape closes the list of suggestions, the next one clears the search field.
  for (const [keys, text] of [
    ['{ArrowDown}{Escape}', 'x'],
    ['{Escape}', ''],
  ] as const) {
    await userEvent.keyboard(keys);
    await expect.element(combobox).toHaveFocus();
    await expect.element(combobox).toHaveAttribute('aria-expanded', 'false');
    await expect.element(combobox).toHaveValue(text);
  }
});

/**
 * An element without an `aria-live` attribute has null here, so it counts as visible text of the
 * list.
 */
const isNoAnnouncement = (element: Element) => !element.ariaLive;

test('without results the list says so; without a list there is nothing to open', async () => {
  const screen = await render(<RealTimeSearchInput suggestions={[]} />);
  // With an empty list, the field itself is named after the missing results; without a list it
  // goes back to "Search" and to the role of a searchbox.
  await userEvent.click(page.getByRole('combobox', { name: 'No results found' }));
  // Ignores the same text for screen readers, which appears a moment later, outside of the list.
  const isShown = () => page.getByText('No results found').elements().some(isNoAnnouncement);
  await expect.poll(isShown).toBe(true);
  await screen.rerender(<RealTimeSearchInput />);
  await userEvent.click(page.getByRole('searchbox', { name: 'Search' }));
  await expect.poll(isShown).toBe(false);
});

test('a field that searches on request can be emptied and left', async () => {
  await render(
    <>
      <SearchInput
        onChange={onChange}
        onSearch={onSearch}
        onClear={onClear}
        onBlur={onBlur}
        autoFocus
      />
      <button type="button">Outside</button>
    </>,
  );
  await expect.element(field).toHaveFocus();
  await userEvent.keyboard('pay{Enter}');
  // Needs the exact name, because "Clear search" would match as well.
  await userEvent.click(page.getByRole('button', { name: 'Search', exact: true }));
  expect(onSearch.mock.calls).toEqual([['pay'], ['pay']]);
  const outside = page.getByRole('button', { name: 'Outside' });
  await userEvent.click(outside);
  // The focus has left, but the field still holds "pay", so `onBlur` stays silent.
  expect(onBlur).not.toHaveBeenCalled();

  await userEvent.click(page.getByRole('button', { name: 'Clear search' }));
  expect(onChange).toHaveBeenLastCalledWith('');
  await expect.element(field).toHaveFocus();
  await userEvent.keyboard('x{Escape}');
  await expect.element(field).toHaveValue('');
  expect(onChange).toHaveBeenLastCalledWith('');
  expect(onClear).toHaveBeenCalledTimes(2);
  // Moves the focus to a button inside the empty field, which isn't leaving it. Only the click
  // outside counts.
  await userEvent.click(page.getByRole('button', { name: 'Search', exact: true }));
  expect(onBlur).not.toHaveBeenCalled();
  await userEvent.click(outside);
  expect(onBlur).toHaveBeenCalledTimes(1);
});
