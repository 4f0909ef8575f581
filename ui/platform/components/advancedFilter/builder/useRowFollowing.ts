import { localize } from '@tovu/i18n';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { buildMessage } from '../../../core/text/messages';
import { getOperatorLabel, isOperator } from '../tree/ExpressionOperator';
import type { ExpressionTreeNode } from '../tree/ExpressionTreeNode';
import { findNodeAtPath, findPath } from '../tree/ExpressionTreeUtils';
import { focusNode } from './focusNode';
import type { FilterTreeActions, useFilterTree } from './useFilterTree';
import '../editors/texts';

type FilterTree = ReturnType<typeof useFilterTree>;

/**
 * Keeps the focus on a row that moves, although React mounts it again elsewhere. After a row is deleted, the
 * next one gets the focus. The returned messages tell screen readers what has changed.
 */
export function useRowFollowing(
  { tree, newest, actions }: FilterTree,
  rows: RefObject<HTMLElement | null>,
  /** The prefix of the element ids in the filter's text. The id of a condition or group follows. */
  summaryId: string,
) {
  const [messages, setMessages] = useState<readonly string[]>([]);
  const follow = useRef<() => void>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs after each change of the tree, once its rows are rendered.
  useEffect(() => {
    follow.current?.();
    follow.current = undefined;
  }, [tree]);

  const [followed] = useState((): FilterTreeActions => {
    const read = (id: string) => document.getElementById(summaryId + id)?.textContent ?? '';
    return {
      ...actions,
      add(groupId, kind) {
        const added = actions.add(groupId, kind);
        const [first] = added.children ?? [];
        // A new condition focuses itself. In a new group, the first condition gets the focus.
        if (first) follow.current = () => rows.current && focusNode(rows.current, first.id);
        return added;
      },
      move(id, direction) {
        follow.current = () => {
          focusRow(rows.current, id);
          setMessages([describePlace(newest.current.tree, id, read(id))]);
        };
        actions.move(id, direction);
      },
      remove(id) {
        const message = buildMessage(localize('core.conditionDeleted'), read(id));
        const next = findNext(newest.current.tree, id);
        follow.current = () => {
          focusRow(rows.current, next);
          setMessages([message]);
        };
        actions.remove(id);
      },
    };
  });
  return { messages, actions: followed };
}

function findFamily(tree: ExpressionTreeNode, id: string) {
  const path = findPath(tree, id) ?? [];
  const parent = findNodeAtPath({ treeData: tree, path: path.slice(0, -1) }) ?? tree;
  const siblings = parent.children ?? [];
  return { parent, siblings, index: siblings.findIndex((child) => child.id === id) };
}

/** The new position of a row as text: its number, the number of rows, and the operator between them. */
function describePlace(tree: ExpressionTreeNode, id: string, name: string) {
  if (tree.id === id) return buildMessage(localize('core.groupHoldsAll'), name);
  const { parent, siblings, index } = findFamily(tree, id);
  const operator = isOperator(parent.type) ? getOperatorLabel(parent.type) : parent.type;
  return buildMessage(localize('core.conditionMoved'), name, index + 1, siblings.length, operator);
}

function findNext(tree: ExpressionTreeNode, id: string) {
  const { parent, siblings, index } = findFamily(tree, id);
  return (siblings[index + 1] ?? siblings[index - 1] ?? parent).id;
}

/** Focuses the menu of a filter's row or, in an emptied group, the button that adds a condition. */
function focusRow(rows: HTMLElement | null, id: string) {
  const node = rows?.querySelector(`[data-node="${id}"]`);
  const menu = node?.querySelector<HTMLElement>(
    ':scope > .c-expr-builder__row > .c-tree__node-actions button, :scope > ul:empty + * button',
  );
  if (menu) menu.focus();
  else if (rows) focusNode(rows, id);
}
