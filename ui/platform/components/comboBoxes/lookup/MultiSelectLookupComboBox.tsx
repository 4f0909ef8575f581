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
  /** Null when nothing is chosen any more. */
  value: ComboValue[] | null;
  options?: ComboOption[];
}

export interface MultiSelectLookupComboBoxProps extends LookupFieldProps {
  /** The chosen values; or a text, by which the service knows a choice that is too long for a list. */
  value?: readonly ComboValue[] | string | null;
  /** How many are chosen, where that isn't the length of the list. */
  totalCount?: number;
  /** Says how many are chosen. */
  itemsPlaceholder?: CountText;
  isSelectAllPagesAllowed?: boolean;
  /** All there is was chosen, whatever the list holds. */
  isSelectAllPagesChosen?: boolean;
  onChange?: (change: MultiSelectLookupChange, name?: string) => void;
}

interface Choice {
  values: readonly ComboValue[] | string;
  totalCount?: number;
  isAllChosen?: boolean;
}

const NONE: readonly ComboValue[] = [];

/** The same, for owners that draw the rows themselves or have no place that shows all results. */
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
  // Owners may write the same list anew at each drawing, also while they store a pick.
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
    // Nobody may know any more how many there are.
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

/** A field that finds several records: its popup takes any number, a pick from the list only that one. */
export const MultiSelectLookupComboBox = withViewAllOption()(PlainMultiSelectLookupComboBox);
