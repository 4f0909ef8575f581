/*
 * Creates the private part of an employee's record: birth date, address, phones, national ids and
 * depots. The values are derived from the account's and employer's ids, so the same employee gets
 * the same ones each time, except for the depots, whose dates move with the current day. The
 * national id types listed here are the ones that the sample numbers refer to by id.
 */
import { Temporal } from 'temporal-polyfill';
import type {
  NationalIdNumbers,
  NationalIdTypeConfig,
} from '../../../ui/platform/components/nationalIds/nationalIdNumbersUtils';
import { getTodayAt } from './companies';
import type { Employee } from './employees';
import { type Text, text } from './languages';
import { type DatedDepot, depots } from './profileForm';

export interface Phone {
  /** The calling code of the phone number's country, or 0 for none. */
  code: number;
  /**
   * Holds the number without its calling code, or the whole text if no code was recognized.
   */
  number: string;
  primary: boolean;
}

/** What the company stores about an employee apart from work. */
export interface PersonalData {
  /** A day: YYYY-MM-DD. */
  birth_date: string | null;
  /**
   * The keys differ by country: German and Dutch addresses keep the house number in a field of its
   * own, while others have it in the first line.
   */
  address: Record<string, string>;
  phones: Record<'work_phone' | 'home_phone' | 'cell_phone', Phone>;
  national_id_numbers: NationalIdNumbers;
  depots: DatedDepot[];
}

/**
 * Replaces the single display name with a label in three languages, so that the language can be
 * chosen later.
 */
type IdType = Omit<NationalIdTypeConfig, 'display_name'> & { label: Text };

/** The company's types of national ids. Some are masked, read-only or invisible. */
export const nationalIdTypes: IdType[] = [
  {
    id: 'SSN',
    label: text('Social Security number', 'US-Sozialversicherungsnummer', 'Numéro SSN américain'),
    _access: { view: true, edit: true, masked: true },
  },
  {
    id: 'SIN',
    label: text(
      'Canadian insurance number',
      'Kanadische Versicherungsnummer',
      'Numéro d’assurance sociale canadien',
    ),
    _access: { view: true, edit: true, masked: false },
  },
  {
    id: 'NSS',
    label: text(
      'French social security number',
      'Französische Sozialversicherungsnummer',
      'Numéro de sécurité sociale',
    ),
    _access: { view: true, edit: false, masked: false },
  },
  {
    id: 'OTHER_1',
    label: text('German tax ID', 'Steuer-Identifikationsnummer', 'Identifiant fiscal allemand'),
    _access: { view: true, edit: true, masked: false },
    format: { type: 'NUMERIC', min_length: 11, max_length: 11 },
  },
  {
    id: 'OTHER_2',
    label: text('Indian tax number', 'Indische Steuernummer', 'Numéro fiscal indien'),
    _access: { view: true, edit: true, masked: true },
    format: { type: 'ALPHANUMERIC', min_length: 10, max_length: 10 },
  },
  {
    id: 'OTHER_3',
    label: text('Guard register', 'Bewacherregister', 'Registre des gardiens'),
    _access: { view: false, edit: false, masked: true },
  },
  {
    id: 'NO_ID_NEEDED',
    label: text('No number needed', 'Keine Nummer nötig', 'Aucun numéro nécessaire'),
    _access: { view: true, edit: true, masked: false },
  },
];

/** Addresses by employer, which the employees get in turn. */
const ADDRESSES: Record<number, Record<string, string>[]> = {
  1: [
    {
      country: 'USA',
      address_line_1: '418 Ferry Street',
      address_line_2: 'Apt 3B',
      zip: '07105',
      city: 'Newark',
      state: 'NJ',
    },
    {
      country: 'USA',
      address_line_1: '77 Nassau Avenue',
      zip: '11222',
      city: 'Brooklyn',
      state: 'NY',
    },
  ],
  2: [
    {
      country: 'DEU',
      address_line_1: 'Große Elbstraße',
      number: '145a',
      zip: '22767',
      city: 'Hamburg',
      state: 'HH',
    },
    {
      country: 'NLD',
      address_line_1: 'Oosterhaven',
      number: '12',
      number_addition: 'bis',
      zip: '9723 AS',
      city: 'Groningen',
      state: 'GR',
    },
  ],
  3: [
    {
      country: 'FRA',
      address_line_1: '12 rue Mercière',
      address_line_2: 'Bâtiment C',
      zip: '69002',
      city: 'Lyon',
      state: 'ARA',
    },
  ],
  4: [
    {
      country: 'USA',
      address_line_1: '1240 Peralta Street',
      zip: '94607',
      city: 'Oakland',
      state: 'CA',
    },
  ],
  5: [
    {
      country: 'IND',
      address_line_1: 'Flat 4, Sai Residency',
      address_line_2: 'Aundh Road',
      zip: '411007',
      city: 'Pune',
      state: 'MH',
    },
  ],
  6: [
    {
      country: 'GBR',
      address_line_1: 'Flat 2, Quay House',
      address_line_2: '8 Harbor Road',
      zip: 'BS1 5UH',
      city: 'Bristol',
      state: 'Bristol',
    },
  ],
};

/** National ids that no authority has issued. Most of them are examples from official forms. */
const NUMBERS: Record<number, NationalIdNumbers> = {
  2: { primary_number: { type: 'OTHER_1', value: '86095742719' } },
  3: { primary_number: { type: 'NSS', value: '269054958815780' } },
  5: { primary_number: { type: 'OTHER_2', value: 'ABCDE1234F' } },
  6: { primary_number: { type: 'NO_ID_NEEDED', value: '' } },
};

/** The first user has national ids of several countries. */
const MORE_NUMBERS = [
  { type: 'NSS', value: '269054958815780' },
  { type: 'OTHER_1', value: '47036892816' },
  { type: 'OTHER_2', value: 'ABCDE1234F' },
  { type: 'OTHER_3', value: 'G-2231' },
];

/** An employee's depots: one from the start, one since yesterday, and one from tomorrow. */
function createDepots(ein_id: number): DatedDepot[] {
  // Today is taken for the employer, so the same moment can give different dates for different
  // employers.
  const today = getTodayAt(ein_id);
  // The days match the depots by position, so there must be as many days as depots. If today is
  // 2024-03-10, the second depot starts on 2024-03-09 and the third on 2024-03-11. The first date
  // is far enough back to cover any hire.
  const days = ['1900-12-31', today.subtract({ days: 1 }), today.add({ days: 1 })];
  return depots.map((depot, index) => ({ ...depot, effective_from: String(days[index]) }));
}

/**
 * Builds a new object on each call and stores nothing, so the caller has to keep the result if
 * changes are to last.
 */
export function createPersonalData({ account_id, ein_id, phone }: Employee): PersonalData {
  // An employer without addresses leads to an empty address: the remainder of a division by zero
  // is NaN, which finds no entry, and spreading undefined adds nothing. Otherwise the account
  // picks one, such as the second of two for 1001, and gets a copy of it.
  const addresses = ADDRESSES[ein_id] ?? [];
  // Spreads birthdays over 14,000 days, from 1961-05-14 to 1999-09-11 at the latest. Account 1001
  // gets 211,211 % 14,000 = 1,211 days, which is 1964-09-06.
  const born = Temporal.PlainDate.from('1961-05-14').add({ days: (account_id * 211) % 14_000 });
  // Employers without an entry, such as 1 and 4, fall back to a Social Security number. Account
  // ids of four digits fill it up to nine: 900551001.
  const numbers = NUMBERS[ein_id] ?? {
    primary_number: { type: 'SSN', value: `90055${account_id}` },
  };
  // The cell phone borrows the calling code of the work phone, and the home phone is left empty.
  // The additional ids are cloned, so that editing them doesn't alter the shared constant.
  return {
    birth_date: born.toString(),
    address: { ...addresses[account_id % addresses.length] },
    phones: {
      work_phone: { ...readPhone(phone), primary: true },
      home_phone: { code: 0, number: '', primary: false },
      cell_phone: { code: readPhone(phone).code, number: `555 ${account_id}`, primary: false },
    },
    national_id_numbers: {
      ...numbers,
      secondary_numbers: account_id === 1001 ? structuredClone(MORE_NUMBERS) : [],
    },
    depots: createDepots(ein_id),
  };
}

/** Splits a phone number into its calling code and the rest. */
export function readPhone(phone: string) {
  // Needs a plus sign, one to three digits and a space: "+49 40 1234" gives 49 and "40 1234".
  // Without a match, the defaults apply, so the code is 0 and the number is the whole input.
  const [, code = 0, number = phone] = phone.match(/^\+(\d{1,3}) (.*)$/) ?? [];
  return { code: Number(code), number };
}
