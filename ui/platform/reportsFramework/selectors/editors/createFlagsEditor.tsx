import { localize } from '@tovu/i18n';
import { CheckBox } from '../../../components/selection/CheckBox';
import { readFlag } from '../parameterValues';
import type { SelectorProps } from '../SelectorProps';

/** Text keys of checkboxes' labels, by the parameter that stores the checkbox as true or false. */
export type FlagLabels = Readonly<Record<string, string>>;

/** Creates the editor of a selector with several checkboxes. All other parameters stay as they are. */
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
