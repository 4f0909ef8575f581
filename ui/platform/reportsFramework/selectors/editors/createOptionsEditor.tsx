import { SelectUnified } from '../../../components/selection/SelectUnified';
import { readRecords, readText } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

type OptionRecord = Record<string, unknown>;

interface OptionsEditor {
  /** The selector's parameter that stores the selected option. A change removes all other parameters. */
  parameter: string;
  /** The name of the selector's option that contains the records to select from. */
  list: string;
  valueField: string;
  labelField: string;
  allowEmpty?: boolean;
  /** Whether the field has an error while nothing is selected. */
  isRequired?: boolean;
  /** Converts the parameter's empty or unexpected value to the choice that it stands for. */
  readChoice?: (value: unknown, records: readonly OptionRecord[]) => string;
  /** Whether another selector can disable this field. Most fields stay enabled. */
  isLockable?: (selectorName: string) => boolean;
}

/** Creates a selector's editor that selects one of the records that come with the report. */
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
