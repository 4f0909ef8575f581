import { isEmptyValue } from '../runtime/objects/objectUtils';
import type { FieldNode } from './pageModel';
import { UiType } from './UiType';

/** The kinds whose values are lists. */
const LISTS: ReadonlySet<unknown> = new Set([
  UiType.ADD_ENTRY,
  UiType.EFFECTIVE_DATED_GROUP_CONFIG_FIELD,
  UiType.INPUT_GROUP_LIST,
  UiType.MULTI_SELECT_ACCOUNTS_LOOKUP,
  UiType.MULTI_SELECT_APPLICANT_LOOKUP,
  UiType.MULTI_SELECT_APPLICANT_REPORT_LOOKUP,
  UiType.MULTI_SELECT_AREAS_OF_INTEREST_LOOKUP,
  UiType.MULTI_SELECT_COMPANIES_LOOKUP,
  UiType.MULTI_SELECT_COMPANY_EIN_LOOKUP,
  UiType.MULTI_SELECT_COST_CENTER_LOOKUP,
  UiType.MULTI_SELECT_COUNTRIES_LOOKUP,
  UiType.MULTI_SELECT_DEDUCTION_CODES_LOOKUP,
  UiType.MULTI_SELECT_EARNING_CODES_LOOKUP,
  UiType.MULTI_SELECT_EMPLOYEE_LOOKUP,
  UiType.MULTI_SELECT_EMPLOYEE_LOOKUP_LEGACY,
  UiType.MULTI_SELECT_EVENT_LOOKUP,
  UiType.MULTI_SELECT_FEEDBACK_ACCOUNTS_LOOKUP,
  UiType.MULTI_SELECT_LANGUAGE_LOOKUP,
  UiType.MULTI_SELECT_LOOKUP,
  UiType.MULTI_SELECT_PAGES_LOOKUP,
  UiType.SIMPLE_EFFECTIVE_DATED_FIELD,
  UiType.SIMPLE_TABLE,
  UiType.TABLE,
  UiType.TEXT_LIST_ITEM,
  UiType.WEEK,
]);

/**
 * The value for a field's input and its checks. Where nothing has been entered, the service's trees hold an
 * empty text, list or record, whatever the values of that kind look like: those count as no value.
 */
export function readFieldValue({ value, _display }: FieldNode) {
  const uiType = _display?.uiType;
  // What a page draws itself, it also reads itself.
  if (value === null || uiType === UiType.CUSTOM || !isEmptyValue(value)) return value;
  const isFitting = LISTS.has(uiType) ? Array.isArray(value) : typeof value === 'string';
  return isFitting ? value : undefined;
}
