import { cloneElement, type ReactElement } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { HierarchyNode } from './HierarchyNode';

/** Renders a node. The node's record is passed to the element as `data`. */
export type NodeTemplate = ReactElement<{ data?: HierarchyNode }>;

interface HierarchyChartNodeRendererProps {
  data: HierarchyNode;
  children: NodeTemplate;
}

/** The box of one node. */
export function HierarchyChartNodeRenderer({ data, children }: HierarchyChartNodeRendererProps) {
  const { isHasHiddenChildren } = data;
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: only for style sheets; screen readers read the state of the toggle button.
    <div
      className="c-chart-node"
      aria-expanded={isHasHiddenChildren === undefined ? undefined : !isHasHiddenChildren}
    >
      <div
        className={classNames('c-chart-node__content', !data.children?.length && 'm-no-child')}
        // biome-ignore lint/a11y/noNoninteractiveTabindex: users move through the tree by keys.
        tabIndex={0}
      >
        {cloneElement(children, { data })}
      </div>
    </div>
  );
}
