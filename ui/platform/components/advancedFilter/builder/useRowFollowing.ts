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
 * A row that moves is drawn anew elsewhere. The focus follows it there, or goes on to the next row when it
 * is deleted; and those who can't see the rows hear where it stands now.
 */
export function useRowFollowing(
  { tree, newest, actions }: FilterTree,
  rows: RefObject<HTMLElement | null>,
  /** Before the id of a node, it names the element that tells of it. */
  summaryId: string,
) {
  const [messages, setMessages] = useState<readonly string[]>([]);
  const follow = useRef<() => void>(undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each change, once all is drawn.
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
        // What is asked of a new condition takes the focus by itself.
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

/** Its number, how many there are, and what joins them. */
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

/** To the menu of the row, where it has one; in an emptied group, to what fills it again. */
function focusRow(rows: HTMLElement | null, id: string) {
  const node = rows?.querySelector(`[data-node="${id}"]`);
  const menu = node?.querySelector<HTMLElement>(
    ':scope > .c-expr-builder__row > .c-tree__node-actions button, :scope > ul:empty + * button',
  );
  if (menu) menu.focus();
  else if (rows) focusNode(rows, id);
}
