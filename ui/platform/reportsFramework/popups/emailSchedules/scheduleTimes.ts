import { formatTime } from '../../../core/dates/dateFormatUtils';
import { companyNow } from '../../model/companyClock';

/** Whether a day and time have passed in the company's time zone. */
export function isPast(day?: Temporal.PlainDate | null, time?: string | null) {
  // Converts the time to 24 hours, since stored times may be written with am and pm.
  const clock = formatTime(time, 'HH:mm');
  if (!day || !clock) return false;
  const minute = day.toPlainDateTime(Temporal.PlainTime.from(clock));
  const now = companyNow()
    .toPlainDateTime()
    .round({ smallestUnit: 'minute', roundingMode: 'floor' });
  return Temporal.PlainDateTime.compare(minute, now) < 0;
}
