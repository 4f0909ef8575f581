import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import { Device } from '../../core/shell/Device';
import { ComboBoxInner, type ComboFieldProps } from './ComboBoxInner';
import { findOptionByValue, getOptionValue, getStateFromValue } from './comboBoxUtils';
import { type UseComboBoxProps, useComboBox } from './useComboBox';
import { WithSortOptions } from './WithSortOptions';

interface OldComboBoxProps extends ComboFieldProps, Omit<UseComboBoxProps, 'isHighlight'> {
  label?: ComboFieldProps['label'];
  /** Any text can be the value. */
  allowNew?: boolean;
  /** Marks the typed text in the list. */
  highlight?: boolean;
  displayLabel?: boolean;
  /** The list is open from the start. */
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
  const comboBox = useComboBox(owner, (usual, { state, update, report }) => ({
    // Text that is the value of an option, and not its label, chooses it as one types.
    type(text) {
      usual.type(text);
      if (allowNew) return;
      const option = findOptionByValue(owner, text);
      const value = option ? getOptionValue(option, owner) : '';
      update({ value, selectedItem: option ?? state.selectedItem });
      if (option || text === '') report(value);
    },
    settle(text) {
      const option = text === '' ? undefined : findOptionByValue(owner, text);
      // On phones, nothing was reported while one typed.
      const isNews = text !== state.inputValue;
      if (isNews && option) usual.pick(getOptionValue(option, owner));
      else if (isNews && text === '') usual.settle(text, false);
      if (isNews || option || text === '') return;
      const { selectedItem } = state;
      update(getStateFromValue(selectedItem && getOptionValue(selectedItem, owner), owner));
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

/** The combobox of older screens; new ones take `SimpleComboBox`. */
export const ComboBox = WithSortOptions(OldComboBox);
