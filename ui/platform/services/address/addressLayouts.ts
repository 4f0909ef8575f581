import { localize } from '../../core/i18n/localize';
import { type AddressOption, listStates } from './states';
import type { AddressText } from './texts';
import './texts';

/** The keys of address fields whose options depend on the country or the zip code. */
export const ADDRESS_FIELD_KEY = { State: 'state', City: 'city' } as const;

/** A field of the address form for a country. */
export interface AddressFieldEntry {
  /** The property of the address that the field edits. */
  key: string;
  control: 'textInput' | 'combobox' | 'patternInput' | 'select';
  label?: string;
  /** Whether the field is required if the address itself is. */
  required?: boolean;
  options?: AddressOption[];
  /** A prop for the control that renders the field, as are all properties below. */
  maxlength?: number;
  pattern?: string;
  isAllowNew?: boolean;
}

interface ZipSettings {
  /** The pattern of the country's zip codes. Missing if the codes vary in form. */
  pattern?: string;
  maxLength: number;
}

const ZIPS: Record<string, ZipSettings> = {
  USA: ofPattern('00000-0000'),
  CAN: ofPattern('A0A 0A0'),
  GBR: { maxLength: 8 },
  FRA: ofPattern('00000'),
  DEU: ofPattern('00000'),
  NLD: ofPattern('0000 AA'),
  AUS: ofPattern('0000'),
  IND: ofPattern('000000'),
};
const OTHER_ZIPS: ZipSettings = { maxLength: 12 };

function ofPattern(pattern: string) {
  return { pattern, maxLength: pattern.length };
}

const MAX_LENGTHS = {
  address_line_1: 100,
  address_line_2: 100,
  address_line_3: 100,
  number: 10,
  number_addition: 10,
  city: 60,
  state: 60,
};
type FieldKey = keyof typeof MAX_LENGTHS | 'zip';

interface FieldPlan {
  key: FieldKey;
  text: AddressText;
  required?: boolean;
}

const LAYOUTS: Record<string, FieldPlan[]> = {
  // The zip code comes before the city and state, since it determines them.
  USA: [
    { key: 'address_line_1', text: 'streetAddress', required: true },
    { key: 'address_line_2', text: 'apartment' },
    { key: 'zip', text: 'zipCode', required: true },
    { key: 'city', text: 'city', required: true },
    { key: 'state', text: 'state', required: true },
  ],
  CAN: [
    { key: 'address_line_1', text: 'streetAddress', required: true },
    { key: 'address_line_2', text: 'apartment' },
    { key: 'city', text: 'city', required: true },
    { key: 'state', text: 'provinceOrTerritory', required: true },
    { key: 'zip', text: 'postalCode', required: true },
  ],
  GBR: [
    { key: 'address_line_1', text: 'line1', required: true },
    { key: 'address_line_2', text: 'line2' },
    { key: 'address_line_3', text: 'line3' },
    { key: 'city', text: 'town', required: true },
    { key: 'state', text: 'county' },
    { key: 'zip', text: 'postcode', required: true },
  ],
  FRA: [
    { key: 'address_line_1', text: 'numberAndStreet', required: true },
    { key: 'address_line_2', text: 'supplement' },
    { key: 'zip', text: 'postalCode', required: true },
    { key: 'city', text: 'town', required: true },
    { key: 'state', text: 'region' },
  ],
  // The house number is optional, since older addresses contain it after the street.
  DEU: [
    { key: 'address_line_1', text: 'street', required: true },
    { key: 'number', text: 'houseNumber' },
    { key: 'address_line_2', text: 'supplement' },
    { key: 'zip', text: 'postalCode', required: true },
    { key: 'city', text: 'town', required: true },
    { key: 'state', text: 'federalState' },
  ],
  NLD: [
    { key: 'address_line_1', text: 'street', required: true },
    { key: 'number', text: 'houseNumber', required: true },
    { key: 'number_addition', text: 'houseNumberAddition' },
    { key: 'zip', text: 'postalCode', required: true },
    { key: 'city', text: 'town', required: true },
    { key: 'state', text: 'province' },
  ],
  AUS: [
    { key: 'address_line_1', text: 'streetAddress', required: true },
    { key: 'address_line_2', text: 'apartment' },
    { key: 'city', text: 'suburb', required: true },
    { key: 'state', text: 'stateOrTerritory', required: true },
    { key: 'zip', text: 'postcode', required: true },
  ],
  IND: [
    { key: 'address_line_1', text: 'flat', required: true },
    { key: 'address_line_2', text: 'area' },
    { key: 'address_line_3', text: 'landmark' },
    { key: 'city', text: 'town', required: true },
    { key: 'state', text: 'stateOrTerritory', required: true },
    { key: 'zip', text: 'pinCode', required: true },
  ],
};
const OTHER_LAYOUT: FieldPlan[] = [
  { key: 'address_line_1', text: 'line1', required: true },
  { key: 'address_line_2', text: 'line2' },
  { key: 'address_line_3', text: 'line3' },
  { key: 'city', text: 'town', required: true },
  { key: 'state', text: 'stateOrRegion' },
  { key: 'zip', text: 'postalCode' },
];

const pick = <Entry>(table: Record<string, Entry>, country: string, other: Entry) =>
  Object.hasOwn(table, country) ? (table[country] ?? other) : other;

export const getZipSettings = (country: string) => pick(ZIPS, country, OTHER_ZIPS);

export function getMaxLengths(country: string): Record<FieldKey, number> {
  return { ...MAX_LENGTHS, zip: getZipSettings(country).maxLength };
}

export function getLayout(country: string): AddressFieldEntry[] {
  const maxLengths = getMaxLengths(country);
  return pick(LAYOUTS, country, OTHER_LAYOUT).map(({ key, text, required = false }) => ({
    key,
    label: localize(`address.${text}`),
    required,
    maxlength: maxLengths[key],
    ...chooseControl(key, country),
  }));
}

function chooseControl(
  key: FieldKey,
  country: string,
): Pick<AddressFieldEntry, 'control' | 'pattern' | 'isAllowNew'> {
  const { pattern } = getZipSettings(country);
  if (key === 'zip' && pattern) return { control: 'patternInput', pattern };
  // The user may enter a city that isn't listed for the zip code.
  if (key === 'city' && country === 'USA') return { control: 'combobox', isAllowNew: true };
  if (key === 'state' && listStates(country).length) {
    return { control: 'combobox', isAllowNew: country === 'GBR' };
  }
  return { control: 'textInput' };
}
