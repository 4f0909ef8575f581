import { cloneElement, type ReactElement } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { HierarchyNode } from './HierarchyNode';

/** Draws a node; it gets the node's record as its `data`. */
export type NodeTemplate = ReactElement<{ data?: HierarchyNode }>;

interface HierarchyChartNodeRendererProps {
  data: HierarchyNode;
  children: NodeTemplate;
}

/** The box of one node. */
export function HierarchyChartNodeRenderer({ data, children }: HierarchyChartNodeRendererProps) {
  const { isHasHiddenChildren } = data;
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: for the owner's style sheets; the button beside it says it.
    <div
      className="c-chart-node"
      aria-expanded={isHasHiddenChildren === undefined ? undefined : !isHasHiddenChildren}
    >
      <div
        className={classNames('c-chart-node__content', !data.children?.length && 'm-no-child')}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: one walks through the tree by key.
        tabIndex={0}
      >
        {cloneElement(children, { data })}
      </div>
    </div>
  );
}
