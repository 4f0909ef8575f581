/*
 * Shows a stored filter as working editors with its text below. The stored form is converted to a
 * tree once, and `useFilterTree` holds the tree from then on; editors and text both read that
 * tree, so an edit shows up in both.
 */
import { useId, useMemo, useState } from 'react';
import { BuilderContext } from './builder/BuilderContext';
import { TreeNodeRenderer } from './builder/TreeNodeRenderer';
import { useFilterTree } from './builder/useFilterTree';
import { conditionMap } from './conditions/conditionMap';
import { InlineAdvancedFilter } from './InlineAdvancedFilter';
import type { StoredFilter } from './tree/ExpressionTreeNode';
import { transformTreeData } from './tree/ExpressionTreeTransformer';

/** The editors of all conditions of a filter, followed by the filter as text. */
export function Editors({
  value,
  showErrors = false,
}: {
  value: StoredFilter;
  showErrors?: boolean;
}) {
  // Kept in state for a stable identity. A new object per render would defeat the `useMemo` below.
  const [defaultCondition] = useState({ type: '' });
  // Converted on the first render only, so a later change of the `value` prop doesn't reach
  // `first`.
  const [first] = useState(() => transformTreeData(value));
  const { tree, actions } = useFilterTree({ value: first, conditionMap, defaultCondition });
  const summaryId = useId();
  const builder = useMemo(
    () => ({ actions, showErrors, conditionMap, defaultCondition, summaryId }),
    [actions, showErrors, defaultCondition, summaryId],
  );
  return (
    <div className="c-expr-builder">
      <BuilderContext value={builder}>
        <TreeNodeRenderer node={tree} isRoot />
      </BuilderContext>
      <br />
      <InlineAdvancedFilter
        value={tree}
        conditionMap={conditionMap}
        showErrors={showErrors}
        idPrefix={summaryId}
      />
    </div>
  );
}
