import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { Device } from '../../../core/shell/Device';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { LOOKUP_DEBOUNCE_DELAY } from '../../LibraryConstants';
import { toText } from '../../selection/selectEntries';
import { ComboBoxConstants } from '../ComboBoxConstants';
import type { ComboFieldProps, ComboRow } from '../ComboBoxInner';
import {
  type ComboFields,
  type ComboOption,
  type ComboValue,
  getBrowseAriaLabel,
  getOptionLabel,
  getOptionValue,
  isEmptyComboValue,
} from '../comboBoxUtils';
import { addClearIcon } from './addClearIcon';
import { buildLookupOptions } from './buildLookupOptions';
import { ComboBoxOptionViewAll } from './ComboBoxOptionViewAll';
import type { ComboBoxSearchContract } from './ComboBoxSearchContract';

const { BROWSE_VALUE, VIEW_MORE_VALUE } = ComboBoxConstants;
const NONE: readonly ComboOption[] = [];

/** What the owner of a lookup's field may say of it, besides what the field makes by itself. */
export interface LookupFieldProps
  extends Omit<ComboFieldProps, keyof ComboBoxSearchContract | 'defaultValue' | 'sortOptions'>,
    ComboBoxSearchContract {
  browseLabel?: string;
  browseButtonAriaLabel?: string;
  clearIconTrackingId?: string;
  /** The pause after typing, in ms, before the search begins. */
  debounce?: number;
}

interface FieldOptions {
  /** The name of what is chosen, which the field shows unless somebody types. */
  chosenText: string;
  hasValue: boolean;
  pick: (option: ComboOption | undefined) => void;
  clear: () => void;
}

/**
 * What the fields of all lookups do: the typed text goes to the owner after a pause, and the list shows
 * what comes back. What is returned goes to `ComboBoxInner`.
 */
export function useLookupField(
  props: LookupFieldProps,
  { chosenText, hasValue, pick, clear }: FieldOptions,
) {
  const { options = NONE, onInputChange, onOpenLookup, debounce = LOOKUP_DEBOUNCE_DELAY } = props;
  const { browseLabel, labelFieldName, valueFieldName, isViewAllButtonVisible } = props;
  const { totalOptions, renderOption, isReadOnly, clearIconTrackingId } = props;
  const [typed, setTyped] = useState<string>();
  const [isListOpened, setIsListOpened] = useState(false);
  const pause = useTimer();
  const [isPausing, setIsPausing] = useState(false);
  const [last, setLast] = useState({ options, shown: options });
  const [firstOptions] = useState(options);
  const [searched, setSearched] = useState('');
  // What comes in the pause answers an older text, and another search follows.
  if (last.options !== options) setLast({ options, shown: isPausing ? last.shown : options });

  const search = useEvent((wanted: string) => {
    pause.cancel();
    setIsPausing(false);
    setSearched(wanted);
    onInputChange(wanted);
  });
  const close = () => {
    pause.cancel();
    setIsPausing(false);
    setIsListOpened(false);
    // What one text has found is no suggestion for the next. Some owners offer the same list always.
    if (typed !== undefined && !deepEqual(options, firstOptions)) {
      setLast((now) => ({ ...now, shown: NONE }));
    }
    setTyped(undefined);
  };
  const browse = (text = '') => {
    close();
    onOpenLookup?.(text);
  };

  const clearAll = () => {
    close();
    if (hasValue) clear();
  };
  const text = typed ?? chosenText;
  const list = buildLookupOptions(last.shown, {
    ...{ browseLabel, labelFieldName, valueFieldName, isViewAllButtonVisible },
  });

  const drawRow = (row: ComboRow) =>
    getOptionValue(row.option, props) === VIEW_MORE_VALUE ? (
      <ComboBoxOptionViewAll key={VIEW_MORE_VALUE} {...row} totalOptions={totalOptions} />
    ) : (
      renderOption?.(row)
    );
  return {
    text,
    search,
    openList: () => setIsListOpened(true),
    /** For `ComboBoxInner`. */
    field: {
      ...{ labelFieldName, valueFieldName, isListOpened, options: list },
      inputValue: text,
      isHighlight: true,
      isReadOnlyInput: Device.mobile,
      renderOption: drawRow,
      iconName: 'icon-preview' as const,
      buttonAriaLabel: props.browseButtonAriaLabel || getBrowseAriaLabel(props.label),
      customIconsConfig: addClearIcon(
        props.customIconsConfig,
        !isReadOnly &&
          hasValue && {
            onClick: clearAll,
            isDisabled: props.isDisabled || props.disabled,
            trackingId: clearIconTrackingId,
          },
      ),
      onInputChange(newText: string) {
        setTyped(newText);
        setIsListOpened(true);
        setIsPausing(true);
        pause.start(() => search(newText), debounce);
        if (!newText && hasValue) clear();
      },
      onItemClick(value: ComboValue) {
        // A list that opens by itself has searched for less than the field shows.
        if (value === VIEW_MORE_VALUE) browse(typed ?? searched);
        else if (value === BROWSE_VALUE) browse();
        else if (isEmptyComboValue(value)) clearAll();
        else {
          close();
          pick(findOption(last.shown, value, props));
        }
      },
      onIconClick: () => browse(),
      onOpen() {
        if (Device.mobile) browse();
      },
      onClose: close,
    },
  };
}

const findOption = (options: readonly ComboOption[], value: ComboValue, fields: ComboFields) =>
  options.find((option) => toText(getOptionValue(option, fields)) === toText(value));

/** The name of a value, which it keeps whatever list comes next; `keep` gets the record of the next one. */
export function useChosenOption(
  value: ComboValue,
  props: Omit<ComboBoxSearchContract, 'onInputChange'>,
) {
  const [kept, keep] = useState<ComboOption>();
  const others = [props.chosenOption, kept].filter((option) => option !== undefined);
  const chosen = isEmptyComboValue(value)
    ? undefined
    : (findOption(props.options ?? NONE, value, props) ?? findOption(others, value, props));
  if (chosen !== kept) keep(chosen);
  return { chosen, label: getOptionLabel(chosen, props), keep };
}
