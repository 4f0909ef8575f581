import { formatTime } from '../../../core/dates/dateFormatUtils';
import { companyNow } from '../../model/companyClock';

/** Whether a minute is over by the company's clock. */
export function isPast(day?: Temporal.PlainDate | null, time?: string | null) {
  // Stored times may be written with am and pm.
  const clock = formatTime(time, 'HH:mm');
  if (!day || !clock) return false;
  const minute = day.toPlainDateTime(Temporal.PlainTime.from(clock));
  const now = companyNow()
    .toPlainDateTime()
    .round({ smallestUnit: 'minute', roundingMode: 'floor' });
  return Temporal.PlainDateTime.compare(minute, now) < 0;
}
