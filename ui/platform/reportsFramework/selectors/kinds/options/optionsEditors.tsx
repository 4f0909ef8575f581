/*
 * Builds the editors for option-like report parameters, either as components written out here or
 * through shared factories. Each component reads the stored parameters, derives what its fields
 * show, and passes changed parameters to `onChange`, so the caller holds the state. Checkboxes
 * that lock each other go through `settleItems` both on render and on change. The exported map
 * connects the components to the names that the selector rows use.
 */
import { localize } from '@tovu/i18n';
import { useEffect } from 'react';
import { ColorPicker } from '../../../../components/colors/ColorPicker';
import { ContextInfoWithTooltip } from '../../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { Toggle2 } from '../../../../components/selection/Toggle2';
import { useEvent } from '../../../../core/react/hooks/commonHooks';
import { GEOGRAPHICAL_CONSTANTS } from '../../../model/selectors/geographicalConstants';
import { createFlagEditor } from '../../editors/createFlagEditor';
import { createFlagsEditor } from '../../editors/createFlagsEditor';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readText, writeFlag } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import {
  type CheckedItem,
  isToggleItemType,
  readCheckedItems,
  settleItems,
} from './checkedOptions';
import { ATTESTATION_FLAGS } from './optionsRows';
import { readVerticals } from './verticals';
import './texts';

/** Selects an industry (a "vertical") and one of its branches (a "subvertical"). */
function ListVerticalSubverticalSelector({ options, parameters, onChange }: SelectorProps) {
  // The pill reads its words through the same function, so the fields and the pill agree on the
  // default: without stored values, both parts are `ALL_VALUE`.
  const { vertical, subvertical, verticalOptions, subverticalOptions } = readVerticals(
    options,
    parameters,
  );
  // The branches on offer depend on the industry, so a change of industry resets the branch. Going
  // from LOGISTICS with branch P to Retail stores Retail and `ALL_VALUE`; otherwise P would stay
  // selected without being among the options.
  return (
    <div className="c-selector-editor__fields">
      <SelectUnified
        label={localize('survey.editorStrings.pv.vertical')}
        options={verticalOptions}
        value={vertical}
        onChange={(value) =>
          onChange({
            ...parameters,
            vertical: value,
            subvertical: GEOGRAPHICAL_CONSTANTS.ALL_VALUE,
          })
        }
      />
      <SelectUnified
        label={localize('survey.editorStrings.pv.subvertical')}
        options={subverticalOptions}
        value={subvertical}
        onChange={(value) => onChange({ ...parameters, subvertical: value })}
      />
    </div>
  );
}

/** Checkboxes and switches, some of which lock others. */
function CheckedOptionsSelector({ options, parameters, onChange }: SelectorProps) {
  const items = readCheckedItems(options);
  // Settling during render means the boxes are drawn from consistent values at once. If
  // ShowDetails is on and blocks ShowOnlySubtotals, the latter is shown off and disabled even if
  // it was stored as on.
  const settled = settleItems(items, parameters);
  // Sends the whole settled object: items without a stored value are written as off, and
  // parameters that belong to no item are kept.
  const report = useEvent(() => onChange(settled.parameters));
  // A saved view may have locked checkboxes turned on. Users see them off, so they are stored as off.
  useEffect(() => {
    // Once the caller has stored the settled values, the next pass loses no tick, so this doesn't
    // repeat.
    if (settled.hasLostTick) report();
  }, [settled.hasLostTick, report]);

  // The change is applied to settled values and then settled again, so one `onChange` call carries
  // its consequences too. If ShowNotes is unlocked by ShowDetails, turning ShowDetails off also
  // turns ShowNotes off. Turning ShowDetails on again unlocks ShowNotes but doesn't bring its tick
  // back.
  const change = (id: CheckedItem['id'], isOn: boolean) =>
    onChange(settleItems(items, { ...settled.parameters, [id]: writeFlag(isOn) }).parameters);
  return (
    <div className="c-selector-editor__boxes">
      {items.map((item) => {
        const shared = {
          name: String(item.id),
          label: item.label,
          checked: readText(settled.parameters[item.id]) === '1',
          disabled: settled.isLocked(item),
          onChange: (isOn: boolean) => change(item.id, isOn),
        };
        // A switch returns before the tooltip check, so the tooltip fields affect checkboxes only.
        if (isToggleItemType(item.type)) {
          return <Toggle2 key={item.id} {...shared} labelPos="right" />;
        }
        const box = <CheckBox key={item.id} {...shared} />;
        if (!item.tooltipRequired) return box;
        // React needs the key on the outermost element of a list entry, so the wrapper repeats it.
        return (
          <ContextInfoWithTooltip
            key={item.id}
            text={item.tooltipText}
            styleModifications={{ isCenterAlignItems: true }}
          >
            {box}
          </ContextInfoWithTooltip>
        );
      })}
    </div>
  );
}

const DropdownOptionsSelector = createOptionsEditor('DropdownOptionsSelector', {
  parameter: 'SelectedOption',
  list: 'items',
  valueField: 'id',
  labelField: 'displayName',
  // Uses the same fallback as the pill: with items 1 and 2 and nothing stored, the choice is "1".
  // In an empty list `first` is undefined, hence the optional access.
  readChoice: (value, [first]) => readText(value) || readText(first?.id),
});

const ListSelector = createOptionsEditor('ListSelector', {
  parameter: 'selectedValue',
  list: 'listOptions',
  valueField: 'value',
  labelField: 'label',
  // Other lists share this editor, so the lock depends on the selector's name.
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
  // Stores a real boolean, as the pill's reset does, and not the text flag of the checked items.
  write: (isOn) => isOn,
});

/**
 * The keys must equal the `editor` names in `optionsRows`, which refer to the components by text.
 */
export const optionsEditors: Editors = {
  CheckedOptionsSelector,
  DropdownOptionsSelector,
  ListSelector,
  ListVerticalSubverticalSelector,
  ColorSelector,
  ReportSettingsSelector,
  AttestationCategory: createFlagsEditor('AttestationCategory', ATTESTATION_FLAGS),
};
