import { joinClassNames, type ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { callOnChange } from '../formControls/control/inputUtils';
import { ChoiceInput, type ChoiceInputProps } from './ChoiceInput';
import { type FocusHandler, focusAfterTap } from './focusAfterTap';

const validator = new ModifiersValidator({
  'm-cm-dark': true,
  'm-box': true,
  'm-field-height': true,
});

type Taken =
  | 'type'
  | 'checked'
  | 'modifiers'
  | 'extraIconName'
  | 'classes'
  | 'onChange'
  | 'onClick'
  | 'onFocus';

/** All further props go to `ChoiceInput`. */
export interface RadioButtonProps extends Omit<ChoiceInputProps, Taken> {
  checked?: boolean | null;
  /** The radio button's accessible name if it has neither `ariaLabel` nor a label of text. */
  fullLabel?: string;
  /** Whether the radio button is less prominent than the others of its group. */
  asExtra?: boolean;
  isLabelUnderRadio?: boolean;
  /** The classes of an icon before the radio button's label. */
  iconClasses?: string;
  modifiers?: ModifiersValue;
  onChange?: (checked: boolean, name?: string) => void;
  onClick?: () => void;
  onFocus?: FocusHandler;
}

/** One of several options. `RadioButtonGroup` connects them. */
export function RadioButton({
  name = '',
  label = '',
  ariaLabel = '',
  fullLabel = '',
  value = '',
  checked,
  asExtra,
  isLabelUnderRadio,
  iconClasses,
  modifiers,
  onChange,
  onClick,
  onFocus,
  ...others
}: RadioButtonProps) {
  return (
    <ChoiceInput
      {...others}
      type="radio"
      name={name}
      label={label}
      ariaLabel={ariaLabel || (typeof label === 'string' && label ? label : fullLabel)}
      value={value}
      checked={Boolean(checked)}
      extraIconName={iconClasses}
      modifiers={validator.getModifiers(modifiers)}
      classes={joinClassNames({ 'm-as-extra': asExtra, 'm-label-below': isLabelUnderRadio })}
      onChange={({ target }) => callOnChange(target.checked, { name, onChange })}
      onFocus={onFocus}
      onClick={(event) => {
        focusAfterTap(event, onFocus);
        onClick?.();
      }}
    />
  );
}
RadioButton.displayName = 'RadioButton';
