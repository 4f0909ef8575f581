/*
 * Draws the phones of an employee, each as a group with a calling code, a number and a radio
 * button for the preferred phone. It keeps no phone data itself: values come in through
 * `phoneData`, and each edit leaves through `onPhoneChange` for the parent to merge. The
 * securities decide per phone what is drawn, editable and required, with a separate one for the
 * preferred choice. The flags for disabled and read-only apply to the whole editor on top of that.
 */
import { localize } from '@tovu/i18n';
import { useId, useState } from 'react';
import { joinClassNames } from '../../core/react/classNames';
import { joinLabel } from '../../core/text/punctuation';
import { useCompactModifiers } from '../density/useDensity';
import type { FieldErrorsMap } from '../formControls/control/fieldErrors';
import { describePartErrors } from '../formControls/control/formErrorUtils';
import { ChoiceErrors } from '../formControls/inputs/ChoiceErrors';
import { TextInput } from '../formControls/inputs/TextInput';
import { EMPTY_VALUE_PLACEHOLDER } from '../LibraryConstants';
import { FORM_ERROR_CLASS } from '../selection/ChoiceInput';
import { RadioButton } from '../selection/RadioButton';
import { SelectUnified } from '../selection/SelectUnified';
import { listCallingCodes } from './callingCodes';
import {
  DEFAULT_SECURITY,
  NO_PHONE,
  PHONE_TYPE,
  type PhoneNumber,
  type PhoneNumbers,
  type PhoneSecurities,
  type PhoneType,
} from './phoneNumbers';
import './PhoneNumberView.css';
import './texts';

export interface PhoneNumberViewProps extends PhoneSecurities {
  /**
   * A phone that is absent or null is drawn like `NO_PHONE`: no code, an empty number, not
   * preferred.
   */
  phoneData: PhoneNumbers;
  /** Errors by phone. "primary_phone" is the error of the radio buttons for the preferred phone. */
  errors?: FieldErrorsMap | null;
  /** Whether each phone has a field for its calling code. */
  isCountryCode?: boolean;
  /**
   * Only takes rights away: a phone whose security forbids editing is disabled even without this.
   */
  isDisabled?: boolean;
  /** Whether each phone is shown as text. */
  isReadOnly?: boolean;
  /**
   * `Field` ties the value to its field, so that 'code' takes a number and 'primary' a boolean.
   * One call changes one field of one phone; unmarking the other phones is left to the receiver.
   */
  onPhoneChange: <Field extends keyof PhoneNumber>(
    phone: PhoneType,
    field: Field,
    value: PhoneNumber[Field],
  ) => void;
}

const { HOME_PHONE, WORK_PHONE, CELL_PHONE } = PHONE_TYPE;

/** The fields for the phone numbers of an employee. */
export function PhoneNumberView({
  phoneData,
  errors,
  isCountryCode = true,
  isDisabled = false,
  isReadOnly = false,
  primary_preferred_phone_security: ofChoice = DEFAULT_SECURITY,
  onPhoneChange,
  ...securities
}: PhoneNumberViewProps) {
  // Built once, on the first render, because listing means parsing, naming and sorting all codes.
  // Without code fields, that work is skipped.
  const [codes] = useState(() => (isCountryCode ? listCallingCodes() : []));
  // Has two uses: it is part of the radio buttons' name, and it is the id of the error text to
  // which they point with `aria-describedby`.
  const id = useId();
  // The choice is one question spread over several phones, so each radio button gets the error
  // state, while the messages are drawn once, below the phones.
  const ofPrimary = describePartErrors(errors?.primary_phone);
  const compactModifiers = useCompactModifiers();

  const renderPhone = (type: PhoneType) => {
    // The type builds the name of the prop: 'work_phone' reads `work_phone_security`. A phone
    // without a security is shown, editable and optional.
    const { isView, isEdit, isRequired } = securities[`${type}_security`] ?? DEFAULT_SECURITY;
    if (!isView) return null;
    const { code, number, primary } = phoneData[type] ?? NO_PHONE;
    const label = localize(`employee.${type}`);
    // Holds for the code and the number only. The radio button follows the security of the choice,
    // so a phone with a fixed number can still be marked as preferred.
    const isFixed = isDisabled || !isEdit;
    return (
      <fieldset key={type} aria-label={label}>
        <ul className="c-phone-section-warapper__grid">
          {isCountryCode && !isReadOnly && (
            <li className="c-phone-section-warapper__code-field">
              <SelectUnified
                name="code"
                label={localize('employee.callingCode')}
                options={codes}
                labelFieldName="display_name"
                valueFieldName="id"
                allowEmpty
                emptyValue={0}
                value={code}
                // Shows only the calling code, since the field is too narrow for the countries' names.
                valueText={code ? `+${code}` : ''}
                disabled={isFixed}
                onChange={(value) => onPhoneChange(type, 'code', Number(value))}
              />
            </li>
          )}
          <li className="c-phone-section-warapper__phone-field">
            <TextInput
              type="tel"
              name="number"
              label={label}
              value={isReadOnly ? toReadableNumber(isCountryCode ? code : 0, number) : number}
              isReadOnly={isReadOnly}
              required={isRequired}
              disabled={isFixed}
              {...describePartErrors(errors?.[type])}
              onChange={(value) => onPhoneChange(type, 'number', value)}
            />
          </li>
          {ofChoice.isView && (primary || !isReadOnly) && (
            <li className="c-phone-section-warapper__primary-field">
              <RadioButton
                // Unique on the page, so that the radio buttons of these phones form a group.
                name={`primary${id}`}
                label={localize('employee.primary')}
                ariaLabel={joinLabel(localize('employee.primary'), label)}
                modifiers="m-field-height"
                checked={primary}
                required={ofChoice.isRequired}
                disabled={isDisabled || !ofChoice.isEdit}
                readOnly={isReadOnly}
                error={ofPrimary.error}
                errorClass={FORM_ERROR_CLASS}
                aria-describedby={ofPrimary.error ? id : undefined}
                onChange={(value) => onPhoneChange(type, 'primary', value)}
              />
            </li>
          )}
        </ul>
      </fieldset>
    );
  };

  // This array sets the order on the screen. `checkPhoneNumbers` has its own, which sets the order
  // of the errors.
  return (
    <div
      className={joinClassNames(
        'legacy-f-do-not-use',
        'c-phone-section-warapper',
        compactModifiers,
      )}
    >
      {[HOME_PHONE, WORK_PHONE, CELL_PHONE].map(renderPhone)}
      <ChoiceErrors id={id} errors={ofPrimary.errors} />
    </div>
  );
}

/**
 * Code 1 with '555 0142' gives '+1 555 0142', and code 0 gives the number alone. An empty number
 * gives the placeholder even if a code is stored.
 */
const toReadableNumber = (code: number, number: string) =>
  number ? `${code ? `+${code} ` : ''}${number}` : EMPTY_VALUE_PLACEHOLDER;
