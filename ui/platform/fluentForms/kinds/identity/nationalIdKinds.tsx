/*
 * Builds form fields for single identity numbers, for a document's number and for an employee's
 * set of numbers. The form's field state arrives as `input` and the form designer's options as
 * `settings`, and each component here merges the two into the props of an input from
 * `nationalIds`. They all declare a read-only view of their own, so the number can be masked there
 * instead of being printed as plain text. Nothing is stored here: changes go back through the
 * `onChange` in `input`.
 */
import type { ComponentType } from 'react';
import { isEmptyValue } from '../../../components/formControls/control/checks';
import { INPUT_WIDTH_SETTINGS } from '../../../components/LibraryConstants';
import {
  AccountNationalIdNumbers,
  type AccountNationalIdNumbersProps,
} from '../../../components/nationalIds/AccountNationalIdNumbers';
import { DocumentId } from '../../../components/nationalIds/DocumentId';
import {
  BSNInput,
  type NationalIdInputProps,
  NINInput,
  SINInput,
  SSNInput,
} from '../../../components/nationalIds/nationalIdInputs';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { FieldParts } from '../../frame/FieldParts';
import { getReadOnlyDisplayValue, ReadOnlyField } from '../../frame/ReadOnlyField';
import { toErrorsMap } from '../../frame/toErrorsMap';

/**
 * All input props are optional here, because the field state supplies the rest at render time.
 */
type Settings = Partial<NationalIdInputProps> & { readonly?: boolean };

/** Creates a field for identity numbers. The input also renders it read-only, to hide the number. */
const createKind = (name: string, Input: ComponentType<NationalIdInputProps>) =>
  buildFieldComponent<string, Settings>({
    name,
    isCustomReadOnlyView: true,
    // `readonly` is taken out of the settings so that it isn't passed on beside `isReadOnly`.
    Component: ({ input, settings: { readonly, ...settings }, fieldModel }) => {
      // The setting can only add a lock: `readonly: false` doesn't open a field that the form has
      // made read-only.
      const isReadOnly = input.isReadOnly || readonly;
      const value = input.value ?? '';
      // The order of the spreads matters: field state replaces settings of the same name, and the
      // props written out below replace both.
      return (
        <Input
          {...settings}
          {...input}
          value={isReadOnly ? getReadOnlyDisplayValue(value) : value}
          isReadOnly={isReadOnly}
          showError={input.error}
          buttonAriaLabel={fieldModel._display?.buttonAriaLabel}
        />
      );
    },
  });

export const RenderBSNInputComp = createKind('RenderBSNInputComp', BSNInput);
export const RenderNINInputComp = createKind('RenderNINInputComp', NINInput);
export const RenderSINInputComp = createKind('RenderSINInputComp', SINInput);
export const RenderSSNInputComp = createKind('RenderSSNInputComp', SSNInput);

/** A field for a document's number, which is also hidden if the field is read-only. */
export const RenderDocumentIdComp = buildFieldComponent<
  string,
  { isCanMask?: boolean; max?: number }
>({
  name: 'RenderDocumentIdComp',
  isCustomReadOnlyView: true,
  // Only an empty read-only field uses the general view, which shows `--`. A read-only
  // `C01X00T478` goes to `DocumentId` and appears as `******T478`.
  Component: ({ input, settings: { isCanMask, max } }) =>
    input.isReadOnly && !input.value ? (
      <ReadOnlyField {...input} isRequired={input.required} isInvalid={input.error} />
    ) : (
      <DocumentId
        {...input}
        isCanMask={isCanMask}
        maxLength={max}
        widthSettings={INPUT_WIDTH_SETTINGS.FULL_WIDTH}
      />
    ),
});

/**
 * Shared by all fields without a value, so it must not be changed in place.
 */
const NO_NUMBERS: AccountNationalIdNumbersProps['value'] = { secondary_numbers: [] };

/** A field for an employee's identity numbers. Its errors show even before the form shows errors. */
export const RenderAccountNationalIdNumbersCmp = buildFieldComponent<
  AccountNationalIdNumbersProps['value'],
  AccountNationalIdNumbersProps
>({
  name: 'RenderAccountNationalIdNumbersCmp',
  isCustomReadOnlyView: true,
  // A disabled field counts as read-only here, and an empty value is replaced so that the list of
  // secondary numbers exists.
  Component: ({ input, settings, fieldModel }) => (
    <FieldParts fieldModel={fieldModel}>
      <AccountNationalIdNumbers
        {...settings}
        isRequired={input.required}
        errors={toErrorsMap(fieldModel)}
        isReadonly={input.isReadOnly || input.disabled}
        value={isEmptyValue(input.value) ? NO_NUMBERS : input.value}
        onChange={input.onChange}
      />
    </FieldParts>
  ),
});
