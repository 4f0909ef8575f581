import type { ElementType } from 'react';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import type { EffectiveDatedRow } from './EffectiveDatedRow';

/** Props of a row's input, with the names by which errors refer to the input. */
export interface RowInputProps {
  fieldLabel?: string;
  fieldName?: string;
  fieldPath?: string;
}

/** How the value of each row is edited and validated, and how its errors are shown. */
export interface EffectiveDatedRenderConfig {
  Component: ElementType;
  ComponentPropsBuilder(
    cell: { value: unknown; item: EffectiveDatedRow },
    /** Props that show the errors of the row's input, as returned by `convertErrorsToProps`. */
    errorProps: object | null,
    state: { isReadOnly?: boolean; isDisabled?: boolean; isRequired?: boolean },
  ): RowInputProps;
  /** Returns error codes for a row's value. `defaultValidate` only reports a missing value. */
  ComponentValidator(
    value: unknown,
    props: object,
    defaultValidate: (candidate: { value: unknown; props: object }) => FieldErrors,
    inputProps: RowInputProps,
  ): FieldErrors | '' | false;
  Converters?: {
    convertErrorsToProps?(codes: readonly string[]): object | false | null | undefined;
  };
  /** Some pages set this, but it isn't used. */
  ErrorConverter?: unknown;
}
