import {
  Children,
  cloneElement,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
} from 'react';
import { callOnChange } from '../formControls/control/inputUtils';
import { InputsGroup, InputsGroupSize } from '../formControls/inputs/InputsGroup';
import { FORM_ERROR_CLASS } from './ChoiceInput';
import { getRequiredErrors } from './getRequiredErrors';
import { RadioButton, type RadioButtonProps } from './RadioButton';

export interface RadioButtonGroupProps {
  /** `RadioButton` elements. Other children aren't rendered. */
  children?: ReactNode;
  value?: unknown;
  name?: string;
  label?: string;
  /** Called with the `value` of the selected radio button, whatever its type. */
  onChange?: (value: unknown, name?: string) => void;
  /** The group's error codes. Only the code for a missing value marks the group as invalid. */
  errors?: readonly string[] | null;
  /** Texts that describe the errors. They also mark the group as invalid. */
  errorTexts?: readonly ReactNode[];
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  labelSize?: keyof typeof InputsGroupSize;
  isHorizontalAlignment?: boolean;
  /** Whether radio buttons that stand side by side can continue on the next line. */
  isLeftAlignment?: boolean;
  /** A ref to the first radio button, which takes the group's focus. */
  inputRef?: RadioButtonProps['inputRef'];
}

function GroupView(props: RadioButtonGroupProps) {
  const { value, label, isHorizontalAlignment, isRequired, isDisabled, isReadOnly } = props;
  const radios = Children.toArray(props.children).filter(isRadioButton);
  const isWrong = getRequiredErrors(props.errors) !== null || Boolean(props.errorTexts?.length);

  return (
    <InputsGroup
      groupLabel={label}
      errors={props.errorTexts}
      modifiers={{
        'm-required': isRequired,
        'm-row': isHorizontalAlignment,
        'm-no-wrap': isHorizontalAlignment && !props.isLeftAlignment,
        'm-large-label': props.labelSize === InputsGroupSize.LARGE,
      }}
    >
      {radios.map((radio, index) =>
        cloneElement(radio, {
          name: props.name ?? label,
          checked: radio.props.value === value,
          error: isWrong,
          errorClass: FORM_ERROR_CLASS,
          required: radio.props.required ?? false,
          disabled: isDisabled || radio.props.disabled,
          readOnly: isReadOnly,
          onChange: () => callOnChange(radio.props.value, props),
          ...(index === 0 && props.inputRef && { inputRef: props.inputRef }),
        }),
      )}
    </InputsGroup>
  );
}
GroupView.displayName = 'RadioButtonGroup';

function isRadioButton(child: ReactNode): child is ReactElement<RadioButtonProps> {
  return isValidElement(child) && child.type === RadioButton;
}

/** A group of options of which one can be selected. Each is a `RadioButtonGroup.RadioButton`. */
export const RadioButtonGroup = Object.assign(memo(GroupView), { RadioButton });
