/*
 * Wraps the two cost center lookups as form controls that share one rule for changes: a selection
 * goes either to the form or just to the owner's callback. The multi-select lookup also needs an
 * adapter, because the form holds its ids and their options in one object while the lookup takes
 * them as two props.
 */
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

/** Binds a lookup to a form, which doesn't store selections if `isChoiceLeftToOwner` returns true. */
const bindLookup = <Value, Props extends object>(name: string, Lookup: ComponentType<Props>) =>
  class extends bindTextToForm<Value, Props>(name, Lookup, checkChosen) {
    override onChange(value: Value) {
      if (isChoiceLeftToOwner()) callOnChange(value, this.props);
      else super.onChange(value);
    }
  };

/**
 * `false` is the value of a cleared selection.
 */
export const CostCenterSingleSelectLookupControl = bindLookup<
  CostCenter | false,
  CostCenterSingleSelectLookupProps
>('CostCenterSingleSelectLookupControl', CostCenterSingleSelectLookup);

/** The cost centers in the form: ids that the page has set, or the latest selection in the lookup. */
type Held = ChosenCostCenters | readonly CostCenterId[] | null;
type Bound = Omit<CostCenterMultiSelectLookupProps, 'value'> & { value?: Held };

/**
 * A selection made in the lookup has `options` and brings its own. An array of ids or null has
 * none, so the page's `listOptions` are used: [3] stays the value, and its name comes from the
 * page.
 */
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
