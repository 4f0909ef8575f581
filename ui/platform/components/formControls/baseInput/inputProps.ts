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

/** Props that all inputs of the library share. Further props are passed on to `BaseInput`. */
export interface InputProps<Value> extends Omit<BaseInputProps, OwnToInput>, StatusProps {
  componentName?: string;
  /** Null means empty, as in the service's records. */
  value?: Value | null;
  onChange?(value: Value, name?: string): void;
  label?: ReactNode;
  /** The id of the label, so that other elements can be labelled by it. */
  labelId?: string;
  displayLabel?: boolean;
  isLeftLabel?: boolean;
  isLabelWrap?: boolean;
  /** Ids of the elements that label the input. */
  labelledBy?: string;
  disabled?: boolean;
  required?: boolean;
  /** Icons in addition to the input's own. */
  customIconsConfig?: IconsConfig | null;
  inputRef?: Ref<FieldElement>;
}

/** Converts an input's props to those of `BaseInput`. Unknown props stay as they are. */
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
