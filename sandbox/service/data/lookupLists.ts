import type { Request } from 'express';
import { listStates } from '../../../ui/platform/services/address/states';
import { employeesOf } from '../people';
import type { Service } from '../Service';
import { employers } from './companies';
import { findCities } from './zips';

interface Row {
  id: number | string;
  [column: string]: unknown;
}

type LookupList = Row[] | ((service: Service, request: Request) => Row[]);

/** Rows that have nothing but a name. */
const names = (...list: string[]): Row[] =>
  list.map((name, index) => ({ id: index + 1, name, display_name: name }));

const states = listStates('USA').map(({ value, label }) => ({ id: value, display_name: label }));

const INTERNATIONAL_FIELDS: Record<string, Row[]> = {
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

/** What lookups ask for, by name. A list for another lookup needs a line here, and nothing else. */
export const lookupLists: Record<string, LookupList> = {
  assets: names('Radio HV-201', 'Laptop #3381', 'Gas detector', 'Access card <east>').map(
    (row) => ({
      ...row,
      asset_type: { display_name: String(row.name).split(' ')[0] },
    }),
  ),
  'asset-types': names('Access card', 'Laptop', 'Protective gear', 'Radio', 'Vehicle key'),
  certifications: names('Crane operator', 'First aid', 'Forklift driver', 'Work at height'),
  'cost-center/jobs': (service, request) => {
    const people = employeesOf(service, service.sessions.require(request));
    return [...new Map(people.map(({ job }) => [job.id, job])).values()];
  },
  counters: names('Overtime', 'Regular hours', 'Sick leave', 'Vacation'),
  'deduction-codes': names(
    'Garnishment',
    'Health plan',
    'Parking',
    'Retirement plan',
    'Union dues',
  ),
  'earning-codes': names('Bonus', 'Holiday', 'Overtime 150%', 'Regular', 'Travel & meals'),
  eins: (service, request) => {
    const { company_id } = service.sessions.require(request);
    return employers
      .filter((employer) => employer.company_id === company_id)
      .map(({ id, display_name, ein_name }) => ({ id, display_name, ein_name }));
  },
  'employee-types': names('Full time', 'Part time', 'Seasonal', 'Apprentice').map((row) => ({
    ...row,
    enabled: row.name !== 'Seasonal',
  })),
  exceptions: names('Early out', 'Late in', 'Long break', 'Missing punch'),
  'eye-color': names('Blue', 'Brown', 'Gray', 'Green', 'Hazel'),
  'first-screens': names('Home', 'People', 'Timesheet'),
  'international-fields': (_service, { query }) =>
    INTERNATIONAL_FIELDS[String(query.international_field_type)] ?? [],
  'manual-counters': names('Meals', 'Mileage', 'Tool allowance'),
  'object-lists/COMPANY_EIN': names('All employers', 'Europe', 'North America'),
  'pay-period-profiles': (_service, { query }) =>
    names(['1', '4'].includes(String(query.ein_id)) ? 'Every two weeks' : 'Monthly'),
  payrolls: names('Bonus run', 'Regular, first half', 'Regular, second half'),
  'profiles/delivery-policies': names('By mail', 'Online only'),
  'profiles/pay-grades': names('Grade 1', 'Grade 2', 'Grade 3', 'Grade 4', 'Not graded'),
  'profiles/performance-review': names('Every six months', 'Yearly'),
  'profiles/pst-population': [],
  'profiles/system-access': names('Administrator', 'Employee', 'Manager', 'Payroll'),
  'profiles/training': names('Office', 'Warehouse', 'Workshop & cranes'),
  questionnaire: names('Exit interview', 'First week', 'Safety check'),
  'recruitment/applicants/job-requisitions': names('Crane mechanic', 'Night dispatcher').map(
    ({ id, name }) => ({
      id,
      job_title: name,
      location: { city: 'Newark', state: 'NJ' },
      employee_type: { name: 'Full time' },
    }),
  ),
  'recruitment/lookup/job-requisition-templates': names('Driver', 'Office', 'Workshop'),
  'recruitment/lookup/offer-letter-templates': names('Apprenticeship', 'Fixed term', 'Permanent'),
  'retirement-plan-profiles': (_service, { query }) =>
    query.ein_id === '1' ? names('4% matched', 'Not matched') : [],
  'shift-premiums': names('Holiday +100%', 'Night +25%', 'On call', 'Sunday +50%'),
  states,
  'termination-reason': names('End of contract', 'Laid off', 'Resigned', 'Retired'),
  'time-offs': names('Care leave', 'Jury duty', 'Sick leave', 'Vacation'),
  timezones: Intl.supportedValuesOf('timeZone').map((id) => ({ id, display_name: id })),
  'usa-cities': (_service, { query }) =>
    findCities(String(query.zip)).map(([display_name, state], index) => ({
      id: index + 1,
      display_name,
      state: states.find(({ id }) => id === state),
    })),
  vehicles: names('Low loader', 'Mobile crane 60 t', 'Van 7').map(({ id, name }) => ({
    id,
    vehicle_name: name,
  })),
  'workers-comp-codes': [
    { id: 1, code: '7219', name: 'Trucking', state: 'NJ', CountryId: 'USA' },
    { id: 2, code: '8292', name: 'Storage warehouse', state: 'NJ', CountryId: 'USA' },
    { id: 3, code: '8810', name: 'Office', state: 'CA', CountryId: 'USA' },
    { id: 4, code: '9534', name: 'Mobile cranes', state: 'NJ', CountryId: 'USA' },
  ],
};

/** Under which name an answer has its rows, where it isn't "items". */
export const fieldOfList: Record<string, string> = {
  'recruitment/applicants/job-requisitions': 'job_requisitions',
};
