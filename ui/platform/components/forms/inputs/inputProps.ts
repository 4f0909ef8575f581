import type { ReactNode, Ref } from 'react';
import type { BaseInputProps } from './BaseInput';
import type { FieldElement } from './BaseInputTag';
import { buildStatusConfigs } from './fieldStatus';
import type { IconsConfig } from './iconBuilders';

type OwnToInput =
  | 'componentName'
  | 'base'
  | 'value'
  | 'onChange'
  | 'labelProps'
  | 'inputAttrs'
  | 'errorsConfig'
  | 'warningsConfig'
  | 'iconsConfig';

/** What the inputs of the library have in common. All further props go to `BaseInput`. */
export interface InputProps<Value> extends Omit<BaseInputProps, OwnToInput> {
  componentName?: string;
  value?: Value;
  /** Gets the value first, and then the input's name. */
  onChange?(value: Value, name?: string): void;
  label?: ReactNode;
  displayLabel?: boolean;
  isLeftLabel?: boolean;
  isLabelWrap?: boolean;
  /** Ids of elements that name the input. */
  labelledBy?: string;
  disabled?: boolean;
  required?: boolean;
  /** Marks the field as wrong. */
  error?: unknown;
  /** What is wrong: told by the field's icon, or below the field with `isErrorIconShown`. */
  errors?: readonly ReactNode[] | null;
  isErrorIconShown?: boolean;
  hasWarning?: boolean;
  warnings?: readonly ReactNode[] | null;
  isWarningIconShown?: boolean;
  /** Icons beside the input's own. */
  customIconsConfig?: IconsConfig | null;
  inputRef?: Ref<FieldElement>;
}

/** What the field drawer makes of an input's props; those that it doesn't know stay as they are. */
export function toFieldProps<Value, Props extends InputProps<Value>>({
  label,
  displayLabel = true,
  isLeftLabel = false,
  isLabelWrap,
  labelledBy,
  disabled,
  required,
  error,
  errors,
  isErrorIconShown,
  hasWarning,
  warnings,
  isWarningIconShown,
  ...others
}: Props) {
  return {
    ...others,
    labelProps: { label, isDisplayLabel: displayLabel, isLeftLabel, isLabelWrap },
    ariaLabelledby: labelledBy,
    isDisabled: disabled || others.isDisabled,
    isRequired: required || others.isRequired,
    ...buildStatusConfigs({
      ...{ error, errors, isErrorIconShown },
      ...{ hasWarning, warnings, isWarningIconShown },
    }),
  };
}
