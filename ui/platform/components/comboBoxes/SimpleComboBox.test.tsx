/*
 * Runs the combobox in a real browser page and checks what a user would notice: the text in the
 * field, the rows of the list, the focus and the values reported. Most tests render `Owner`, which
 * stores each reported value and passes it back, so a report and the text that follows from it are
 * checked together. Shared locators and small readers look at the page at the moment they are
 * used. Later tests replace `Owner` with a form control, a fixed value or a slow owner to check
 * what happens when value, options and typed text change at different times.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../core/device/fakeShell';
import { FormControl } from '../formControls/control/FormControl';
import { setUpPopupPage } from '../popups/fakePage';
import { openLayer } from '../popups/stack/layers';
import type { ComboValue } from './comboBoxUtils';
import { SimpleComboBox, type SimpleComboBoxProps } from './SimpleComboBox';
import { SimpleComboBoxControl } from './SimpleComboBoxControl';

/**
 * Shared by the tests, which compare its complete list of calls. It therefore has to be cleared
 * after each test, or reports of one test would count in the next.
 */
const onChange = vi.fn();
setUpPopupPage();
afterEach(() => void vi.clearAllMocks());

/**
 * Values are positions counted from 1, so an expected 2 means Den Haag, 4 means New York and 5
 * means Zürich.
 */
const CITIES = ['Den Bosch', 'Den Haag', 'New Orleans', 'New York', 'Zürich'].map(
  (label, index) => ({ label, value: index + 1 }),
);

/** Both options match "Rome", but only the second one is called exactly that. */
const BOTH = [
  { label: 'Rome, GA', value: 2 },
  { label: 'Rome', value: 3 },
];
/**
 * Three labels differ only in case. "ULM" matches one exactly (3), whereas "ulm" matches none
 * exactly and three when case is ignored, so it is ambiguous.
 */
const TWINS = ['Aix', 'Ulm', 'ULM', 'uLM'].map((label, index) => ({ label, value: index + 1 }));

/**
 * Holds the value as a page would: `value` is only the initial one, and a later `value` prop has
 * no effect. The spread comes before `value` and `onChange`, so props can replace the options and
 * the label but not this wiring. The Save button gives Tab a place to go after the field.
 */
function Owner({ value: first, ...props }: SimpleComboBoxProps) {
  const [value, setValue] = useState(first);
  const change = (next: ComboValue, name?: string) => {
    onChange(next, name);
    setValue(next);
  };
  return (
    <>
      <SimpleComboBox options={CITIES} label="City" {...props} value={value} onChange={change} />
      <button type="button">Save</button>
    </>
  );
}

/**
 * Locators search the page when they are used, so they can be created here, before anything is
 * rendered.
 */
const field = page.getByRole('combobox', { name: 'City' });
const button = page.getByRole('button', { name: 'List for City' });
/**
 * Reads the text at once, without retrying. Where the text settles later, a test has to wrap this
 * in `vi.waitFor`.
 */
const getText = () => (field.element() as HTMLInputElement).value;
/**
 * Gives an empty array if no list is open, so `[]` in an expectation means a closed list or one
 * without rows.
 */
const listRows = () =>
  page
    .getByRole('option')
    .elements()
    .map(({ textContent }) => textContent);
/** The row to which the field's `aria-activedescendant` refers. */
const getCurrent = () =>
  document.getElementById(field.element().getAttribute('aria-activedescendant') ?? '')?.textContent;

test('typing narrows the list, and the arrows lead to a row while the focus stays', async () => {
  await render(<Owner name="city" value={2} />);
  await field.click();
  // Focus alone opens no list; typing, the Down key or the button does.
  expect(listRows()).toEqual([]);
  await userEvent.keyboard('ne');
  expect(listRows()).toEqual(['New Orleans', 'New York']);
  await userEvent.keyboard('{ArrowDown}');
  expect(getCurrent()).toBe('New Orleans');
  // Typing removes the highlight, so the blank is added to the text instead of selecting a row.
  await userEvent.keyboard('w y');
  expect([getText(), getCurrent(), listRows()]).toEqual(['new y', undefined, ['New York']]);
  // "New York" is the only row left, so one Down highlights it and Enter picks it. The letters
  // typed before reported nothing: the only call is the one with 4.
  await userEvent.keyboard('{ArrowDown}{Enter}');
  expect(onChange.mock.calls).toEqual([[4, 'city']]);
  expect([getText(), listRows()]).toEqual(['New York', []]);
  await expect.element(field).toHaveFocus();

  // The button offers all five options although the field contains "New York", which as a filter
  // would leave one.
  await button.click();
  expect(listRows()).toHaveLength(5);
  await expect.element(page.getByRole('option', { selected: true })).toHaveTextContent('New York');
  await page.getByRole('option', { name: 'Zürich' }).click();
  expect(onChange).toHaveBeenLastCalledWith(5, 'city');
  await expect.element(field).toHaveFocus();
});

// Each row gives a name, the props, the keys pressed after the field got the focus, the values
// reported in order, and the final text. An empty list of reports means that the owner hears
// nothing, while `['']` means that the selection is cleared once. With "new{Enter}{Enter}", for
// example, the first Enter highlights New Orleans and the second picks it, so 3 is reported.
test.each<[string, Partial<SimpleComboBoxProps>, string, ComboValue[], string]>([
  ['passing through', { value: 2 }, '{Tab}', [], 'Den Haag'],
  ['passing by a value that the options lack', { value: 9 }, '{Tab}', [], ''],
  ['passing through free text', { value: 'Delft', isAllowNew: true }, '{Tab}', [], 'Delft'],
  ['Escape after a part of a label', { value: 2 }, 'new{Escape}{Tab}', [], 'Den Haag'],
  ['Escape after a text without a list', { value: 2 }, 'x{Escape}{Tab}', [], 'Den Haag'],
  ['leaving with a part of a label', { value: 2 }, 'new{Tab}', [''], ''],
  ['leaving with a whole label', { value: 2 }, 'New York{Tab}', [4], 'New York'],
  ['a label in another case', { value: 2 }, 'zÜRICH {Tab}', [5], 'Zürich'],
  ['Enter after a whole label', { value: 2 }, 'new york{Enter}', [4], 'New York'],
  ['the label of the choice, typed anew', { value: 2 }, 'Den Haag{Tab}', [], 'Den Haag'],
  ['leaving from a row', { value: 2 }, 'new york{Backspace}{ArrowDown}{Tab}', [4], 'New York'],
  ['a row before the text', { value: 2, options: BOTH }, 'rome{ArrowDown}{Tab}', [2], 'Rome, GA'],
  ['a name that two have', { value: 1, options: TWINS }, 'ulm{Tab}', [''], ''],
  ['the name as it is written', { value: 1, options: TWINS }, 'ULM{Tab}', [3], 'ULM'],
  ['emptying the field', { value: 2 }, '{Backspace}{Tab}', [''], ''],
  ['free text', { value: 2, isAllowNew: true }, 'ab{Tab}', ['a', 'ab'], 'ab'],
  [
    'a label among free text',
    { options: TWINS, isAllowNew: true },
    'aix{Tab}',
    ['a', 'ai', 'aix', 1],
    'Aix',
  ],
  ['the default', { value: 2, defaultValue: 1 }, 'x{Tab}', [1], 'Den Bosch'],
  ['Enter after a part of one label', { value: 2 }, 'york{Enter}', [4], 'New York'],
  ['Enter after a part of two labels', { value: 2 }, 'new{Enter}{Enter}', [3], 'New Orleans'],
  ['Enter after the second label', { value: 2, options: BOTH }, 'rome{Enter}', [3], 'Rome'],
  ['Enter after a text without a row', { value: 2 }, 'x{Enter}', [''], ''],
  ['a blank in an empty field', {}, ' {Tab}', [], ''],
])('%s', async (_name, props, keys, reported, text) => {
  await render(<Owner {...props} />);
  // Reaching an input by Tab selects its text, so the keys that follow replace the old label
  // instead of being added to it.
  await userEvent.tab();
  await userEvent.keyboard(keys);
  // Compares the values alone; the field name, which is the second argument, is left out.
  expect(onChange.mock.calls.map(([value]) => value)).toEqual(reported);
  await vi.waitFor(() => expect(getText()).toBe(text));
  // A single Tab leads from the field to Save, so the list's button must not be a tab stop. Rows
  // that end with Enter keep the focus in the field and skip this check.
  if (keys.endsWith('{Tab}')) {
    await expect.element(page.getByRole('button', { name: 'Save' })).toHaveFocus();
  }
});

// Unlike the bare combobox, which clears a text without an option on leaving, the form control
// keeps it, so that the user can correct the typing error.
test('a form can hold text that names nothing: it stays, and nothing can be sent', async () => {
  const onFormChange = vi.fn();
  const Form = () => {
    const [value, setValue] = useState<ComboValue>(2);
    return (
      <FormControl onChange={onFormChange}>
        <SimpleComboBoxControl options={CITIES} label="City" value={value} onChange={setValue} />
      </FormControl>
    );
  };
  await render(<Form />);
  // Reads the first argument of the form's latest report. It is undefined until the form has
  // reported once, hence the polling below.
  const isValid = () => onFormChange.mock.lastCall?.[0];
  await userEvent.tab();
  await userEvent.keyboard('New Yrok{Tab}');
  await expect.element(field).toHaveAccessibleDescription('City needs an entry from the list.');
  await expect.poll(isValid).toBe(false);
  expect(getText()).toBe('New Yrok');

  // Even after the typed text was marked as an error, Escape restores the previous selection.
  await field.click();
  // The stored value is still 2, because the faulty text never replaced it. That is why Escape can
  // bring back "Den Haag".
  await userEvent.keyboard('{Escape}');
  expect(getText()).toBe('Den Haag');
  await expect.poll(isValid).toBe(true);
  // Selects everything first, since the field kept the focus after Escape and the new text might
  // otherwise be added to "Den Haag".
  await userEvent.keyboard('{Control>}a{/Control}New York{Tab}');
  await expect.element(field).toHaveAccessibleDescription('');
  expect([getText(), isValid()]).toEqual(['New York', true]);
});

test('Enter takes what the list has found, and only then submits the form', async () => {
  const onSubmit = vi.fn();
  await render(
    <FormControl onSubmit={onSubmit}>
      <Owner value={2} />
    </FormControl>,
  );
  await userEvent.tab();
  // "new" matches two cities, so Enter can't decide. It highlights the first match and leaves the
  // text as typed.
  await userEvent.keyboard('new{Enter}');
  expect([getText(), getCurrent()]).toEqual(['new', 'New Orleans']);
  await userEvent.keyboard('{Enter}');
  expect([getText(), onSubmit.mock.calls.length]).toEqual(['New Orleans', 0]);
  // The list is closed and no search is left, so this third Enter keeps its usual function and
  // submits.
  await userEvent.keyboard('{Enter}');
  expect(onSubmit).toHaveBeenCalledOnce();
});

// The value stays "" throughout, because nothing here stores what `onChange` reports. The name has
// to be resolved from the typed text when the options change.
test('a name that was typed before the options came is chosen once they are there', async () => {
  const mount = (options: typeof CITIES) => (
    <FormControl>
      <SimpleComboBoxControl options={options} label="City" value="" onChange={onChange} />
    </FormControl>
  );
  const screen = await render(mount([]));
  await field.click();
  await userEvent.keyboard('new york{Tab}');
  await expect.element(field).toHaveAccessibleDescription('City needs an entry from the list.');
  await screen.rerender(mount(CITIES));
  // No `name` was passed, so the second argument is undefined.
  await vi.waitFor(() => expect(onChange).toHaveBeenCalledWith(4, undefined));
  expect(getText()).toBe('New York');
  await expect.element(field).toHaveAccessibleDescription('');
});

test('options that arrive late name the value, but leave typed text alone', async () => {
  // Builds the element anew with the same value, so that only the options differ between two
  // renders.
  const mount = (options: typeof CITIES) => (
    <SimpleComboBox label="City" value={2} options={options} />
  );
  const screen = await render(mount([]));
  await screen.rerender(mount(CITIES));
  expect(getText()).toBe('Den Haag');
  await field.click();
  await userEvent.keyboard('zü');
  // The new array arrives in the middle of a search. The filter "zü" has to apply to it as well,
  // which adds "Zürich West", and the text must not return to "Den Haag".
  await screen.rerender(mount([...CITIES, { label: 'Zürich West', value: 6 }]));
  expect([getText(), listRows()]).toEqual(['zü', ['Zürich', 'Zürich West']]);

  // Ends the search first, so that the button then opens the complete list.
  await userEvent.keyboard('{Escape}');
  await button.click();
  // The open list stays complete if the page renders again with a new array of options.
  await screen.rerender(mount([...CITIES, { label: 'Zürich West', value: 6 }]));
  expect(listRows()).toHaveLength(6);
});

test('free text stays as it is typed, though its owner stores each change late', async () => {
  // A queue of updates not yet made. Each change waits here until the test runs it, oldest first.
  const stored: (() => void)[] = [];
  function LateOwner() {
    const [value, setValue] = useState<ComboValue>(2);
    const change = (next: ComboValue) => void stored.push(() => setValue(next));
    return (
      <SimpleComboBox label="City" options={CITIES} isAllowNew value={value} onChange={change} />
    );
  }
  await render(<LateOwner />);
  await field.click();
  // After the third key the field contains "Del" while the owner only now stores "D". `flushSync`
  // renders that outdated value at once, so a field that simply copied its prop would lose letters
  // here.
  for (const key of 'Delft') {
    await userEvent.keyboard(key);
    // Stores each value two keystrokes late, as a slow component would.
    if (stored.length > 2) flushSync(() => stored.shift()?.());
    expect(getText().at(-1)).toBe(key);
  }
  // Two updates are still waiting after the loop. Once they have run, the owner has caught up with
  // the text.
  for (const store of stored) flushSync(store);
  expect(getText()).toBe('Delft');
});

test('once the text is settled, the arrow keys offer all options again', async () => {
  // Starts without options, so that the case of a label which arrived late is covered too.
  const screen = await render(<Owner value={2} options={[]} />);
  await screen.rerender(<Owner value={2} />);
  await field.click();
  // Three ways in which a text is settled: left untouched, picked from a row, or restored by
  // Escape. In each case the next Down must not use the text as a filter.
  for (const keys of ['', 'new y{ArrowDown}{Enter}', 'zü{Escape}']) {
    await userEvent.keyboard(`{Control>}a{/Control}${keys}{ArrowDown}`);
    expect(listRows()).toHaveLength(5);
    // Closes the list, so that the next round starts from a closed one again.
    await userEvent.keyboard('{Escape}');
  }
});

test('the first press selects the text, a later one puts the caret', async () => {
  await render(<Owner value={2} />);
  const input = field.element() as HTMLInputElement;
  // A caret without a selection has equal start and end, which gives an empty string.
  const getSelection = () => input.value.slice(input.selectionStart ?? 0, input.selectionEnd ?? 0);
  await field.click();
  expect(getSelection()).toBe('Den Haag');
  await field.click();
  expect(getSelection()).toBe('');
});

test('typed text is still there when one comes back from another window', async () => {
  await render(<Owner value={2} />);
  await field.click();
  await userEvent.keyboard('new');
  // Simulates a switch to another window and back, during which the field stays the active element.
  for (const type of ['focusout', 'focusin']) {
    field.element().dispatchEvent(new FocusEvent(type, { bubbles: true }));
  }
  // If the return of the focus selected the text again, these keys would replace "new" and leave
  // only " y".
  await userEvent.keyboard(' y');
  expect([getText(), onChange.mock.calls]).toEqual(['new y', []]);
});

test('the list goes with what is around the field, but not by a press on the field itself', async () => {
  const onEscape = vi.fn();
  const screen = await render(
    <div data-testid="box" style={{ height: 120, overflow: 'auto' }}>
      <h2>Address</h2>
      <Owner />
      <div style={{ height: 900 }} />
    </div>,
  );
  // Stands for a popup around the field, and counts the Escape presses that the combobox lets
  // through.
  const closeLayer = openLayer({ element: screen.container, onEscape });
  const openList = async () => {
    await button.click();
    expect(listRows()).toHaveLength(5);
    // Waits a frame, in which the event of an earlier scroll may still arrive.
    await new Promise(requestAnimationFrame);
  };
  await openList();
  await field.click();
  expect(listRows()).toHaveLength(5);
  // A second press on the button closes the list, whereas the press on the field above left it
  // open.
  await button.click();
  expect(listRows()).toEqual([]);

  await openList();
  // Scrolling the surrounding box closes a list that was opened by the button. A list opened by
  // typing behaves differently, as the next test shows.
  page.getByTestId('box').element().scrollTop = 5;
  await vi.waitFor(() => expect(listRows()).toEqual([]));
  await openList();
  await page.getByRole('heading').click();
  await vi.waitFor(() => expect(listRows()).toEqual([]));

  await openList();
  // The open list uses up the first Escape. Only the second one, with the list closed, reaches the
  // layer.
  await userEvent.keyboard('{Escape}');
  expect([listRows(), onEscape.mock.calls.length]).toEqual([[], 0]);
  await userEvent.keyboard('{Escape}');
  expect(onEscape).toHaveBeenCalledTimes(1);
  // Removes the layer again, so that it can't receive Escape in later tests.
  closeLayer();
});

test('a page that scrolls while somebody types takes no letter back', async () => {
  await render(
    <div data-testid="box" style={{ height: 300, overflow: 'auto' }}>
      <div style={{ height: 100 }} />
      <Owner />
      <div style={{ height: 900 }} />
    </div>,
  );
  // Starts a search: "n" is contained in four of the five labels, all but Zürich.
  await field.fill('n');
  const rows = listRows();
  expect(rows.length).toBeGreaterThan(0);
  await new Promise(requestAnimationFrame);
  const list = document.querySelector('.combobox-options-container') as HTMLElement;
  const { top } = list.getBoundingClientRect();
  page.getByTestId('box').element().scrollTop = 50;
  // The list stays open and moves up with its field, by the 50 pixels that the box was scrolled.
  await vi.waitFor(() => expect(list.getBoundingClientRect().top).toBe(top - 50));
  expect([getText(), listRows()]).toEqual(['n', rows]);
});

test('a list without room below opens above; of a long one only some rows are drawn', async () => {
  // The values start at 0 here, so the last row is "Team 4999".
  const options = Array.from({ length: 5000 }, (_, value) => ({ label: `Team ${value}`, value }));
  await render(
    <div style={{ paddingTop: 600 }}>
      <Owner options={options} />
    </div>,
  );
  await button.click();
  // Only rows near the visible part are in the document, so the number of elements says nothing
  // about the number of options.
  expect(listRows().length).toBeLessThan(60);
  const list = document.querySelector('.combobox-options-container') as HTMLElement;
  expect(list).toHaveClass('open-top');
  const box = list.getBoundingClientRect();
  // The bottom edge of the list may touch the field's box but not cover it.
  expect(box.bottom).toBeLessThanOrEqual(
    (field.element().closest('.c-form-control__field') as Element).getBoundingClientRect().top,
  );

  list.scrollTop = list.scrollHeight;
  const lastRow = page.getByRole('option', { name: 'Team 4999' });
  await expect.element(lastRow).toBeVisible();
  // Positions count from 1 over all options, not over the drawn rows, so assistive technology
  // announces the right place.
  await expect.element(lastRow).toHaveAttribute('aria-posinset', '5000');
  // No row is highlighted yet, so Down starts at the first one. That row is no longer in view and
  // has to be scrolled back and drawn.
  await userEvent.keyboard('{ArrowDown}');
  await expect.element(page.getByRole('option', { name: 'Team 0', exact: true })).toBeVisible();
  await vi.waitFor(() => expect(getCurrent()).toBe('Team 0'));
});

test.each([
  [true, ['apple', 'Banana', 'cherry']],
  [false, ['cherry', 'Banana', 'apple']],
])('rows can be sorted, ascending: %j', async (isAscending, expected) => {
  // The options have no `label`, so both the sorting and the rows depend on `labelFieldName`. A
  // plain comparison of characters would put "Banana" before "apple".
  const options = ['Banana', 'cherry', 'apple'].map((name) => ({ name }));
  await render(<Owner options={options} labelFieldName="name" sortOptions={{ isAscending }} />);
  await button.click();
  expect(listRows()).toEqual(expected);
  // The array belongs to the caller, so sorting must leave its order alone.
  expect(options[0]).toEqual({ name: 'Banana' });
});

test('on phones a popup takes the place of the list, and reports with its tick alone', async () => {
  // Has to come before the render, during which the combobox reads the kind of device.
  pretendDevice({ mobile: true });
  await render(<Owner isAllowNew value="Delft" />);
  const text = page.getByRole('dialog').getByRole('textbox', { name: 'City' });
  await field.click();
  await text.fill('Gouda');
  await page.getByRole('button', { name: 'Cancel' }).click();
  // Cancel drops the text, and nothing was reported while it was entered.
  expect([getText(), onChange.mock.calls]).toEqual(['Delft', []]);

  await field.click();
  await text.fill('Gouda');
  await expect.element(page.getByRole('listbox')).not.toBeInTheDocument();
  // A new value is allowed, so it isn't reported as a search without results.
  await expect.element(page.getByText('No results found')).not.toBeInTheDocument();
  await page.getByRole('button', { name: 'Done' }).click();
  // Free text is reported once, when Done is pressed, and not for each letter as on a desktop.
  expect([getText(), onChange.mock.calls]).toEqual(['Gouda', [['Gouda', undefined]]]);

  await field.click();
  await text.fill('new');
  await vi.waitFor(() => expect(listRows()).toEqual(['New Orleans', 'New York']));
  expect(document.querySelector('[data-loading-indicator]')).toBeNull();
  await page.getByRole('option', { name: 'New York' }).click();
  await page.getByRole('button', { name: 'Done' }).click();
  expect(onChange).toHaveBeenLastCalledWith(4, undefined);
  await expect.element(field).toHaveValue('New York');
});

test('on phones, Enter enters the text, and doesn’t submit the form behind the popup', async () => {
  pretendDevice({ mobile: true });
  const onSubmit = vi.fn();
  await render(
    <FormControl onSubmit={onSubmit}>
      <Owner />
    </FormControl>,
  );
  await field.click();
  // The case differs from the label on purpose: Enter still has to find the option and show it as
  // "Den Haag".
  await page.getByRole('dialog').getByRole('textbox', { name: 'City' }).fill('den haag');
  await userEvent.keyboard('{Enter}');
  await expect.element(field).toHaveValue('Den Haag');
  expect(onSubmit).not.toHaveBeenCalled();
});
