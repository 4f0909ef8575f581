import { localize } from '@tovu/i18n';
import { type Candidate, checkRequired, type RequiredProps } from '../formControls/control/checks';
import {
  type FieldErrorsMap,
  type FieldPartErrors,
  isCodeList,
} from '../formControls/control/fieldErrors';
import { ERROR_CODE } from '../LibraryConstants';
import {
  DEFAULT_SECURITY,
  PHONE_TYPE,
  type PhoneNumbers,
  type PhoneSecurities,
} from './phoneNumbers';
import './texts';

const { WORK_PHONE, HOME_PHONE, CELL_PHONE } = PHONE_TYPE;
const PHONES = [WORK_PHONE, HOME_PHONE, CELL_PHONE];

/**
 * Returns errors for required phones that are missing, and if no phone is preferred, but one has to be.
 * Phones that the user may edit are validated even if the editor is disabled.
 */
export function checkPhoneNumbers({
  value,
  props,
}: Candidate<RequiredProps & PhoneSecurities>): FieldErrorsMap | null {
  const phones = (value ?? {}) as PhoneNumbers;
  const errors: Record<string, FieldPartErrors> = {};
  for (const type of PHONES) {
    const { isRequired, isEdit } = props[`${type}_security`] ?? DEFAULT_SECURITY;
    const isDisabled = props.isDisabled || props.disabled;
    const codes = checkRequired({
      value: phones[type]?.number,
      props: { isRequired, isDisabled, shouldValidateDisabled: isEdit },
    });
    if (codes && isCodeList(codes)) {
      errors[type] = { errorCodes: codes, fieldLabel: localize(`employee.${type}`) };
    }
  }
  const isPreferredNeeded = props.primary_preferred_phone_security?.isRequired;
  if (isPreferredNeeded && !PHONES.some((type) => phones[type]?.primary)) {
    errors.primary_phone = {
      errorCodes: [ERROR_CODE.REQUIRED],
      fieldLabel: localize('employee.primary_phone'),
    };
  }
  return Object.keys(errors).length ? errors : null;
}
