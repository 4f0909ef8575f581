import { useEffect, useState } from 'react';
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
  filterOptions,
  findNamedOption,
  getBrowseAriaLabel,
  getOptionLabel,
  getOptionValue,
  isEmptyComboValue,
} from '../comboBoxUtils';
import type { ComboClosing } from '../useComboBox';
import { type UnknownTextProps, useUnknownText } from '../useUnknownText';
import { addClearIcon } from './addClearIcon';
import { buildLookupOptions } from './buildLookupOptions';
import { ComboBoxOptionViewAll } from './ComboBoxOptionViewAll';
import type { ComboBoxSearchContract } from './ComboBoxSearchContract';

const { BROWSE_VALUE, VIEW_MORE_VALUE, MAX_LOOKUP_OPTIONS } = ComboBoxConstants;
const NONE: readonly ComboOption[] = [];

export interface LookupFieldProps
  extends Omit<ComboFieldProps, keyof ComboBoxSearchContract | 'defaultValue' | 'sortOptions'>,
    ComboBoxSearchContract,
    UnknownTextProps {
  browseLabel?: string;
  browseButtonAriaLabel?: string;
  clearIconTrackingId?: string;
  /** The delay after typing before the search begins, in ms. */
  debounce?: number;
  /** Whether records can be selected in the popup only, and not by typing. */
  isReadOnlyInput?: boolean;
}

interface FieldOptions {
  /** The text for the selected records, which the field shows unless the user types. */
  chosenText: string;
  /** The option of the selected value, if there is a single one. */
  chosen?: ComboOption;
  hasValue: boolean;
  pick: (option: ComboOption) => void;
  clear: () => void;
}

interface TypedText {
  text: string;
  /** The selection from before the user typed, which Escape restores. */
  former?: ComboOption;
  /**
   * Set to the selection's `chosenText` once the user has left the field with text that matches no record. If
   * `chosenText` changes later, the field discards the unmatched text.
   */
  unknownBeside?: string;
}

interface FoundOptions {
  options: readonly ComboOption[];
  /** The search text for which the options were found. */
  ofText?: string;
  /**
   * Whether the options aren't search results, but were there before any search. While a search runs, the
   * field suggests those of them that contain the typed text.
   */
  isOffer: boolean;
  /** Whether the options were loaded before the list was opened. */
  isOld: boolean;
}

/**
 * The logic of all lookup fields. Calls `onInputChange` with typed text after a delay, and shows the results
 * in the list. `field` contains the props for `ComboBoxInner`.
 */
export function useLookupField(
  props: LookupFieldProps,
  { chosenText, chosen, hasValue, pick, clear }: FieldOptions,
) {
  const { options = NONE, onInputChange, onOpenLookup, debounce = LOOKUP_DEBOUNCE_DELAY } = props;
  const { browseLabel, labelFieldName, valueFieldName, isViewAllButtonVisible } = props;
  const { totalOptions, renderOption, isReadOnly, clearIconTrackingId, unfinishedText } = props;
  const [typed, setTyped] = useState<TypedText | undefined>(
    unfinishedText && !hasValue ? { text: unfinishedText, unknownBeside: chosenText } : undefined,
  );
  const isUnknown = typed?.unknownBeside !== undefined;
  // Discards text that matched no record, once another record is selected.
  if (isUnknown && typed.unknownBeside !== chosenText) setTyped(undefined);
  const [isListOpened, setIsListOpened] = useState(false);
  const pause = useTimer();
  const [searched, setSearched] = useState<string>();
  const [firstOptions] = useState(options);
  const [found, setFound] = useState<FoundOptions>({ options, isOffer: true, isOld: false });
  if (found.options !== options) {
    const isOffer = searched === undefined || deepEqual(options, firstOptions);
    setFound({ options, ofText: searched, isOffer, isOld: !isListOpened });
  }

  const newest = typed?.text ?? searched ?? '';
  const isAnswer = found.ofText === newest;
  const listFitting = () => {
    if (isAnswer) return found.options;
    // Results for an earlier text are suggested only if their names contain the latest text, too.
    return found.isOld && !found.isOffer ? NONE : filterOptions(props, typed?.text ?? '');
  };
  const fitting = listFitting();

  const search = useEvent((wanted: string) => {
    pause.cancel();
    setSearched(wanted);
    onInputChange(wanted);
  });
  const closeList = () => {
    pause.cancel();
    setIsListOpened(false);
  };
  const openList = (wanted: string) => {
    setIsListOpened(true);
    search(typed?.text ?? wanted);
  };
  const end = () => {
    closeList();
    setFound((now) => ({ ...now, isOld: true }));
    setTyped(undefined);
  };
  const browse = (text = '') => {
    end();
    onOpenLookup?.(text);
  };
  const clearAll = () => {
    end();
    if (hasValue) clear();
  };
  const restore = () => {
    end();
    if (typed?.former && !hasValue) pick(typed.former);
  };
  const isWhole = isAnswer && isComplete(options, totalOptions);
  const named = typed?.text && isWhole ? findNamedOption(props, typed.text) : undefined;
  const leave = () => {
    if (isUnknown) {
      closeList();
      // Searches again, since the response to the previous search may have been lost.
      return search(typed.text);
    }
    if (!typed?.text || typed.text === chosenText) return end();
    end();
    if (named && (isListOpened || !found.isOld)) return pick(named);
    if (!props.onInternalErrorsChange) return hasValue ? clear() : undefined;
    if (searched !== typed.text) search(typed.text);
    // Clears the selection only if Escape can restore it, which isn't possible for several values.
    const isCleared = hasValue && typed.former !== undefined;
    setTyped({ ...typed, unknownBeside: isCleared ? '' : chosenText });
    return isCleared ? clear() : undefined;
  };
  // Whether results that arrived after the user left the field contain the record that was typed.
  const isNamedLate = isUnknown && !isListOpened && named !== undefined;
  const pickNamed = useEvent(() => {
    end();
    if (named) pick(named);
  });
  useEffect(() => {
    if (isNamedLate) pickNamed();
  }, [isNamedLate, pickNamed]);

  const text = typed?.text ?? chosenText;
  const list = buildLookupOptions(fitting, {
    browseLabel,
    labelFieldName,
    valueFieldName,
    isViewAllButtonVisible,
  });
  const renderRow = (row: ComboRow) =>
    getOptionValue(row.option, props) === VIEW_MORE_VALUE ? (
      <ComboBoxOptionViewAll key={VIEW_MORE_VALUE} {...row} totalOptions={totalOptions} />
    ) : (
      renderOption?.(row)
    );
  return {
    /** Opens the list with results for the typed text or, if there is none, for the given text. */
    openList,
    /** Props for `ComboBoxInner`. */
    field: {
      labelFieldName,
      valueFieldName,
      isListOpened,
      options: list,
      inputValue: text,
      isEdited: typed !== undefined && !isUnknown,
      canRestore: typed !== undefined,
      isWaiting: !isAnswer && !(found.isOffer && fitting.length > 0),
      isHighlight: true,
      isReadOnlyInput: Device.mobile || props.isReadOnlyInput,
      renderOption: renderRow,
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
      ...useUnknownText(isUnknown ? typed.text : undefined, props),
      onInputChange(newText: string) {
        setTyped({ text: newText, former: typed ? typed.former : chosen });
        setIsListOpened(true);
        pause.start(() => search(newText), debounce);
        if (!newText && hasValue) clear();
      },
      onItemClick(value: ComboValue) {
        // Browses with the text of the latest search, which may differ from the text in the field.
        if (value === VIEW_MORE_VALUE) browse(newest);
        else if (value === BROWSE_VALUE) browse();
        else if (isEmptyComboValue(value)) clearAll();
        else {
          end();
          const option = findOption(fitting, value, props);
          if (option) pick(option);
        }
      },
      onIconClick: () => browse(),
      onOpen() {
        if (Device.mobile) browse();
        // Opens the list again if scrolling the page has closed it while the user typed.
        else if (typed) openList('');
      },
      onClose(how?: ComboClosing) {
        if (how === 'left') leave();
        else if (how === 'restored') restore();
        else closeList();
      },
    },
  };
}

/** Whether the response contains all results. If the total is unknown, a full list may have been cut. */
const isComplete = ({ length }: readonly ComboOption[], total?: number) =>
  total === undefined ? length < MAX_LOOKUP_OPTIONS : length >= total;

const findOption = (options: readonly ComboOption[], value: ComboValue, fields: ComboFields) =>
  options.find((option) => toText(getOptionValue(option, fields)) === toText(value));

/**
 * Finds the option of the selected value, and remembers it for when `options` no longer contains it. `keep`
 * stores the option that is selected next.
 */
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
