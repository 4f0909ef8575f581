/*
 * Provides the two fields for cost centers of a tree, and the conversion of the selected ones to
 * text. The parent holds both the tree and the cost centers, and the fields only report changes to
 * it. After a failed submission one field at a time shows the error: the tree while it is empty,
 * or the cost centers once there is a tree but no selection.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { CostCenterMultiSelectLookup } from '../../../../components/costCenters/CostCenterMultiSelectLookup';
import type { CostCenter } from '../../../../components/costCenters/costCenters';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import type { PromptOption } from '../../../../orvantis/contract/promptRecords';
import { CostCenterProvider } from '../../../../services/costCenters/CostCenterProvider';
import '../texts';

interface TreeSelectProps {
  name: string;
  trees: readonly PromptOption[];
  tree: string;
  isError: boolean;
  onChange: (tree: string) => void;
}

export const TreeSelect = ({ name, trees, tree, isError, onChange }: TreeSelectProps) => (
  <SelectUnified
    name={`${name}-tree`}
    label={localize('core.costCenterTree')}
    options={trees}
    value={tree}
    required
    error={isError && !tree}
    onChange={onChange}
  />
);

interface CostCentersOfTreeProps {
  name: string;
  tree: string;
  costCenters: readonly CostCenter[];
  isError: boolean;
  onChange: (costCenters: readonly CostCenter[]) => void;
}

/** A field that finds cost centers in the selected tree. */
export function CostCentersOfTree({
  name,
  tree,
  costCenters,
  isError,
  onChange,
}: CostCentersOfTreeProps) {
  // Renderings with the same tree share one provider. Another tree gets a new one, and the key
  // below then also replaces the field, so nothing it held for the previous tree remains.
  const provider = useMemo(() => new CostCenterProvider({ costCenterIndex: tree }), [tree]);
  return (
    <CostCenterMultiSelectLookup
      key={tree}
      name={name}
      label={localize('reports.costCenters')}
      costCenterProvider={provider}
      value={costCenters.flatMap(({ id }) => id ?? [])}
      listOptions={costCenters}
      isDisabled={!tree}
      isRequired
      isError={isError && Boolean(tree) && !costCenters.length}
      onChange={({ options }) => onChange(options)}
    />
  );
}

/**
 * Ids 12 and 15 become '12,15', and an empty selection becomes ''.
 */
export const joinIds = (costCenters: readonly CostCenter[]) =>
  costCenters.map(({ id }) => id).join(',');
