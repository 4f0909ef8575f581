/*
 * Builds the rows of lookups about time and money, keyed by the lookup's path. Most lists are
 * arrays made once when the module loads, and get their ids from their position, so a row inserted
 * in the middle shifts the ids after it. Risk values and time zones are functions instead, because
 * their result depends on the query or on the current moment.
 */
import { now } from '../clock';
import type { LookupList } from './LookupList';

/* Numbers the rows of a list from 1. The lists in this file are for lookups about time and money. */

const number = <Row extends object>(rows: Row[]) =>
  rows.map((row, index) => ({ id: index + 1, ...row }));

const PAYEES = ['Amélie Novak', "Sinéad O'Brien", 'Łukasz Žižka', 'Priya D’Angelo'];
const BANKS = ['First Harbor Bank', 'Norddeutsche Kasse', 'Crédit & Fils', 'Union Bank'];
const TRADES = ['Cranes', 'Tyres & wheels', 'Catering', 'Cleaning', 'Lifting gear', 'Fuel'];
/**
 * Eight cities with six trades each make 48 vendors. The city is the outer loop, so the seventh
 * vendor is "Cranes Hamburg" with the code 007.
 */
const CITIES = ['Newark', 'Hamburg', 'Lyon', 'Gdańsk', 'Göteborg', 'Rotterdam', 'Porto', 'Zürich'];

/** More vendors than fit into suggestions or on a page. */
const vendors = CITIES.flatMap((city) => TRADES.map((trade) => `${trade} ${city}`)).map(
  (name, index) => ({
    name,
    payee: `${name} Ltd`,
    vendor_code: String(index + 1).padStart(3, '0'),
  }),
);

/**
 * The defaults come before the row's own values, so that a row can override them: "Jury duty"
 * turns off requestable. The display name comes last and always equals the name.
 */
const timeOffs = [
  { name: 'Vacation', full_path: 'Paid / Vacation' },
  { name: 'Care leave', full_path: 'Paid / Care leave' },
  { name: 'Jury duty', full_path: 'Unpaid / Jury duty', requestable: false },
  { name: 'Sick leave', full_path: 'Paid / Sick leave', requestable: false },
  { name: 'Medical leave', full_path: 'Paid / Medical leave', is_confidential: true },
].map((row) => ({
  requestable: true,
  is_confidential: false,
  allow_time_allocation: true,
  available_dynamic_durations: ['FULL_DAY', 'HOURS'],
  is_requestable_payout: false,
  ...row,
  display_name: row.name,
}));

/**
 * Five names with four endings each give 20 categories. The empty ending stands for the plain
 * category and selects the other description.
 */
const payCategories = ['Regular', 'Overtime 150%', 'Travel', 'Training', 'Standby'].flatMap(
  (name) =>
    ['', ' (night)', ' (Sunday)', ' (holiday)'].map((when) => ({
      name: name + when,
      display_name: name + when,
      description: when ? `Paid on top, whatever the shift${when}` : 'Paid for each hour',
    })),
);

/**
 * The abbreviation joins the first letters of the first two words: "Early out" becomes EO. A name
 * of one word wouldn't match and would be kept whole, in capitals.
 */
const exceptions = ['Early out', 'Late in', 'Long break', 'Missing punch'].map((name, index) => ({
  number: index + 1,
  name,
  display_name: name,
  abbr: name.replace(/(\w)\w* (\w).*/, '$1$2').toUpperCase(),
}));

/**
 * The first text of each entry names the factor, and the rest are its values.
 */
const RISKS = {
  1: ['Country', 'EU', 'Other, with a treaty', 'Other'],
  2: ['Kind of business', 'Cash & carry', 'Consulting', 'Transport'],
  3: ['Way of payment', 'Bank transfer', 'Cash'],
};
/**
 * Ids combine factor and position, so "Transport", the third value of factor 2, gets 202 and a
 * score of 10. They stay unique while a factor has at most 100 values. The factor's id is a
 * string, as object keys are, which lets the lookup compare it strictly with the query.
 */
const riskValues = Object.entries(RISKS).flatMap(([factor, [factor_name, ...values]]) =>
  values.map((factor_value_name, index) => ({
    id: Number(factor) * 100 + index,
    factor_value_id: Number(factor) * 100 + index,
    factor_id: factor,
    factor_name,
    factor_value_name,
    default_score: index * 5,
    assigned_score: index * 5,
    is_assigned_score_overridden: false,
  })),
);

/** All time zones with their current offsets. */
function listTimeZones() {
  // One moment serves all zones, so their offsets are comparable.
  const moment = now();
  return Intl.supportedValuesOf('timeZone').map((name, index) => {
    const here = moment.toZonedDateTimeISO(name);
    // Offsets in January and July, in milliseconds. The smaller one is taken as standard time,
    // which works in both hemispheres. Berlin has 3,600,000 and 7,200,000, so it counts as on
    // summer time while its current offset is 7,200,000. Zones with equal offsets never do.
    const months = [1, 7].map(
      (month) => here.with({ month, day: 1 }).offsetNanoseconds / 1_000_000,
    );
    const offset = here.offsetNanoseconds / 1_000_000;
    return { id: index + 1, display_name: name, offset, dst: offset > Math.min(...months) };
  });
}

/**
 * Risk values carry their own ids and skip the numbering. Without a factor in the query, all of
 * them are returned.
 */
export const payLists: Record<string, LookupList> = {
  'aml/risk-factor-values': (_records, { query }) =>
    riskValues.filter(({ factor_id }) => !query.factor_id || factor_id === query.factor_id),
  'areas-of-interest': number(
    ['Driving', 'Mechanics', 'Office & sales', 'Planning', 'Security', 'Warehouse'].map((name) => ({
      name,
      display_name: name,
    })),
  ),
  'bank-accounts': number(BANKS.map((name) => ({ name }))),
  'direct-deposit-bank-accounts': number(
    PAYEES.map((name, index) => {
      // Expects exactly one space in a name; anything after a second one would be dropped.
      const [first_name, last_name] = name.split(' ');
      // The index keeps the numbers apart and the length at nine digits, as long as there are at
      // most ten payees: the third one gets 021002021.
      const routing = `02100${index}021`;
      return {
        name,
        full_name: name,
        first_name,
        last_name,
        account_type: index % 2 ? 'Savings' : 'Checking',
        account_num: `*****10${index}2`,
        routing_number: routing,
        aba: routing,
      };
    }),
  ),
  exceptions: number(exceptions),
  'pay-categories': number(payCategories),
  'reason-codes': number(
    ['Doctor', 'Forgot the badge', 'Shift change', 'Traffic'].map((display_name) => ({
      display_name,
    })),
  ),
  'time-offs': number(timeOffs),
  timezones: listTimeZones,
  vendors: number(vendors),
};
