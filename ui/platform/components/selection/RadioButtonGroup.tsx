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
  /** The `RadioButton`s; anything else isn't drawn. */
  children?: ReactNode;
  value?: unknown;
  name?: string;
  label?: string;
  /** Gets the value of the picked radio button just as it was given there. */
  onChange?: (value: unknown, name?: string) => void;
  /** Only a missing value marks the group. */
  errors?: readonly string[] | null;
  /** What is wrong in words, which mark it too. */
  errorTexts?: readonly ReactNode[];
  isRequired?: boolean;
  isDisabled?: boolean;
  isReadOnly?: boolean;
  labelSize?: keyof typeof InputsGroupSize;
  isHorizontalAlignment?: boolean;
  /** Lets a row continue on the next line. */
  isLeftAlignment?: boolean;
  /** Gets the first radio button, where the group's focus begins. */
  inputRef?: RadioButtonProps['inputRef'];
}

function DrawnGroup(props: RadioButtonGroupProps) {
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
DrawnGroup.displayName = 'RadioButtonGroup';

function isRadioButton(child: ReactNode): child is ReactElement<RadioButtonProps> {
  return isValidElement(child) && child.type === RadioButton;
}

/** A question with one answer. Its choices are written as `RadioButtonGroup.RadioButton`. */
export const RadioButtonGroup = Object.assign(memo(DrawnGroup), { RadioButton });
