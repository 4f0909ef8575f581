import { SelectUnified } from '../../../components/selection/SelectUnified';
import { readRecords, readText } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

type OptionRecord = Record<string, unknown>;

interface OptionsEditor {
  /** The parameter that holds the choice; it becomes the only one. */
  parameter: string;
  /** The option with the list, and the fields of its records. */
  list: string;
  valueField: string;
  labelField: string;
  allowEmpty?: boolean;
  /** Without a choice the field is wrong. */
  isRequired?: boolean;
  /** What an empty or odd value stands for, where that is a choice. */
  readChoice?: (value: unknown, records: readonly OptionRecord[]) => string;
  /** Most stay usable when another parameter locks theirs. */
  isLockable?: (selectorName: string) => boolean;
}

/** One select over records that come with the report. */
export function createOptionsEditor(name: string, kind: OptionsEditor) {
  const { parameter, list, valueField, labelField, allowEmpty = false } = kind;
  const { isRequired = false, readChoice = readText, isLockable } = kind;

  function OptionsSelector(props: SelectorProps) {
    const { selectorName, label, options, parameters, isDisabled, onChange } = props;
    const records = readRecords<OptionRecord>(options[list]);
    const value = readChoice(parameters[parameter], records);
    const isOffered = records.some((record) => readText(record[valueField]) === value);
    return (
      <SelectUnified
        ariaLabel={label}
        options={records}
        valueFieldName={valueField}
        labelFieldName={labelField}
        // Without a choice it would show the first option as if that were chosen.
        allowEmpty={allowEmpty || value === ''}
        hideEmpty={!allowEmpty}
        value={value}
        isDisabled={isDisabled && isLockable?.(selectorName)}
        error={!isOffered && (isRequired || value !== '')}
        onChange={(choice) => onChange({ [parameter]: choice })}
      />
    );
  }
  OptionsSelector.displayName = name;
  return OptionsSelector;
}
