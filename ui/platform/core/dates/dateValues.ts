import { User } from '@tovu/runtime';
import type { DateValue } from './datePatterns';

/** Whatever stands for a date in data; numbers are milliseconds since 1970. */
export type DateInput =
  string | number | Date | Temporal.Instant | Exclude<DateValue, Temporal.PlainTime>;

/** Reads a value as a moment if it names one, and otherwise as a day or a time without a zone. */
export function readDateValue(
  value: DateInput,
): Temporal.PlainDate | Temporal.PlainDateTime | Temporal.Instant | undefined {
  try {
    if (typeof value === 'string') return readText(value);
    if (typeof value === 'number') return Temporal.Instant.fromEpochMilliseconds(value);
    if (value instanceof Date) return Temporal.Instant.fromEpochMilliseconds(value.getTime());
    return value instanceof Temporal.ZonedDateTime ? value.toInstant() : value;
  } catch {
    return undefined;
  }
}

function readText(text: string) {
  if (!/\d[T ]\d/i.test(text)) return Temporal.PlainDate.from(text);
  // A text with an offset is a moment in time. A time zone's name may follow the offset, in brackets.
  return /(?:Z|[+-]\d\d(?::?\d\d)?)(?:\[.*)?$/i.test(text)
    ? Temporal.Instant.from(text)
    : Temporal.PlainDateTime.from(text);
}

/** The date as a moment. A plain day or wall time is taken in the given zone, by default the device's. */
export function toMoment(
  date: Temporal.PlainDate | Temporal.PlainDateTime | Temporal.Instant,
  zone = Temporal.Now.timeZoneId(),
) {
  return date instanceof Temporal.Instant
    ? date.toZonedDateTimeISO(zone)
    : date.toZonedDateTime(zone);
}

const knownZones = new Map<string, string>();

/** The signed-in user's time zone, or the device's if the user has none that the browser knows. */
export function getUserTimeZone() {
  const name = User.timezone?.name;
  if (!name) return Temporal.Now.timeZoneId();
  let zone = knownZones.get(name);
  if (!zone) {
    zone = isTimeZone(name) ? name : Temporal.Now.timeZoneId();
    knownZones.set(name, zone);
  }
  return zone;
}

function isTimeZone(name: string) {
  try {
    return Boolean(new Intl.DateTimeFormat('en-US', { timeZone: name }));
  } catch {
    return false;
  }
}
