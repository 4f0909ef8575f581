import { type ChangeEvent, type KeyboardEvent, type MouseEvent, memo, useMemo } from 'react';
import { readRecords } from '../../core/collections/readRecords';
import { KEY_CODES } from '../../core/UiConstants';
import { BaseInput } from '../formControls/baseInput/BaseInput';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import { BASES } from '../formControls/baseInput/baseInputConstants';
import { baseInputStatics } from '../formControls/baseInput/baseInputStatics';
import { buildClearIcon, type ClearIconProps } from '../formControls/baseInput/ClearIcon';
import { mergeIconsConfig } from '../formControls/baseInput/iconBuilders';
import { type InputProps, toFieldProps } from '../formControls/baseInput/inputProps';
import { callOnChange } from '../formControls/control/inputUtils';
import { INPUT_STYLE } from '../LibraryConstants';
import { EmptyOption, renderEntries } from './SelectOptions';
import { searchByLetters } from './searchByLetters';
import { findShownEntry, type SelectEntry, toText } from './selectEntries';
import './SelectUnified.css';

/** All further props go to `BaseInput`. */
export interface SelectUnifiedProps extends Omit<InputProps<unknown>, 'onChange'> {
  /** The select's options and groups of options. */
  options?: readonly SelectEntry[];
  /** The name of the field that holds an option's label. */
  labelFieldName?: string;
  valueFieldName?: string;
  /** Adds an option for an empty value at the beginning of the select's list. */
  allowEmpty?: boolean;
  emptyLabel?: string;
  emptyValue?: unknown;
  /**
   * Shown for an empty value if there is no `emptyLabel`. Without both texts, and without an option for an
   * empty value, the select shows its first option, as if the user had selected it.
   */
  unansweredLabel?: string;
  /** Whether the open list leaves out the option for an empty value, so that it can't be selected. */
  hideEmpty?: boolean;
  /** Whether the select's options are sorted by label. */
  isAscending?: boolean;
  isEmptyGroupHidden?: boolean;
  /** Adds an empty group at the end of the list, which keeps iOS from cutting long labels short. */
  addEmptyOptGroup?: boolean;
  isClearable?: boolean;
  /** Called by the clear button. With this callback, the select doesn't clear its value itself. */
  onClear?: ClearIconProps['onClick'];
  /** Called with the selected value as a text, also when the option has a number. */
  onChange?: (value: string, name?: string) => void;
  onEnterPress?: () => void;
}

const NO_OPTIONS: readonly SelectEntry[] = [];

function SelectView({
  options: given = NO_OPTIONS,
  value = '',
  labelFieldName = 'label',
  valueFieldName = 'value',
  allowEmpty,
  emptyLabel = '',
  emptyValue = '',
  unansweredLabel,
  hideEmpty = false,
  isAscending = false,
  isEmptyGroupHidden = false,
  addEmptyOptGroup,
  isClearable,
  onClear,
  onChange,
  onEnterPress,
  inputRef,
  customIconsConfig,
  ...props
}: SelectUnifiedProps) {
  const { name = '', isReadOnly, disabled } = props;
  const options = useMemo(() => readRecords(given), [given]);
  const emptyText = emptyLabel || unansweredLabel || '';
  const emptyEntry = allowEmpty ? { label: emptyText, value: emptyValue } : undefined;
  const shown = findShownEntry(options, value, {
    labelFieldName,
    valueFieldName,
    emptyEntry,
    unansweredLabel,
  });
  const clearIcon =
    isClearable && !isReadOnly ? buildClearIcon({ onClick: onClear, isDisabled: disabled }) : null;
  const entries = useMemo(
    () =>
      renderEntries(options, { labelFieldName, valueFieldName, isAscending, isEmptyGroupHidden }),
    [options, labelFieldName, valueFieldName, isAscending, isEmptyGroupHidden],
  );

  const handleKeyDown = (event: KeyboardEvent<FieldElement>) => {
    // Whether the key was pressed on an option of the open list, where Enter selects the option.
    const isOnList = event.target !== event.currentTarget;
    if (isOnList) {
      searchByLetters(event);
      // Escape closes the list, but not the popup around the select.
      if (event.key === 'Escape') event.stopPropagation();
    } else if (event.keyCode === KEY_CODES.ENTER && onEnterPress) {
      event.stopPropagation();
      event.preventDefault();
      onEnterPress();
    }
  };

  return (
    <BaseInput
      {...toFieldProps(props)}
      componentName="SelectUnified"
      base={BASES.SELECT}
      name={name}
      value={isReadOnly ? shown.label : toText(shown.value)}
      valueText={props.valueText ?? shown.label}
      iconsConfig={mergeIconsConfig({
        customConfig: customIconsConfig,
        componentConfig: clearIcon && { right: { icons: [clearIcon] } },
      })}
      onSetInputRef={inputRef}
      onChange={({ target }: ChangeEvent<FieldElement>) =>
        callOnChange(target.value, { name, onChange })
      }
      onKeyDown={handleKeyDown}
      onClick={endClick}
    >
      {allowEmpty && <EmptyOption label={emptyText} value={emptyValue} hideEmpty={hideEmpty} />}
      {!allowEmpty && shown.isMissing && (
        <EmptyOption label={shown.label} value={shown.value} hideEmpty />
      )}
      {entries}
      {addEmptyOptGroup && <optgroup label="" />}
    </BaseInput>
  );
}
SelectView.displayName = 'SelectUnified';

/** Keeps a click on the select from reaching the row or card around it. */
function endClick(event: MouseEvent) {
  event.stopPropagation();
  event.preventDefault();
}

/** A field whose value the user selects from a list. */
export const SelectUnified = Object.assign(memo(SelectView), baseInputStatics, { INPUT_STYLE });
