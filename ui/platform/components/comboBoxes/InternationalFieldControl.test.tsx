/*
 * Checks in a real browser how the citizenship and ethnicity controls load their options and
 * report changes. The first test answers the HTTP requests with a fake service, while the second
 * passes its own getOptions to decide when and in which order the answers arrive.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { FormControl } from '../formControls/control/FormControl';
import { CitizenshipControl } from './CitizenshipControl';
import { EthnicityControl } from './EthnicityControl';

afterEach(() => void vi.restoreAllMocks());

/**
 * The ids mix numbers and text, as the control has to turn '7' into 7 before it can match the
 * record.
 */
const CODES = [
  { id: 0, display_name: 'None' },
  { id: '7', display_name: 'Dutch' },
  { id: 8, display_name: 'Polish' },
];
const record = { citizen: 0, eth: 7, name: 'Zoë' };

test('the codes of the EIN are offered, and the whole record is reported', async () => {
  const requests = fakeService(() => Response.json({ items: CODES }));
  const onChange = vi.fn();
  await render(
    <FormControl>
      <CitizenshipControl einId={12} accountId={3} value={record} name="c" onChange={onChange} />
      <EthnicityControl einId={12} value={record} name="e" onChange={onChange} />
      <CitizenshipControl einId={12} value={{}} />
    </FormControl>,
  );
  const citizenship = page.getByRole('combobox', { name: 'Citizenship' });
  const ethnicity = page.getByRole('combobox', { name: 'Ethnicity' });
  await expect.element(ethnicity).toHaveValue('Dutch');
  // The third control has no `citizen` entry in its value, so it renders no field, yet it still
  // requests its options.
  expect(page.getByRole('combobox').elements()).toHaveLength(2);
  // The `_` parameter is removed because its digits vary, and sorting makes the order of the
  // requests irrelevant.
  expect(requests.map(({ url }) => new URL(url).search.replace(/&_=\d+/, '')).sort()).toEqual([
    '?ein_id=12&international_field_type=CITIZENSHIP',
    '?ein_id=12&international_field_type=CITIZENSHIP&account_id=3',
    '?ein_id=12&international_field_type=ETHNICITY',
  ]);

  await citizenship.click();
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}');
  expect(onChange).toHaveBeenLastCalledWith({ ...record, citizen: 7 }, 'c');
  // A cleared field is reported as 0, the id for none, once the focus leaves it.
  await ethnicity.fill('');
  await userEvent.tab();
  expect(onChange).toHaveBeenLastCalledWith({ ...record, eth: 0 }, 'e');
});

test('of two EINs the newest counts, and a failed list changes nothing', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Holds the resolve function of each pending request by EIN, so that the test can answer them in
  // any order.
  const answers: Record<string, (value: { options: typeof CODES }) => void> = {};
  const getOptions = (einId: string | number) =>
    einId === 3
      ? Promise.reject(new Error('offline'))
      : new Promise<{ options: typeof CODES }>((resolve) => {
          answers[einId] = resolve;
        });
  const mount = (einId: number) => (
    <FormControl>
      <EthnicityControl einId={einId} getOptions={getOptions} value={{ eth: 8 }} />
    </FormControl>
  );
  const screen = await render(mount(1));
  const field = page.getByRole('combobox');
  await expect.element(field).toBeDisabled();
  await screen.rerender(mount(2));
  // The newer request is answered first. If the late, empty answer for EIN 1 counted, the field
  // would lose its options and be disabled.
  answers[2]?.({ options: CODES });
  answers[1]?.({ options: [] });
  await expect.element(field).toHaveValue('Polish');
  await screen.rerender(mount(3));
  // Waits until the failure is logged, as the old value would also be there before the rejection
  // is handled.
  await vi.waitFor(() => expect(log).toHaveBeenCalled());
  await expect.element(field).toHaveValue('Polish');
});
