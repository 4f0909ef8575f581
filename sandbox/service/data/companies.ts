import { now } from '../clock';
import type { Language } from './languages';

export interface Company {
  id: number;
  name: string;
  short_name: string;
  type: string;
  /** Set if the company has chosen its own colour. */
  brand_color?: string;
  multi_currency_enabled?: boolean;
}

export interface Employer {
  id: number;
  company_id: number;
  display_name: string;
  /** The employer's name with its official number. */
  ein_name: string;
  zone: string;
}

export const HALDEN = 4200;
const MARINE = 4201;
/** A company whose names break careless code. Users of other companies can't switch to it. */
export const TRIALS = 4202;

export const companies: Company[] = [
  {
    id: HALDEN,
    name: 'Halden & Voss',
    short_name: 'acme',
    type: 'Client Company',
    multi_currency_enabled: true,
  },
  // A new company, with one employee and no applicants.
  {
    id: MARINE,
    name: 'Voss Marine',
    short_name: 'marine',
    type: 'Client Company',
    brand_color: '#1d4ed8',
  },
  { id: TRIALS, name: 'Acme Test', short_name: 'acme-test', type: 'Client Company' },
];

export const employers: Employer[] = [
  employer(1, HALDEN, 'Halden & Voss Inc.', '84-1203377', 'America/New_York'),
  employer(2, HALDEN, 'Halden & Voss GmbH', 'DE 811 907 980', 'Europe/Berlin'),
  employer(3, HALDEN, 'Halden & Voss France SAS', 'FR 32 552 100 554', 'Europe/Paris'),
  employer(4, HALDEN, 'Halden & Voss Pacific LLC', '91-0425694', 'America/Los_Angeles'),
  employer(5, HALDEN, 'Halden & Voss India Pvt. Ltd.', 'AAACH 1925 Q', 'Asia/Kolkata'),
  // An employer that has no employees yet.
  employer(7, HALDEN, 'Halden & Voss Iberia S.L.', 'ES B-8612 4471', 'Europe/Madrid'),
  employer(6, MARINE, 'Voss Marine Ltd.', 'GB 365 4621 33', 'Europe/London'),
  employer(8, TRIALS, 'Trials <i>&</i> Errors #1, 100%25', '00-0000000', 'America/New_York'),
];

function employer(id: number, company_id: number, name: string, number: string, zone: string) {
  return { id, company_id, display_name: name, ein_name: `${name} (${number})`, zone };
}

/** The companies that users of a company can switch to. */
export const listCompaniesFor = (company_id: number) =>
  companies.filter(({ id }) => id === company_id || (id !== TRIALS && company_id !== TRIALS));

export const getEmployer = (id: number) => pick(employers, id);
export const getCompany = (id: number) => pick(companies, id);

/** The local time at an employer, by which its employees work. */
export const getTimeAt = (ein_id: number, moment = now()) =>
  moment.toZonedDateTimeISO(getEmployer(ein_id).zone).toPlainDateTime();

/** The current day at an employer. */
export const getTodayAt = (ein_id: number) => getTimeAt(ein_id).toPlainDate();

function pick<Row extends { id: number }>(rows: Row[], id: number) {
  const row = rows.find((candidate) => candidate.id === id);
  if (!row) throw new Error(`There is no ${id} among ${rows.map((candidate) => candidate.id)}.`);
  return row;
}

/** A time zone as in user records. The offset is the current one, in ms, positive to the east. */
export function describeZone(zone: string, language: Language) {
  const label = new Intl.DateTimeFormat(language, { timeZone: zone, timeZoneName: 'longGeneric' })
    .formatToParts()
    .find((part) => part.type === 'timeZoneName')?.value;
  return {
    name: zone,
    display_name: label ?? zone,
    current_offset: now().toZonedDateTimeISO(zone).offsetNanoseconds / 1e6,
  };
}
