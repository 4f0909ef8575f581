import { useState } from 'react';
import { CostCenterSelect } from '../../../../components/selection/CostCenterSelect';
import type { CostCenter } from '../../../../components/selection/costCenters';
import { CostCenterProvider } from '../../../../services/costCenters/CostCenterProvider';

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

export const Several = () => (
  <div style={grid}>
    {TREES.map((name, index) => (
      <Field key={name} index={index} isMultiSelect />
    ))}
  </div>
);
