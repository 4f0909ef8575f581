import type { PageNode } from './pageNodes';

type Plan = { [label: string]: Plan | number };

/** Builds nodes from a plan, in which a number stands for that many pages with the same name. */
export function buildPages(plan: Plan, parent?: PageNode): PageNode[] {
  return Object.entries(plan).flatMap(([label, below]): PageNode[] => {
    if (typeof below === 'number') {
      return Array.from({ length: below }, (_, index) => {
        const name = below === 1 ? label : `${label} ${index + 1}`;
        return { id: name, label: name, isItem: true, parent };
      });
    }
    const node: PageNode = { id: label, label, parent };
    node.children = buildPages(below, node);
    return [node];
  });
}
