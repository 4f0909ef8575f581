/*
 * Draws a checkbox through `ChoiceInput` and reports a change as the new state plus the name,
 * instead of as an event. It keeps no state, so the owner has to pass the new `checked` back.
 * Class names from `modifiers`, `classes` and the theme reach `ChoiceInput` as one list.
 */
import type { ModifiersValue } from '../../core/react/classNames';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { callOnChange } from '../formControls/control/inputUtils';
import { useNewBrandingModifiers } from '../theming/themeModifiers';
import { ChoiceInput, type ChoiceInputProps } from './ChoiceInput';
import { type FocusHandler, focusAfterTap } from './focusAfterTap';

const validator = new ModifiersValidator({
  'm-cm-dark': true,
  'm-rounded': true,
  'm-option': true,
  'm-box': true,
  'm-circle': true,
  'm-field-height': true,
});

/** All further props go to `ChoiceInput`. */
export interface CheckBoxProps
  extends Omit<ChoiceInputProps, 'type' | 'modifiers' | 'checked' | 'onChange' | 'onFocus'> {
  /**
   * Null and undefined count as not selected, and the input still gets a boolean, so React keeps
   * it controlled.
   */
  checked?: boolean | null;
  modifiers?: ModifiersValue;
  onChange?: (checked: boolean, name?: string) => void;
  onFocus?: FocusHandler;
}

export function CheckBox({
  checked,
  name = '',
  value = '',
  label = '',
  required = false,
  classes = '',
  modifiers,
  onChange,
  onFocus,
  onClick,
  ...others
}: CheckBoxProps) {
  // With a label or `required`, `ChoiceInput` draws a label element, so this holds just for a box
  // without one.
  const isThemeRounded = useNewBrandingModifiers().ROUNDED_CORNERS && !label && !required;
  return (
    <ChoiceInput
      {...others}
      type="checkbox"
      checked={Boolean(checked)}
      name={name}
      value={value}
      label={label}
      required={required}
      modifiers={[
        ...validator.getModifiers(modifiers),
        ...(classes ? [classes] : []),
        ...(isThemeRounded ? ['m-rounded'] : []),
      ]}
      onChange={({ target }) => callOnChange(target.checked, { name, onChange })}
      onFocus={onFocus}
      onClick={(event) => {
        // `ChoiceInput` skips this handler when the box is read-only, so neither call runs then.
        focusAfterTap(event, onFocus);
        onClick?.(event);
      }}
    />
  );
}
CheckBox.displayName = 'CheckBox';
