/*
 * Joins a combo box for typing and a popup for browsing, so that both set the same single value.
 * Typed text goes to `onListSearch`, and the owner passes what it finds back as `listOptions`. A
 * selection in the popup is first turned into a cost center with a numeric id. Choosing in the
 * list, browsing and clearing all end in `change`, which stores the value, keeps its option and
 * then tells the owner.
 */
import { localize } from '@tovu/i18n';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { StyledButton } from '../buttons/StyledButton';
import type { ComboOption, ComboValue } from '../comboBoxes/comboBoxUtils';
import { isEmptyComboValue } from '../comboBoxes/comboBoxUtils';
import {
  PlainSingleSelectLookupComboBox,
  type SingleSelectLookupComboBoxProps,
} from '../comboBoxes/lookup/SingleSelectLookupComboBox';
import { useChosenOption } from '../comboBoxes/lookup/useLookupField';
import { toText } from '../selection/selectEntries';
import type { CostCenterSelection } from './costCenterPopupSlot';
import type { CostCenter } from './costCenters';
import { readCostCenterSelection } from './readCostCenterSelection';
import { type CostCenterLookupContext, useCostCenterPopup } from './useCostCenterPopup';
import './texts';

/**
 * Props of the combo box that the lookup fills itself. `onChange` is left out too, since it is
 * declared below with other arguments.
 */
type OfField =
  'options' | 'labelFieldName' | 'valueFieldName' | 'onInputChange' | 'onOpenLookup' | 'onChange';

export interface CostCenterLookupProps
  extends Omit<SingleSelectLookupComboBoxProps, OfField>,
    CostCenterLookupContext {
  /** The cost centers that the latest search has found. */
  listOptions?: readonly ComboOption[];
  listLabelFieldName?: string;
  listValueFieldName?: string;
  onListSearch: (text: string) => void;
  onChange?: (choice: { value: ComboValue; option?: ComboOption }, name?: string) => void;
}

/** Selects one cost center, by typing or browsing. `onListSearch` searches for the typed text. */
export function CostCenterLookup({
  value: givenValue,
  listOptions,
  listLabelFieldName,
  listValueFieldName,
  chosenOption,
  costCenterProvider,
  includePTO,
  includePositions,
  viewType,
  onListSearch,
  onChange,
  ...props
}: CostCenterLookupProps) {
  const [value, setValue] = useFollowedValue(givenValue);
  const fields = { labelFieldName: listLabelFieldName, valueFieldName: listValueFieldName };
  // Keeps the chosen cost center apart from `listOptions`, since the next search can replace that
  // list.
  const { chosen, keep } = useChosenOption(value, {
    ...fields,
    options: listOptions,
    chosenOption,
  });
  const change = (newValue: ComboValue, option?: ComboOption) => {
    // `value` is still the old one here. If both are empty, nothing has changed, so the owner
    // isn't called.
    if (isEmptyComboValue(newValue) && isEmptyComboValue(value)) return;
    keep(option);
    setValue(newValue);
    onChange?.({ value: newValue, option }, props.name);
  };

  const popup = useCostCenterPopup({
    costCenterProvider,
    includePTO,
    includePositions,
    viewType,
    selectedCCRows: isEmptyComboValue(value) ? [] : [{ value: toText(value) }],
    extraFooterElement: (
      <StyledButton
        label={localize('core.employeesSelectorClearSelections')}
        disabled={isEmptyComboValue(value)}
        onClick={() => {
          // Without an option, the owner gets `{ value: '', option: undefined }`. The value is
          // cleared before the popup closes.
          change('');
          popup.close();
        }}
      />
    ),
    onCCSelect(selection) {
      const costCenter = readChosenCostCenter(selection);
      change(costCenter.id, costCenter);
    },
  });
  // `{...props}` comes first, so the values and handlers set after it win over props of the same
  // name.
  return (
    <PlainSingleSelectLookupComboBox
      {...props}
      {...fields}
      value={value}
      options={listOptions}
      chosenOption={chosen}
      onInputChange={onListSearch}
      onOpenLookup={popup.open}
      onChange={(newValue, _, option) => change(newValue, option)}
    />
  );
}
CostCenterLookup.displayName = 'CostCenterLookup';

/** Reads the cost center that was selected in the popup, where ids can be texts. */
function readChosenCostCenter(selection: CostCenterSelection): CostCenter {
  const { object_id, label } = readCostCenterSelection(selection, { label: '' });
  // An id of '12' becomes 12, and the label moves to `display_name`, as in the cost centers from a
  // search.
  return { id: Number(object_id), display_name: label };
}
