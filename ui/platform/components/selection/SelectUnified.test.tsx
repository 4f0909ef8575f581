/*
 * Checks the select in a real browser: opening, typing, scrolling and closing its list, the
 * entries it offers, and its validation in a form. Most tests mount the local `Select`, which
 * records a change in the shared mock and then stores it, as a real owner would. They read the
 * result from the native `select` element. The last tests turn to `SelectUnifiedControl`, first
 * through its static `validate` and then inside a form.
 */
import { type ComponentProps, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { FormControl } from '../formControls/control/FormControl';
import { openLayer } from '../popups/stack/layers';
import { SelectUnified, type SelectUnifiedProps } from './SelectUnified';
import { SelectUnifiedControl, type SelectUnifiedControlProps } from './SelectUnifiedControl';

const onChange = vi.fn();
afterEach(() => void vi.clearAllMocks());

const PLACES = ['Amsterdam', 'Den Bosch', 'Den Haag', 'Zürich'].map((label, value) => ({
  label,
  value,
}));

/**
 * `value` and `onChange` come after the spread props, so a test can set the first value but can't
 * replace the recording callback. After a choice the state holds a text, even if the first value
 * was a number.
 */
function Select({ value: first, ...props }: SelectUnifiedProps) {
  const [value, setValue] = useState(first);
  const change = (next: string, name?: string) => {
    onChange(next, name);
    setValue(next);
  };
  return <SelectUnified label="Place" name="place" {...props} value={value} onChange={change} />;
}

const getSelect = () => page.getByLabelText('Place').element() as HTMLSelectElement;
/**
 * Hidden entries are put in parentheses, so one list of texts shows both the order and what is
 * hidden.
 */
const listOptions = () =>
  [...getSelect().options].map(({ label, hidden }) => (hidden ? `(${label})` : label));

test('a choice is reported as a text', async () => {
  const { container } = await render(<Select options={PLACES} value={2} />);
  await page.getByLabelText('Place').selectOptions('Zürich');
  // The value was given as the number 3 and is reported as a text.
  expect(onChange).toHaveBeenCalledExactlyOnceWith('3', 'place');
  // The option contains the same text, so `first()` narrows the match to one element.
  await expect
    .element(page.elementLocator(container).getByText('Zürich').first())
    .toHaveClass('c-form-control__value');
});

// Plain letters find accented ones, so 'zu' finds Zürich. A space is part of the search: 'den h'
// passes Den Bosch and ends at Den Haag. Repeating a letter steps through its matches, so 'dd'
// goes to the second entry with a D. Without a match the choice stays at 0.
test.each([
  ['zu', '3'],
  ['den h', '2'],
  ['dd', '2'],
  ['x', '0'],
])('typing "%s" into the open list goes to entry %s', async (letters, expected) => {
  await render(<Select options={PLACES} value={0} />);
  getSelect().focus();
  // The first Enter opens the list, and the last one takes the entry that the letters have
  // reached.
  await userEvent.keyboard(`{Enter}${letters}{Enter}`);
  await vi.waitFor(() => expect(getSelect().matches(':open')).toBe(false));
  expect(getSelect().value).toBe(expected);
});

test('of a thousand entries only those in view are drawn', async () => {
  const options = Array.from({ length: 1000 }, (_, value) => ({ label: `Team ${value}`, value }));
  await render(<Select options={options} value={500} />);
  const rendered = new Set<EventTarget | null>();
  // The browser sends this event when an element with `content-visibility: auto` starts or stops
  // being rendered. It bubbles, so one listener on the select hears all options, and `skipped:
  // false` means that the option is now drawn.
  getSelect().addEventListener('contentvisibilityautostatechange', (event) => {
    if ('skipped' in event && !event.skipped) rendered.add(event.target);
  });
  await page.getByLabelText('Place').click();
  await vi.waitFor(() => expect(rendered).toContain(getSelect().options[500]));
  expect(rendered.size).toBeLessThan(100);
  // Being drawn isn't enough: the chosen option, halfway down the list, has to be scrolled into
  // the window when the list opens.
  const { top, bottom } = (getSelect().options[500] as HTMLOptionElement).getBoundingClientRect();
  expect(top).toBeGreaterThan(0);
  expect(bottom).toBeLessThan(window.innerHeight);
});

test('the list stays in the window, and one without entries does not open', async () => {
  const options = Array.from({ length: 50 }, (_, value) => ({ label: `Team ${value}`, value }));
  // A low window and the padding above leave too little room for 50 entries, so the list has to
  // limit its height.
  await page.viewport(800, 500);
  const screen = await render(
    <div style={{ paddingTop: 200 }}>
      <Select options={options} value={0} />
    </div>,
  );
  const openList = async () => {
    getSelect().focus();
    await userEvent.keyboard('{Enter}');
    // The open list is a pseudo-element, which no query can return, so its size and visibility are
    // read from its computed style.
    return getComputedStyle(getSelect(), '::picker(select)');
  };
  // This is the height left below the select. If the select ended at 240, the list would have to
  // be lower than 260 pixels.
  const room = 500 - getSelect().getBoundingClientRect().bottom;
  expect(Number.parseFloat((await openList()).height)).toBeLessThan(room);
  await userEvent.keyboard('{Escape}');
  // The window size outlasts this test, so it is made large again for the ones that follow.
  await page.viewport(1280, 800);

  await screen.rerender(<Select options={[]} placeHolder="No teams yet" />);
  expect((await openList()).display).toBe('none');
});

test('Escape closes the open list first, and then the popup around the select', async () => {
  const onEscape = vi.fn();
  const { container } = await render(<Select options={PLACES} />);
  // The layer stands for a popup around the select and would close on the same key.
  const closeLayer = openLayer({ element: container, onEscape });
  getSelect().focus();
  await userEvent.keyboard('{Enter}');
  await vi.waitFor(() => expect(getSelect().matches(':open')).toBe(true));
  await userEvent.keyboard('{Escape}');
  await vi.waitFor(() => expect(getSelect().matches(':open')).toBe(false));
  // The first Escape is used up by the list. If it also reached the layer, one key press would
  // close both.
  expect(onEscape).not.toHaveBeenCalled();
  await userEvent.keyboard('{Escape}');
  expect(onEscape).toHaveBeenCalledOnce();
  closeLayer();
});

// A value that no entry has gets a hidden entry in front: with no value it bears the first
// option's label, with 'X' it has none. The value 1 is in the list and needs no such entry. An
// entry of null is skipped. With `allowEmpty` the empty entry takes the place of the hidden one,
// and `hideEmpty` hides it in turn.
test.each<[SelectUnifiedProps, string[]]>([
  [{}, ['(Amsterdam)', 'Amsterdam', 'Den Bosch', 'Den Haag', 'Zürich']],
  [{ value: 'X' }, ['()', 'Amsterdam', 'Den Bosch', 'Den Haag', 'Zürich']],
  [{ value: 1 }, ['Amsterdam', 'Den Bosch', 'Den Haag', 'Zürich']],
  [{ value: 1, options: [null as never, { label: 'Ulm', value: 1 }] }, ['Ulm']],
  [{ value: 'X', allowEmpty: true, emptyLabel: 'None', options: [] }, ['None']],
  [{ allowEmpty: true, emptyLabel: 'None', hideEmpty: true, options: [] }, ['(None)']],
])('with %j the entries are %j', async (props, expected) => {
  await render(<Select options={PLACES} {...props} />);
  expect(listOptions()).toEqual(expected);
});

test('groups can be sorted and left out when they are empty', async () => {
  const options = [
    { groupLabel: 'Shops', options: [{ label: 'z' }, { label: 'a' }] },
    { groupLabel: 'Offices', options: [] },
    { label: 'B', value: 1 },
  ];
  await render(
    <Select options={options} value={1} isAscending isEmptyGroupHidden addEmptyOptGroup />,
  );
  // B comes first although it was given last, and the options of Shops are sorted within their
  // group.
  expect(listOptions()).toEqual(['B', 'a', 'z']);
  // Offices is left out because it is empty. The nameless group comes from `addEmptyOptGroup` and
  // stays, although it has no options either.
  expect([...getSelect().querySelectorAll('optgroup')].map(({ label }) => label)).toEqual([
    'Shops',
    '',
  ]);
});

test('Enter on the closed select goes to who asks for it, and else to the page', async () => {
  const onEnterPress = vi.fn();
  const onKeyDown = vi.fn();
  const mount = (props: SelectUnifiedProps) => (
    // biome-ignore lint/a11y/noStaticElementInteractions: only counts the events that bubble.
    <div onKeyDown={onKeyDown} onClick={onKeyDown}>
      <Select options={PLACES} {...props} />
    </div>
  );
  const screen = await render(mount({ onEnterPress }));
  getSelect().focus();
  await userEvent.keyboard('{Enter}');
  expect(onEnterPress).toHaveBeenCalledExactlyOnceWith();
  await page.getByLabelText('Place').click();
  await userEvent.keyboard('{Escape}');
  // The parent's mock receives keys and clicks alike, so the event's type tells them apart: a
  // click on the select must not reach the parent.
  expect(onKeyDown).not.toHaveBeenCalledWith(expect.objectContaining({ type: 'click' }));
  // The keys pressed so far may have been counted, and the last check needs an exact number.
  onKeyDown.mockClear();
  await screen.rerender(mount({}));
  await userEvent.keyboard('{Enter}');
  // Without `onEnterPress` the key bubbles to the parent, and it does so once, with no click
  // besides.
  expect(onKeyDown).toHaveBeenCalledOnce();
});

test('others can name themselves by the label of a select', async () => {
  await render(
    <>
      <Select options={PLACES} labelId="place-label" />
      <button type="button" aria-labelledby="place-label" />
    </>,
  );
  // The button has no content, so its name can come just from the element with the id
  // 'place-label'.
  await expect.element(page.getByRole('button', { name: 'Place' })).toBeInTheDocument();
});

test('the clear button asks the owner; a value that is only to be read has none', async () => {
  const onClear = vi.fn();
  const props = { options: PLACES, value: 1, isClearable: true, onClear };
  const screen = await render(<Select {...props} />);
  await page.getByRole('button', { name: 'Clear' }).click();
  expect(onClear).toHaveBeenCalledOnce();
  // Clearing changes nothing by itself. `onClear` doesn't alter the value here, so the select
  // keeps it.
  expect(onChange).not.toHaveBeenCalled();
  await screen.rerender(<Select {...props} isReadOnly />);
  expect(page.getByRole('button').elements()).toHaveLength(0);
  // When read-only, the labelled element has the entry's label as its value, not '1'.
  await expect.element(page.getByLabelText('Place')).toHaveValue('Den Bosch');
});

// 0, false and a space count as answers; an empty text, null and undefined don't. `emptyValue` is
// compared with its type, so '-1' is missing if `emptyValue` is '-1' but not if it is the number
// -1. Disabled selects are exempt unless `shouldValidateDisabled` is set.
test.each<[SelectUnifiedControlProps, boolean]>([
  [{ required: true, value: 0 }, true],
  [{ required: true, value: false }, true],
  [{ required: true, value: ' ' }, true],
  [{ required: true, value: '' }, false],
  [{ isRequired: true, value: null }, false],
  [{ value: null }, true],
  [{ required: true, emptyValue: '-1', value: '-1' }, false],
  [{ required: true, emptyValue: -1, value: '-1' }, true],
  [{ required: true, disabled: true }, true],
  [{ required: true, disabled: true, shouldValidateDisabled: true }, false],
])('%j is valid: %j', (props, isValid) => {
  const errors = SelectUnifiedControl.validate({ value: props.value, props });
  expect(errors).toEqual(isValid ? null : ['field required']);
});

test('a required select in a form is wrong until something is chosen', async () => {
  const onFormChange = vi.fn();
  const props: ComponentProps<typeof SelectUnifiedControl> = { options: PLACES, required: true };
  await render(
    <FormControl displayErrors onChange={onFormChange}>
      <SelectUnifiedControl {...props} label="Place" name="place" onChange={onChange} />
    </FormControl>,
  );
  await expect.element(page.getByLabelText('Place')).toBeInvalid();
  await page.getByLabelText('Place').selectOptions('Zürich');
  expect(onChange).toHaveBeenCalledExactlyOnceWith('3', 'place');
  // The form may report later than the select, so this waits for its last call instead of reading
  // it at once.
  await vi.waitFor(() => expect(onFormChange).toHaveBeenLastCalledWith(true, true, []));
  await expect.element(page.getByLabelText('Place')).toBeValid();
});
