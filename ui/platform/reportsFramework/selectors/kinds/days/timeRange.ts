import { formatMillisecondsTo24hourTime, formatTime } from '../../../../core/dates/dateFormatUtils';
import { readNumber } from '../../parameterValues';
import type { PillSource } from '../../SelectorRow';
import { readDay } from '../dates/dayChecks';

/** Converts milliseconds after midnight to a time of day, such as "09:30". */
export function toTimeOfDay(stored: unknown) {
  const milliseconds = readNumber(stored);
  return milliseconds === undefined ? '' : formatMillisecondsTo24hourTime(milliseconds);
}

/** "2027-03-01 [09:30 am - 05:30 pm]", in the user's time format. */
export function describeTimeRange({ options, parameters }: PillSource) {
  const date = readDay(parameters.Date) || readDay(options.default_date);
  const times = [
    toTimeOfDay(parameters.TimeFrom) || toTimeOfDay(options.default_from),
    toTimeOfDay(parameters.TimeTo) || toTimeOfDay(options.default_to),
  ];
  return `${date} [${times.map((time) => formatTime(time)).join(' - ')}]`;
}
