import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type ReactNode, useId, useMemo, useRef, useState } from 'react';
import { getKeyCode } from '../../core/dom/getKeyCode';
import { selectOnFocus } from '../../core/dom/selectOnFocus';
import { joinClassNames } from '../../core/react/classNames';
import { mergeRefs, useEvent } from '../../core/react/hooks/commonHooks';
import { useSharedRef } from '../../core/react/hooks/useSharedRef';
import { Device } from '../../core/shell/Device';
import type { IconSpecification } from '../buttons/iconButtonIconProps';
import { BaseInput, type BaseInputHandle } from '../formControls/baseInput/BaseInput';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import { BASES } from '../formControls/baseInput/baseInputConstants';
import {
  ButtonIconBuilder,
  CustomIconBuilder,
  IconsConfigBuilder,
  mergeIconsConfig,
} from '../formControls/baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../formControls/baseInput/inputProps';
import { getLabelText } from '../formControls/control/getLabelText';
import { toText } from '../selection/selectEntries';
import { ComboBoxConstants } from './ComboBoxConstants';
import { ComboBoxDropdown } from './ComboBoxDropdown';
import { ComboBoxOption, getOptionId } from './ComboBoxOption';
import {
  type ComboFields,
  type ComboOption,
  type ComboOptionFlags,
  type ComboValue,
  filterOptions,
  findNamedOption,
  getOptionLabel,
  getOptionValue,
} from './comboBoxUtils';
import { getComboKeyAction } from './getComboKeyAction';
import type { ComboClosing } from './useComboBox';
import { useFieldFocus } from './useFieldFocus';
import { type SortOptionsProps, WithSortOptions } from './WithSortOptions';
import './texts';

/** The props with which `renderOption` renders a row in a combobox's list. */
export interface ComboRow {
  option: ComboOption;
  inputValue: string;
  index: number;
  isHighlighted: boolean;
  isSelected: boolean;
  onClick: (value: ComboValue) => void;
}

type NotTaken = 'value' | 'onChange' | 'placeHolder' | 'children';

/** Props of the field in all comboboxes. Further props go to `BaseInput`. */
export interface ComboFieldProps
  extends Omit<InputProps<ComboValue>, NotTaken>,
    ComboFields,
    SortOptionsProps {
  isDisplayLabel?: boolean;
  placeholder?: string;
  inputAriaLabel?: string;
  isError?: boolean;
  /** Whether typed text is highlighted in the labels of the options. */
  isHighlight?: boolean;
  maxlength?: number;
  comboClass?: string;
  /** Whether clicking the combobox's text opens its list, as in a select. */
  isOpenedByPress?: boolean;
  buttonAriaLabel?: string;
  buttonTitle?: string;
  browseIconTrackingId?: string;
  /** Renders a row of the combobox's list. If it returns nothing, the usual row is rendered. */
  renderOption?: (row: ComboRow) => ReactNode;
}

export interface ComboBoxInnerProps extends ComboFieldProps {
  isListOpened: boolean;
  /** The text in the combobox's field. `value` is the selected value, whose option is marked. */
  inputValue?: string;
  value?: ComboValue;
  /** Whether the user is still typing in the combobox. */
  isEdited?: boolean;
  /** Whether Escape can restore the combobox's selection from before the user typed. */
  canRestore?: boolean;
  /** Whether the options still belong to an earlier typed text, so that the arrow keys skip them. */
  isWaiting?: boolean;
  /** Whether the user can only select from the combobox's list, and not type. */
  isReadOnlyInput?: boolean;
  /** The icon of the combobox's button. The default is an arrow. */
  iconName?: IconSpecification;
  onInputChange: (text: string) => void;
  onItemClick: (value: ComboValue) => void;
  onClose: (how?: ComboClosing) => void;
  onOpen: () => void;
  onIconClick?: () => void;
}

const ARROW = 'icon-field-dpd';
const NONE: readonly ComboOption[] = [];

function ComboBoxView({
  isListOpened,
  inputValue = '',
  value,
  options = NONE,
  labelFieldName,
  valueFieldName,
  isDisplayLabel = true,
  isHighlight = false,
  maxlength,
  isEdited = false,
  canRestore = false,
  isWaiting = false,
  isReadOnlyInput,
  isOpenedByPress = Device.mobile,
  renderOption,
  onInputChange,
  onItemClick,
  onClose,
  onOpen,
  onIconClick,
  inputRef,
  ...others
}: ComboBoxInnerProps) {
  const props = toFieldProps<ComboValue, InputProps<ComboValue>>({
    ...others,
    displayLabel: isDisplayLabel,
    error: others.error || others.isError,
  });
  const isActive = !props.isReadOnly && !props.isDisabled;
  const listId = `combobox-options-${useId()}`;
  const base = useRef<BaseInputHandle>(null);
  const [input, setInput] = useSharedRef(
    useMemo(() => mergeRefs<FieldElement>(selectOnFocus, inputRef), [inputRef]),
  );
  const isListShown = isListOpened && isActive && !Device.mobile && options.length > 0;
  const [{ position, isEarly }, setPosition] = useHighlight(options, {
    labelFieldName,
    valueFieldName,
    isWaiting,
  });
  const highlighted = isListShown ? position : -1;

  const close = useEvent((how?: ComboClosing) => {
    setPosition(-1);
    onClose(how);
  });
  const pick = useEvent((picked: ComboValue) => {
    setPosition(-1);
    onItemClick(picked);
  });
  const leave = () => {
    const row = options[highlighted];
    // When the focus leaves the field, selects the highlighted option, but no rows such as "Browse…".
    if (row && isMatch(row)) pick(getOptionValue(row, { valueFieldName }));
    else close('left');
  };
  const open = () => {
    setPosition(-1);
    if (isActive) onOpen();
  };
  const pressButton = () => {
    onIconClick?.();
    input.current?.focus();
    if (!isListShown && others.iconName === undefined) open();
  };

  const getField = useEvent(() => base.current?.getInputWrapper());
  const { handleFocus, handleBlur } = useFieldFocus({
    input,
    getField,
    onFocus: others.onFocus,
    onBlur(event) {
      if (!Device.mobile) leave();
      others.onBlur?.(event);
    },
  });

  const handleKeyDown = (event: KeyboardEvent<FieldElement>) => {
    others.onKeyDown?.(event);
    if (!isActive || event.defaultPrevented) return;
    const hasText = inputValue !== '';
    // The first match, where the arrow keys start after typing. Rows such as "Browse…" stand above it.
    const match = findFirstMatch(options);
    const last = isWaiting ? match - 1 : options.length - 1;
    const first = hasText && isEdited ? Math.min(match, last) : 0;
    const matches = options.filter(isMatch);
    const source = { labelFieldName, valueFieldName, options: matches };
    // The option that the typed text names, or the only match, if its label contains the text.
    const meant =
      matches.length === 1
        ? filterOptions(source, inputValue)[0]
        : findNamedOption(source, inputValue);
    const action = getComboKeyAction(getKeyCode(event), {
      isListShown,
      highlighted,
      first,
      last,
      hasText,
      isSearch: hasText && isEdited && canRestore && (isWaiting || matches.length > 0),
      isClear: meant !== undefined,
      canRestore,
      isWaiting,
      isEarly,
    });
    if (!action) return;
    // Marks a key such as Escape as handled, so that a surrounding popup ignores it.
    if (action !== 'settle') event.preventDefault();
    if (action === 'open') open();
    else if (action === 'pick')
      pick(getOptionValue(options[highlighted] ?? meant ?? {}, { valueFieldName }));
    else if (typeof action === 'object') setPosition(action.moveTo);
    else if (action === 'wait') setPosition(-1, true);
    else if (action === 'close') close();
    else close(action === 'restore' ? 'restored' : 'left');
  };

  const renderRow = (index: number) => {
    const option = options[index];
    if (!option) return null;
    const { key = index, isEmpty, skipHighlighting }: ComboOptionFlags = option;
    const optionValue = getOptionValue(option, { valueFieldName });
    const isSelected = toText(value) !== '' && toText(optionValue) === toText(value);
    const row = { option, inputValue, index, isSelected, isHighlighted: index === highlighted };
    return (
      renderOption?.({ ...row, onClick: pick }) || (
        <ComboBoxOption
          key={key}
          index={index}
          count={options.length}
          label={getOptionLabel(option, { labelFieldName })}
          value={optionValue}
          isHighlighted={row.isHighlighted}
          isSelected={isSelected}
          isEmpty={isEmpty}
          isHighlight={isHighlight && !skipHighlighting}
          highlightValue={inputValue}
          onClick={pick}
        />
      )
    );
  };

  return (
    <>
      <BaseInput
        {...props}
        ref={base}
        componentName="ComboBoxInner"
        base={BASES.INPUT_TEXT}
        value={inputValue}
        placeHolder={others.placeholder ?? localize('core.choosePlaceholder')}
        ariaLabel={props.ariaLabel || others.inputAriaLabel}
        modifiers={joinClassNames(props.modifiers, others.comboClass)}
        inputAttrs={{
          ...ComboBoxConstants.INPUT_ATTRIBUTES,
          ...(props.isReadOnly
            ? { 'aria-expanded': undefined }
            : {
                role: 'combobox',
                'aria-expanded': isListShown,
                'aria-haspopup': Device.mobile ? 'dialog' : 'listbox',
                'aria-autocomplete': 'list',
                'aria-controls': isListShown ? listId : undefined,
                'aria-activedescendant': highlighted < 0 ? undefined : getOptionId(highlighted),
              }),
          ...(maxlength && { maxLength: maxlength }),
          ...(isReadOnlyInput && { readOnly: true }),
        }}
        iconsConfig={mergeIconsConfig({
          customConfig: others.customIconsConfig,
          componentConfig: {
            right: { icons: [buildButton({ ...others, isActive, pressButton })] },
          },
        })}
        onSetInputRef={setInput}
        onChange={({ target }) => {
          setPosition(-1);
          onInputChange(target.value);
        }}
        onKeyDown={handleKeyDown}
        onFocus={handleFocus}
        onClick={(event) => {
          if (isOpenedByPress && !isListShown) open();
          others.onClick?.(event);
        }}
        onBlur={handleBlur}
      />
      {isListShown && (
        <ComboBoxDropdown
          id={listId}
          ariaLabel={getLabelText(others.label) || props.ariaLabel}
          rowCount={options.length}
          renderRow={renderRow}
          highlighted={highlighted}
          field={getField()}
          input={input.current}
          isTyping={isEdited}
          onClose={() => close()}
        />
      )}
    </>
  );
}
ComboBoxView.displayName = 'ComboBoxInner';

/** The index of the first match, after rows such as "Browse…", or the number of rows if there is none. */
function findFirstMatch(options: readonly ComboOption[]) {
  const match = options.findIndex(isMatch);
  return match < 0 ? options.length : match;
}
const isMatch = (option: ComboOptionFlags) => !option.skipHighlighting;

/**
 * The index of the highlighted row, which the arrow keys move, or -1. If the list changes, the highlight
 * stays on its row. If the user has moved to the matches before they were loaded, the first one is
 * highlighted as soon as it is there.
 */
function useHighlight(
  options: readonly ComboOption[],
  { isWaiting, ...fields }: ComboFields & { isWaiting: boolean },
) {
  const [{ position, row, isEarly }, setState] = useState<{
    position: number;
    row?: ComboOption;
    isEarly: boolean;
  }>({ position: -1, isEarly: false });
  const isSame = (option?: ComboOption) =>
    option === row ||
    (row !== undefined &&
      option !== undefined &&
      getOptionValue(option, fields) === getOptionValue(row, fields));
  const isArrival = isEarly && !isWaiting && options.some(isMatch);
  const isKept = position < 0 || isSame(options[position]);
  const findRow = () => (isKept ? position : options.findIndex(isSame));
  const current = isArrival ? findFirstMatch(options) : findRow();
  const set = (next: number, isEarlyNow = false) =>
    setState({ position: next, row: options[next], isEarly: isEarlyNow });
  if (current !== position) set(current);
  return [{ position: current, isEarly: isEarly && !isArrival }, set] as const;
}

type ButtonOptions = Pick<
  ComboBoxInnerProps,
  'iconName' | 'label' | 'buttonAriaLabel' | 'buttonTitle' | 'browseIconTrackingId'
> & { isActive: boolean; pressButton: () => void };

/** A combobox's button. It opens the list of options, unless it has an icon and function of its own. */
function buildButton({ iconName = ARROW, label, isActive, pressButton, ...props }: ButtonOptions) {
  const name = localize('core.toggleDropdown', { NAME: getLabelText(label) });
  return (
    new ButtonIconBuilder()
      .setId('downArrowIcon')
      .setIconName(iconName)
      .setAriaLabel(props.buttonAriaLabel || name)
      // The tab order skips an arrow button, since the arrow keys open the list of options as well.
      .setAttrs({ title: props.buttonTitle || undefined, tabIndex: iconName === ARROW ? -1 : 0 })
      .setTrackingId(props.browseIconTrackingId)
      .setIsDisabled(!isActive)
      .setOnClick(pressButton)
      .build()
  );
}

/** Renders the field of a combobox, and its list while it is open. The props contain the whole state. */
export const ComboBoxInner = Object.assign(WithSortOptions(ComboBoxView), {
  IconsConfigBuilder,
  CustomIconBuilder,
});
