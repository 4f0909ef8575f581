/*
 * Draws the filter's tree recursively: a group becomes an operator menu, a list of its children
 * and a menu for adding more, and a condition becomes a `ConditionRow`. Nothing here holds state.
 * Each menu item calls one of the shared `actions` with the node's id, and the changed tree then
 * arrives as new `node` props. The `data-node` attributes and the order of the elements also serve
 * the code that moves the focus.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { Button } from '../../buttons/Button';
import { ActionsPopover } from '../../popovers/menus/ActionsPopover';
import {
  getAvailableOperators,
  getOperatorLabel,
  isOperator,
  OPERATOR_TRACKING_IDS,
} from '../tree/ExpressionOperator';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import { useBuilder } from './BuilderContext';
import { ConditionRow } from './ConditionRow';
import '../editors/texts';

interface TreeNodeProps {
  node: ExpressionTreeNode;
  isRoot?: boolean;
  /**
   * Set for direct children of the root only, where it disables "Move down". The last row of a
   * nested group keeps that item enabled.
   */
  isLastOfRoot?: boolean;
  /** Whether this is the filter's only condition, which has no operator and can't move. */
  isReduced?: boolean;
}

/**
 * Children are drawn through the memoized `TreeNodeRenderer`, so a subtree whose node object and
 * flags are unchanged is skipped. A change must therefore replace the node and its ancestors
 * instead of mutating them, or the rows stay as they were.
 */
function NodeView({
  node,
  isRoot = false,
  isLastOfRoot = false,
  isReduced = false,
}: TreeNodeProps) {
  // Reading the context here bypasses `memo`: a new settings object renders every row again, so
  // its identity matters for the speed of large filters.
  const { showErrors } = useBuilder();
  const { id, children } = node;
  const className = classNames('c-tree__node', children ? 'c-tree__node-group' : 'm-leaf', {
    'm-root': isRoot,
    'm-error': showErrors && node.hasError,
    'c-expr-builder__mini': isRoot && isReduced,
  });
  // The presence of `children` decides, not their number. A group that has lost all its rows has
  // an empty array and is still drawn as a group, with its add menu.
  if (!children) {
    return (
      <div className={className} data-node={id}>
        <div className="c-expr-builder__row">
          <ConditionRow leaf={node} />
          {!isReduced && <NodeActions id={id} isLastOfRoot={isLastOfRoot} />}
        </div>
      </div>
    );
  }
  // `focusRow` finds its targets by this structure: the row's menu inside the first element, and
  // the add menu as the element right after an empty `ul`. An element between the list and
  // `AddMenu` would break the focus after the last row of a group is deleted.
  return (
    <div className={className} data-node={id}>
      {!(isRoot && isReduced) && (
        <div className="c-expr-builder__row">
          <ExpressionGroup group={node} />
          {!isRoot && <NodeActions id={id} isLastOfRoot={isLastOfRoot} />}
        </div>
      )}
      <ul aria-label={isOperator(node.type) ? getOperatorLabel(node.type) : node.type}>
        {children.map((child, index) => (
          <li key={child.id}>
            <TreeNodeRenderer
              node={child}
              isLastOfRoot={isRoot && index === children.length - 1}
              isReduced={isReduced}
            />
          </li>
        ))}
      </ul>
      <AddMenu group={node} />
    </div>
  );
}
NodeView.displayName = 'TreeNodeRenderer';

/** Renders a condition of the filter, or a group with all its conditions. */
export const TreeNodeRenderer = memo(NodeView);

/** The menu in which the user selects the operator between a group's conditions. */
function ExpressionGroup({ group }: { group: ExpressionTreeNode }) {
  // The number of children goes into `getAvailableOperators`, which tells which operators are
  // disabled. Picking one goes through `setOperator`, which also keeps the operator visible if the
  // group has a single condition.
  const { actions, showErrors, operators } = useBuilder();
  const { id, type, hasError, children = [] } = group;
  return (
    <div className={classNames('c-expr-builder__group', showErrors && hasError && 'm-error')}>
      <ActionsPopover
        label={isOperator(type) ? getOperatorLabel(type) : type}
        buttonClasses="c-expr-builder__operator"
        iconClasses="icon-field-dpd"
        ignorePaddingsMode="LEFT"
        isCapitalizeItems={false}
      >
        {getAvailableOperators(children.length, operators).map(({ value, isDisabled }) => (
          <Button
            key={value}
            noPresetStyles
            label={getOperatorLabel(value)}
            buttonClasses={value === type ? 'selected' : ''}
            disabled={isDisabled}
            trackingId={OPERATOR_TRACKING_IDS.OPERATOR_CHANGE}
            onClick={() => actions.setOperator(id, value)}
          />
        ))}
      </ActionsPopover>
    </div>
  );
}

/** The menu that moves or deletes a condition or group of the filter. */
function NodeActions({ id, isLastOfRoot }: { id: string; isLastOfRoot: boolean }) {
  // The label joins two elements by id: one for the word that all these menus share, and one for
  // the text of this row. With the prefix "f-" and the id "7", it refers to "f-actions f-7".
  const { actions, summaryId } = useBuilder();
  return (
    <ActionsPopover
      ariaLabelledBy={`${summaryId}actions ${summaryId}${id}`}
      iconName="icon-more-actions"
      dropdownClasses="c-tree__node-actions"
    >
      <Button
        noPresetStyles
        label={localize('actions.moveUp')}
        onClick={() => actions.move(id, 'UP')}
      />
      <Button
        noPresetStyles
        label={localize('actions.moveDown')}
        disabled={isLastOfRoot}
        onClick={() => actions.move(id, 'DOWN')}
      />
      <Button
        noPresetStyles
        label={localize('actions.delete')}
        onClick={() => actions.remove(id)}
      />
    </ActionsPopover>
  );
}

/**
 * A `NOT` group takes one child, so its menu is disabled until that child is gone. Adding an
 * operator creates an `AND` group that already contains one new condition.
 */
function AddMenu({ group: { id, type, children = [] } }: { group: ExpressionTreeNode }) {
  const { actions } = useBuilder();
  return (
    <div className="c-tree__node c-after-group-node">
      <ActionsPopover
        label={localize('actions.add')}
        iconClasses="icon-field-dpd"
        ignorePaddingsMode="LEFT"
        disabled={type === 'NOT' && children.length > 0}
      >
        <Button
          noPresetStyles
          label={localize('core.condition')}
          trackingId={OPERATOR_TRACKING_IDS.ADD_CONDITION}
          onClick={() => actions.add(id, 'condition')}
        />
        <Button
          noPresetStyles
          label={localize('core.operator')}
          trackingId={OPERATOR_TRACKING_IDS.ADD_OPERATOR}
          onClick={() => actions.add(id, 'operator')}
        />
      </ActionsPopover>
    </div>
  );
}
