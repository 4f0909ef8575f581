import { Temporal } from 'temporal-polyfill';
import { fail } from './refusals';

/** How far the service is ahead of the machine, in ms. */
let ahead = 0;

/** The current time of the service, which differs from the machine's if a test has set the clock. */
export const now = () => Temporal.Instant.fromEpochMilliseconds(Date.now() + ahead);

export const getTimeAhead = () => ahead;

/** Sets the service's clock to a time such as "2027-03-15T08:00-04:00". The clock keeps running. */
export function setTime(moment?: unknown) {
  try {
    const wanted = moment === undefined ? undefined : Temporal.Instant.from(String(moment));
    ahead = wanted ? wanted.epochMilliseconds - Date.now() : 0;
  } catch {
    throw fail(400, 'INVALID_TIME', 'Send a moment with its offset: {"now": "2027-03-15T08:00Z"}.');
  }
}
