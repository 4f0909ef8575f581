import { SelectUnified } from '../../../components/selection/SelectUnified';
import { readRecords, readText } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

interface OptionsEditor {
  /** The parameter that holds the choice; it becomes the only one. */
  parameter: string;
  /** The option with the list, and the fields of its records. */
  list: string;
  valueField: string;
  labelField: string;
  allowEmpty?: boolean;
}

/** One select over records that come with the report. */
export function createOptionsEditor(name: string, kind: OptionsEditor) {
  const { parameter, list, valueField, labelField, allowEmpty = false } = kind;

  function OptionsSelector({ label, options, parameters, onChange }: SelectorProps) {
    const value = readText(parameters[parameter]);
    const records = readRecords<Record<string, unknown>>(options[list]);
    const isOffered = records.some((record) => readText(record[valueField]) === value);
    return (
      <SelectUnified
        ariaLabel={label}
        options={records}
        valueFieldName={valueField}
        labelFieldName={labelField}
        allowEmpty={allowEmpty}
        value={value}
        error={!isOffered && !(allowEmpty && !value)}
        onChange={(choice) => onChange({ [parameter]: choice })}
      />
    );
  }
  OptionsSelector.displayName = name;
  return OptionsSelector;
}
