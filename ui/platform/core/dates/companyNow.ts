import { getUserTimeZone } from './dateValues';

/** The date and time in the user's time zone, by which the service reckons, wherever the device is. */
export const companyNow = () => Temporal.Now.instant().toZonedDateTimeISO(getUserTimeZone());

/** The company's day. */
export const companyToday = () => companyNow().toPlainDate();
