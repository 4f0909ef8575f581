/*
 * Turns a section's nested pages into a flat list of visible rows for TreeGrid and draws the
 * content of each row. The component itself keeps just the set of expanded branches; which nodes
 * are selected is asked of the caller at each rendering. Expanding a branch changes the set, from
 * which the rows are listed anew. A choice goes back to the caller, whose new answer then shows in
 * the rows.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { ExpandButton } from '../buttons/ExpandButton';
import { TreeGrid, type TreeGridRow } from '../lookups/treeGrid/TreeGrid';
import type { PageNode } from './pageNodes';
import './PageTree.css';

interface PageRow extends TreeGridRow {
  id: string;
  node: PageNode;
}

interface PageTreeProps {
  section: PageNode;
  /** The label of a first row that selects the whole section. Without it, there is no such row. */
  sectionLabel?: string;
  isMultiSelect?: boolean;
  /** Whether a node is selected; `undefined` if it can't be selected. */
  isChosen: (node: PageNode) => boolean | undefined;
  /**
   * Asked when the tree is first rendered; later answers don't expand or collapse anything.
   */
  isOpenAtFirst?: (node: PageNode) => boolean;
  onChoose: (node: PageNode) => void;
  renderChoice: (node: PageNode, label: string, isChosen: boolean) => ReactNode;
}

/** The pages of a section as a tree. Its branches can be expanded, and arrow keys move through it. */
export function PageTree({
  section,
  sectionLabel,
  isMultiSelect,
  isChosen,
  isOpenAtFirst,
  onChoose,
  renderChoice,
}: PageTreeProps) {
  // Holds row ids, which are positions, so the expanded state belongs to a place in the section
  // and not to a node.
  const [openIds, setOpenIds] = useState<ReadonlySet<string>>(
    () => new Set(isOpenAtFirst ? listOpen(section, isOpenAtFirst) : []),
  );
  const pages = useMemo(() => listRows(section, openIds), [section, openIds]);
  // The id 'all' can't clash with those of the pages, which consist of numbers and dots.
  const whole: PageRow = {
    id: 'all',
    node: section,
    name: sectionLabel ?? '',
    depth: 0,
    position: 1,
    setSize: 1,
    isExpandable: false,
    isOpen: false,
  };
  // Kept out of the memoized list, because a selection can change while the section and the
  // expanded branches stay the same.
  const rows = (sectionLabel ? [whole, ...pages] : pages).map((row) => ({
    ...row,
    isSelected: isChosen(row.node),
  }));
  const toggle = ({ id }: PageRow) =>
    setOpenIds((ids) => {
      // React ignores an update that returns the same set, so a copy is changed. Ids of branches
      // below a collapsed one remain, and these are expanded again along with it.
      const next = new Set(ids);
      // `delete` returns false if the id wasn't there, in which case the branch was collapsed and
      // is now added.
      if (!next.delete(id)) next.add(id);
      return next;
    });

  return (
    <TreeGrid
      className="c-tree-lookup-section-children"
      rows={rows}
      ariaLabel={section.label}
      isMultiSelect={isMultiSelect}
      onToggle={toggle}
      onChoose={({ node, isSelected }) => {
        // Rows that can't be selected are also reported by the grid, so they are held back here.
        if (isSelected !== undefined) onChoose(node);
      }}
      renderRow={(row) => (
        <>
          {row.isExpandable ? (
            <ExpandButton
              isExpanded={row.isOpen}
              ariaLabel={row.name}
              onToggle={() => toggle(row)}
            />
          ) : (
            row.depth + Number(hasBranches(section)) > 0 && (
              <span className="c-tree-lookup-group__gap" />
            )
          )}
          {row.isSelected !== undefined && renderChoice(row.node, row.name, row.isSelected)}
          {row.isSelected === undefined && !row.isExpandable && row.name}
          {row.isSelected === undefined && row.isExpandable && (
            <button
              type="button"
              className="c-tree-lookup-group__expand"
              onClick={() => toggle(row)}
            >
              {row.name}
            </button>
          )}
        </>
      )}
    />
  );
}

/**
 * Looks at the direct children alone. If none of them has children, no row has an expand button,
 * and the gap that lines up the labels isn't needed.
 */
const hasBranches = ({ children = [] }: PageNode) =>
  children.some((child) => child.children?.length);

/** The visible rows. Each is identified by its position, since a node's id needn't be a text. */
function listRows(
  { children = [] }: PageNode,
  openIds: ReadonlySet<string>,
  path = '',
  depth = 0,
): PageRow[] {
  return children.flatMap((node, index) => {
    // The second child of the first child gets '0.1': the recursive call receives the path '0.'
    // and appends the index 1.
    const id = `${path}${index}`;
    const isOpen = openIds.has(id);
    const row = {
      id,
      node,
      depth,
      isOpen,
      name: node.label,
      isExpandable: Boolean(node.children?.length),
      position: index + 1,
      setSize: children.length,
    };
    // A branch comes directly before its descendants, so the list is in the order of display.
    // Collapsed branches add no rows below them.
    return isOpen ? [row, ...listRows(node, openIds, `${id}.`, depth + 1)] : [row];
  });
}

function listOpen(
  { children = [] }: PageNode,
  isOpen: (node: PageNode) => boolean,
  path = '',
): string[] {
  return children.flatMap((node, index) => {
    const id = `${path}${index}`;
    // Stops at a branch that stays closed, so an open branch further down is not listed either.
    return node.children?.length && isOpen(node) ? [id, ...listOpen(node, isOpen, `${id}.`)] : [];
  });
}
