import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { pretendDevice } from '../../core/device/fakeShell';
import { fakeService } from '../../core/http/fakeService';
import { addTexts } from '../../core/i18n/addTexts';
import { AddressService, getDefaultAddressCountry } from './AddressService';
import { CitiesStatesTransformer } from './CitiesStatesTransformer';

const place = (display_name: string, id: string, state: string) => ({
  display_name,
  state: { id, display_name: state },
});

let requests: Request[];
beforeEach(() => {
  requests = fakeService(() =>
    Response.json({ items: [place('Texhoma', 'OK', 'Oklahoma'), place('Texhoma', 'TX', 'Texas')] }),
  );
});
afterEach(() => vi.restoreAllMocks());

const nameOf = (country: string) =>
  AddressService.Countries.find(({ value }) => value === country)?.label;

test('countries have names, the client’s own before the browser’s, and come by name', () => {
  const labels = AddressService.Countries.map(({ label }) => label);
  expect(labels.length).toBeGreaterThan(240);
  expect(labels).not.toContain('');
  expect([labels[0], labels.at(-1)]).toEqual(['Afghanistan', 'Zimbabwe']);
  expect(labels.indexOf('Åland Islands')).toBeLessThan(labels.indexOf('Albania'));
  expect([nameOf('CAN'), nameOf('DEU'), nameOf('USA')]).toEqual([
    'Canada',
    'Germany',
    'United States',
  ]);
  addTexts({ countries: { DEU: 'Federal Republic of Germany' } });
  expect(nameOf('DEU')).toBe('Federal Republic of Germany');
});

test.each([
  ['USA', 'NY', 'New York', ['Street address', 'ZIP code', 'City', 'State']],
  ['CAN', 'QC', 'Quebec', ['Street address', 'City', 'Province or territory', 'Postal code']],
  ['GBR', 'Kent', 'Kent', ['Address line 1', 'Town or city', 'Postcode']],
  [
    'FRA',
    'PAC',
    'Provence-Alpes-Côte d’Azur',
    ['Number and street', 'Postal code', 'Town or city'],
  ],
  ['DEU', 'BW', 'Baden-Württemberg', ['Street', 'Postal code', 'Town or city']],
  ['NLD', 'FR', 'Fryslân', ['Street', 'House number', 'Postal code', 'Town or city']],
  [
    'AUS',
    'NSW',
    'New South Wales',
    ['Street address', 'Suburb or town', 'State or territory', 'Postcode'],
  ],
  [
    'IND',
    'TN',
    'Tamil Nadu',
    ['Flat, house number or building', 'Town or city', 'State or territory', 'PIN code'],
  ],
  ['PRT', undefined, undefined, ['Address line 1', 'Town or city']],
  ['constructor', undefined, undefined, ['Address line 1', 'Town or city']],
])('%s has states and fields of its own', (country, code, state, required) => {
  const states = AddressService.getCountryStates(country);
  expect(states?.find(({ value }) => value === code)?.label).toBe(state);
  const fields = AddressService.getAddressFieldSettings(country);
  expect(fields.filter((field) => field.required).map(({ label }) => label)).toEqual(required);
  expect(fields.map(({ key }) => key)).toEqual(expect.arrayContaining(['city', 'state', 'zip']));
  for (const { label, maxlength } of fields) {
    expect(label).not.toMatch(/^Lang/);
    expect(maxlength).toBeGreaterThan(3);
  }
});

test('lists are typed into where they don’t hold all that people write', () => {
  const find = (country: string, wanted: string) =>
    AddressService.getAddressFieldSettings(country).find(({ key }) => key === wanted);
  expect(find('USA', 'city')).toMatchObject({ control: 'combobox', isAllowNew: true });
  expect(find('USA', 'state')).toMatchObject({ control: 'combobox', isAllowNew: false });
  expect(find('GBR', 'state')).toMatchObject({ control: 'combobox', isAllowNew: true });
  expect(find('CAN', 'zip')).toMatchObject({ control: 'patternInput', pattern: 'A0A 0A0' });
  expect(find('GBR', 'zip')).toMatchObject({ control: 'textInput', maxlength: 8 });
  expect(find('PRT', 'state')).toMatchObject({ control: 'textInput' });
});

test('without a country there is nothing to know, but there is one to begin with', () => {
  expect(AddressService.getZip('')).toBeNull();
  expect(AddressService.getFieldsMaxLength(undefined)).toBeNull();
  expect(AddressService.getCountryStates(null)).toBeNull();
  expect(AddressService.getAddressFieldSettings('')).toEqual([]);
  expect(nameOf(getDefaultAddressCountry())).toBe('United States');
});

test('a zip code that was answered isn’t asked for again', async () => {
  const found = {
    cities: [{ value: 'Texhoma', label: 'Texhoma' }],
    states: [
      { value: 'OK', label: 'Oklahoma' },
      { value: 'TX', label: 'Texas' },
    ],
  };
  const look = () => AddressService.getStatesAndCitiesByZip('73949&a=b');
  expect(await Promise.all([look(), look()])).toEqual([found, found]);
  expect(await look()).toEqual(found);
  expect(requests.map(({ url }) => url.split('?')[1])).toEqual(Array(2).fill('zip=73949%26a%3Db'));
});

test('no answer is not an answer without cities', async () => {
  pretendDevice({ hybrid: true });
  fakeService(() => Response.error());
  const look = () => AddressService.getStatesAndCitiesByZip('59221');
  await expect(look()).rejects.toHaveProperty('errors');
  const log = vi.spyOn(console, 'error').mockReturnValue();
  expect(await AddressService.fetchStatesForDropdown()).toEqual([]);
  expect(log.mock.calls[0]?.[0]).toBe('Error fetching states:');
  fakeService(() => Response.json({ items: [place('Fairview', 'MT', 'Montana')] }));
  expect((await look()).cities).toHaveLength(1);
});

test('a city whose state isn’t known leaves the states open', () => {
  const items = [{ display_name: 'Diego Garcia', state: null }];
  expect(CitiesStatesTransformer.getCitiesAndStates({ items })).toEqual({
    cities: [{ value: 'Diego Garcia', label: 'Diego Garcia' }],
    states: [],
  });
});

test('states for a list come by name behind an empty one', () => {
  const empty = { value: '', label: '' };
  const states = [
    { id: 'TX', display_name: 'Texas' },
    { id: '', display_name: 'Nowhere' },
    { id: 'XX', display_name: null },
    { id: 'AL', display_name: 'Alabama' },
  ];
  expect(CitiesStatesTransformer.transformStates(states)).toEqual([
    empty,
    { value: 'AL', label: 'Alabama' },
    { value: 'TX', label: 'Texas' },
  ]);
  expect(CitiesStatesTransformer.transformStates(undefined)).toEqual([empty]);
});
