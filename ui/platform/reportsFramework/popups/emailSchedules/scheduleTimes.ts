import { companyNow } from '../../model/companyClock';

/** Whether a minute is over by the company's clock. */
export function isPast(day?: Temporal.PlainDate | null, time?: string | null) {
  if (!day || !time) return false;
  const minute = day.toPlainDateTime(Temporal.PlainTime.from(time));
  const now = companyNow()
    .toPlainDateTime()
    .round({ smallestUnit: 'minute', roundingMode: 'floor' });
  return Temporal.PlainDateTime.compare(minute, now) < 0;
}
