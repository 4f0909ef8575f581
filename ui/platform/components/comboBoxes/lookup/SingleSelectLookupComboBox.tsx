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
  /** Gets the empty text when nothing is chosen any more, and the record of what was picked. */
  onChange?: (value: ComboValue, name?: string, option?: ComboOption) => void;
  /** The list has closed, or the focus has left the field, without a pick. */
  onClose?: () => void;
}

/** The same, for owners that draw the rows themselves or have no place that shows all results. */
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

/** A field that finds one record among many: by typing, or in the popup that its owner opens. */
export const SingleSelectLookupComboBox = withViewAllOption()(PlainSingleSelectLookupComboBox);
