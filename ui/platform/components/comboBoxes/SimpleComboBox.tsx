/*
 * Joins the state and handlers of `useComboBox` with the view `ComboBoxInner`.
 */
import { Device } from '../../core/shell/Device';
import { ComboBoxInner, type ComboFieldProps } from './ComboBoxInner';
import { type UseComboBoxProps, useComboBox } from './useComboBox';

export interface SimpleComboBoxProps extends ComboFieldProps, UseComboBoxProps {
  label?: ComboFieldProps['label'];
}

/** A field with a list of options. Typing filters the list. */
export function SimpleComboBox({
  defaultValue,
  isAllowNew,
  onChange,
  ...props
}: SimpleComboBoxProps) {
  const comboBox = useComboBox({ ...props, defaultValue, isAllowNew, onChange });
  // What the hook returns comes last and so replaces props of the same name. On mobile devices the
  // input is read-only, as text is entered in a popup.
  return <ComboBoxInner {...props} {...comboBox} isReadOnlyInput={Device.mobile} />;
}
SimpleComboBox.displayName = 'SimpleComboBox';
