import type { ElementType } from 'react';
import type { FieldErrors } from '../formControls/control/fieldErrors';
import type { EffectiveDatedRow } from './EffectiveDatedRow';

/** What a row's input gets, and the names by which errors find it. */
export interface RowInputProps {
  fieldLabel?: string;
  fieldName?: string;
  fieldPath?: string;
}

/** How the value of each row is edited, checked and shown to be wrong. */
export interface EffectiveDatedRenderConfig {
  Component: ElementType;
  ComponentPropsBuilder(
    cell: { value: unknown; item: EffectiveDatedRow },
    /** What `convertErrorsToProps` has made of the errors. */
    errorProps: object | null,
    state: { isReadOnly?: boolean; isDisabled?: boolean; isRequired?: boolean },
  ): RowInputProps;
  /** Gives codes for what is wrong. The third argument checks only that a required value is there. */
  ComponentValidator(
    value: unknown,
    props: object,
    defaultValidate: (candidate: { value: unknown; props: object }) => FieldErrors,
    inputProps: RowInputProps,
  ): FieldErrors | '' | false;
  Converters?: {
    convertErrorsToProps?(codes: readonly string[]): object | false | null | undefined;
  };
  /** Callers have one; nothing here needs it. */
  ErrorConverter?: unknown;
}
