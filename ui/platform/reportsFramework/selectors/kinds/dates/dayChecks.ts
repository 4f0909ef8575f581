import { getDate } from '../../../../core/dates/userDates';
import type { DateRangeErrorType } from '../../../model/dateValidators';
import { readText } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';

/** A stored day, "YYYY-MM-DD"; empty for what is none. */
export const readDay = (value: unknown) => getDate(readText(value));

/** Told while a field holds half a date. As it says itself what is wrong, there is no message. */
export const UNFINISHED = { hasErrors: true, errors: [], errorsAsObjects: [] };

export const readBounds = ({ min_date, max_date }: SelectorProps['options']) => ({
  minDate: readText(min_date),
  maxDate: readText(max_date),
});

/** Whether the field for one end of a range has an error. */
export const isSideWrong = (
  { errorsAsObjects, hasErrors }: EditedParameters,
  side: DateRangeErrorType,
) => (errorsAsObjects ? errorsAsObjects.some(({ type }) => type === side) : Boolean(hasErrors));
