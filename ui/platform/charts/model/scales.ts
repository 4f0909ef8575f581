export interface Scale {
  min: number;
  max: number;
  tickInterval: number;
  ticks: number[];
}

interface ScaleRequest {
  /** The lowest value that is drawn along the axis. `high` is the highest one. */
  low?: number;
  high?: number;
  /** Where the axis starts, if the chart's options set this. `max` is its end. */
  min?: number | null;
  max?: number | null;
  tickInterval?: number | null;
  /** Whether the scale has to include zero, on which columns stand. */
  hasZero?: boolean;
  /** Whether ticks have to be whole numbers, as for a count of employees. */
  isWhole?: boolean;
  mostTicks?: number;
}

const MOST_TICKS = 200;

/** Builds a scale that begins and ends at round numbers, unless the chart's options set its ends. */
export function buildScale({
  low = 0,
  high = low,
  min,
  max,
  tickInterval,
  hasZero,
  isWhole,
  mostTicks = 6,
}: ScaleRequest): Scale {
  let from = min ?? (hasZero || isNearZero(low, high) ? Math.min(low, 0) : low);
  let to = max ?? (hasZero || isNearZero(-high, -low) ? Math.max(high, 0) : high);
  if (to <= from) {
    // Widens the scale if there is only one value, or if one of the given ends lies beyond all values.
    if (max === null || max === undefined || max <= from) to = from + (Math.abs(from) || 1);
    else from = to - (Math.abs(to) || 1);
  }
  let interval = tickInterval && tickInterval > 0 ? tickInterval : 0;
  if (!interval || (to - from) / interval > MOST_TICKS) {
    interval = findRoundInterval((to - from) / mostTicks);
    if (isWhole) interval = Math.max(interval, 1);
  }
  const start = min ?? roundTo(Math.floor(from / interval + 1e-9) * interval, interval);
  const end = max ?? roundTo(Math.ceil(to / interval - 1e-9) * interval, interval);
  return { min: start, max: end, tickInterval: interval, ticks: listTicks(start, end, interval) };
}

/** Whether values are close enough to zero that the scale starts there, to show their full height. */
const isNearZero = (low: number, high: number) => low >= 0 && low < high - low;

/** Rounds an interval up to 1, 2 or 5 times a power of ten, or to 25, 250 and so on. */
function findRoundInterval(least: number) {
  const power = 10 ** Math.floor(Math.log10(least));
  const steps = power >= 10 ? [1, 2, 2.5, 5, 10] : [1, 2, 5, 10];
  const factor = steps.find((step) => step * power >= least * (1 - 1e-9)) ?? 10;
  return roundTo(factor * power, power / 10);
}

/** The multiples of `interval` between two ends. */
function listTicks(start: number, end: number, interval: number) {
  const first = Math.ceil(start / interval - 1e-9);
  const last = Math.floor(end / interval + 1e-9);
  return Array.from({ length: Math.max(last - first + 1, 0) }, (_, i) =>
    roundTo((first + i) * interval, interval),
  );
}

/** Removes the errors of binary fractions: 0.3, not 0.30000000000000004. */
function roundTo(value: number, interval: number) {
  const digits = Math.min(Math.max(2 - Math.floor(Math.log10(interval)), 0), 100);
  return Number(value.toFixed(digits));
}

/** Gives all scales the same number of ticks, so that their grid lines coincide. */
export function alignScales(scales: Scale[]) {
  const most = Math.max(...scales.map(({ ticks }) => ticks.length));
  return scales.map((scale) => {
    const max = roundTo(scale.min + (most - 1) * scale.tickInterval, scale.tickInterval);
    return { ...scale, max, ticks: listTicks(scale.min, max, scale.tickInterval) };
  });
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

const TIME_STEPS = [
  ...[1, 5, 15, 30].map((count) => count * MINUTE),
  ...[1, 3, 6, 12].map((count) => count * HOUR),
  ...[1, 2, 7, 14].map((count) => count * DAY),
];
const MONTH_STEPS = [1, 3, 6, 12, 24, 60, 120, 240];

export interface TimeTicks {
  ticks: number[];
  unit: 'minute' | 'day' | 'month' | 'year';
  interval: number;
}

/** Midnights, first days of months and the like between two times in UTC. */
export function listTimeTicks(min: number, max: number, mostTicks: number): TimeTicks {
  const least = Math.max(max - min, 1) / Math.max(mostTicks, 1);
  const step = TIME_STEPS.find((length) => length >= least);
  if (step) {
    // Weeks begin on Monday, and the first Monday of 1970 was 4 days after the beginning of the year.
    const offset = step % (7 * DAY) === 0 ? 4 * DAY : 0;
    const first = Math.ceil((min - offset) / step) * step + offset;
    const length = Math.max(Math.floor((max - first) / step) + 1, 0);
    const ticks = Array.from({ length }, (_, i) => first + i * step);
    return { ticks, unit: step < DAY ? 'minute' : 'day', interval: step };
  }
  const months = MONTH_STEPS.find((count) => count * 30 * DAY >= least) ?? 1200;
  const start = new Date(min);
  const firstMonth = start.getUTCFullYear() * 12 + start.getUTCMonth();
  const ticks: number[] = [];
  for (let month = Math.floor(firstMonth / months) * months; ; month += months) {
    const time = Date.UTC(Math.floor(month / 12), month % 12, 1);
    if (time > max || ticks.length > MOST_TICKS || Number.isNaN(time)) break;
    if (time >= min) ticks.push(time);
  }
  return { ticks, unit: months % 12 === 0 ? 'year' : 'month', interval: months * 30 * DAY };
}
