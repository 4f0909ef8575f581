import { SelectUnified } from '../../../components/selection/SelectUnified';
import { readRecords, readText } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

type OptionRecord = Record<string, unknown>;

interface OptionsEditor {
  /** The key of the selected option, which is the only value that the report's parameter stores. */
  parameter: string;
  /** The key in the parameter's `options` under which the service lists the records to select from. */
  list: string;
  valueField: string;
  labelField: string;
  allowEmpty?: boolean;
  /** Whether the field has an error while nothing is selected. */
  isRequired?: boolean;
  /** Converts the parameter's empty or unexpected value to the choice that it stands for. */
  readChoice?: (value: unknown, records: readonly OptionRecord[]) => string;
  /** Whether another parameter can disable the field of the given parameter. Most fields stay enabled. */
  isLockable?: (selectorName: string) => boolean;
}

/** Creates the field for a report's parameter that selects one of the records sent with the report. */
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
        // Without an empty option, the field would show the first option as if it were selected.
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
