import { CheckBox } from '../../../components/selection/CheckBox';
import { readFlag, writeFlag } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

interface FlagEditor {
  /** The key of the checkbox's state, which is the only value that the report's parameter stores. */
  parameter: string;
  getLabel: () => string;
  /** Converts the checkbox's state to the stored value, if that isn't "1" or "0". */
  write?: (isOn: boolean) => unknown;
}

/** Creates the field for a report's parameter that consists of a single checkbox. */
export function createFlagEditor(name: string, kind: FlagEditor) {
  const { parameter, getLabel, write = writeFlag } = kind;

  const FlagSelector = ({ parameters, onChange }: SelectorProps) => (
    <CheckBox
      label={getLabel()}
      checked={readFlag(parameters[parameter])}
      onChange={(isOn) => onChange({ [parameter]: write(isOn) })}
    />
  );
  FlagSelector.displayName = name;
  return FlagSelector;
}
