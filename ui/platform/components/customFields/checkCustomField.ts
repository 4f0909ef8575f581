/*
 * Picks the check for a custom field's type and returns its errors. Types without a check here,
 * such as numbers and lists, give null.
 */
import { type Candidate, checkLink, checkText } from '../formControls/control/checks';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import { checkDate } from '../formControls/dates/dateRangeValidators';
import { checkCurrency } from '../formControls/numbers/checkCurrency';
import { type CustomFieldConfig, getFieldType } from './customFieldConfig';

/** Validates the value of a custom field. Doesn't check whether a required value is missing. */
export function checkCustomField({
  value,
  props: { customFiledCfg: config },
}: Candidate<{ customFiledCfg: CustomFieldConfig }>): FieldErrors {
  // `options` outrank `type`: a `CHAR` field that has them counts as a list and skips the text
  // check.
  switch (getFieldType(config)) {
    case 'CHAR':
      return checkText({ value, props: {} });
    case 'CURRENCY':
      return checkCurrency({ value, props: config });
    case 'DATE':
      return checkDate({ value, props: config });
    case 'LINK':
    case 'EMAIL':
      // Without `options`, the resolved type equals `config.type`, so this is 'LINK' or 'EMAIL'.
      return checkLink({ value, props: { inputType: config.type } });
    default:
      return null;
  }
}
