import { type ReactNode, useEffect, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { Device } from '../../core/shell/Device';
import { callOnChange } from '../formControls/control/inputUtils';
import { ViewPopupService } from '../popups/ViewPopupService';
import { toText } from '../selection/selectEntries';
import { ComboBoxConstants } from './ComboBoxConstants';
import { ComboBoxPopup } from './ComboBoxPopup';
import {
  type ComboFields,
  type ComboOption,
  type ComboSource,
  type ComboValue,
  filterOptions,
  findNamedOption,
  findOptionByValue,
  getOptionLabel,
  getOptionValue,
  getStateFromValue,
  isEmptyComboValue,
} from './comboBoxUtils';
import { type UnknownTextProps, useUnknownText } from './useUnknownText';

export interface UseComboBoxProps extends ComboSource, UnknownTextProps {
  value?: ComboValue;
  name?: string;
  label?: ReactNode;
  ariaLabel?: string;
  /** Whether typed text is highlighted in the list. */
  isHighlight?: boolean;
  maxlength?: number;
  onChange?: (value: ComboValue, name?: string) => void;
  /** Called when the list closes, or text is confirmed, without a selection. On phones, also after one. */
  onClose?: () => void;
}

export interface ComboBoxState {
  isListOpened: boolean;
  /** The options that the combobox's list shows. */
  options: readonly ComboOption[];
  value: ComboValue;
  inputValue: string;
  /** Whether the user is still typing in the combobox. */
  isEdited: boolean;
  /** Whether the confirmed text matches no option. It stays, since the form reports it as an error. */
  isUnknown: boolean;
  /** The value from before the user typed, which Escape restores. */
  former?: ComboValue;
  /** Values that `onChange` has received while the user typed. The prop `value` may follow later. */
  reported: readonly string[];
}

/** The functions that make up a combobox's behaviour. Some types of comboboxes replace a few of them. */
export interface ComboBoxSteps {
  findOption(value: ComboValue): ComboOption | undefined;
  type(text: string): void;
  pressButton(): void;
  open(): void;
  pick(value: ComboValue): void;
  /** Confirms typed text: selects the option that it names or, if there is none, clears or keeps it. */
  settle(text: string): void;
  /** Discards typed text, and restores the previous value. */
  restore(): void;
}

/**
 * How a list closes: "left" confirms the typed text, as Enter does, and "restored" discards it. If omitted,
 * only the list closes, as when the page scrolls.
 */
export type ComboClosing = 'left' | 'restored';

export interface ComboBoxCore {
  state: ComboBoxState;
  update(changes: Partial<ComboBoxState>): void;
  report(value: ComboValue): void;
}

/**
 * The state and logic of all comboboxes. `replace` receives the combobox's standard functions, and returns
 * replacements for some of them. The result contains the props for `ComboBoxInner`.
 */
export function useComboBox(
  props: UseComboBoxProps,
  replace?: (usual: ComboBoxSteps, core: ComboBoxCore) => Partial<ComboBoxSteps>,
) {
  const { options = [], value, defaultValue, isAllowNew = false, unfinishedText } = props;
  const [state, setState] = useState<ComboBoxState>(() => ({
    ...getStateFromValue(value, props),
    isListOpened: false,
    options,
    isEdited: false,
    isUnknown: false,
    reported: [],
    ...(unfinishedText && { inputValue: unfinishedText, isUnknown: true }),
  }));
  const [last, setLast] = useState({ value, options: props.options });
  const hasNewValue = !Object.is(last.value, value);
  if (hasNewValue || last.options !== props.options) {
    setLast({ value, options: props.options });
    const hasNewOptions = !areOptionsEqual(last.options, props.options, props);
    if (hasNewValue || hasNewOptions) setState((old) => follow(old, props, hasNewOptions));
  }

  const update = (changes: Partial<ComboBoxState>) => setState((old) => ({ ...old, ...changes }));
  const report = (newValue: ComboValue) => callOnChange(newValue, props);
  const reportChange = (newValue: ComboValue) => {
    if (toText(newValue) !== toText(state.value)) report(newValue);
  };

  const canRestore = !isAllowNew && (state.isEdited || state.isUnknown);
  const usual: ComboBoxSteps = {
    findOption: (wanted) => findOptionByValue(props, wanted),
    type(text) {
      const found = filterOptions(props, text);
      const isListOpened = found.length > 0;
      update({ inputValue: text, options: found, isListOpened, isEdited: true });
      if (!isAllowNew) return;
      update({ value: text, reported: [...(state.isEdited ? state.reported : []), text] });
      report(text);
    },
    pressButton() {
      const isShown = state.isListOpened && state.options.length > 0;
      if (options.length && !Device.mobile) update({ isListOpened: !isShown, options });
    },
    open() {
      if (Device.mobile) openPopup();
      else {
        // Only text that the user is typing filters the list, and not the selected option's label.
        const rows = state.isEdited ? state.options : options;
        if (rows.length) update({ isListOpened: true, options: rows });
      }
    },
    pick(picked) {
      const option = steps.findOption(picked);
      if (!option) throw new Error(`There is no option with value "${picked}" in options list.`);
      const newValue = getOptionValue(option, props);
      update({
        inputValue: getOptionLabel(option, props),
        value: newValue,
        ...SETTLED,
      });
      report(newValue);
    },
    settle(text) {
      const named = text === '' ? undefined : findNamedOption(props, text, state.value);
      if (named) {
        const newValue = getOptionValue(named, props);
        update({ value: newValue, inputValue: getOptionLabel(named, props) });
        return reportChange(newValue);
      }
      const isUnknown = !isAllowNew && text !== '' && isEmptyComboValue(defaultValue);
      const isKept = isUnknown && props.onInternalErrorsChange !== undefined;
      const unnamed = isAllowNew || text === '' ? text : defaultValue;
      const newValue = isUnknown ? '' : unnamed;
      update(getStateFromValue(newValue, props));
      if (isAllowNew || isKept) update({ inputValue: text, isUnknown: isKept });
      return reportChange(newValue);
    },
    restore() {
      if (!canRestore) return;
      update({ ...getStateFromValue(state.former, props), ...SETTLED });
      reportChange(state.former);
    },
  };
  const steps: ComboBoxSteps = { ...usual, ...replace?.(usual, { state, update, report }) };

  const close = useEvent((how?: ComboClosing) => {
    const hasText = how === 'left' ? state.isEdited : how === 'restored' && canRestore;
    // Does nothing if the user has only entered and left the field, without typing.
    if (!state.isListOpened && !hasText) return;
    update({ isListOpened: false });
    if (how === 'restored') steps.restore();
    else if (hasText) {
      update(SETTLED);
      steps.settle(state.inputValue);
    }
    props.onClose?.();
  });
  // Whether options that were loaded after the user left the field contain the typed label.
  const isNamedLate =
    state.isUnknown && findNamedOption(props, state.inputValue, state.value) !== undefined;
  const settleLate = useEvent(() => {
    update(SETTLED);
    steps.settle(state.inputValue);
  });
  useEffect(() => {
    if (isNamedLate) settleLate();
  }, [isNamedLate, settleLate]);
  const type = (text: string) => {
    // The first keystroke stores the selected value, which Escape restores. Further keystrokes don't, since
    // typing may have changed the selection by then.
    const isFirst = !state.isEdited && !state.isUnknown;
    update({ isUnknown: false, ...(isFirst && { former: state.value }) });
    steps.type(text);
  };

  const complete = useEvent((picked: ComboValue, text: string) => {
    const option = steps.findOption(picked);
    if (option && getOptionLabel(option, props) === text) {
      if (toText(picked) !== toText(state.value)) steps.pick(picked);
    } else if (text !== state.inputValue) {
      update({ isUnknown: false, ...(!state.isUnknown && { former: state.value }) });
      steps.settle(text);
    }
    props.onClose?.();
  });
  const search = useEvent(async (text: string) => ({ options: filterOptions(props, text) }));
  const openPopup = () =>
    ViewPopupService.showPopup({
      id: ComboBoxConstants.POPUP_ID,
      componentElement: (
        <ComboBoxPopup
          label={props.label}
          isHighlight={props.isHighlight}
          isAllowNew={isAllowNew}
          maxlength={props.maxlength}
          labelFieldName={props.labelFieldName}
          valueFieldName={props.valueFieldName}
          options={options}
          value={state.value}
          inputValue={state.inputValue}
          onInputChange={search}
          onComplete={complete}
        />
      ),
    });

  return {
    isListOpened: state.isListOpened,
    options: state.options,
    value: state.value,
    inputValue: state.inputValue,
    isEdited: state.isEdited,
    canRestore,
    ...useUnknownText(state.isUnknown ? state.inputValue : undefined, props),
    onInputChange: type,
    onIconClick: steps.pressButton,
    onOpen: steps.open,
    onItemClick: steps.pick,
    onClose: close,
  };
}

const SETTLED = { isListOpened: false, isEdited: false, isUnknown: false };

/** Compares labels and values, since pages may create their options again at each render. */
function areOptionsEqual(
  a: readonly ComboOption[] = [],
  b: readonly ComboOption[] = [],
  fields: ComboFields,
) {
  const isSame = (option: ComboOption, other?: ComboOption) =>
    option === other ||
    (other !== undefined &&
      getOptionValue(option, fields) === getOptionValue(other, fields) &&
      getOptionLabel(option, fields) === getOptionLabel(other, fields));
  return a === b || (a.length === b.length && a.every((option, index) => isSame(option, b[index])));
}

/** A combobox's state after the prop `value` or `options` has changed. */
function follow(old: ComboBoxState, props: UseComboBoxProps, hasNewOptions: boolean) {
  // Typed text stays, unless `value` changes to something that `onChange` hasn't received.
  const value = toText(props.value);
  const isMeant = value === toText(old.value) || old.reported.includes(value);
  const isKept = isMeant && (old.isEdited || old.isUnknown);
  const ofValue = { ...getStateFromValue(props.value, props), isEdited: false, isUnknown: false };
  const next = isKept ? old : { ...old, ...ofValue };
  if (!hasNewOptions) return next;
  return { ...next, options: filterOptions(props, next.isEdited ? next.inputValue : '') };
}
