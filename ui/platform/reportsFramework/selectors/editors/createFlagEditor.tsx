import { CheckBox } from '../../../components/selection/CheckBox';
import { readFlag, writeFlag } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

interface FlagEditor {
  /** The parameter that holds the tick; it becomes the only one. */
  parameter: string;
  getLabel: () => string;
  /** Where a tick isn't stored as "1" or "0". */
  write?: (isOn: boolean) => unknown;
}

/** One box to tick. */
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
