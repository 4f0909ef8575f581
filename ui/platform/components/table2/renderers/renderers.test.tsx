/*
 * Mounts the content of single cells in a real browser and checks what the user sees and what the
 * callbacks receive. `mount` gives each renderer a record with the id 7 and the tested value in
 * `field`, so expected results name that record. The first test runs through the view renderers in
 * a table of cases; the others operate a select, a button and a menu.
 */
import { User } from '@tovu/runtime';
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { renderContent } from '../baseTable/TCell';
import type { CellRenderer } from '../cellModel';
import { gridTableRenderers as make } from './rendererSets';

/**
 * `args` comes last, so a test can add `onChange` or `label`, or replace the record.
 */
const mount = (renderer: CellRenderer, value: unknown, args = {}) =>
  render(
    renderContent(renderer({ key: 'field', dataItem: { id: 7, field: value }, ...args }).content),
  );

test('each view shows its value, and a record without one takes nothing down', async () => {
  // The number and money cases depend on these separators and this symbol: 1234.5 becomes
  // "1,234.5" and "$1,234.50".
  User.set({ locale: { currency_symbol: '$', decimal_separator: '.', group_separator: ',' } });
  // Each case holds a name, a renderer, a value and the expected text. Zero is shown by the text
  // view but is a dash in the numeric view. The three dates are one day in different forms;
  // `Date.UTC` counts months from zero, so 2 is March. "Days12" is the label and the value, which
  // `textContent` joins without a space.
  const cases: [string, CellRenderer, unknown, string][] = [
    ['text', make.createTextViewRenderer(), 0, '0'],
    ['no text', make.createTextViewRenderer(), { not: 'a text' }, ''],
    ['number', make.createNumericViewRenderer(), 1234.5, '1,234.5'],
    ['no number', make.createNumericViewRenderer(), 0, '-'],
    ['money', make.createCurrencyViewRenderer(), 1234.5, '$1,234.50'],
    ['date', make.createDateViewRenderer(), '2027-03-15', '2027-03-15'],
    ['moment', make.createDateViewRenderer(), Date.UTC(2027, 2, 15), '2027-03-15'],
    ['date object', make.createDateViewRenderer(), new Date('2027-03-15'), '2027-03-15'],
    ['no date', make.createDateViewRenderer(), null, '-'],
    ['yes', make.createBooleanViewRenderer(), 'true', 'Y'],
    ['neither', make.createBooleanViewRenderer(), null, ''],
    ['link', make.createLinkViewRenderer(), { text: 'Shift 4', to: '/shifts/4' }, 'Shift 4'],
    ['no link', make.createLinkViewRenderer(), undefined, '-'],
    ['metric', make.createMetricViewRenderer(), { value: 12, label: 'Days' }, 'Days12'],
    ['no metric', make.createMetricViewRenderer(), undefined, '-'],
    ['pills', make.createPillsViewRenderer(), [{ id: 1, value: 'New' }], 'New'],
    ['no pills', make.createPillsViewRenderer(), null, ''],
    ['person', make.createUserInfoViewRenderer(), { link: { text: 'Amélie' } }, 'Amélie'],
    ['no person', make.createUserInfoViewRenderer(), null, '-'],
  ];
  for (const [name, renderer, value, text] of cases) {
    const screen = await mount(renderer, value);
    // The name is compared along with the text so that a failure tells which case it was.
    expect([name, screen.container.textContent]).toEqual([name, text]);
    expect(screen.container.querySelector('button')).toBeNull();
    await screen.unmount();
  }
});

test('a select draws its options only when one comes to it, and reports the value that they have', async () => {
  // The values are the numbers 0 to 199, which shows below whether the type survives the select.
  const options = Array.from({ length: 200 }, (_, value) => ({ value, label: `Center ${value}` }));
  const onChange = vi.fn();
  const renderer = make.createSelectRenderer({ props: { getOptions: () => options } });
  // Moves the mouse away, since another test may have left it where the select will be.
  await userEvent.hover(document.documentElement);
  await mount(renderer, 150, { onChange, label: 'Cost center' });
  const select = page.getByRole('combobox', { name: 'Cost center' });
  // Before any interaction the select contains just the option for its current value, 150.
  expect(select.element().childElementCount).toBe(1);
  await expect.element(select).toHaveValue('150');
  // Moves the focus to the select, after which all 200 options are there.
  await userEvent.tab();
  expect(select.element().childElementCount).toBe(200);
  await userEvent.selectOptions(select, 'Center 3');
  // The DOM holds option values as strings, but the record must get the number 3.
  expect(onChange).toHaveBeenCalledWith({ id: 7, field: 3 });
});

test('menus and buttons tell which record they were pressed for', async () => {
  const onClick = vi.fn();
  const props = { icon: 'icon-delete', ariaLabel: 'Delete', onClick };
  await mount(make.createActionButtonRenderer({ props }), undefined);
  await page.getByRole('button', { name: 'Delete' }).click();
  // The first argument is the cell's place, not the click event.
  expect(onClick.mock.lastCall?.[0]).toMatchObject({ key: 'field', dataItem: { id: 7 } });

  const onChange = vi.fn();
  const options = [{ value: 'open', name: 'Open' }];
  const renderer = make.createActionPopoverRenderer({ props: { getOptions: () => options } });
  // "Refused" is not among the options, and the button has to bear it as its name all the same.
  await mount(renderer, 'Refused', { onChange });
  await page.getByRole('button', { name: 'Refused' }).click();
  await page.getByRole('menuitem', { name: 'Open' }).click();
  expect(onChange).toHaveBeenCalledWith({ id: 7, field: 'open' });
});
