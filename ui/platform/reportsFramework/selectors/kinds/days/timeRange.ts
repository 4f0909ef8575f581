import { formatMillisecondsTo24hourTime, formatTime } from '../../../../core/dates/dateFormatUtils';
import { readNumber } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';
import { readDay } from '../dates/dayChecks';

/** The time of day so many milliseconds after midnight: "09:30". */
export function toTimeOfDay(stored: unknown) {
  const milliseconds = readNumber(stored);
  return milliseconds === undefined ? '' : formatMillisecondsTo24hourTime(milliseconds);
}

/** "2027-03-01 [09:30 am - 05:30 pm]", by the user's clock. */
export function describeTimeRange({ options, parameters }: PillSource) {
  const date = readDay(parameters.Date) || readDay(options.default_date);
  const times = [
    toTimeOfDay(parameters.TimeFrom) || toTimeOfDay(options.default_from),
    toTimeOfDay(parameters.TimeTo) || toTimeOfDay(options.default_to),
  ];
  return `${date} [${times.map((time) => formatTime(time)).join(' - ')}]`;
}
