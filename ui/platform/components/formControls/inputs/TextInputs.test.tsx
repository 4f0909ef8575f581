/*
 * Tests the text input, the text area, scrolling after focus and the link addresses, with the
 * components rendered in a browser. One `onChange` mock records the reports of all fields and is
 * cleared after each test, so call lists and counts start from nothing. `renderArea` and `paste`
 * serve the text area tests, which compare what the element shows with what was reported.
 */
import { type Ref, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { pretendDevice } from '../../../core/device/fakeShell';
import { EyeIconButton } from '../../buttons/EyeIconButton';
import { getLinkAddress, type LinkType } from './linkAddress';
import { scrollAfterFocus } from './scrollAfterFocus';
import { type TextAreaHandle, type TextAreaProps, TextAreaUnified } from './TextAreaUnified';
import { TextInput, type TextInputProps } from './TextInput';

const onChange = vi.fn();
afterEach(() => void vi.clearAllMocks());

/**
 * Stores the reported text and passes it back, as `TextInput` has no state. Without this, the
 * field would return to its old value after each key, and "Zö" would never be reported.
 */
function Owner({ value: first = '', ...props }: TextInputProps) {
  const [value, setValue] = useState(first);
  const change = (text: string, name?: string) => {
    onChange(text, name);
    setValue(text);
  };
  return <TextInput label="Name" name="name" {...props} value={value} onChange={change} />;
}

test('a text input reports texts and can be emptied', async () => {
  await render(<Owner isClearable />);
  const field = page.getByRole('textbox', { name: 'Name' });
  const clear = page.getByRole('button', { name: 'Clear' });
  // An empty field has no clear button; it appears once there is text.
  expect(clear.elements()).toEqual([]);
  await userEvent.type(field, 'Zö');
  await userEvent.click(clear);
  expect(onChange.mock.calls).toEqual([
    ['Z', 'name'],
    ['Zö', 'name'],
    ['', 'name'],
  ]);
  // Clicking the button took the focus away from the field, and `clear` has to bring it back.
  await expect.element(field).toHaveFocus();
});

test.each([
  ['text', 'off'],
  ['password', 'new-password'],
] as const)('the browser may fill a field of type %s in: %s', async (type, autoComplete) => {
  const { container } = await render(<TextInput type={type} value="" />);
  expect(container.querySelector('input')?.autocomplete).toBe(autoComplete);
});

test('on a phone a field comes up with its label, unless the keyboard leaves it free', async () => {
  pretendDevice({ mobile: true });
  const PhoneInput = scrollAfterFocus(TextInput);
  await render(
    <div data-testid="form" style={{ height: 700, overflow: 'auto' }}>
      <PhoneInput label="Name" />
      <div style={{ height: 500 }} />
      <PhoneInput label="Note" />
      <div style={{ height: 900 }} />
    </div>,
  );
  const form = page.getByTestId('form').element();
  await page.getByLabelText('Name').click();
  // Leaves time for an unwanted scroll to start; checked at once, the position would be 0 in
  // either case.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(form.scrollTop).toBe(0);
  await page.getByLabelText('Note').click();
  // The distance from the top edge of the scrolling form to the label.
  const getRoom = () =>
    page.getByText('Note').element().getBoundingClientRect().top - form.getBoundingClientRect().top;
  // The scroll is animated, so the check repeats until the label rests about 12 pixels below the
  // form's edge.
  await vi.waitFor(() => expect(getRoom()).toBeCloseTo(12, 0));
});

test('a masked value has an eye and no way to clear it, read-only or not', async () => {
  // `buildTextInputIcons` reads the props of this button from inside the span that `renderEyeIcon`
  // returns, so its `onClick` must reach the icon in the field.
  const eye = <EyeIconButton isCanMask onClick={() => onChange('shown')} />;
  await render(
    <TextInput
      label="National ID"
      value="*****6789"
      isClearable
      isReadOnly
      isMaskedControl
      renderEyeIcon={() => <span>{eye}</span>}
    />,
  );
  await userEvent.click(page.getByRole('button', { name: 'Show National ID' }));
  expect(onChange).toHaveBeenCalledWith('shown');
  // The eye is the only button: a masked value takes precedence over `isClearable`, although there
  // is text.
  expect(page.getByRole('button').elements()).toHaveLength(1);
});

async function renderArea(props: TextAreaProps) {
  const ref: { current: TextAreaHandle | null } = { current: null };
  const mount = (others: TextAreaProps = {}) => (
    <TextAreaUnified
      label="Note"
      onChange={onChange}
      {...props}
      {...others}
      ref={ref as Ref<TextAreaHandle>}
    />
  );
  const screen = await render(mount());
  const field = page.getByRole('textbox', { name: 'Note' });
  const area = field.element() as HTMLTextAreaElement;
  area.focus();
  return {
    ...screen,
    area,
    ref,
    // Merges the given props with those of the first render, not with those of earlier updates. A
    // field made read-only by one update is editable again after the next, unless that one repeats
    // the prop.
    update: (others: TextAreaProps) => screen.rerender(mount(others)),
  };
}

/**
 * Returns whether the component cancelled the event, and so handled the paste itself. A scripted
 * paste event inserts nothing by itself, so after false the area still has its old text.
 */
function paste(area: HTMLTextAreaElement, text: string) {
  const clipboardData = new DataTransfer();
  clipboardData.setData('text', text);
  const event = new ClipboardEvent('paste', { clipboardData, bubbles: true, cancelable: true });
  return !area.dispatchEvent(event);
}

test('a text area never takes more than it may hold', async () => {
  const { area, update } = await renderArea({ value: 'abcdef', maxlength: 8 });
  area.setSelectionRange(2, 2);
  // 6 + 1 characters fit into 8, so this paste is left to the browser and nothing is reported.
  expect(paste(area, 'X')).toBe(false);
  // 6 + 4 characters are too many, so the component cuts "abXYZWcdef" to its first 8 characters.
  expect(paste(area, 'XYZW')).toBe(true);
  expect(onChange.mock.calls).toEqual([['abXYZWcd', '']]);
  await vi.waitFor(() => expect(area.value).toBe('abXYZWcd'));
  expect(area.selectionStart).toBe(6);

  // The text is at its limit of 8, so a ninth character is undone and the caret returns to 6.
  await userEvent.keyboard('!');
  expect([area.value, area.selectionStart]).toEqual(['abXYZWcd', 6]);
  await update({ value: 'abcdef', maxlength: 8, isReadOnly: true });
  // The text would not fit, but a read-only area must neither cancel the paste nor change.
  expect(paste(area, 'XYZW')).toBe(false);
  expect(onChange).toHaveBeenCalledTimes(1);

  // A pasted line end from Windows has two characters, but counts as one in the text area.
  await update({ value: 'abc', maxlength: 6 });
  area.setSelectionRange(3, 3);
  // 3 + 3 characters just reach the limit of 6. If the line end counted as two, the paste would be
  // cut.
  expect(paste(area, '\r\nde')).toBe(false);

  // An emoji must not be cut in half.
  await update({ value: 'abc', maxlength: 5 });
  area.setSelectionRange(3, 3);
  // The emoji takes two UTF-16 units, so the whole text has 6. Cutting at 5 would leave half of
  // it, which `limitText` removes, too.
  paste(area, 'd😀');
  expect(onChange).toHaveBeenLastCalledWith('abcd', '');
});

test('a stored text that is too long by now can be made shorter', async () => {
  const { area, update } = await renderArea({ value: 'abcdef', maxlength: 3 });
  area.setSelectionRange(6, 6);
  // The "x" would extend a text that is already above the limit, so it is undone without a report.
  // Both deletions are accepted, though 5 and 4 characters are still more than 3.
  await userEvent.keyboard('x{Backspace}{Backspace}');
  expect(onChange.mock.calls).toEqual([
    ['abcde', ''],
    ['abcd', ''],
  ]);

  await update({ value: '12345678' });
  area.setSelectionRange(0, 4);
  // Replacing 4 characters by 2 shortens the text from 8 to 6, which is allowed above the limit of
  // 3.
  expect(paste(area, 'xy')).toBe(false);
  // Replacing 4 characters by 5 would give 9, so the paste is cancelled and the old text stays,
  // without a report.
  expect(paste(area, 'vwxyz')).toBe(true);
  expect(area.value).toBe('12345678');
  expect(onChange).toHaveBeenCalledTimes(2);
});

test('a text area shows its own text until its owner gives another', async () => {
  const { area, ref, update } = await renderArea({ value: 'Dear ,', isClearable: true });
  area.setSelectionRange(5, 5);
  ref.current?.insertContent('Amélie');
  expect(onChange).toHaveBeenLastCalledWith('Dear Amélie,', '');
  // The 5 characters before the caret and the 6 inserted ones put it at 11, before the comma.
  expect(area.selectionStart).toBe(11);
  // The value is the same as in the first render, so the inserted text must survive. The new
  // placeholder makes the props differ, as `memo` would otherwise skip the render.
  await update({ value: 'Dear ,', placeHolder: 'Note' });
  expect(area.value).toBe('Dear Amélie,');
  await update({ value: 'Hello' });
  expect(area.value).toBe('Hello');
  await userEvent.click(page.getByRole('button', { name: 'Clear' }));
  expect(area.value).toBe('');
});

test.each<[string, LinkType, string | undefined]>([
  ['example.com', 'LINK', 'http://example.com/'],
  ['example.com/team', 'LINK', 'http://example.com/team'],
  ['https://example.com/a', 'LINK', 'https://example.com/a'],
  ['//example.com', 'LINK', '//example.com'],
  ['javascript://%0aalert(1)', 'LINK', undefined],
  ['javascript:alert(1)', 'LINK', undefined],
  ['file:///etc/hosts', 'LINK', undefined],
  ['', 'LINK', undefined],
  ['ann@example.com', 'EMAIL', 'mailto:ann@example.com'],
  ['mailto:ann@example.com', 'EMAIL', 'mailto:ann@example.com'],
  ['javascript:alert(1)', 'EMAIL', 'mailto:javascript:alert(1)'],
])('the saved address "%s" (%s) opens %s', (savedValue, type, address) => {
  expect(getLinkAddress(savedValue, type)).toBe(address);
});
