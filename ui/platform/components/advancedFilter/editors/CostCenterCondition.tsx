/*
 * Edits a condition that names a cost center in one of several trees. The tree's index is read
 * from the digits in the condition's type and selects the provider that the cost center select
 * loads from. Both controls write through change from useLeaf, which merges one field into the
 * condition and leaves the other as it was.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { CostCenterProvider } from '../../../services/costCenters/CostCenterProvider';
import { CostCenterSelect } from '../../costCenters/CostCenterSelect';
import { CheckBox } from '../../selection/CheckBox';
import type { CostCenterLeaf } from '../conditions/leafTypes';
import { Place } from './controls';
import { createEditor } from './createEditor';
import { useLeaf } from './LeafContext';
import '../texts';

/** "EmplDefCC3" and "EmplDefCC3RateTable" both stand for the third cost center tree, at index 2. */
const getCostCenterIndex = (type = '') => Number.parseInt(type.slice('EmplDefCC'.length), 10) - 1;

/** Edits a condition on a cost center, alone or with all cost centers below it. */
export const CostCenterCondition = createEditor<CostCenterLeaf>(
  'CostCenterCondition',
  ({ type, type_name, cost_center, include_subtree }) => {
    const { change } = useLeaf();
    const costCenterIndex = getCostCenterIndex(type);
    // Kept until the index changes, so that a new render doesn't hand the select another provider,
    // which would lose whatever the old one holds.
    const provider = useMemo(() => new CostCenterProvider({ costCenterIndex }), [costCenterIndex]);
    return (
      <>
        <Place>
          <CostCenterSelect
            name={String(costCenterIndex)}
            ariaLabel={type_name}
            value={cost_center as Parameters<typeof CostCenterSelect>[0]['value']}
            costCenterProvider={provider}
            onChange={(costCenter) => change({ cost_center: costCenter })}
          />
        </Place>
        <Place kind="m-checkbox">
          <CheckBox
            label={localize('core.includeSubTree')}
            checked={include_subtree}
            onChange={(isIncluded) => change({ include_subtree: isIncluded })}
          />
        </Place>
      </>
    );
  },
);
