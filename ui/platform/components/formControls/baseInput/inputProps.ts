import type { ReactNode, Ref } from 'react';
import type { BaseInputProps, FieldElement } from './BaseInputProps';
import { buildStatusConfigs, type StatusProps } from './fieldStatus';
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
export interface InputProps<Value> extends Omit<BaseInputProps, OwnToInput>, StatusProps {
  componentName?: string;
  /** Null is empty, as records of the service have it. */
  value?: Value | null;
  /** Gets the value first, and then the input's name. */
  onChange?(value: Value, name?: string): void;
  label?: ReactNode;
  /** Lets others name themselves by the label. */
  labelId?: string;
  displayLabel?: boolean;
  isLeftLabel?: boolean;
  isLabelWrap?: boolean;
  /** Ids of elements that name the input. */
  labelledBy?: string;
  disabled?: boolean;
  required?: boolean;
  /** Icons beside the input's own. */
  customIconsConfig?: IconsConfig | null;
  inputRef?: Ref<FieldElement>;
}

/** What the field drawer makes of an input's props; those that it doesn't know stay as they are. */
export function toFieldProps<Value, Props extends InputProps<Value>>(props: Props) {
  const { label, labelId, displayLabel = true, isLeftLabel = false, isLabelWrap } = props;
  const { labelledBy, disabled, required, ...others } = props;
  return {
    ...others,
    labelProps: { label, labelId, isDisplayLabel: displayLabel, isLeftLabel, isLabelWrap },
    ariaLabelledby: labelledBy,
    isDisabled: disabled || others.isDisabled,
    isRequired: required || others.isRequired,
    ...buildStatusConfigs(props),
  };
}
