import { localize } from '@tovu/i18n';
import { type HTMLAttributes, type MouseEvent, memo, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { useLeaving } from '../../core/react/hooks/useLeaving';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import { getHierarchyListLayout, type HierarchyColumns } from './getHierarchyListLayout';
import { HierarchyChartNodeRenderer, type NodeTemplate } from './HierarchyChartNodeRenderer';
import type { HierarchyNode } from './HierarchyNode';
import { toggleHierarchyNode } from './toggleHierarchyNode';
import './HierarchyChart.css';
import './texts';

interface BranchSettings extends HierarchyColumns {
  /** Renders the nodes: all of them, or all except the root if there is a `rootNode`. */
  childNode: NodeTemplate;
  /** The number of levels that are rendered, including the root. */
  depth?: number;
  /** Whether a node's children are laid out in columns if they have no children themselves. */
  isGroupLeafNodes?: boolean;
}

interface HierarchyChartProps extends BranchSettings {
  /** The root. Expanding and collapsing changes the records below it, which thus keep their state. */
  data: HierarchyNode;
  /** Renders the root. By default, `childNode` does. */
  rootNode?: NodeTemplate;
}

/** A tree whose branches can be collapsed. The elements `childNode` and `rootNode` render its nodes. */
export const HierarchyChart = memo(function HierarchyChart({
  data,
  rootNode,
  ...settings
}: HierarchyChartProps) {
  const [tree, setTree] = useFollowedValue(data);
  const surface = useBackgroundModifiers();

  const toggle = ({ target }: MouseEvent) => {
    const id = target instanceof Element && target.getAttribute('data-node-id');
    const nodeId = Number.parseInt(id || '', 10);
    if (nodeId) setTree(toggleHierarchyNode(nodeId, { ...tree }));
  };

  return (
    <div className={classNames('c-hierarchy-chart', surface)}>
      {/* biome-ignore lint/a11y: the list is a tree, and its buttons' clicks are handled here. */}
      <ul role="tree" onClick={toggle}>
        <Branch node={tree} level={1} template={rootNode ?? settings.childNode} {...settings} />
      </ul>
    </div>
  );
});

interface BranchProps extends BranchSettings {
  node: HierarchyNode;
  level: number;
  template: NodeTemplate;
}

/** A node with all its descendants. */
function Branch({ node, level, template, ...settings }: BranchProps) {
  const { childNode, depth = Number.POSITIVE_INFINITY, isGroupLeafNodes = false } = settings;
  const { id, children = [], isHasHiddenChildren } = node;
  const isRoot = level === 1;
  const { style, classes } = getHierarchyListLayout(
    level + 1,
    children,
    isGroupLeafNodes,
    depth,
    settings,
  );
  return (
    // biome-ignore lint/a11y/useFocusableInteractive: the box of the node takes the focus.
    <li
      role="treeitem"
      aria-level={level}
      className={classNames(isRoot && 'c-hierarchy-chart__root', 'c-hierarchy-chart__node')}
    >
      <HierarchyChartNodeRenderer data={node}>{template}</HierarchyChartNodeRenderer>
      {children.length > 0 && (isRoot || level < depth) && (
        <HierarchyChartToggleButton
          childCount={children.length}
          nodeId={id}
          isHasHiddenChildren={isHasHiddenChildren}
        />
      )}
      <SlidingChildren isShown={!isHasHiddenChildren}>
        {children.length > 0 && level < depth && (
          // biome-ignore lint/a11y/useSemanticElements: HTML has no element for a group of tree items.
          <ul
            role="group"
            className={classNames(classes)}
            style={{ ...style, '--hierarchy-columns': style.columnCount }}
          >
            {children.map((child) => (
              <Branch
                key={child.id}
                node={child}
                level={level + 1}
                template={childNode}
                {...settings}
              />
            ))}
          </ul>
        )}
      </SlidingChildren>
    </li>
  );
}

/** How long a node's children slide in or out, in ms. The style sheet has the same time. */
const DURATION = 300;

/** Slides the children in when they are shown, and out before they unmount. */
function SlidingChildren({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const wasShown = useLeaving(isShown, DURATION);
  if (!isShown && !wasShown) return null;
  return (
    <div
      className={classNames(
        'a-slide-transition',
        wasShown === false && 'a-slide-transition-enter',
        wasShown && 'a-slide-transition-exit',
        isShown ? 'm-show-children' : 'm-hide-children',
      )}
    >
      {children}
    </div>
  );
}

interface HierarchyChartToggleButtonProps {
  childCount: number;
  nodeId: number;
  isHasHiddenChildren?: boolean;
}

/** Shows how many children a node has. All elements have the node's id, for the chart's click handler. */
function HierarchyChartToggleButton({
  childCount,
  nodeId,
  isHasHiddenChildren = false,
}: HierarchyChartToggleButtonProps) {
  const named: HTMLAttributes<HTMLElement> & { 'data-node-id': number } = {
    'data-node-id': nodeId,
  };
  return (
    <Button
      noPresetStyles
      buttonClasses="c-toggle-child__button"
      ariaLabel={localize('core.countDirectlyBelow', { count: childCount })}
      attrs={{ ...named, 'aria-expanded': !isHasHiddenChildren }}
    >
      <Icon icon="icon-hide" className={isHasHiddenChildren ? 'hide' : 'show'} attrs={named} />
      <span {...named}>{childCount}</span>
    </Button>
  );
}
