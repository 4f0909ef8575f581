/*
 * Checks in a browser how address fields react to typed input, to zip code lookups and to new
 * props. A fake service answers from `ZIPS`, and holds back answers for codes that start with 8
 * until a test releases them, which makes the order of answers controllable. The tests before the
 * last render with the shared `mount`, then compare the visible city and state with what
 * `onChange` received. The last one puts the address into a form, and checks validity and error
 * marks as the props change.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { fakeService } from '../../core/http/fakeService';
import { messagePort } from '../../core/http/messagePort';
import { FormControl } from '../formControls/control/FormControl';
import { AddressContainer, type AddressContainerProps } from './AddressContainer';
import { AddressControl } from './AddressControl';

/**
 * The empty key serves places without a state, such as Pago Pago below.
 */
const STATES = { '': '', NJ: 'New Jersey', NY: 'New York', MT: 'Montana', ND: 'North Dakota' };
const ZIPS: Record<string, [city: string, state: keyof typeof STATES][]> = {
  '07105': [['Newark', 'NJ']],
  '10001': [['New York', 'NY']],
  '96799': [['Pago Pago', '']],
  '59221': [
    ['Fairview', 'MT'],
    ['Fairview', 'ND'],
    ['Cartwright', 'ND'],
  ],
};

/** Zip codes whose responses are delayed until these functions are called. */
const waiting = new Map<string, () => void>();
const onChange = vi.fn();

// Sets the service up again for each test, since one of them replaces it with failing answers.
beforeEach(() => {
  onChange.mockClear();
  waiting.clear();
  fakeService(async ({ url }) => {
    const zip = new URL(url).searchParams.get('zip') ?? '';
    if (zip.startsWith('8')) await new Promise<void>((resolve) => waiting.set(zip, resolve));
    // A held code borrows the places of the code with 0 as its first digit: '87105' isn't listed,
    // so it gets Newark from '07105'. '99999' turns into '09999', which isn't listed either, so
    // the answer is an empty list.
    const found = ZIPS[zip] ?? ZIPS[`0${zip.slice(1)}`] ?? [];
    return Response.json({
      items: found.map(([display_name, id]) => ({
        display_name,
        state: { id, display_name: STATES[id] },
      })),
    });
  });
});

const BROOKLYN = { country: 'USA', zip: '11222', city: 'Brooklyn', state: 'NY' };
/**
 * Nothing passes the reported address back as `value`, so edits that stay visible come from the
 * component's own record.
 */
const mount = (value: AddressContainerProps['value'], props: AddressContainerProps = {}) =>
  render(<AddressContainer {...props} name="home" value={value} onChange={onChange} />);
/**
 * Without `exact`, 'State' would also match longer labels that contain it, such as 'Federal
 * state'.
 */
const field = (name: string) => page.getByLabelText(name, { exact: true });
/**
 * The state is read as its label, 'New Jersey', while `onChange` receives its id, 'NJ'.
 */
const read = () =>
  ['City', 'State'].map((name) => (field(name).element() as HTMLInputElement).value);
const typeZip = async (zip: string) => {
  await userEvent.clear(field('ZIP code'));
  await userEvent.type(field('ZIP code'), zip);
};
/**
 * For checks that nothing happens, where there is no change to wait for.
 */
const pause = () => new Promise((resolve) => setTimeout(resolve, 50));

test('another country empties the address, and brings its own fields', async () => {
  await mount(BROOKLYN, { fieldPath: 'employee' });
  await userEvent.selectOptions(field('Country'), 'NLD');
  const [address, name, fullName] = onChange.mock.lastCall ?? [];
  expect([name, fullName]).toEqual(['home', 'EMPLOYEE.COUNTRY']);
  expect(address).toMatchObject({ country: 'NLD', zip: '', city: '', number: '' });
  await userEvent.type(field('House number'), '7');
  // The other fields must still be those of the emptied address, although the `value` prop is
  // still the Brooklyn one.
  expect(onChange.mock.lastCall).toEqual([{ ...address, number: '7' }, 'home', 'EMPLOYEE.NUMBER']);
});

test('a zip code fills in what is certain, and offers the rest', async () => {
  await mount(BROOKLYN);
  await typeZip('07105');
  await vi.waitFor(() => expect(read()).toEqual(['Newark', 'New Jersey']));
  // The third argument is empty because a lookup, not a single field, made the change. The
  // trailing undefined counts, since arrays of different lengths aren't equal.
  expect(onChange.mock.lastCall).toEqual([
    { ...BROOKLYN, zip: '07105', city: 'Newark', state: 'NJ' },
    'home',
    '',
    undefined,
  ]);
  // This place has no state, so the previous one stays.
  await typeZip('96799');
  await vi.waitFor(() => expect(read()).toEqual(['Pago Pago', 'New Jersey']));
  // Two cities and two states share this code, so neither is certain and both fields are emptied.
  await typeZip('59221');
  await vi.waitFor(() => expect(read()).toEqual(['', '']));
  await userEvent.click(field('State'));
  await userEvent.keyboard('{ArrowDown}');
  const listRows = () =>
    page
      .getByRole('listbox')
      .getByRole('option')
      .elements()
      .map((row) => row.textContent);
  // North Dakota belongs to two of the three places, but is offered once.
  await vi.waitFor(() => expect(listRows()).toEqual(['Montana', 'North Dakota']));
});

test('an unknown zip code, and one that can’t be looked up, change nothing', async () => {
  const messages = [vi.spyOn(messagePort, 'error'), vi.spyOn(messagePort, 'warning')];
  await mount(BROOKLYN);
  await typeZip('99999');
  await pause();
  expect(read()).toEqual(['Brooklyn', 'New York']);
  for (const [zip, answer] of [
    ['99998', () => Response.json({}, { status: 500 })],
    ['99997', () => Response.error()],
  ] as const) {
    fakeService(answer);
    await typeZip(zip);
    await pause();
    expect(read()).toEqual(['Brooklyn', 'New York']);
  }
  // No dialog has appeared, since it would interrupt a user who is still typing.
  for (const message of messages) expect(message).not.toHaveBeenCalled();
});

test('an answer counts for its own zip code only, and not over what was typed since', async () => {
  await mount(BROOKLYN);
  await typeZip('87105');
  // The request must be under way before the next code is typed. Otherwise, there would be no late
  // answer to ignore.
  await vi.waitFor(() => expect(waiting.has('87105')).toBe(true));
  await typeZip('10001');
  await vi.waitFor(() => expect(read()).toEqual(['New York', 'New York']));
  waiting.get('87105')?.();
  await pause();
  expect(read()).toEqual(['New York', 'New York']);

  await typeZip('87105');
  await userEvent.fill(field('City'), 'Ironbound');
  waiting.get('87105')?.();
  // The answer still fills in the state, but leaves the typed city alone.
  await vi.waitFor(() => expect(read()).toEqual(['Ironbound', 'New Jersey']));
});

test('an address that opens keeps what it has, and gets what it lacks', async () => {
  // The service knows only '07105', so the lookup has to drop the '-1234'. New York stays although
  // the code belongs to New Jersey, because only the empty city is filled in.
  await mount({ ...BROOKLYN, zip: '07105-1234', city: '' });
  await vi.waitFor(() => expect(read()).toEqual(['Newark', 'New York']));
  expect(onChange.mock.calls).toEqual([
    [{ ...BROOKLYN, zip: '07105-1234', city: 'Newark' }, 'home', '', { isOnUserChange: false }],
  ]);
});

test('a record with numbers in it is an address, too', async () => {
  const numbers = { zip: 10001, address_line_2: 7 } as unknown as Record<string, string>;
  await mount({ country: 'USA', ...numbers });
  await vi.waitFor(() => expect(read()).toEqual(['New York', 'New York']));
  await expect.element(field('ZIP code')).toHaveValue('10001');
  await typeZip('07105');
  await vi.waitFor(() => expect(read()).toEqual(['Newark', 'New Jersey']));
});

test('a stored value that fits neither list nor pattern can be seen', async () => {
  await mount({ country: 'DEU', zip: 'D-22767', state: 'Holstein' });
  await expect.element(field('Postal code')).toHaveValue('D-22767');
  await expect.element(field('Federal state')).toHaveValue('Holstein');
});

test('in a form, what a country needs is missed, and a zip code alone leaves nothing to save', async () => {
  const onFormChange = vi.fn();
  // Hides the outer `mount`, and returns an element instead of rendering it, so that `rerender`
  // can pass new values to the same form.
  const mount = (value: AddressContainerProps['value']) => (
    <FormControl displayErrors onChange={onFormChange}>
      <AddressControl isRequired value={value} />
    </FormControl>
  );
  const screen = await render(
    mount({ country: 'USA', address_line_1: '1 Ferry St', zip: '07105' }),
  );
  await vi.waitFor(() => expect(read()).toEqual(['Newark', 'New Jersey']));
  // The form is valid, and its second argument stays false even though the lookup has filled in
  // city and state.
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.slice(0, 2)).toEqual([true, false]));
  await screen.rerender(mount({ country: 'GBR', address_line_1: ' ' }));
  const wrong = () =>
    [...screen.container.querySelectorAll('[aria-invalid=true]')].map((input) =>
      input.getAttribute('name'),
    );
  // An address line of only a space counts as missing. The names follow the order of the fields on
  // the page, which differs between countries.
  expect(wrong()).toEqual(['address_line_1', 'city', 'zip']);
  await expect.element(field('Postcode')).toHaveAccessibleDescription('Postcode is required.');

  await screen.rerender(mount({ ...BROOKLYN, address_line_1: '1 Ferry St' }));
  const isValid = () => onFormChange.mock.lastCall?.[0];
  await vi.waitFor(() => expect(isValid()).toBe(true));
  await userEvent.fill(field('State'), 'Texxas');
  // Leaving the field confirms the text. Until then, it counts as still being typed.
  await userEvent.tab();
  await expect
    .element(field('State'))
    .toHaveAccessibleDescription('State needs an entry from the list.');
  await vi.waitFor(() => expect(isValid()).toBe(false));
  expect(wrong()).toEqual(['state']);
  // Changing the country also clears the typed state. Otherwise, it would look as if it were saved.
  await userEvent.selectOptions(field('Country'), 'DEU');
  await expect.element(field('Federal state')).toHaveValue('');
  expect(wrong()).toEqual(['address_line_1', 'zip', 'city']);

  await screen.rerender(mount(null));
  // Without a value, the default country applies, and there the state is required too.
  await expect.element(field('Country')).toHaveValue('USA');
  expect(wrong()).toEqual(['address_line_1', 'zip', 'city', 'state']);
});
