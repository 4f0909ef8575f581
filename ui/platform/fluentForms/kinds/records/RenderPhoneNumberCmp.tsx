/*
 * Connects the `PhoneNumberContainer` to a form field. The value holds all the phone numbers
 * together, so they share one field model, one map of errors and one `onChange`. The settings only
 * pass through: a security setting for each number and for the preferred phone, and whether
 * country codes are in use.
 */
import {
  PhoneNumberContainer,
  type PhoneNumberContainerProps,
} from '../../../components/contactData/PhoneNumberContainer';
import type { PhoneSecurities } from '../../../components/contactData/phoneNumbers';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { toErrorsMap } from '../../frame/toErrorsMap';

/** A field for an employee's phone numbers. Its errors are visible even before the form shows errors. */
export const RenderPhoneNumberCmp = buildFieldComponent<
  PhoneNumberContainerProps['value'],
  PhoneSecurities & { isCountryCode?: boolean }
>({
  name: 'RenderPhoneNumberCmp',
  isCustomReadOnlyView: true,
  // `toErrorsMap` runs without a check of `input.error`. Adding that check, as the address field
  // has, would hide the errors until the form shows them.
  Component: ({ input, settings, fieldModel }) => (
    <FieldParts fieldModel={fieldModel}>
      <PhoneNumberContainer
        value={input.value}
        errors={toErrorsMap(fieldModel)}
        isDisabled={input.disabled}
        isReadOnly={input.isReadOnly}
        isCountryCode={settings.isCountryCode}
        primary_preferred_phone_security={settings.primary_preferred_phone_security}
        work_phone_security={settings.work_phone_security}
        home_phone_security={settings.home_phone_security}
        cell_phone_security={settings.cell_phone_security}
        onChange={input.onChange}
      />
    </FieldParts>
  ),
});
