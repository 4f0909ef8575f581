import { isValidElement } from 'react';
import { isEmptyValue, isPlainObject } from '../runtime/objects/objectUtils';
import { CELL_KEYS } from './addEntry/addEntryTypes';
import type { FieldNode } from './pageModel';
import { UiType } from './UiType';

/** Types of fields by the shape of their values. Types whose values vary in shape are missing. */
const KINDS = {
  text: [
    UiType.BSN,
    UiType.CONFIRM_PASSWORD_INPUT_WITH_VALIDATION,
    UiType.CURRENT_PASSWORD_INPUT_WITH_VALIDATION,
    UiType.DOCUMENT_ID,
    UiType.LINK_INPUT,
    UiType.NEW_PASSWORD_INPUT_WITH_VALIDATION,
    UiType.NIN,
    UiType.OFFER_LETTER_EDITOR_WITH_PLACEHOLDERS,
    UiType.PASSWORD_INPUT,
    UiType.PATTERN_INPUT,
    UiType.SIN,
    UiType.SSN,
    UiType.TEXT,
    UiType.TEXT_AREA,
    UiType.TEXT_AREA_WITH_TAGS,
    UiType.TEXT_BOX,
    UiType.TEXT_EDITOR,
    UiType.TEXT_EDITOR_WITH_TAGS,
    UiType.TEXT_INPUT,
  ],
  /** Fields whose values are numbers, dates or times, which may be written as texts. */
  number: [
    UiType.BULK_TIME_INPUT,
    UiType.CURRENCY_INPUT,
    UiType.DATEPICKER,
    UiType.DECIMAL_INPUT,
    UiType.NUMBER_INPUT,
    UiType.TIME_INPUT,
  ],
  /** Fields whose values are neither records nor lists. */
  single: [UiType.CHECK_BOX, UiType.CUSTOM_FIELD, UiType.RADIO_INPUT, UiType.TOGGLE],
  /** Fields whose values are texts, or React elements if the form was built in the client. */
  content: [UiType.INFO_INLINE_ALERT],
  record: [
    UiType.ACCOUNT_LOOKUP,
    UiType.ADDRESS,
    UiType.CHECK_BOX_GROUP,
    UiType.COMPANY_EIN_REPORT_LOOKUP,
    UiType.DATE_TIME_INPUT,
    UiType.FILE_UPLOAD,
    UiType.NATIONAL_ID_NUMBERS,
    UiType.PHONE_NUMBER,
    UiType.SINGLE_SELECT_APPLICANT_REPORT_LOOKUP,
    UiType.SINGLE_SELECT_EMPLOYEE_LOOKUP,
    UiType.SINGLE_SELECT_HR_SURVEY_LOOKUP,
    UiType.SINGLE_SELECT_PAY_PERIOD_LOOKUP,
    UiType.SINGLE_SELECT_PROFILES_LOOKUP,
    UiType.TIME_OFF_SINGLE_SELECT_LOOKUP,
    UiType.TTOC_LOOKUP,
    UiType.VEHICLES_LOOKUP,
  ],
  /** Fields whose value is a record, or a list of records in forms that used to allow several. */
  chosen: [
    UiType.SINGLE_SELECT_COMPANIES_LOOKUP,
    UiType.SINGLE_SELECT_EMPLOYEE_BY_PERMISSION_LOOKUP,
  ],
  /** Fields whose values are lists of records. */
  rows: [
    UiType.EFFECTIVE_DATED_GROUP_CONFIG_FIELD,
    UiType.INPUT_GROUP_LIST,
    UiType.MULTI_SELECT_ACCOUNTS_LOOKUP,
    UiType.MULTI_SELECT_APPLICANT_LOOKUP,
    UiType.MULTI_SELECT_APPLICANT_REPORT_LOOKUP,
    UiType.MULTI_SELECT_AREAS_OF_INTEREST_LOOKUP,
    UiType.MULTI_SELECT_COMPANIES_LOOKUP,
    UiType.MULTI_SELECT_COMPANY_EIN_LOOKUP,
    UiType.MULTI_SELECT_EMPLOYEE_LOOKUP,
    UiType.MULTI_SELECT_EMPLOYEE_LOOKUP_LEGACY,
    UiType.MULTI_SELECT_FEEDBACK_ACCOUNTS_LOOKUP,
    UiType.SIMPLE_EFFECTIVE_DATED_FIELD,
    UiType.SIMPLE_TABLE,
    UiType.TABLE,
    UiType.TEXT_LIST_ITEM,
  ],
  /** Fields whose values are lists of payments, which are invalid if a cell is missing. */
  payments: [UiType.ADD_ENTRY],
  /** Fields whose values are lists of keys, for some types also lists of records. */
  list: [
    UiType.MULTI_SELECT_COST_CENTER_LOOKUP,
    UiType.MULTI_SELECT_COUNTRIES_LOOKUP,
    UiType.MULTI_SELECT_DEDUCTION_CODES_LOOKUP,
    UiType.MULTI_SELECT_EARNING_CODES_LOOKUP,
    UiType.MULTI_SELECT_EVENT_LOOKUP,
    UiType.MULTI_SELECT_LANGUAGE_LOOKUP,
    UiType.MULTI_SELECT_LOOKUP,
    UiType.MULTI_SELECT_PAGES_LOOKUP,
    UiType.WEEK,
  ],
} as const satisfies Record<string, readonly UiType[]>;
type Shape = keyof typeof KINDS;

const SHAPES = new Map<string | undefined, Shape>(
  Object.entries(KINDS).flatMap(([shape, kinds]) =>
    kinds.map((kind) => [kind, shape as Shape] as const),
  ),
);

const isTextOrNumber = (value: unknown) => typeof value === 'string' || typeof value === 'number';
const FITS: Record<Shape, (value: unknown) => boolean> = {
  text: isTextOrNumber,
  number: isTextOrNumber,
  single: (value) => typeof value !== 'object',
  content: (value) => [value].flat().every((part) => !isPlainObject(part) || isValidElement(part)),
  record: isPlainObject,
  chosen: (value) => [value].flat().every(isPlainObject),
  rows: (value) => Array.isArray(value) && value.every(isPlainObject),
  payments: (value) =>
    Array.isArray(value) &&
    value.every((row) => isPlainObject(row) && CELL_KEYS.every((key) => isPlainObject(row[key]))),
  list: Array.isArray,
};

/** Fields whose invalid values have been logged. Values are read again at each change. */
const reported = new Set<string>();

/**
 * The value for a field's control and its checks. The service may send an empty text, list or record for a
 * missing value, regardless of the field's type, so these count as no value. So does a value of a wrong type,
 * which is logged. The field itself keeps its value.
 */
export function readFieldValue({ name, value, _display }: FieldNode) {
  const uiType = _display?.uiType;
  // Custom components read their values themselves.
  if (value === null || value === undefined || uiType === UiType.CUSTOM) return value;
  const shape = SHAPES.get(uiType);
  if (isEmptyValue(value)) {
    const isList = shape === 'list' || shape === 'rows' || shape === 'payments';
    return (isList ? Array.isArray(value) : typeof value === 'string') ? value : undefined;
  }
  if (!shape) return value;
  if (FITS[shape](value)) return shape === 'text' ? String(value) : value;
  const field = `"${name}" (${uiType})`;
  if (!reported.has(field)) console.error(`The value of the field ${field} is of a wrong type.`);
  reported.add(field);
  return undefined;
}
