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

/** Whether the field for one end of a range shows an error. */
export const isSideWrong = (
  { errorsAsObjects, hasErrors, unvisited }: EditedParameters,
  side: DateRangeErrorType,
) =>
  errorsAsObjects
    ? errorsAsObjects.some(({ type }) => type === side) && !unvisited?.includes(side)
    : Boolean(hasErrors);

/** The ends of a range that are still empty, and that the user hasn't been to. */
export const keepUnvisited = <Side extends DateRangeErrorType>(
  { unvisited }: EditedParameters,
  empty: readonly Side[],
) => empty.filter((side) => unvisited?.includes(side) ?? true);
