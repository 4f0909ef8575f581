/*
 * Renders a form whose fields move between rows, and checks that they stay the same DOM elements
 * with their text, focus and caret. `Form` passes the fields to `MovableParts` and each `Row`
 * claims some by name, so a rerender with other rows moves fields without mounting them again. The
 * mocks count mounts to prove that.
 */
import { useEffect, useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { MovableParts, usePlaceOf } from './MovableParts';

const onMount = vi.fn();
const onUnmount = vi.fn();

/** A field that holds the typed text in its own state. */
function Field({ name }: { name: string }) {
  const [text, setText] = useState('');
  useEffect(() => {
    onMount(name);
    return () => onUnmount(name);
  }, [name]);
  return (
    <label>
      {name}
      <input value={text} onChange={({ target }) => setText(target.value)} />
    </label>
  );
}

const Row = ({ names }: { names: string }) => (
  <div ref={usePlaceOf(names.split(' '))} data-testid="row" />
);

/** A form with rows of fields, given by their names. */
const Form = ({ rows }: { rows: readonly string[] }) => (
  <MovableParts
    parts={rows
      .flatMap((row) => row.split(' '))
      .toSorted()
      .map((name) => <Field key={name} name={name} />)}
  >
    {rows.map((names, index) => (
      <Row key={index} names={names} />
    ))}
  </MovableParts>
);

/**
 * Only the labels' names show up in `textContent`, not what is typed, so a row with a and b reads
 * "ab".
 */
const readRows = () =>
  page
    .getByTestId('row')
    .elements()
    .map((row) => row.textContent);

const native = Element.prototype.moveBefore;
afterEach(() => {
  Element.prototype.moveBefore = native;
});

test.each(['with', 'without'])(
  'text, focus and caret stay in a part that moves to another row, %s the browser’s help',
  async (help) => {
    onMount.mockClear();
    // Without the method, `move` falls back to `insertBefore` and has to give the focus back
    // itself.
    onUnmount.mockClear();
    // @ts-expect-error: older browsers don't have `moveBefore`.
    if (help === 'without') delete Element.prototype.moveBefore;
    const screen = await render(<Form rows={['a b', 'c d']} />);
    const field = screen.getByLabelText('c');
    // Typing five letters and going left twice puts the caret at 3.
    await userEvent.type(field, 'typed{ArrowLeft}{ArrowLeft}');
    const input = field.element() as HTMLInputElement;

    // The layouts move c to a row that exists, to a new row, out of a row that disappears, and
    // into a single row of its own.
    for (const rows of [['a b c', 'd'], ['d', 'a', 'c b'], ['a b d c'], ['a', 'b', 'c', 'd']]) {
      await screen.rerender(<Form rows={rows} />);
      expect(readRows()).toEqual(rows.map((row) => row.replaceAll(' ', '')));
      expect(document.activeElement).toBe(input);
      expect([input.value, input.selectionStart]).toEqual(['typed', 3]);
    }
    // Typed without a click, so it lands in the field only if focus and caret really survived:
    // "typ" + "!" + "ed".
    await userEvent.keyboard('!');
    expect(input.value).toBe('typ!ed');
    expect(onMount).toHaveBeenCalledTimes(4);
    expect(onUnmount).not.toHaveBeenCalled();
  },
);

test('a part that goes leaves nothing behind, and comes back as a new one', async () => {
  const screen = await render(<Form rows={['a b c']} />);
  await userEvent.type(screen.getByLabelText('b'), 'typed');
  await screen.rerender(<Form rows={['a c']} />);
  // Counts the wrapper elements, since an empty one left behind by b wouldn't show in the text.
  expect(page.getByTestId('row').element().children).toHaveLength(2);
  await screen.rerender(<Form rows={['a b c']} />);
  expect(readRows()).toEqual(['abc']);
  // The wrapper of b was forgotten with its key, so b is mounted anew with an empty state.
  await expect.element(screen.getByLabelText('b')).toHaveValue('');
});
