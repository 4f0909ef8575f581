/*
 * Supplies the rows from which users choose in lookups, by the name of the list. A list is either
 * an array, built once when the module loads and shared by all requests, or a function that gets
 * the records and the request and builds its rows on each call. Functions serve the lists that
 * depend on the company, the day or the query, and also the names of countries. Helpers such as
 * names number the rows by position, so a row inserted in the middle changes the ids of those
 * after it. The lists from payLists and fieldLists are spread first, so an entry below with the
 * same name replaces theirs.
 */
import { listStates } from '../../../ui/platform/services/address/states';
import { companyGroups, toGroupKey } from './accountGroups';
import { employers } from './companies';
import { daysProfiles } from './daysProfiles';
import { fieldLists } from './fieldLists';
import type { LookupList, LookupRow } from './LookupList';
import { payLists } from './payLists';
import { listPayrolls, payrollTypes } from './payrolls';
import { findCities } from './zips';

/** Creates rows for a lookup's list that have nothing but an id and a name. */
const names = (...list: string[]): LookupRow[] =>
  list.map((name, index) => ({ id: index + 1, name, display_name: name }));

/** Creates the rows of a lookup's list that is longer than a page. */
const many = (count: number, name: string) =>
  names(...Array.from({ length: count }, (_, index) => `${name} ${index + 1}`));

/** Creates rows for a lookup's list with texts as ids, so that "7" and "007" are two rows. */
const codes = (list: Record<string, string>): LookupRow[] =>
  Object.entries(list).map(([id, name]) => ({
    id,
    name,
    display_name: name,
    type: id,
    type_name: name,
  }));

/**
 * Each row has its number twice, as id and as value: "March 15 to 28" gets 2 in both. The numbers
 * follow the order of this list, not the calendar, so the period in February is number 3.
 */
const payPeriods: LookupRow[] = ['March 1 to 14', 'March 15 to 28', 'February 15 to 28'].map(
  (name, index) => ({ id: index + 1, value: index + 1, name, display_name: name }),
);

/**
 * Serves two lists: "states" returns these rows, and "usa-cities" searches them for the state of
 * each city. The ids therefore have to be the same codes that findCities returns. For a code that
 * isn't here, the city's state is undefined.
 */
const states = listStates('USA').map(({ value, label }) => ({ id: value, display_name: label }));

/**
 * Region codes for Intl.DisplayNames, separated by exactly one space: a second space would yield
 * an empty code, for which `of` throws a RangeError. They are sorted by code, not by name, so CH,
 * Switzerland, comes before CL, Chile.
 */
const COUNTRIES =
  'AR AT AU BE BR CA CH CL CN CO CZ DE DK ES FI FR GB GR HU IE IN IT JP KR MX NL NO NZ PL PT RO SE SG TR US ZA';

/**
 * The keys are the values of international_field_type in the query, and an unknown or missing one
 * gets an empty list. "Not specified" has the id 0 and stands outside names(), so the real choices
 * still count from 1: "Citizen" is 1. Code that handles these ids must not mistake 0 for a missing
 * value.
 */
const INTERNATIONAL_FIELDS: Record<string, LookupRow[]> = {
  CITIZENSHIP: [
    { id: 0, display_name: 'Not specified' },
    ...names('Citizen', 'Noncitizen national', 'Permanent resident', 'Authorized to work'),
  ],
  ETHNICITY: names(
    'Hispanic or Latino',
    'White',
    'Black or African American',
    'Native Hawaiian or other Pacific Islander',
    'Asian',
    'American Indian or Alaska Native',
    'Two or more races',
    'I prefer not to say',
  ),
};

/** The lists of all lookups, by name. To add a lookup, add a line here. */
export const lookupLists: Record<string, LookupList> = {
  ...payLists,
  ...fieldLists,
  'account-groups': many(5000, 'Group'),
  'accrual-profiles': many(57, 'Accruals'),
  'accrual2-bank-profiles': names('Overtime bank', 'Vacation bank'),
  'accrual2-profiles': names('Office', 'Shift work', 'Trainees'),
  analysts: names('Devika Rao', 'Jonas Weißmüller', 'Łukasz Žižka'),
  // Reads the applicants from the records of the request, so the list reflects what these contain
  // at that moment. The id is the account id, not a position as in the lists made by names().
  applicants: ({ applicants }) =>
    applicants.map(({ account_id, first_name, last_name }) => ({
      id: account_id,
      display_name: `${first_name} ${last_name}`,
    })),
  'asset-types': names('Access card', 'Laptop', 'Protective gear', 'Radio', 'Vehicle key'),
  assets: names('Radio HV-201', 'Laptop HV-3381', 'Gas detector', 'Access card, east gate').map(
    (row) => ({
      ...row,
      asset_type: { display_name: String(row.name).split(' ')[0] },
    }),
  ),
  'bank-accounts': names(
    'First Bank',
    'Harbor Savings',
    'Yard Workers’ Union',
    'Nordic Trust',
    'Crédit & Co.',
  ),
  'benefit-plans': names('Dental', 'Health & vision', 'Retirement'),
  clients: many(57, 'Client'),
  'cost-center/jobs': ({ employees }) => [
    ...new Map(employees.map(({ job }) => [job.id, job])).values(),
  ],
  'counter-distribution-profiles': names('By hours', 'By shift'),
  'days-profiles': daysProfiles.map(({ isOn: _, ...profile }) => profile),
  // The names are worked out on request rather than when the module loads. They are English for
  // all users, and the rows keep the order of COUNTRIES, so they aren't in alphabetical order by
  // name.
  countries: () => {
    // With the type "region", "DE" becomes "Germany". A well-formed code that has no name comes
    // back as the code itself.
    const countries = new Intl.DisplayNames('en', { type: 'region' });
    return COUNTRIES.split(' ').map((id) => ({ id, display_name: countries.of(id) }));
  },
  'direct-deposit-bank-accounts': names('Ana Novak', 'Jonas Weißmüller', 'Priya Nair').map(
    (row) => ({ ...row, full_name: row.name }),
  ),
  // Offers only the employers of the requesting company, or an empty list if it has none. The ids
  // stay those of the employers instead of being numbered anew, and just three fields are copied,
  // so that others such as company_id stay out of the response.
  eins: ({ company_id }) =>
    employers
      .filter((employer) => employer.company_id === company_id)
      .map(({ id, display_name, ein_name }) => ({ id, display_name, ein_name })),
  'employee-types': names('Full time', 'Part time', 'Seasonal', 'Apprentice').map((row) => ({
    ...row,
    enabled: row.name !== 'Seasonal',
  })),
  'expense-tracking-profiles': names('Office', 'Travel & meals'),
  'eye-color': names('Blue', 'Brown', 'Gray', 'Green', 'Hazel'),
  'first-screens': names('Home', 'People', 'Timesheet'),
  'holiday-profiles': names('France', 'Germany', 'India', 'USA'),
  // Takes the place of the list with the same name in fieldLists, and hands over to it for other
  // kinds of objects.
  groups: ({ employees }, { query }) => {
    // Only the exact text "ACCOUNT" asks for groups of employees. Anything else, including a query
    // without object_type, gets the list from fieldLists. The cast asserts that this one is an
    // array and not a function.
    if (query.object_type !== 'ACCOUNT') return fieldLists.groups as LookupRow[];
    // The function isMember and the type are taken out of the row. The type goes into the key that
    // replaces the id, which is why `id` has to come after the spread: before it, the group's
    // plain id would win. Members are counted anew on each request, by testing every employee in
    // the records, so a group can have 0.
    return companyGroups.map(({ isMember, type, ...group }) => ({
      ...group,
      id: toGroupKey({ type, id: group.id }),
      num_members: employees.filter(isMember).length,
    }));
  },
  hrSurveys: names('Canteen & breaks', 'Safety week', 'Your first month'),
  'international-fields': (_records, { query }) =>
    INTERNATIONAL_FIELDS[String(query.international_field_type)] ?? [],
  languages: codes({ de: 'German', en: 'English', fr: 'French', hi: 'Hindi', pt: 'Portuguese' }),
  'object-lists/COMPANY_EIN': names('All employers', 'Europe', 'North America'),
  'object-lists/COMPANY_PAY_CATEGORY': codes({ 7: 'Base pay', '007': 'Night & holiday pay' }),
  'pay-calc-profiles': names('Monthly salary', 'Weekly hours'),
  'pay-calc2-profiles': names('Monthly salary', 'Weekly hours', 'Piecework'),
  'pay-period-profile': names('Every two weeks', 'Monthly'),
  'pay-period-profiles': (_records, { query }) =>
    names(['1', '4'].includes(String(query.ein_id)) ? 'Every two weeks' : 'Monthly'),
  'pay-periods-all': payPeriods,
  'pay-prep-profiles': names('Standard', 'With review'),
  'payroll-types': payrollTypes.map((type) => ({ ...type })),
  // Depends on the day in the records, from which listPayrolls derives the payrolls, so an array
  // built at loading time would become outdated.
  payrolls: ({ today }) =>
    listPayrolls(today).map(({ id, payday }) => {
      // The payday is inserted as it is, not in the date format of the user's locale, and the
      // words around it are English.
      const name = `Payroll of ${payday}`;
      return { id, name, display_name: name };
    }),
  'pension-profiles': names('4% matched', 'Not matched'),
  'perspective-profiles': names('Office', 'Workshop'),
  'points-profiles': names('Attendance', 'Safety'),
  'profiles/pay-grades': names('Grade 1', 'Grade 2', 'Grade 3', 'Grade 4', 'Not graded'),
  'profiles/performance-review': names('Every six months', 'Yearly'),
  'profiles/pst-population': [],
  'profiles/system-access': names('Administrator', 'Employee', 'Manager', 'Payroll'),
  'profiles/training': names('Office', 'Warehouse', 'Workshop & cranes'),
  'recruitment/lookup/offer-letter-templates': names('Apprenticeship', 'Fixed term', 'Permanent'),
  'relationship-types': names('Client', 'Parent company', 'Partner', 'Supplier'),
  responsibilities: names('Employee', 'HR', 'Manager', 'Payroll'),
  'retirement-plan-profiles': (_records, { query }) =>
    query.ein_id === '1' ? names('4% matched', 'Not matched') : [],
  'scheduler-profiles': names('Day shifts', 'Three shifts'),
  schedules: names('Harbor, March', 'Warehouse, April', 'Workshop & cranes'),
  states,
  'termination-reason': names('End of contract', 'Laid off', 'Resigned', 'Retired'),
  'timeoff-planning-profiles': names('Office', 'Shift work'),
  'timesheet-profiles': names('Hours by day', 'In and out'),
  // Lists features of the product, with texts as ids. Without a `type`, lists its areas, with numbers.
  'trackable-features': (_records, { query }) =>
    query.type
      ? codes({ CLOCK: 'Clock', EXPENSES: 'Expenses', SCHEDULE: 'Schedules' })
      : names('HR', 'Payroll', 'Time tracking'),
  'usa-cities': (_records, { query }) =>
    findCities(String(query.zip)).map(([display_name, state], index) => ({
      id: index + 1,
      display_name,
      state: states.find(({ id }) => id === state),
    })),
  vehicles: names('Low loader', 'Mobile crane 60 t', 'Van 7').map(({ id, name }) => ({
    id,
    vehicle_name: name,
  })),
  vendors: names('Crane & Hoist Ltd.', 'Rope Works', 'Yard Catering'),
  'workingtime-regulation-profiles': names('EU', 'France'),
};

/** The field of a lookup list's response that contains the rows, if it isn't "items". */
export const fieldOfList: Record<string, string> = {
  groups: 'groups',
  'recruitment/applicants/job-requisitions': 'job_requisitions',
};
