/*
 * Holds a list of cost center ids together with their known names and their tree level. Typing
 * searches through the suggestions of the provider and yields options with names, while the popup
 * yields a set of ids, mostly without names. Both paths meet in `change`, which replaces ids,
 * names and level in one step and then tells the owner. The current choice also flows back into
 * the popup, so that browsing starts from it.
 */
import { localize } from '@tovu/i18n';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import {
  MultiSelectLookupComboBox,
  type MultiSelectLookupComboBoxProps,
} from '../comboBoxes/lookup/MultiSelectLookupComboBox';
import type { CostCenterSelection } from './costCenterPopupSlot';
import { type CostCenter, type CostCenterId, isSameId } from './costCenters';
import { isIdSet } from './readCostCenterSelection';
import { type CostCenterLookupContext, useCostCenterPopup } from './useCostCenterPopup';
import { COST_CENTER_FIELDS, useCostCenterSuggestions } from './useCostCenterSuggestions';
import './texts';

type OfField =
  | 'value'
  | 'options'
  | 'totalOptions'
  | 'chosenOption'
  | 'labelFieldName'
  | 'valueFieldName'
  | 'itemsPlaceholder'
  | 'onInputChange'
  | 'onOpenLookup'
  | 'onChange';

export interface ChosenCostCenters {
  value: CostCenterId[];
  /** The selected cost centers. If several were selected in the tree, their names are missing. */
  options: CostCenter[];
}

export interface CostCenterMultiSelectLookupProps
  extends Omit<MultiSelectLookupComboBoxProps, OfField>,
    Pick<CostCenterLookupContext, 'costCenterProvider' | 'includePTO'> {
  value?: readonly CostCenterId[] | null;
  /** The selected cost centers with their names, as far as they are known. */
  listOptions?: readonly CostCenter[] | null;
  /** The tree level of the selected cost centers. */
  ccLevel?: number;
  onChange?: (choice: ChosenCostCenters, name?: string) => void;
}

/**
 * One shared list, so that a missing prop gives the same object at each render.
 */
const NONE: readonly never[] = [];

/** Selects several cost centers of one tree level by browsing, or a single one by typing. */
export function CostCenterMultiSelectLookup({
  value,
  listOptions,
  ccLevel,
  costCenterProvider,
  includePTO,
  onChange,
  ...props
}: CostCenterMultiSelectLookupProps) {
  // Keeps the same object while its content is equal, since its lists may be new at each render.
  const given = useSameWhileEqual({ ids: value ?? NONE, known: listOptions ?? NONE, ccLevel });
  // The three parts form one state, so that names or a level of an earlier selection can't remain
  // beside new ids.
  const [{ ids, known, ccLevel: level }, setChoice] = useFollowedValue(given);
  const {
    listOptions: found,
    totalOptions,
    onListSearch,
  } = useCostCenterSuggestions(costCenterProvider);
  // Returns undefined if the name was never given, for instance after several were selected in the
  // tree.
  const findKnown = (wanted?: CostCenterId) => known.find(({ id }) => isSameId(id, wanted));

  const change = (options: CostCenter[], newLevel?: number) => {
    // Nothing was selected before and nothing is now, so the owner isn't called.
    if (!options.length && !ids.length) return;
    // Drops options without an id: `[{ id: 4 }, {}]` gives `[4]`. The id 0 stays, since only null
    // and undefined are replaced.
    const chosen = options.flatMap(({ id }) => id ?? []);
    // A choice by typing passes no level, so the level of an earlier selection in the tree is
    // cleared.
    setChoice({ ids: chosen, known: options, ccLevel: newLevel });
    onChange?.({ value: chosen, options }, props.name);
  };
  const takeFromTree = ({ selectedCCs, center, ccLevel: newLevel }: CostCenterSelection) => {
    // Only sets of ids are taken. Any other kind of selection leaves the field as it is.
    if (!isIdSet(selectedCCs)) return;
    const [first] = selectedCCs;
    // `center` describes a single cost center, so its name is used only if the set has one id.
    // Without it, a name that is already known serves.
    const only = selectedCCs.size === 1 ? (center ?? findKnown(first)) : undefined;
    // The set {4, 9} becomes `[{ id: 4 }, { id: 9 }]`, and the set {30} with the center Café
    // becomes `[{ id: 30, display_name: 'Café' }]`.
    const options = [...selectedCCs].map((id) =>
      only ? { id, display_name: only.display_name } : { id },
    );
    change(options, newLevel);
  };

  // The tree gets the ids as numbers in a set, while the rows get them unchanged, with names where
  // known.
  const popup = useCostCenterPopup({
    costCenterProvider,
    includePTO,
    isMultiSelect: true,
    isSameCCLevelsRequired: true,
    selectedItems: new Set(ids.map(Number)),
    selectedCCRows: ids.map((id) => ({ value: id, name: findKnown(id)?.display_name })),
    ccLevel: level,
    onCCSelect: takeFromTree,
  });
  return (
    <MultiSelectLookupComboBox
      {...props}
      {...COST_CENTER_FIELDS}
      value={ids}
      options={found}
      chosenOption={findKnown(ids[0])}
      totalOptions={totalOptions}
      itemsPlaceholder={localize('reports.nCostCentersSelected')}
      onInputChange={onListSearch}
      onOpenLookup={popup.open}
      onChange={({ options = [] }) =>
        change((options as CostCenter[]).map(({ id, display_name }) => ({ id, display_name })))
      }
    />
  );
}
// Gives the component a fixed name in React's developer tools.
CostCenterMultiSelectLookup.displayName = 'CostCenterMultiSelectLookup';
