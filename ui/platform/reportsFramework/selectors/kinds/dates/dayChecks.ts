import { getDate } from '../../../../core/dates/userDates';
import type { DateRangeErrorType } from '../../../model/dateValidators';
import { readText } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';

/** Reads a day that is stored as "YYYY-MM-DD". An invalid one results in an empty text. */
export const readDay = (value: unknown) => getDate(readText(value));

/** Reported while a field contains an incomplete date. The field itself shows the message. */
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
