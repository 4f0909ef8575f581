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

/** What the owner of a lookup's field may say of it, besides what the field makes by itself. */
export interface LookupFieldProps
  extends Omit<ComboFieldProps, keyof ComboBoxSearchContract | 'defaultValue' | 'sortOptions'>,
    ComboBoxSearchContract,
    UnknownTextProps {
  browseLabel?: string;
  browseButtonAriaLabel?: string;
  clearIconTrackingId?: string;
  /** The pause after typing, in ms, before the search begins. */
  debounce?: number;
  /** Records are found by browsing alone. */
  isReadOnlyInput?: boolean;
}

interface FieldOptions {
  /** The name of what is chosen, which the field shows unless somebody types. */
  chosenText: string;
  /** The record of a single choice. */
  chosen?: ComboOption;
  hasValue: boolean;
  pick: (option: ComboOption) => void;
  clear: () => void;
}

interface TypedText {
  text: string;
  /** What was chosen before; Escape brings it back. */
  former?: ComboOption;
  /**
   * The field was left with text that names nothing, which stays, since the form knows of it: for as long as
   * this is the name of what is chosen.
   */
  unknownBeside?: string;
}

interface FoundOptions {
  options: readonly ComboOption[];
  /** What was searched for, if anything. */
  ofText?: string;
  /** The owner offers them by itself, whatever is searched for. */
  isOffer: boolean;
  /** They came before the list was opened. */
  isOld: boolean;
}

/**
 * What the fields of all lookups do: the typed text goes to the owner after a pause, and the list shows
 * what comes back. What is returned goes to `ComboBoxInner`.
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
  // The owner has got another choice in the meantime.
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
    // What one text has found is no suggestion for the next, unless the name has that in it, too.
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
      // The last answer may have been lost.
      return search(typed.text);
    }
    if (!typed?.text || typed.text === chosenText) return end();
    end();
    if (named && (isListOpened || !found.isOld)) return pick(named);
    if (!props.onInternalErrorsChange) return hasValue ? clear() : undefined;
    if (searched !== typed.text) search(typed.text);
    // Several that were chosen can't be brought back one by one. They stay, and the form can't be saved.
    const isCleared = hasValue && typed.former !== undefined;
    setTyped({ ...typed, unknownBeside: isCleared ? '' : chosenText });
    return isCleared ? clear() : undefined;
  };
  // Who types fast has left the field before its text is found. Until then the text counts as unknown.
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
  const drawRow = (row: ComboRow) =>
    getOptionValue(row.option, props) === VIEW_MORE_VALUE ? (
      <ComboBoxOptionViewAll key={VIEW_MORE_VALUE} {...row} totalOptions={totalOptions} />
    ) : (
      renderOption?.(row)
    );
  return {
    /** Opens the list with what typed text finds; without one, with what the other text does. */
    openList,
    /** For `ComboBoxInner`. */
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
      ...useUnknownText(isUnknown ? typed.text : undefined, props),
      onInputChange(newText: string) {
        setTyped({ text: newText, former: typed ? typed.former : chosen });
        setIsListOpened(true);
        pause.start(() => search(newText), debounce);
        if (!newText && hasValue) clear();
      },
      onItemClick(value: ComboValue) {
        // A list that opens by itself has searched for less than the field shows.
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
        // The page may have closed the list while somebody typed.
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

/** Whether an answer holds all there is. An owner that doesn't say it may have stopped at a full list. */
const isComplete = ({ length }: readonly ComboOption[], total?: number) =>
  total === undefined ? length < MAX_LOOKUP_OPTIONS : length >= total;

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
