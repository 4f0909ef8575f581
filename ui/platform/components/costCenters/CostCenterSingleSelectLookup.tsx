/*
 * Adapts `CostCenterLookup` to whole cost centers, where the lookup itself works with an id and a
 * separate option. The provider serves both ways to choose: its suggestions fill the list, and the
 * popup browses it. On a change, the option is reduced to id and name before the owner gets it.
 */
import type { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { CostCenterLookup, type CostCenterLookupProps } from './CostCenterLookup';
import type { CostCenter } from './costCenters';
import { VIEW_TYPES } from './useCostCenterPopup';
import { COST_CENTER_FIELDS, useCostCenterSuggestions } from './useCostCenterSuggestions';

type OfLookup =
  | 'value'
  | 'listOptions'
  | 'listLabelFieldName'
  | 'listValueFieldName'
  | 'totalOptions'
  | 'chosenOption'
  | 'costCenterProvider'
  | 'onListSearch'
  | 'onChange';

export interface CostCenterSingleSelectLookupProps extends Omit<CostCenterLookupProps, OfLookup> {
  /**
   * False and null both mean that nothing is selected, so a reported false can be passed straight
   * back.
   */
  value?: CostCenter | false | null;
  ccProvider: CostCenterProvider;
  /** Receives false if no cost center is selected any more. */
  onChange?: (value: CostCenter | false, name?: string) => void;
}

/** Selects one of the cost centers that `ccProvider` finds. */
export function CostCenterSingleSelectLookup({
  value,
  ccProvider,
  onChange,
  ...props
}: CostCenterSingleSelectLookupProps) {
  return (
    <CostCenterLookup
      {...props}
      {...useCostCenterSuggestions(ccProvider)}
      value={value ? value.id : undefined}
      chosenOption={value || undefined}
      listLabelFieldName={COST_CENTER_FIELDS.labelFieldName}
      listValueFieldName={COST_CENTER_FIELDS.valueFieldName}
      costCenterProvider={ccProvider}
      onChange={({ option }, name) => {
        // Clearing gives no option, so both fields are undefined and the owner gets false.
        const { id, display_name }: CostCenter = option ?? {};
        // An option without a name, or with an id of 0, is reported as false too.
        onChange?.(id && display_name ? { id, display_name } : false, name);
      }}
    />
  );
}
CostCenterSingleSelectLookup.displayName = 'CostCenterSingleSelectLookup';
CostCenterSingleSelectLookup.viewTypes = VIEW_TYPES;
