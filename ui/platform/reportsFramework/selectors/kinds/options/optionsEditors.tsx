import { localize } from '@tovu/i18n';
import { ColorPicker } from '../../../../components/colors/ColorPicker';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { createFlagEditor } from '../../editors/createFlagEditor';
import { createFlagsEditor } from '../../editors/createFlagsEditor';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { CheckedOptionsSelector } from './CheckedOptionsSelector';
import { ListVerticalSubverticalSelector } from './ListVerticalSubverticalSelector';
import { ATTESTATION_FLAGS } from './optionsRows';
import './texts';

const DropdownOptionsSelector = createOptionsEditor('DropdownOptionsSelector', {
  parameter: 'SelectedOption',
  list: 'items',
  valueField: 'id',
  labelField: 'displayName',
  readChoice: (value, [first]) => readText(value) || readText(first?.id),
});

const ListSelector = createOptionsEditor('ListSelector', {
  parameter: 'selectedValue',
  list: 'listOptions',
  valueField: 'value',
  labelField: 'label',
  isLockable: (name) => name === GEOGRAPHICAL_CONSTANTS.EEO_CLASSIFICATION_SELECTOR_NAME,
});

const ColorSelector = ({ label, parameters, onChange }: SelectorProps) => (
  <ColorPicker
    titleText={label}
    color={readText(parameters.Color)}
    onChange={(color) => onChange({ Color: color })}
  />
);

const ReportSettingsSelector = createFlagEditor('ReportSettingsSelector', {
  parameter: 'showTotals',
  getLabel: () => localize('core.totals'),
  write: (isOn) => isOn,
});

export const optionsEditors: Editors = {
  CheckedOptionsSelector,
  DropdownOptionsSelector,
  ListSelector,
  ListVerticalSubverticalSelector,
  ColorSelector,
  ReportSettingsSelector,
  AttestationCategory: createFlagsEditor('AttestationCategory', ATTESTATION_FLAGS),
};
