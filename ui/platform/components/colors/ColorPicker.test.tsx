/*
 * Checks in a real browser how colours are typed, picked and reported, from the plain text field
 * to the full palette and the popover with named colours. The tests share one mock callback, whose
 * calls are compared with the expected reports. Where a choice has to come back as a property, a
 * small stateful owner wraps the palette.
 */
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { ColorPalettePickerContainer } from './ColorPalettePickerContainer';
import { ColorPicker } from './ColorPicker';
import { ColorSelectContainer } from './ColorSelectContainer';

const onChange = vi.fn();
// Without this, calls from one test would count in the next, as the comparisons cover the whole
// list of calls.
afterEach(() => void vi.clearAllMocks());

// Three digits are doubled, so "abc" becomes #AABBCC. Other lengths are filled up with zeros: the
// G in "aGb" is dropped, and AB becomes #AB0000. An unchanged colour isn't reported. In the last
// row, Home ends the selection, and f9 replaces the 18 after "#".
test.each([
  ['', '{Tab}', []],
  ['#188041', '{Tab}', []],
  ['', 'abc{Tab}', ['#AABBCC']],
  ['', 'aGb{Enter}', ['#AB0000']],
  ['#188041', '#1234{Tab}', ['#123400']],
  ['#188041', '#188041{Tab}', []],
  ['#188041', '{Home}{ArrowRight}{Delete}{Delete}f9{Tab}', ['#F98041']],
])('with "%s", %s reports %j', async (color, keys, expected) => {
  await render(<ColorPicker label="Bars" color={color} onChange={onChange} />);
  const field = page.getByRole('textbox', { name: 'Bars, as # and six digits' });
  // Selects the old text, so that the typed keys replace it.
  (field.element() as HTMLInputElement).select();
  await userEvent.keyboard(keys);
  expect(onChange.mock.calls).toEqual(expected.map((reported) => [reported]));
});

/**
 * Passes each reported colour back, as a real owner would. `first` is only the initial colour.
 */
function Palette({ first }: { first: string }) {
  const [color, setColor] = useState(first);
  const change = (next: string) => {
    onChange(next);
    setColor(next);
  };
  return <ColorPalettePickerContainer title="Line" colorValue={color} onSetColorValue={change} />;
}

const getShades = () =>
  [...document.querySelectorAll<HTMLElement>('.c-color-palette-picker__color-tab-gradient')].map(
    ({ dataset }) => dataset.color,
  );

test('a base colour brings its shades, a custom one has shades of its own', async () => {
  await render(<Palette first="" />);
  expect(getShades()).toEqual([]);
  await page.getByRole('button', { name: 'Red' }).click();
  expect(onChange.mock.calls).toEqual([['#B51E00']]);
  expect(getShades()).toHaveLength(8);
  // The base colour and its middle shade are both called "Red", so the last match is the shade.
  // Without `exact`, names such as "Dark red 1" would match, too.
  await expect
    .element(page.getByRole('button', { name: 'Red', exact: true }).last())
    .toHaveAttribute('aria-pressed', 'true');

  await page.getByRole('textbox', { name: 'Line' }).fill('#3366cc');
  await userEvent.tab();
  const shades = getShades();
  // Each channel has four fifths of its value in #3366CC: 51, 102 and 204 become 41, 82 and 163.
  expect(shades[5]).toBe('#2952A3');
  await page.getByRole('button', { name: 'Dark custom color 1' }).click();
  expect(onChange).toHaveBeenLastCalledWith('#2952A3');
  // Picking a shown shade must not build new shades around it, or the row would change under the
  // pointer.
  expect(getShades()).toEqual(shades);
});

test.each([
  ['#3366cc', '#3366CC', 'Custom color'],
  ['911800', '#911800', 'Dark red 1'],
  ['#369', '#336699', 'Custom color'],
  ['none', '', undefined],
])('the stored colour "%s" is shown as "%s"', async (stored, text, shade) => {
  await render(<ColorPalettePickerContainer title="Line" colorValue={stored} />);
  await expect.element(page.getByRole('textbox', { name: 'Line' })).toHaveValue(text);
  // The first match belongs to the text field's picker, which precedes the rows. Colour inputs use
  // lower case and can't be empty, so no colour reads as #000000.
  await expect
    .element(page.getByLabelText('Choose a color').first())
    .toHaveValue(text.toLowerCase() || '#000000');
  // Only shades have a tooltip attribute, which excludes the pressed base colour.
  const selected = document.querySelector<HTMLElement>('[data-tooltip][aria-pressed=true]');
  expect(selected?.dataset.tooltip).toBe(shade);
});

test('the arrow keys go round a row of colours, which Tab enters once', async () => {
  await render(<Palette first="#911800" />);
  await page.getByRole('textbox', { name: 'Line' }).click();
  await userEvent.tab();
  await expect
    .element(page.getByRole('button', { name: 'Red', exact: true }).first())
    .toHaveFocus();
  // One Tab leaves the whole first row and lands on the selected shade.
  await userEvent.tab();
  await expect.element(page.getByRole('button', { name: 'Dark red 1' })).toHaveFocus();
  await userEvent.keyboard('{ArrowRight}{ArrowRight}{ArrowRight}');
  await expect.element(page.getByRole('button', { name: 'Light red 1' })).toHaveFocus();
});

test('a colour with a name is chosen from a popover', async () => {
  await render(<ColorSelectContainer defaultColor="YELLOW" onChange={onChange} />);
  const button = page.getByRole('button', { name: 'Choose a color' });
  await expect.element(button).toHaveClass('m-color-yellow');
  await button.click();
  expect(document.querySelectorAll('[data-color]')).toHaveLength(8);
  await page.getByRole('button', { name: 'Light red' }).click();
  expect(onChange.mock.calls).toEqual([['LIGHT_RED']]);
  await expect.element(button).toHaveClass('m-color-light-red');
  // Choosing a colour has closed the popover.
  expect(document.querySelectorAll('[data-color]')).toHaveLength(0);
});
