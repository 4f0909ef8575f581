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
import { drawEntries, EmptyOption } from './SelectOptions';
import { searchByLetters } from './searchByLetters';
import { findShownEntry, type SelectEntry, toText } from './selectEntries';
import './SelectUnified.css';

/** All further props go to `BaseInput`. */
export interface SelectUnifiedProps extends Omit<InputProps<unknown>, 'onChange'> {
  /** Options and groups of options. */
  options?: readonly SelectEntry[];
  /** The fields of an option that hold its label and its value. */
  labelFieldName?: string;
  valueFieldName?: string;
  /** Puts an entry for no value first. */
  allowEmpty?: boolean;
  emptyLabel?: string;
  emptyValue?: unknown;
  /**
   * What no value reads, unless `emptyLabel` says it. Without both, a select without an entry for no value
   * shows its first one, which would be a false answer where a person's answer is shown.
   */
  unansweredLabel?: string;
  /** That entry can be shown, but not chosen. */
  hideEmpty?: boolean;
  /** Sorts the entries by label. */
  isAscending?: boolean;
  isEmptyGroupHidden?: boolean;
  /** An empty group at the end, which keeps iOS from cutting long labels short. */
  addEmptyOptGroup?: boolean;
  isClearable?: boolean;
  /** The select changes no value by itself then. */
  onClear?: ClearIconProps['onClick'];
  /** Gets the value as a text, also when the option has a number. */
  onChange?: (value: string, name?: string) => void;
  onEnterPress?: () => void;
}

const NO_OPTIONS: readonly SelectEntry[] = [];

function DrawnSelect({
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
    () => drawEntries(options, { labelFieldName, valueFieldName, isAscending, isEmptyGroupHidden }),
    [options, labelFieldName, valueFieldName, isAscending, isEmptyGroupHidden],
  );

  const handleKeyDown = (event: KeyboardEvent<FieldElement>) => {
    // Keys on an entry of the open list come by here too, where Enter chooses it.
    const isOnList = event.target !== event.currentTarget;
    if (isOnList) {
      searchByLetters(event);
      // It closes the list, and not the popup around the select.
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
DrawnSelect.displayName = 'SelectUnified';

/** A press on a select is none on the row or card that it stands in. */
function endClick(event: MouseEvent) {
  event.stopPropagation();
  event.preventDefault();
}

/** One choice of a list. */
export const SelectUnified = Object.assign(memo(DrawnSelect), baseInputStatics, { INPUT_STYLE });
