import type { checkRequired } from '../formControls/control/checks';
import { type FieldErrorsMap, isCodeList } from '../formControls/control/fieldErrors';
import { MAX_EFFECTIVE_DATE, MIN_DATE } from '../formControls/dates/DatePickerConstants';
import { parseDate } from '../formControls/dates/datePickerUtils';
import { validateDateRange } from '../formControls/dates/dateRangeValidators';
import { ERROR_CODE } from '../LibraryConstants';
import type { EffectiveDatedRenderConfig, RowInputProps } from './EffectiveDatedRenderConfig';
import {
  EFFECTIVE_DATED_FIELDS,
  EFFECTIVE_DATED_TYPE,
  type EffectiveDatedRow,
  type EffectiveDatedType,
  ERROR_SHAPES,
  type ErrorsShape,
} from './EffectiveDatedRow';
import { countRowsByDateFrom, findSameRangeRows } from './effectiveDatedDuplicateChecks';

/* A dated row, as the functions below validate it. They return error codes or null. Whether a text is a
   date at all is checked by its input. */

type Row = EffectiveDatedRow;
type Rows = readonly EffectiveDatedRow[];

/** The field name under which errors of a row's date are listed. */
export const getDateKey = (index: number) => `${EFFECTIVE_DATED_FIELDS.EFFECTIVE_DATE}__${index}`;

export interface RowsRequiredProps {
  required?: boolean;
  isRequired?: boolean;
  /** Whether only the row with the latest date needs a value. */
  isOnlyMostRecentRequired?: boolean;
}

export function isRowRequired(
  row: Row,
  rows: Rows,
  { isRequired = false, required = isRequired, isOnlyMostRecentRequired }: RowsRequiredProps,
) {
  if (!required || !isOnlyMostRecentRequired) return required;
  const latest = rows.reduce<Row | undefined>(
    (found, next) => (found && (next.date_from ?? '') <= (found.date_from ?? '') ? found : next),
    undefined,
  );
  return row === latest;
}

export function validateDateDuplication({ date_from }: Row, rows: Rows, index: number) {
  const count = date_from ? countRowsByDateFrom(rows, date_from, index)[date_from] : 0;
  return count && count > 1 ? [ERROR_CODE.EFFECTIVE_DATED_GROUP_DUPLICATION] : null;
}

/** Rows have to be in ascending order. Returns an error for a row that is followed by an earlier one. */
export function validateDateOrder({ date_from }: Row, rows: Rows, index: number) {
  return isEarlier(rows[index + 1]?.date_from, date_from)
    ? [ERROR_CODE.EFFECTIVE_DATED_GROUP_INVALID_ORDER]
    : null;
}

export const validateRangeRequired = ({ date_from, date_to }: Row) =>
  date_from && date_to ? null : [ERROR_CODE.REQUIRED];

export const validateRangeOrder = ({ date_from, date_to }: Row) =>
  isEarlier(date_to, date_from) ? [ERROR_CODE.INVALID_DATES_RANGE] : null;

export const validateDuplicateRows = (row: Row, rows: Rows) =>
  findSameRangeRows(rows, row).length > 1 ? [ERROR_CODE.DUPLICATE_ROWS] : null;

/** Returns an error code for each date that the service can't store. */
export function validateDateLimits({ date_from, date_to }: Row) {
  const limits = { minDate: MIN_DATE, maxDate: MAX_EFFECTIVE_DATE };
  const codes = [date_from, date_to].flatMap(
    (value) => validateDateRange({ value, ...limits }) ?? [],
  );
  return codes.length ? codes : null;
}

/** A missing or invalid date is neither earlier nor later than another. */
function isEarlier(date: string | null | undefined, other: string | null | undefined) {
  const [day, otherDay] = [parseDate(date), parseDate(other)];
  return day !== '' && day < otherDay;
}

/** Validates dates that an input has just received, as if the row already contained them. */
export function validateRowDate(
  rows: Rows,
  index: number,
  dates: Pick<Row, 'date_from' | 'date_to'>,
  type: EffectiveDatedType = EFFECTIVE_DATED_TYPE.DEFAULT,
) {
  const row = { ...rows[index], ...dates };
  if (type === EFFECTIVE_DATED_TYPE.DEFAULT) return validateDateDuplication(row, rows, index);
  return validateDuplicateRows(row, rows.with(index, row)) ?? validateRangeOrder(row);
}

export function validateRowComponent(
  value: unknown,
  props: { renderConfig: EffectiveDatedRenderConfig },
  defaultValidate: typeof checkRequired,
  inputProps: RowInputProps,
) {
  const { ComponentValidator } = props.renderConfig;
  const codes = ComponentValidator(value, props, defaultValidate, inputProps);
  return codes && isCodeList(codes) && codes.length > 0 ? codes : null;
}

/** The list of errors that a form returns. */
export type ErrorsList = readonly { fieldName?: string; errorCode: string }[];

/** Finds the errors of one row, separately for its dates and its value. */
export function splitRowErrors(
  errors: FieldErrorsMap | ErrorsList | null | undefined,
  index: number,
  { fieldName, fieldPath }: RowInputProps,
  { errorsShape = ERROR_SHAPES.PLAIN_ARRAY }: { errorsShape?: ErrorsShape },
) {
  const found = listErrors(errors, errorsShape);
  const dateErrors = found.get(getDateKey(index));
  return {
    hasDateErrors: Boolean(dateErrors) || found.has(fieldPath),
    dateErrors: dateErrors ?? [],
    componentErrors: found.get(`${fieldName}__${index}`) ?? null,
  };
}

/** Error codes by field name. Errors in another shape than `shape` are ignored. */
function listErrors(errors: FieldErrorsMap | ErrorsList | null | undefined, shape: ErrorsShape) {
  const found = new Map<string | undefined, readonly string[]>();
  if (!errors || isList(errors) !== (shape === ERROR_SHAPES.PLAIN_ARRAY)) return found;
  if (isList(errors)) {
    for (const { fieldName, errorCode } of errors) {
      if (fieldName) found.set(fieldName, [...(found.get(fieldName) ?? []), errorCode]);
    }
  } else {
    for (const [name, { errorCodes }] of Object.entries(errors)) found.set(name, errorCodes);
  }
  return found;
}

const isList = (errors: FieldErrorsMap | ErrorsList): errors is ErrorsList => Array.isArray(errors);
