/*
 * Builds a combobox on `useComboBox` that filters its own options as the user types, and adds a
 * "Browse…" entry and an icon that both call `onOpenLookup`. The handlers given to the hook
 * replace the usual typing, opening and picking, and hand only an ordinary pick back to `usual`.
 * The hook's result is spread into `ComboBoxInner` after the owner's props, so it wins where both
 * have the same name.
 */
import { Device } from '../../../core/shell/Device';
import { ComboBoxConstants } from '../ComboBoxConstants';
import { ComboBoxInner, type ComboFieldProps } from '../ComboBoxInner';
import { filterOptions, getBrowseAriaLabel, isEmptyComboValue } from '../comboBoxUtils';
import { type UseComboBoxProps, useComboBox } from '../useComboBox';
import { addClearIcon } from './addClearIcon';
import { addBrowseOption } from './buildLookupOptions';

export interface LookupComboBoxProps extends ComboFieldProps, UseComboBoxProps {
  label?: ComboFieldProps['label'];
  browseLabel?: string;
  onOpenLookup: () => void;
}

/** A combobox that has all its options from the start. `onOpenLookup` can show them in a popup. */
export function LookupComboBox({
  defaultValue,
  isAllowNew = false,
  browseLabel,
  onOpenLookup,
  onChange,
  ...props
}: LookupComboBoxProps) {
  const owner = { ...props, defaultValue, isAllowNew, onChange };
  const comboBox = useComboBox(owner, (usual, { state, update, report }) => ({
    type(text) {
      const options = filterOptions(props, text);
      update({ inputValue: text, options, isListOpened: true, isEdited: true });
      // Typing leaves the value alone until the text is empty. Then the value goes at once, and is
      // reported only if there was one.
      if (text || isEmptyComboValue(state.value)) return;
      update({ value: '' });
      report('');
    },
    pressButton() {
      usual.restore();
      onOpenLookup();
    },
    open() {
      // Edited text keeps its filtered list when the list opens again; otherwise all options are
      // offered.
      if (Device.mobile) onOpenLookup();
      else update({ isListOpened: true, ...(!state.isEdited && { options: props.options ?? [] }) });
    },
    pick(value) {
      // The value of this entry must not reach `usual.pick`, which would take it for a choice.
      if (value === ComboBoxConstants.BROWSE_VALUE) {
        usual.restore();
        update({ isListOpened: false });
        onOpenLookup();
      } else if (isEmptyComboValue(value)) {
        update({ value: '', inputValue: '' });
        update({ isListOpened: false, isEdited: false, isUnknown: false });
        report('');
      } else usual.pick(value);
    },
  }));
  const { isReadOnly, isDisabled, disabled, customIconsConfig } = props;
  // Decides whether the clear icon appears: where new entries are allowed, text without a value is
  // enough.
  const content = isAllowNew ? comboBox.inputValue : comboBox.value;
  return (
    <ComboBoxInner
      {...props}
      {...comboBox}
      options={addBrowseOption(comboBox.options, { ...props, browseLabel })}
      isHighlight
      isReadOnlyInput={Device.mobile}
      iconName="icon-preview"
      buttonAriaLabel={getBrowseAriaLabel(props.label)}
      customIconsConfig={addClearIcon(
        customIconsConfig,
        !isReadOnly &&
          !isEmptyComboValue(content) && {
            onClick: () => comboBox.onItemClick(''),
            isDisabled: isDisabled || disabled,
          },
      )}
    />
  );
}
LookupComboBox.displayName = 'LookupComboBox';
