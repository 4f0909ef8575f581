/*
 * Builds the rows that lookup fields offer, as one record from a path such as `pay-grades` to its
 * list. `table` turns a string of column names and arrays of cells into rows. `places` repeats a
 * few towns for each state, and some lists are reshaped afterwards to nest values or to change
 * ids. Nearly all of it runs once, when the module loads, so those arrays are shared by their
 * readers and a changed row stays changed. Two entries are functions instead, which give their
 * rows when called.
 */
import { listStates } from '../../../ui/platform/services/address/states';
import { crews } from './accountGroups';
import type { LookupList } from './LookupList';
import { listLinkedPages } from './menu';

/* A value in a list for lookup fields. The lists have all columns that lookups show or sort by. */

type Cell = string | number | boolean | object | null;

/**
 * A row has a numeric id and otherwise whatever columns its list brings. Lists with text ids, such
 * as `hcm-profiles`, are therefore no longer of this type once `withTextKeys` has replaced the id.
 */
interface Row {
  id: number;
  /**
   * Allows undefined because a row may have fewer cells than there are columns, and because
   * `table` sets `name` and `display_name` even if a list has neither of them.
   */
  [column: string]: Cell | undefined;
}

/** Creates rows from cells, numbered from 1. `columns` names the cells in their order. */
const table = (columns: string, ...rows: Cell[][]) =>
  rows.map((row, index): Row => {
    // Pairs names and cells by position alone, so a new column needs a cell at the same place in
    // each row. With `name code`, the cells `Bonus` and `BON` become `name: 'Bonus', code: 'BON'`.
    // Column names can't contain spaces, because the string is split at them. Cells beyond the
    // last column are dropped.
    const cells = Object.fromEntries(columns.split(' ').map((name, place) => [name, row[place]]));
    // Lets either label stand in for the other: a list with only `name` gets the same
    // `display_name`, and the reverse. The defaults apply to undefined only, so an empty text
    // stays empty. `workers-claims` has neither column, and both end up undefined there.
    const { display_name = cells.name, name = cells.display_name } = cells;
    return { id: index + 1, ...cells, name, display_name };
  });

/** Replaces the numbers of rows with ids that are texts. */
const withTextKeys = (prefix: string, rows: Row[]) =>
  rows.map((row) => ({ ...row, id: `${prefix}-00${row.id}` }));

/**
 * These 11 names must be declared above `places`, which reads them while the module loads. Their
 * order decides the ids: Bridgeton is 1 and Springfield is 11 in each list of places.
 */
const TOWNS =
  'Bridgeton Clinton Fairview Franklin Greenville Madison Newport Northfield Norwood Salem Springfield'.split(
    ' ',
  );

/**
 * The same tax columns for all places, whatever their state or kind. They are spread before the
 * result of `toRow`, so a kind of place could still replace one of them.
 */
const TAXES = { is_ee: 'Yes', is_er: 'No', company_tax_id: '94-220', tax_family_id: 17 };

/** Cities, counties, municipalities and school districts of each state, all with the same few names. */
const places = Object.fromEntries(
  listStates('USA').flatMap(({ value: state }) => {
    // Makes one row for each town in the current state. `toRow` is spread last and so wins over
    // the common columns: counties replace the `display_name` `Salem` with `Salem County`, while
    // cities keep it and add columns. The ids start at 1 again in each list, so an id identifies a
    // place only together with the state and kind in its path.
    const list = (toRow: (town: string, index: number) => object) =>
      TOWNS.map((town, index) => ({
        id: index + 1,
        display_name: town,
        state,
        county: `${town} County`,
        tax_description: `${town} income tax`,
        ...TAXES,
        ...toRow(town, index),
      }));
    // Gives four pairs of path and rows for a state, which `flatMap` joins with those of the other
    // states and `Object.fromEntries` turns into one record. The keys here become the last part of
    // the path, as in `geo-params/${state}/school-districts`. Among the cities, the indexes 0, 3,
    // 6 and 9 are primary, and `gnis` runs from 877000 to 877010.
    return Object.entries({
      cities: list((_town, index) => ({ is_primary: index % 3 === 0, gnis: 877_000 + index })),
      counties: list((town) => ({ display_name: `${town} County` })),
      municipalities: list((town) => ({ display_name: `${town} Township` })),
      'school-districts': list((town) => ({
        display_name: `${town} City Schools`,
        municipality_name: `${town} Township`,
      })),
    }).map(([kind, rows]) => [`geo-params/${state}/${kind}`, rows] as const);
  }),
);

/**
 * Each array is a plan, a coverage, a type and the largest number of units. An amount of 0 means
 * that units aren't supported: `Boolean(0)` is false and the maximum is 0, as for the retirement
 * plan. Coverage ids run from 1 to 4 and plan ids from 10 to 13. The number follows the row and
 * not the plan, so the two Dental rows have the plan ids 10 and 11.
 */
const coverages = [
  ['Dental', 'Employee', 'Health', 40],
  ['Dental', 'Family', 'Health', 95],
  ['Health & vision', 'Employee', 'Health', 120],
  ['Retirement 4%', 'Matched', 'Savings', 0],
].map(([plan, name, type, amount], index) => ({
  id: index + 1,
  name,
  benefit_type: { id: 1, name: type },
  benefit_plan: {
    id: index + 10,
    name: plan,
    number_of_earnings_deductions: 1,
    effective_from: '2026-01-01',
    effective_to: '2026-12-31',
  },
  is_num_unit_supported: Boolean(amount),
  num_units_min: 0,
  num_units_max: amount,
  // The fields by which lookups sort the list of benefit coverages.
  benefit_plan_name: plan,
  coverage_name: name,
  benefit_type_name: type,
  effective_from: '2026-01-01',
  effective_to: '2026-12-31',
}));

/**
 * Takes `city` and `state` out of the rows and puts them back in two forms: nested in `location`,
 * and joined under `city,stateid`. The filter drops empty parts, so the joined texts are `Newark,
 * NJ`, then `Hamburg` without a trailing comma, then an empty text. Without a city, `location` is
 * null. The remaining flat columns stay beside the nested objects made from them.
 */
const requisitions = table(
  'job_title city state employeetype ein jobCCName positionName',
  ['Crane mechanic', 'Newark', 'NJ', 'Full time', '84-1203377', 'Maintenance', 'Mechanic II'],
  ['Night dispatcher', 'Hamburg', '', 'Part time', 'DE 811 907 980', 'Logistics', 'Dispatcher'],
  ['Rigger', '', '', 'Seasonal', '84-1203377', 'Maintenance', 'Rigger'],
).map(({ city, state, ...row }) => ({
  ...row,
  location: city ? { city, state } : null,
  'city,stateid': [city, state].filter(Boolean).join(', '),
  company_ein: { ein_name: row.ein },
  employee_type: { name: row.employeetype },
  job_cc_id: { display_name: row.jobCCName },
  position_id: { display_name: row.positionName },
}));

/**
 * The ids follow the order of the rows, so Overtime is 1 and Hazard pay is 6. A row inserted in
 * between would renumber those after it, and anything that refers to a counter by id would then
 * mean another one.
 */
const counters = table(
  'name description type cumulative',
  ['Overtime', 'Above 40 hours a week', 'TIME', true],
  ['Regular hours', '', 'TIME', false],
  ['Sick leave', 'Since January', 'DAYS', true],
  ['Vacation', 'Since January', 'DAYS', true],
  ['Lifts', 'Moves of a crane', 'QUANTITY', false],
  ['Hazard pay', 'Tanks & heights', 'AMOUNT', true],
);

/**
 * The keys are paths, and a later entry would replace one of `places` with the same path. `groups`
 * leaves out `isMember`, a function for checking employees that is no use as a column, and `type`.
 * The rows of `hcm-profiles` get text ids, `HCM-001` and `HCM-002`. `internal-links` passes on a
 * function, so its value can't be used as an array without calling it.
 */
export const fieldLists: Record<string, LookupList> = {
  ...places,
  groups: crews.map(({ isMember: _, type: __, ...crew }) => crew),
  counters,
  'aml/company-profiles': [
    ['Harbor Freight Partners', 'HFP', 'Harbor Freight Partners LLC', '22-5550101'],
    ['Nordlicht Reederei', 'NLR', 'Nordlicht Reederei GmbH & Co. KG', 'DE 199 004'],
  ].map(([company_name, company_short_name, legal_name, federal_ein], index) => ({
    id: index + 1,
    company_profile_id: index + 1,
    company_name,
    company_short_name,
    legal_name,
    federal_ein,
  })),
  'benefit-profiles': table(
    'display_name description',
    ['Standard', 'Health and dental'],
    ['Executive', 'With a car'],
  ),
  'benefits/coverages': coverages,
  certifications: table(
    'name type description source',
    ['Crane operator', 'License', 'Up to 60 t', 0],
    ['First aid', 'Course', 'Every two years', 1],
    ['Forklift driver', 'License', '', 0],
    ['Work at height', 'Course', 'With harness', 3],
  ),
  checklists: table(
    'display_name description',
    ['First week', 'For new employees'],
    ['Leaving', 'Keys, card & laptop'],
  ),
  'company-custom-fields': table('display_name', ['Shoe size'], ['T-shirt size'], ['Locker']),
  contacts: table(
    'first_name last_name relationship birthdate gender display_name',
    ['Ana', 'Novak', 'Sister', '1990-04-02', 'FEMALE', 'Ana Novak'],
    ['Inès', 'Lefèvre', 'Doctor', '1971-11-30', 'FEMALE', 'Dr. Inès Lefèvre'],
    ['Jonas', 'Weißmüller', 'Father', '1955-01-17', 'MALE', 'Jonas Weißmüller'],
  ),
  'cost-center/jobs-list': table(
    'name category',
    ['Crane operator', 'Harbor'],
    ['Dispatcher', 'Office'],
    ['Rigger', 'Harbor'],
  ),
  'cost-center/positions': table(
    'display_name position_number',
    ['Dispatcher', 'P-104'],
    ['Mechanic II', 'P-221'],
    ['Rigger', 'P-310'],
  ),
  'days-profiles': table(
    'display_name description',
    ['Weekdays', 'Monday to Friday'],
    ['All days', ''],
  ),
  'deduction-codes': table(
    'name code description',
    ['Garnishment', 'GAR', 'By court order'],
    ['Health plan', 'HLT', ''],
    ['Parking', 'PRK', 'North lot'],
    ['Retirement plan', 'RET', 'Matched'],
    ['Union dues', 'UNI', ''],
  ),
  'demographic-profiles': table(
    'display_name description',
    ['Standard', 'What the law asks for'],
    ['Extended', ''],
  ),
  'earning-codes': table(
    'name code description',
    ['Bonus', 'BON', 'Once a year'],
    ['Holiday', 'HOL', ''],
    ['Overtime 150%', 'OT1', ''],
    ['Regular', 'REG', ''],
    ['Travel & meals', 'TRV', 'Without tax'],
  ),
  'hcm-profiles': withTextKeys(
    'HCM',
    table('display_name description', ['Office', 'Desk work'], ['Harbor', 'Shifts']),
  ),
  'incident-resolutions': table(
    'display_name description code',
    ['Talked through', 'With the supervisor', 'TALK'],
    ['Training repeated', '', 'TRAIN'],
  ),
  'incident-violations': table(
    'display_name description code',
    ['No helmet', 'In the marked area', 'PPE-1'],
    ['Speeding', 'On the premises', 'SPD'],
  ),
  'internal-links': listLinkedPages,
  'invoice-generators': table(
    'name description start_date end_date created enabled',
    ['Monthly', 'After the last payroll', '2026-01-01', '2026-12-31', '2025-12-01', true],
    ['Old rates', '', '2024-01-01', '2025-12-31', '2023-12-01', false],
  ),
  'manual-counters': table(
    'name description type cumulative',
    ['Meals', 'Each counts', 'QUANTITY', false],
    ['Mileage', '', 'QUANTITY', true],
    ['Tool allowance', '', 'AMOUNT', false],
  ),
  'master-vendor': table(
    'name payee vendor_code',
    ['State tax office', 'Treasurer of the state', 'TAX-1'],
    ['Unemployment fund', 'Department of Labor', 'UI-4'],
  ),
  'moment-events': table(
    'display_name description responsibilities',
    ['Birthday', '', 'Manager'],
    ['First day', 'Of work', 'HR, Manager'],
    ['Work anniversary', 'Every five years', 'HR'],
  ),
  'originating-banks': table(
    'name',
    ['First Harbor Bank'],
    ['Norddeutsche Kasse'],
    ['Crédit & Fils'],
  ),
  'pay-grade-auto-steps': table(
    'name duration payChange currencySymbol amountPrecision index',
    ['Start', '6 months', 18.5, '$', 2, 1],
    ['After half a year', '18 months', 20.25, '$', 2, 2],
    ['Senior', '', 24, '$', 2, 3],
  ),
  'pay-grades': table(
    'display_name description',
    ['Grade 1', 'Trainees'],
    ['Grade 2', ''],
    ['Grade 3', 'Leads a crew'],
  ),
  'payroll-pay-periods': table('name value profile_name start_date end_date pay_date ein', [
    'March 1 to 14',
    1,
    'Every two weeks',
    '2026-03-01',
    '2026-03-14',
    '2026-03-20',
    { id: 1, display_name: 'Halden & Voss Inc.' },
  ]),
  'points-categories': table(
    'display_name description',
    ['Attendance', 'Late, or not there'],
    ['Safety', ''],
  ),
  'product-statuses': (_records, { query }) => {
    // The query holds text, so the comparison is with `'1'` and not the number. Any other type, or
    // none, gives the second set of names.
    const names =
      query.type === '1' ? ['Client', 'Partner', 'Test'] : ['Active', 'In setup', 'Off'];
    // Both sets are numbered from 1, so status 1 is `Client` in one and `Active` in the other. An
    // id has a meaning only together with the type that was asked for.
    return names.map((name, index) => ({
      id: index + 1,
      type: index + 1,
      name,
      display_name: name,
    }));
  },
  'profiles/delivery-policies': table(
    'display_name description',
    ['By mail', 'Within a week'],
    ['Online only', ''],
  ),
  questionnaire: table(
    'display_name description',
    ['Exit interview', ''],
    ['First week', 'Five questions'],
    ['Safety check', 'Before each job'],
  ),
  'rate-tables': table(
    'display_name description',
    ['Harbor 2026', 'Night work included'],
    ['Office 2026', ''],
  ),
  'recruitment/applicants/job-requisitions': requisitions,
  'recruitment/lookup/job-requisition-templates': table(
    'display_name job_title cost_center_job location employee_type ein position_id',
    ['Driver', 'Truck driver', 'Outbound', 'Newark', 'Full time', '84-1203377', 'P-88'],
    ['Office', 'Clerk', 'Finance', 'Hamburg', 'Part time', 'DE 811 907 980', 'P-12'],
    ['Workshop', 'Mechanic', 'Maintenance', 'Newark', 'Full time', '84-1203377', 'P-221'],
  ),
  'security-profiles': table(
    'display_name authentication_level description',
    ['Administrator', 'Two steps', 'Everything'],
    ['Manager', 'Password', 'The own team'],
  ),
  'shift-premiums': table(
    'name description code',
    ['Holiday +100%', 'Public holidays', 'H100'],
    ['Night +25%', '10 PM to 6 AM', 'N25'],
    ['On call', '', 'OC'],
    ['Sunday +50%', '', 'S50'],
  ),
  unions: table('name description', ['Dockers 14', 'Harbor'], ['Metalworkers North', 'Workshop']),
  'work-schedule-profiles': table(
    'display_name description',
    ['37.5 hours', 'Monday to Friday'],
    ['40 hours', ''],
  ),
  'workers-claims': table(
    'number status injury_date injury_cause ein ein_id',
    ['WC-2026-014', 'OPEN', '2026-02-11', 'Fell from a ladder', '84-1203377', 1],
    ['WC-2025-102', 'CLOSED', '2025-10-03', 'Cut', '84-1203377', 1],
  ),
  'workers-comp-carriers': table('display_name', ['Atlantic Mutual'], ['State Fund']),
  'workers-comp-codes': table(
    'code name state CountryId description external_id',
    ['7219', 'Trucking', 'NJ', 'USA', 'Drivers and helpers', 'TR-1'],
    ['8292', 'Storage warehouse', 'NJ', 'USA', '', 'ST-4'],
    ['8810', 'Office', 'CA', 'USA', 'Clerical work', 'OF-1'],
    ['9534', 'Mobile cranes', 'NJ', 'USA', '', 'CR-9'],
  ),
  'workers-comp-policies': table(
    'display_name start_date end_date',
    ['AM-2026', '2026-01-01', '2026-12-31'],
    ['AM-2025', '2025-01-01', '2025-12-31'],
  ),
  workflows: table('display_name', ['Manager, then HR'], ['HR alone']),
};
