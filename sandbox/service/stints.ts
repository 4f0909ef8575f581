import { Temporal } from 'temporal-polyfill';
import { now } from './clock';
import type { Punch } from './data/workdays';
import type { Service } from './Service';

/**
 * The time from clocking in to clocking out. It has no end while the employee is at work, or if the employee
 * forgot to clock out.
 */
export interface Stint {
  start: Temporal.Instant;
  end?: Temporal.Instant;
}

/**
 * Adds a punch, unless it is known already. A phone that was offline sends its punches late, and sends them
 * again if it got no response.
 */
export function addPunch({ data }: Service, account: number, punch: Punch) {
  const punches = data.punches.get(account) ?? [];
  const isKnown = punches.some(
    ({ isIn, moment }) => isIn === punch.isIn && moment.equals(punch.moment),
  );
  if (isKnown) return;
  const all = [...punches, punch];
  data.punches.set(
    account,
    all.sort((one, other) => Temporal.Instant.compare(one.moment, other.moment)),
  );
}

/**
 * The employee's stints up to now, the oldest first. Later punches are left out, as the clock of a phone can
 * be ahead.
 */
export function listStints({ data }: Service, account: number) {
  const stints: Stint[] = [];
  for (const { isIn, moment } of data.punches.get(account) ?? []) {
    if (Temporal.Instant.compare(moment, now()) > 0) break;
    const last = stints.at(-1);
    const isAtWork = last && isRunning(last, moment);
    if (isIn && !isAtWork) stints.push({ start: moment });
    if (!isIn && isAtWork) last.end = moment;
  }
  return stints;
}

/** Whether the employee is still at work. After 24 hours, the employee must have forgotten to clock out. */
export const isRunning = ({ start, end }: Stint, moment = now()) =>
  !end && Temporal.Instant.compare(moment, start.add({ hours: 24 })) < 0;

/** When the employee clocked in, or `undefined` if the employee isn't at work. */
export function findClockedIn(service: Service, account: number) {
  const last = listStints(service, account).at(-1);
  return last && isRunning(last) ? last.start : undefined;
}
