import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import { Device } from '../../core/shell/Device';
import { toText } from '../selection/selectEntries';
import { ComboBoxInner, type ComboFieldProps } from './ComboBoxInner';
import { findOptionByValue, getOptionValue } from './comboBoxUtils';
import { type UseComboBoxProps, useComboBox } from './useComboBox';
import { WithSortOptions } from './WithSortOptions';

interface OldComboBoxProps extends ComboFieldProps, Omit<UseComboBoxProps, 'isHighlight'> {
  label?: ComboFieldProps['label'];
  /** Whether the user can enter any text, and not only one of the options. */
  allowNew?: boolean;
  /** Whether typed text is highlighted in the list of options. */
  highlight?: boolean;
  displayLabel?: boolean;
  /** Whether the list of options is open from the start. */
  active?: boolean;
}

function OldComboBox({
  allowNew = true,
  highlight = false,
  displayLabel = true,
  active = false,
  defaultValue = '',
  onChange,
  ...props
}: OldComboBoxProps) {
  const owner = { ...props, defaultValue, isAllowNew: allowNew, onChange };
  const findByValue = (text: string) =>
    allowNew || text === '' ? undefined : findOptionByValue(owner, text);
  const comboBox = useComboBox(owner, (usual, { state, update, report }) => ({
    // Without `allowNew`, typed text that equals an option's value selects this option at once.
    type(text) {
      usual.type(text);
      const option = findByValue(text);
      if (allowNew || (text && !option)) return;
      const value = option ? getOptionValue(option, owner) : '';
      update({ value });
      report(value);
    },
    settle(text) {
      const option = findByValue(text);
      if (!option) return usual.settle(text);
      const value = getOptionValue(option, owner);
      // On phones, typing doesn't call `onChange`. A changed value is reported once the user is done typing.
      return toText(value) === toText(state.value) ? undefined : usual.pick(value);
    },
  }));
  useEffectOnce(() => {
    console.warn(
      'ComboBox component has been deprecated. Please migrate to SimpleComboBox as soon as possible',
    );
    if (active) comboBox.onOpen();
  });
  return (
    <ComboBoxInner
      {...props}
      {...comboBox}
      isDisplayLabel={displayLabel}
      isHighlight={highlight}
      isReadOnlyInput={Device.mobile}
      onKeyDown={(event) => {
        props.onKeyDown?.(event);
        if (event.key !== ' ' || comboBox.inputValue || comboBox.isListOpened) return;
        event.preventDefault();
        comboBox.onOpen();
      }}
    />
  );
}
OldComboBox.displayName = 'ComboBox';

/** The combobox of older screens. New ones use `SimpleComboBox`. */
export const ComboBox = WithSortOptions(OldComboBox);
