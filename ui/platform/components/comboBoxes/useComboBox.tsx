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
  /** Marks the typed text in the labels of the list. */
  isHighlight?: boolean;
  maxlength?: number;
  onChange?: (value: ComboValue, name?: string) => void;
  /** The list has closed, or typed text was settled, without a pick. */
  onClose?: () => void;
}

export interface ComboBoxState {
  isListOpened: boolean;
  /** The rows of the list. */
  options: readonly ComboOption[];
  value: ComboValue;
  /** The text in the field. */
  inputValue: string;
  /** Holds text that was typed, and that isn't settled yet. */
  isEdited: boolean;
  /** The settled text names nothing. It stays, since the form knows of it. */
  isUnknown: boolean;
  /** What was chosen before one typed; Escape brings it back. */
  former?: ComboValue;
  /** What the owner has heard of while one types: it may store that late. */
  reported: readonly string[];
}

/** What a combobox does. Comboboxes of other kinds replace some of it. */
export interface ComboBoxSteps {
  findOption(value: ComboValue): ComboOption | undefined;
  type(text: string): void;
  pressButton(): void;
  open(): void;
  pick(value: ComboValue): void;
  /** Makes something of typed text that no pick has followed. */
  settle(text: string): void;
  /** Takes typed text back. */
  restore(): void;
}

/**
 * How a list closes: "left" settles the typed text, as Enter does, and "restored" takes it back. Without
 * either only the list goes, as when the page scrolls.
 */
export type ComboClosing = 'left' | 'restored';

export interface ComboBoxCore {
  state: ComboBoxState;
  update(changes: Partial<ComboBoxState>): void;
  report(value: ComboValue): void;
}

/**
 * The model of every combobox: the text in its field, the chosen value, and its list. `replace` gets
 * the usual steps, and returns those that differ. What comes back goes to `ComboBoxInner`.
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
        // Only text that is being typed narrows the list.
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
    // Who merely passes through the field changes nothing.
    if (!state.isListOpened && !hasText) return;
    update({ isListOpened: false });
    if (how === 'restored') steps.restore();
    else if (hasText) {
      update(SETTLED);
      steps.settle(state.inputValue);
    }
    props.onClose?.();
  });
  // The options may come after somebody has typed the name of one and left.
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
    // The owner may have heard of several texts since.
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

/** Owners may write their options anew at each drawing. */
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

/** The state after the owner gave another value or other options. */
function follow(old: ComboBoxState, props: UseComboBoxProps, hasNewOptions: boolean) {
  // The text of who is typing stays, unless the owner means another value than the one reported.
  const value = toText(props.value);
  const isMeant = value === toText(old.value) || old.reported.includes(value);
  const isKept = isMeant && (old.isEdited || old.isUnknown);
  const ofValue = { ...getStateFromValue(props.value, props), isEdited: false, isUnknown: false };
  const next = isKept ? old : { ...old, ...ofValue };
  if (!hasNewOptions) return next;
  return { ...next, options: filterOptions(props, next.isEdited ? next.inputValue : '') };
}
