/*
 * Supplies the editors for the cost center selectors, in a table keyed by the names that
 * `costCentersRows` gives as `editor`. The list editor turns the stored text into one entry for
 * each tree, and a choice in one of them writes the text for all trees anew. It keeps no state of
 * its own.
 */
import { CostCenterListSelect } from '../../../../app/common/popups/costCenters/lists/CostCenterListSelect';
import { LayoutColumns } from '../../../../components/layout/LayoutColumns';
import { createOptionsEditor } from '../../editors/createOptionsEditor';
import type { Editors } from '../../editors/editorChunks';
import { readFlag, readText } from '../../parameterValues';
import type { SelectorProps } from '../../SelectorProps';
import { CostCenterSelector } from './CostCenterSelector';
import { listTrees, readLists, writeLists } from './costCenterLists';

/** Selects one of the saved lists of cost centers for each tree. */
function CostCenterListsSelector({ options, parameters, onChange }: SelectorProps) {
  const trees = listTrees(options.cost_center_trees, readLists(parameters.costCenters));
  const permissions = {
    canView: readFlag(options.can_view),
    canAdd: readFlag(options.can_add),
    canEdit: readFlag(options.can_edit),
  };
  return (
    <LayoutColumns layout={1} isForm noPadding>
      {trees.map((tree) => (
        <CostCenterListSelect
          key={tree.index}
          {...tree}
          permissions={permissions}
          onChange={({ listId }) => {
            // The text is rebuilt from all trees, not patched: with `CC1_5,CC2_7`, choosing list 9
            // for tree 1 gives `CC2_7,CC1_9`. If the choice is emptied, its id becomes empty text
            // and `writeLists` drops that tree.
            const others = trees.filter(({ index }) => index !== tree.index);
            const chosen = { index: tree.index, listId: readText(listId) };
            onChange({ costCenters: writeLists([...others, chosen]) });
          }}
        />
      ))}
    </LayoutColumns>
  );
}

const AdditionalCostTreeSelector = createOptionsEditor('AdditionalCostTreeSelector', {
  parameter: 'AdditionalCostTreeIndex',
  list: 'items',
  valueField: 'id',
  labelField: 'label',
  allowEmpty: true,
});

export const costCentersEditors: Editors = {
  CostCenterListsSelector,
  CostCenterSelector,
  AdditionalCostTreeSelector,
};
