/*
 * Collects the errors of dated rows in a map by field name, for two kinds of field. For a group,
 * the render config supplies each row's input props, dates and value are checked separately, and
 * the result is null if nothing is wrong. For a custom field, its own config supplies the rules,
 * and the result is then an empty map. The single rules return codes or null and get the whole
 * list where they compare rows.
 */
import { localize } from '@tovu/i18n';
import { checkCustomField } from '../customFields/checkCustomField';
import type { CustomFieldConfig } from '../customFields/customFieldConfig';
import { checkRequired } from '../formControls/control/checks';
import {
  type FieldErrorsMap,
  hasFieldErrors,
  isCodeList,
} from '../formControls/control/fieldErrors';
import { validateDateRange } from '../formControls/dates/dateRangeValidators';
import type { EffectiveDatedRenderConfig } from './EffectiveDatedRenderConfig';
import { EFFECTIVE_DATED_FIELDS, type EffectiveDatedRow } from './EffectiveDatedRow';
import {
  getDateKey,
  isRowRequired,
  type RowsRequiredProps,
  validateDateDuplication,
  validateDateLimits,
  validateDateOrder,
  validateDuplicateRows,
  validateRangeOrder,
  validateRangeRequired,
  validateRowComponent,
} from './effectiveDatedValidators';
import './texts';

type Rows = readonly EffectiveDatedRow[] | null | undefined;

export interface RowsRules extends RowsRequiredProps {
  renderConfig: EffectiveDatedRenderConfig;
  /** Whether each row has a last day besides the first one. */
  isDateRange?: boolean;
  /** Whether rows have to be in ascending order of their dates. */
  isShouldValidateDateOrder?: boolean;
  /** Whether dates have to be in the range that the service can store. */
  isShouldValidateDateRange?: boolean;
}

/** Validates the rows of an `EffectiveDatedGroupConfigField`. Returns errors of their dates and values. */
export function validateEffectiveDatedRows({ value, props }: { value: Rows; props: RowsRules }) {
  const errors: Record<string, FieldErrorsMap[string]> = {};
  for (const [index, row] of value?.entries() ?? []) {
    // Has to be known before the input props are built, because the component's validator receives
    // it through them.
    const isRequired = isRowRequired(row, value ?? [], props);
    const inputProps = props.renderConfig.ComponentPropsBuilder(
      { value: row.id, item: row },
      null,
      { isRequired },
    );
    const { fieldName, fieldLabel } = inputProps;
    // The dates of a disabled row aren't checked, but the row stays in the list that the others
    // are compared with.
    const ofDate = row.isDisabled ? [] : listDateErrors(row, value ?? [], index, props);
    if (ofDate.length) {
      const label = fieldLabel || localize('core.date');
      errors[getDateKey(index)] = { errorCodes: ofDate, fieldLabel: label };
    }
    const errorCodes = validateRowComponent(row.id, props, checkRequired, inputProps);
    if (errorCodes) {
      errors[`${fieldName}__${index}`] = { errorCodes, fieldLabel: fieldLabel ?? '' };
    }
  }
  return hasFieldErrors(errors) ? errors : null;
}

/**
 * Rows with one date and rows with a range have separate sets of rules; order and limits can apply
 * to both. All results are joined, so a range from 2024-01-02 to 2024-01-01 that occurs twice gets
 * `INVALID_DATES_RANGE` and then `DUPLICATE_ROWS`.
 */
function listDateErrors(
  row: EffectiveDatedRow,
  rows: readonly EffectiveDatedRow[],
  index: number,
  props: RowsRules,
): string[] {
  const { isDateRange, isShouldValidateDateOrder, isShouldValidateDateRange } = props;
  const results = [
    !isDateRange && validateDateDuplication(row, rows, index),
    isDateRange && validateRangeRequired(row),
    isDateRange && validateRangeOrder(row),
    isDateRange && validateDuplicateRows(row, rows),
    isShouldValidateDateOrder && validateDateOrder(row, rows, index),
    isShouldValidateDateRange && validateDateLimits(row),
    !isDateRange && checkRequired({ value: row.date_from, props: { isRequired: true } }),
  ];
  // Drops the false of a rule that is switched off and the null of one that found nothing.
  return results.flatMap((codes) => (codes && isCodeList(codes) ? codes : []));
}

/** A company's custom field whose value depends on the date. */
export interface DatedFieldConfig extends CustomFieldConfig {
  /** The field name for errors about duplicate dates, or about their order. */
  dateFieldName?: string;
  isShouldValidateDateOrder?: boolean;
}

/** Validates the dated rows of a custom field. */
export function validateSimpleEffectiveDatedRows({
  items,
  props: { customFiledCfg: config },
}: {
  items: Rows;
  props: { customFiledCfg: DatedFieldConfig };
}) {
  const rows = items ?? [];
  const { label = '', dateFieldName = '', minDate, maxDate } = config;
  const errors: Record<string, FieldErrorsMap[string]> = {};
  // Anything but an array means no error and leaves an earlier entry under that name in place.
  const add = (name: string, codes: unknown, fieldLabel = label) => {
    if (Array.isArray(codes)) errors[name] = { errorCodes: codes, fieldLabel };
  };
  // Order is a matter of the whole field, so the first error found stands for all rows.
  const ofOrder = config.isShouldValidateDateOrder
    ? rows.map((row, index) => validateDateOrder(row, rows, index)).find(Boolean)
    : null;
  for (const [index, row] of rows.entries()) {
    const { id: value, date_from: date } = row;
    // The check for a missing value runs only if the custom field's own check finds nothing.
    add(
      String(index),
      checkCustomField({ value, props: { customFiledCfg: config } }) ??
        checkRequired({ value, props: config }),
    );
    // A row needs a date even if the field is optional, so `required` is set after the config is
    // spread. The limits are checked once there is a date.
    add(
      `${index}_${EFFECTIVE_DATED_FIELDS.EFFECTIVE_DATE}`,
      checkRequired({ value: date, props: { ...config, required: true } }) ??
        validateDateRange({ value: date, minDate, maxDate }),
      localize('core.effectiveDate'),
    );
    // Rows share this key, so the field gets one entry however many of them repeat a day. For a
    // single row, a duplicate date goes before the order.
    add(dateFieldName, validateDateDuplication(row, rows, index) ?? ofOrder);
  }
  return errors;
}
