import { type Text, text } from '../../data/languages';
import type { Asked, ReportRun } from '../engine/reportTypes';

/** An employee's succession plan, with the ratings on a given day. */
export interface Plan {
  id: number;
  account_id: number;
  person: string;
  profile: string;
  /** The day on which the employee was rated: YYYY-MM-DD. */
  created: string;
  /** The ratings by the names of the rated properties, as indexes in `RATINGS`. */
  ratings: Record<string, number>;
}

export const RATINGS = [
  text('Low', 'Niedrig', 'Faible'),
  text('Medium', 'Mittel', 'Moyen'),
  text('High', 'Hoch', 'Élevé'),
];

/** The rated properties of an employee. All ratings have the same three values. */
export const RATED: Record<string, Text> = {
  Performance: text('Performance', 'Leistung', 'Performance'),
  Potential: text('Potential', 'Potenzial', 'Potentiel'),
  Readiness: text('Readiness', 'Nachfolgereife', 'Disponibilité'),
};

export const PROFILES = ['Team leads', 'Site managers'];
/** Every fourth employee is a candidate for another role. */
export const isCandidate = (account_id: number) => account_id % 4 === 1;
export const getProfile = (account_id: number) => PROFILES[account_id % 3 === 0 ? 1 : 0] ?? '';

const PLANS = 4;
const MONTHS_BETWEEN = 6;

/** A candidate's succession plans, the latest first. */
export function listPlans({ today }: ReportRun, { account_id, person, profile }: Candidate) {
  return Array.from({ length: PLANS }, (_, age): Plan => {
    const day = today.with({ day: 1 }).subtract({ months: age * MONTHS_BETWEEN });
    // Makes up ratings that differ between an employee's succession plans, as if they changed over time.
    const rate = (place: number) =>
      (Math.floor(account_id / (5 * (place + 1))) + Math.floor((age * (place + 2)) / 2)) % 3;
    return {
      id: account_id * PLANS + PLANS - age,
      account_id,
      person,
      profile,
      created: day.toString(),
      ratings: Object.fromEntries(Object.keys(RATED).map((name, place) => [name, rate(place)])),
    };
  });
}

/** Whether the report is filtered by day. It then shows that time's succession plans, not the latest. */
export const isAboutDays = ({ filters }: Asked) =>
  Boolean(filters?.some(({ field_name, values }) => field_name === 'Created' && values?.length));

export type Candidate = Pick<Plan, 'account_id' | 'person' | 'profile'>;
