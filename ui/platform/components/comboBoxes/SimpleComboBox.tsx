import { Device } from '../../core/shell/Device';
import { ComboBoxInner, type ComboFieldProps } from './ComboBoxInner';
import { getOptionLabel, isEmptyComboValue } from './comboBoxUtils';
import { type UseComboBoxProps, useComboBox } from './useComboBox';

/** All further props go to the field. */
export interface SimpleComboBoxProps extends ComboFieldProps, UseComboBoxProps {
  label?: ComboFieldProps['label'];
}

/** A field over a list of options: one types to narrow the list, and picks. */
export function SimpleComboBox({
  defaultValue,
  isAllowNew,
  onChange,
  ...props
}: SimpleComboBoxProps) {
  const owner = { ...props, defaultValue, isAllowNew, onChange };
  const comboBox = useComboBox(owner, (usual, { report }) => ({
    settle(text, isLeaving) {
      usual.settle(text, isLeaving);
      const isAnswer = text === '' || isAllowNew || !isEmptyComboValue(defaultValue);
      const isLabel = props.options?.some((option) => getOptionLabel(option, props) === text);
      // Text that names nothing is no choice; the one before it is given up as well.
      if (isLeaving && !isAnswer && !isLabel) report('');
    },
  }));
  return <ComboBoxInner {...props} {...comboBox} isReadOnlyInput={Device.mobile} />;
}
SimpleComboBox.displayName = 'SimpleComboBox';
