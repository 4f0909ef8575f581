import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { Device } from '../../../core/shell/Device';
import { type CountText, fillCount, localizeCount } from '../../../core/text/countText';
import { ComboBoxConstants } from '../ComboBoxConstants';
import { ComboBoxInner } from '../ComboBoxInner';
import { type ComboOption, type ComboValue, getOptionValue } from '../comboBoxUtils';
import { type LookupFieldProps, useChosenOption, useLookupField } from './useLookupField';
import { withViewAllOption } from './withViewAllOption';
import '../texts';

export interface MultiSelectLookupChange {
  /** Null if no value is selected any more. */
  value: ComboValue[] | null;
  options?: ComboOption[];
}

export interface MultiSelectLookupComboBoxProps extends LookupFieldProps {
  /** The selected values. If there are too many for a list, a text by which the service knows them. */
  value?: readonly ComboValue[] | string | null;
  /** The number of selected values, if it differs from the length of `value`. */
  totalCount?: number;
  /** The text that shows how many values are selected. */
  itemsPlaceholder?: CountText;
  isSelectAllPagesAllowed?: boolean;
  /** Whether all existing values are selected, whatever `value` contains. */
  isSelectAllPagesChosen?: boolean;
  onChange?: (change: MultiSelectLookupChange, name?: string) => void;
}

interface Choice {
  values: readonly ComboValue[] | string;
  totalCount?: number;
  isAllChosen?: boolean;
}

const NONE: readonly ComboValue[] = [];

/**
 * `MultiSelectLookupComboBox` without the entry that opens all results. For pages that render the rows
 * themselves, or have no popup for all results.
 */
export function PlainMultiSelectLookupComboBox({
  value: givenValue,
  totalCount,
  browseLabel = localize('core.browseMultipleItems'),
  itemsPlaceholder = localizeCount('core.itemsPlaceholder'),
  isSelectAllPagesAllowed,
  isSelectAllPagesChosen,
  onChange,
  ...props
}: MultiSelectLookupComboBoxProps) {
  // Keeps the same list while its content is equal, since `value` may be a new array at each render.
  const values = useSameWhileEqual(givenValue || NONE);
  const isAllChosen = Boolean(isSelectAllPagesAllowed && isSelectAllPagesChosen);
  const ofOwner = useMemo(
    (): Choice => ({ values, totalCount, isAllChosen }),
    [values, totalCount, isAllChosen],
  );
  const [choice, setChoice] = useFollowedValue(ofOwner);
  const list = typeof choice.values === 'string' ? NONE : choice.values;
  const count = choice.totalCount || list.length;
  const single = list.length === 1 ? list[0] : undefined;
  const { chosen, label, keep } = useChosenOption(single, props);

  const getText = () => {
    if (count > 1) return fillCount(itemsPlaceholder, count);
    // Shows "All" if the selection is stored in the service, and the number of values is unknown.
    return typeof choice.values === 'string' && !count ? localize('core.all') : label;
  };
  const change = (next: MultiSelectLookupChange) => {
    keep(next.options?.[0]);
    setChoice({ values: next.value ?? NONE });
    onChange?.(next, props.name);
  };
  const { field, openList } = useLookupField(
    { ...props, browseLabel },
    {
      chosenText: getText(),
      hasValue: choice.values.length > 0 || Boolean(choice.isAllChosen),
      chosen,
      pick: (option) => change({ value: [getOptionValue(option, props)], options: [option] }),
      clear: () => change({ value: null }),
    },
  );
  return (
    <ComboBoxInner
      {...props}
      {...field}
      value={single}
      onOpen={() => {
        if (Device.mobile) field.onOpen();
        else openList(chosen ? label : '');
      }}
    />
  );
}
PlainMultiSelectLookupComboBox.displayName = 'MultiSelectLookupComboBox';
PlainMultiSelectLookupComboBox.MAX_LOOKUP_OPTIONS = ComboBoxConstants.MAX_LOOKUP_OPTIONS;

/** Selects several records in a popup, or a single one from the list of suggestions. */
export const MultiSelectLookupComboBox = withViewAllOption()(PlainMultiSelectLookupComboBox);
