import { Temporal } from 'temporal-polyfill';
import { now } from './clock';
import type { Punch } from './data/workdays';
import type { Service } from './Service';

/** From clocking in to clocking out. Who is at work, or forgot to clock out, has no end yet. */
export interface Stint {
  start: Temporal.Instant;
  end?: Temporal.Instant;
}

/** A phone without a network hands its punches over late, and again when it hasn't heard that they arrived. */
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

/** The oldest first, up to now: a phone's clock can be ahead. */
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

/** Nobody works for a whole day on end: by then they have forgotten to clock out. */
export const isRunning = ({ start, end }: Stint, moment = now()) =>
  !end && Temporal.Instant.compare(moment, start.add({ hours: 24 })) < 0;

/** Since when somebody is at work. */
export function findClockedIn(service: Service, account: number) {
  const last = listStints(service, account).at(-1);
  return last && isRunning(last) ? last.start : undefined;
}
