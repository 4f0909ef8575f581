/*
 * Runs the company editors in a browser page and checks what they report and what the matching
 * rows make of it. Each test mounts one editor with its sample, operates it as a user would, and
 * compares the recorded `onChange` calls. The wrapper feeds each change back into the editor, so
 * later steps start from the result of earlier ones.
 */
import { type ComponentType, useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import type { SelectorProps } from '../../SelectorProps';
import { companiesEditors } from './companiesEditors';
import { companiesRows } from './companiesRows';
import { samples } from './companiesSamples';

setUpPopupPage();
/**
 * One mock serves the whole suite. It must be cleared before each test, since the tests compare
 * the complete list of calls.
 */
const onChange = vi.fn();
beforeEach(() => onChange.mockClear());

function Editor({ type }: { type: keyof typeof companiesRows }) {
  // A type without a sample starts with no options and no parameters.
  const { filled, options = {} } = samples[type] ?? { filled: {} };
  const [parameters, setParameters] = useState<Record<string, unknown>>(filled);
  // Finds the component through the row's `editor` name, so a name without a matching editor makes
  // the test fail.
  const Selector = companiesEditors[companiesRows[type].editor] as ComponentType<SelectorProps>;
  // Records the change first, then stores it as the new parameters in place of the old ones.
  const change = (next: Record<string, unknown>) => {
    onChange(next);
    setParameters(next);
  };
  return (
    <Selector
      options={options}
      parameters={parameters}
      selectorName={type}
      label="Which"
      onChange={change}
    />
  );
}

// The sample starts with "2,3". Ticking 1 gives "1,2,3" rather than "2,3,1", and unticking 2 then
// leaves "1,3".
test('ticked employers are stored in the order of their boxes', async () => {
  await render(<Editor type="MultiEIN" />);
  await userEvent.click(page.getByRole('checkbox', { name: 'Halden & Voss Inc.' }));
  await userEvent.click(page.getByRole('checkbox', { name: 'Halden & Voss GmbH' }));
  expect(onChange.mock.calls).toEqual([[{ Prm: '1,2,3' }], [{ Prm: '1,3' }]]);
  const source = { name: '', label: '', options: samples.MultiEIN?.options ?? {} };
  const { getWords } = companiesRows.MultiEIN.pill;
  // A single employer is shown by its label, with the angle brackets unchanged.
  expect(getWords({ ...source, parameters: { Prm: '3' } })).toMatchObject({
    value: 'Halden & Voss Ports <North>',
  });
  // No employer has the id 9, so the pill has no words.
  expect(getWords({ ...source, parameters: { Prm: '9' } })).toBeUndefined();
});

test('no employer is no filter', async () => {
  await render(<Editor type="CompanyEIN" />);
  await userEvent.selectOptions(page.getByRole('combobox', { name: 'Which' }), '');
  // The key must be absent, not empty, because the counter only checks whether `EIN` exists.
  expect(onChange.mock.calls).toEqual([[{}]]);
  expect(companiesRows.CompanyEIN.counter({})).toBe(0);
});

test('all companies take the company’s pill away', async () => {
  await render(<Editor type="CompanyXRF" />);
  const field = page.getByRole('combobox', { name: 'Which' });
  await expect.element(field).toHaveDisplayValue('Halden & Voss');
  await userEvent.selectOptions(field, 'All companies');
  // "All companies" is stored as the name, yet the count is 0 because the ids are gone.
  expect(companiesRows.CompanyXRF.counter(onChange.mock.calls[0]?.[0])).toBe(0);
  await expect.element(field).toHaveDisplayValue('All companies');
});

test('a rate table is found by its name', async () => {
  await render(<Editor type="CompanyRateTables" />);
  const field = page.getByRole('combobox', { name: 'Which' });
  await expect.element(field).toHaveValue('Office');
  await userEvent.fill(field, 'night');
  await userEvent.click(page.getByRole('option', { name: 'Nights & holidays' }));
  // The table's id is the number 9 in the options but is stored as text.
  expect(onChange.mock.calls).toEqual([[{ rate_table_id: '9' }]]);
});
