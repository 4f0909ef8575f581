/*
 * Asks for cost centers in two steps: first a tree, then cost centers found in it. Both fields
 * share one choice, so picking another tree replaces all of it and empties the cost centers, while
 * picking cost centers keeps the tree that is current at that moment. The answer holds just the
 * ids, not the tree.
 */
import type { CostCenter } from '../../../../components/costCenters/costCenters';
import type { CostCentersPrompt } from '../../../../orvantis/contract/promptRecords';
import { CostCentersOfTree, joinIds, TreeSelect } from './CostCentersOfTree';
import type { PromptInput } from './PromptInput';

interface Chosen {
  tree: string;
  costCenters: readonly CostCenter[];
}

export const CostCentersByTreePrompt: PromptInput<CostCentersPrompt, Chosen> = {
  // Without options the tree is '', which disables the cost center field.
  getFirstChoice: ({ settings }) => ({
    tree: String(settings.options[0]?.value ?? ''),
    costCenters: [],
  }),
  getAnswer: ({ costCenters }) => joinIds(costCenters),
  rules: { required: true },
  render: ({ prompt: { name, settings }, choice, isError, onChange }) => (
    <>
      <TreeSelect
        name={name}
        isError={isError}
        trees={settings.options}
        tree={choice.tree}
        onChange={(tree) => onChange(() => ({ tree, costCenters: [] }))}
      />
      <CostCentersOfTree
        {...choice}
        name={name}
        isError={isError}
        onChange={(costCenters) => onChange((now) => ({ ...now, costCenters }))}
      />
    </>
  ),
};
