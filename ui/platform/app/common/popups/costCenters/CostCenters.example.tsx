/*
 * Shows the cost center controls with sample settings, one exported component for each variant.
 * Small stateful wrappers hold the chosen value and pass it back to the control, as a real form
 * would. The tree names are matched to the trees by their position in one shared array.
 */
import { useState } from 'react';
import { CostCenterSelect } from '../../../../components/costCenters/CostCenterSelect';
import type { CostCenter } from '../../../../components/costCenters/costCenters';
import { CostCenterProvider } from '../../../../services/costCenters/CostCenterProvider';
import { CostCenterListSelect } from './lists/CostCenterListSelect';
import {
  COST_CENTER_LIMIT_TYPE,
  type CostCenterLimit,
  LimitCostCenter,
} from './lists/LimitCostCenter';

/**
 * The position is the tree's index: "Department" is at 1, which is why `Limit` below pairs
 * `ccIndex` 1 with that label. Reordering the names would put them on other trees.
 */
const TREES = ['Location', 'Department', 'Project', 'Legal entity', 'Grant'];
const grid = {
  display: 'grid',
  gridTemplateColumns: 'repeat(auto-fill, minmax(240px, 1fr))',
  gap: 20,
} as const;

function Field({ index, isMultiSelect }: { index: number; isMultiSelect?: boolean }) {
  const [value, setValue] = useState<CostCenter | null>(null);
  return (
    <CostCenterSelect
      label={TREES[index]}
      value={value}
      onChange={setValue}
      costCenterProvider={new CostCenterProvider({ costCenterIndex: index })}
      isMultiSelect={isMultiSelect}
      isCostCenterSubtreeSelection={isMultiSelect}
    />
  );
}

export const One = () => (
  <div style={grid}>
    {TREES.map((name, index) => (
      <Field key={name} index={index} />
    ))}
  </div>
);

/**
 * The one flag also turns on the selection of subtrees, because `Field` passes it on to both
 * props.
 */
export const Several = () => (
  <div style={grid}>
    {TREES.map((name, index) => (
      <Field key={name} index={index} isMultiSelect />
    ))}
  </div>
);

/**
 * `first` is just the initial list id. Later choices live in the state, which becomes `undefined`
 * when no list is selected.
 */
function SavedList({ index, first }: { index: number; first?: number }) {
  const [listId, setListId] = useState<number | string | undefined>(first);
  return (
    <CostCenterListSelect
      index={index}
      displayName={TREES[index]}
      listId={listId}
      permissions={{ canView: true, canAdd: true, canEdit: true }}
      onChange={(choice) => setListId(choice.listId)}
    />
  );
}

export const SavedLists = () => (
  <div style={grid}>
    <SavedList index={1} first={1} />
    <SavedList index={2} />
  </div>
);

export function Limit() {
  // The whole limit is kept as one object and spread back into the control, so type and data
  // change together.
  const [limit, setLimit] = useState<CostCenterLimit>({
    type: COST_CENTER_LIMIT_TYPE.ROOT,
    ccData: {},
  });
  return (
    <div style={grid}>
      <LimitCostCenter {...limit} ccIndex={1} ccLabel="Department" canView onChange={setLimit} />
    </div>
  );
}
