import { localize } from '@tovu/i18n';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { ComboBoxConstants } from '../ComboBoxConstants';
import { ComboBoxInner } from '../ComboBoxInner';
import {
  type ComboOption,
  type ComboValue,
  getOptionValue,
  isEmptyComboValue,
} from '../comboBoxUtils';
import { type LookupFieldProps, useChosenOption, useLookupField } from './useLookupField';
import { withViewAllOption } from './withViewAllOption';
import '../texts';

export interface SingleSelectLookupComboBoxProps extends LookupFieldProps {
  value?: ComboValue;
  /** Receives the selected value with its option, or an empty text if the selection is cleared. */
  onChange?: (value: ComboValue, name?: string, option?: ComboOption) => void;
  /** Called when the list closes, or the field loses the focus, without a selection. */
  onClose?: () => void;
}

/**
 * `SingleSelectLookupComboBox` without the entry that opens all results. For pages that render the rows
 * themselves, or have no popup for all results.
 */
export function PlainSingleSelectLookupComboBox({
  value: givenValue,
  onChange,
  onClose,
  ...props
}: SingleSelectLookupComboBoxProps) {
  const [value, setValue] = useFollowedValue(givenValue);
  const { chosen, label, keep } = useChosenOption(value, props);
  const change = (newValue: ComboValue, option?: ComboOption) => {
    keep(option);
    setValue(newValue);
    onChange?.(newValue, props.name, option);
  };
  const { field } = useLookupField(props, {
    chosenText: label,
    hasValue: !isEmptyComboValue(value),
    chosen,
    pick: (option) => change(getOptionValue(option, props), option),
    clear: () => change(''),
  });
  return (
    <ComboBoxInner
      {...props}
      {...field}
      value={value}
      buttonTitle={props.browseButtonAriaLabel || localize('core.browse')}
      onClose={(how) => {
        field.onClose(how);
        onClose?.();
      }}
    />
  );
}
PlainSingleSelectLookupComboBox.displayName = 'SingleSelectLookupComboBox';
PlainSingleSelectLookupComboBox.MAX_LOOKUP_OPTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS;

/** Selects one of many records, by typing or in a popup that `onOpenLookup` opens. */
export const SingleSelectLookupComboBox = withViewAllOption()(PlainSingleSelectLookupComboBox);
