import { localize } from '@tovu/i18n';
import { CheckBox } from '../../../components/selection/CheckBox';
import { readFlag } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

/** The parameters that hold the ticks, with the keys of their labels. They are stored as true and false. */
export type FlagLabels = Readonly<Record<string, string>>;

/** Several boxes to tick. All other parameters stay as they are. */
export function createFlagsEditor(name: string, labels: FlagLabels) {
  const FlagsSelector = ({ parameters, onChange }: SelectorProps) => (
    <div className="c-selector-editor__boxes">
      {Object.entries(labels).map(([parameter, label]) => (
        <CheckBox
          key={parameter}
          name={parameter}
          label={localize(label)}
          checked={readFlag(parameters[parameter])}
          onChange={(isOn) => onChange({ ...parameters, [parameter]: isOn })}
        />
      ))}
    </div>
  );
  FlagsSelector.displayName = name;
  return FlagsSelector;
}
