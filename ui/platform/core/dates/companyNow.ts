import { getUserTimeZone } from './dateValues';

/** The date and time in the user's time zone, in which the service calculates, wherever the device is. */
export const companyNow = () => Temporal.Now.instant().toZonedDateTimeISO(getUserTimeZone());

/** Today in the user's time zone, in which the service calculates. */
export const companyToday = () => companyNow().toPlainDate();

/** Today in the user's time zone, such as "2027-01-31". */
export const getTodayDate = () => companyToday().toString();
