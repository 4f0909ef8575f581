import type { ComponentType } from 'react';
import { bindTextToForm } from '../formControls/control/bindTextToForm';
import { callOnChange } from '../formControls/control/inputUtils';
import { checkChosen } from '../lookups/checkChosen';
import { isChoiceLeftToOwner } from '../selection/isChoiceLeftToOwner';
import {
  type ChosenCostCenters,
  CostCenterMultiSelectLookup,
  type CostCenterMultiSelectLookupProps,
} from './CostCenterMultiSelectLookup';
import {
  CostCenterSingleSelectLookup,
  type CostCenterSingleSelectLookupProps,
} from './CostCenterSingleSelectLookup';
import type { CostCenter, CostCenterId } from './costCenters';

/** The field of a form for a lookup whose choice may be left to its owner. */
const bindLookup = <Value, Props extends object>(name: string, Lookup: ComponentType<Props>) =>
  class extends bindTextToForm<Value, Props>(name, Lookup, checkChosen) {
    override onChange(value: Value) {
      if (isChoiceLeftToOwner()) callOnChange(value, this.props);
      else super.onChange(value);
    }
  };

export const CostCenterSingleSelectLookupControl = bindLookup<
  CostCenter | false,
  CostCenterSingleSelectLookupProps
>('CostCenterSingleSelectLookupControl', CostCenterSingleSelectLookup);

/** The form holds the ids that its owner gave, or what the lookup has reported since. */
type Held = ChosenCostCenters | readonly CostCenterId[] | null;
type Bound = Omit<CostCenterMultiSelectLookupProps, 'value'> & { value?: Held };

const BoundLookup = ({ value, listOptions, ...props }: Bound) => {
  const chosen = value && 'options' in value ? value : { value, options: listOptions };
  return (
    <CostCenterMultiSelectLookup {...props} value={chosen.value} listOptions={chosen.options} />
  );
};

export const CostCenterMultiSelectLookupControl = bindLookup<Held, Bound>(
  'CostCenterMultiSelectLookup',
  BoundLookup,
);
