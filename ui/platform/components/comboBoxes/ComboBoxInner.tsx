import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type ReactNode, useId, useRef, useState } from 'react';
import { getKeyCode } from '../../core/dom/getKeyCode';
import { joinClassNames } from '../../core/react/classNames';
import { useEvent } from '../../core/react/hooks/commonHooks';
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

/** What a combobox's own row is drawn from. */
export interface ComboRow {
  option: ComboOption;
  /** The text in the field. */
  inputValue: string;
  index: number;
  isHighlighted: boolean;
  isSelected: boolean;
  onClick: (value: ComboValue) => void;
}

type NotTaken = 'value' | 'onChange' | 'placeHolder' | 'children';

/** What the owner of any combobox may say of its field. All further props go to `BaseInput`. */
export interface ComboFieldProps
  extends Omit<InputProps<ComboValue>, NotTaken>,
    ComboFields,
    SortOptionsProps {
  isDisplayLabel?: boolean;
  placeholder?: string;
  inputAriaLabel?: string;
  isError?: boolean;
  /** Marks the typed text in the rows. */
  isHighlight?: boolean;
  maxlength?: number;
  comboClass?: string;
  /** A press on the text opens the list, as in a select. */
  isOpenedByPress?: boolean;
  buttonAriaLabel?: string;
  buttonTitle?: string;
  browseIconTrackingId?: string;
  /** Draws a row; where it gives nothing, the usual one is drawn. */
  renderOption?: (row: ComboRow) => ReactNode;
}

export interface ComboBoxInnerProps extends ComboFieldProps {
  isListOpened: boolean;
  /** The text in the field, and the chosen value, whose row is marked. */
  inputValue?: string;
  value?: ComboValue;
  /** The text is being typed, and not settled yet. */
  isEdited?: boolean;
  /** Escape brings back what was chosen before the text. */
  canRestore?: boolean;
  /** The rows don't fit the newest text yet, so that the keys don't reach them. */
  isWaiting?: boolean;
  /** The list can be used, but nothing typed. */
  isReadOnlyInput?: boolean;
  /** The icon of the button beside the text; an arrow without one. */
  iconName?: IconSpecification;
  onInputChange: (text: string) => void;
  onItemClick: (value: ComboValue) => void;
  onClose: (how?: ComboClosing) => void;
  onOpen: () => void;
  onIconClick?: () => void;
}

const ARROW = 'icon-field-dpd';
const NONE: readonly ComboOption[] = [];

function DrawnComboBox({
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
  const [input, setInput] = useSharedRef(inputRef);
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
    // The entries for no value and to browse need a key of their own.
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
  const { handleFocus, handleBlur, endPress } = useFieldFocus({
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
    // Typed text leads to what it has found. The entries for no value and to browse stand above that.
    const match = findFirstMatch(options);
    const last = isWaiting ? match - 1 : options.length - 1;
    const first = hasText && isEdited ? Math.min(match, last) : 0;
    const matches = options.filter(isMatch);
    const source = { labelFieldName, valueFieldName, options: matches };
    // Searches may also find what is called otherwise, and then one should see it first.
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
    // So the Escape that the field has used leaves the popup around it open.
    if (action !== 'settle') event.preventDefault();
    if (action === 'open') open();
    else if (action === 'pick')
      pick(getOptionValue(options[highlighted] ?? meant ?? {}, { valueFieldName }));
    else if (typeof action === 'object') setPosition(action.moveTo);
    else if (action === 'wait') setPosition(-1, true);
    else if (action === 'close') close();
    else close(action === 'restore' ? 'restored' : 'left');
  };

  const drawRow = (index: number) => {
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
          endPress(event);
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
          drawRow={drawRow}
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
DrawnComboBox.displayName = 'ComboBoxInner';

/** The first row that a search can have found; without one, the place for it. */
function findFirstMatch(options: readonly ComboOption[]) {
  const match = options.findIndex(isMatch);
  return match < 0 ? options.length : match;
}
const isMatch = (option: ComboOptionFlags) => !option.skipHighlighting;

/**
 * The row on which the arrow keys stand; -1 for none. In another list it goes with its row, or away.
 * Who went to the matches before there were any gets to the first one once it comes.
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

/** The button that opens the list, or whatever else its icon promises. */
function buildButton({ iconName = ARROW, label, isActive, pressButton, ...props }: ButtonOptions) {
  const name = localize('core.toggleDropdown', { NAME: getLabelText(label) });
  return (
    new ButtonIconBuilder()
      .setId('downArrowIcon')
      .setIconName(iconName)
      .setAriaLabel(props.buttonAriaLabel || name)
      // The arrow keys open the list as well.
      .setAttrs({ title: props.buttonTitle || undefined, tabIndex: iconName === ARROW ? -1 : 0 })
      .setTrackingId(props.browseIconTrackingId)
      .setIsDisabled(!isActive)
      .setOnClick(pressButton)
      .build()
  );
}

/** Draws a combobox: the field, and its list while that is open. What it holds is its owner's. */
export const ComboBoxInner = Object.assign(WithSortOptions(DrawnComboBox), {
  IconsConfigBuilder,
  CustomIconBuilder,
});
