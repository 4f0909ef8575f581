import { type CostCenter, costCenterTrees } from './costCenters';
import { text } from './languages';
import { nameIt } from './readersLanguage';

export interface StoredNode extends CostCenter {
  /** `false` for closed cost centers, and for nodes that only group cost centers. */
  selectable: boolean;
  description?: string;
  children?: StoredNode[];
}

/** Creates a node that only groups cost centers, and can't be selected. */
const group = (id: number, name: string, children: (StoredNode | undefined)[]): StoredNode => ({
  id,
  name,
  display_name: name,
  selectable: false,
  children: children.filter((child) => child !== undefined),
});

/** Puts all other cost centers below the first one. */
const nest = ([first, ...children]: StoredNode[]): StoredNode[] =>
  first ? [{ ...first, children }] : [];

const inTens = (nodes: StoredNode[]) =>
  Array.from({ length: Math.ceil(nodes.length / 10) }, (_, index) =>
    nodes.slice(index * 10, index * 10 + 10),
  );

const close = (node: StoredNode) => ({
  ...node,
  selectable: false,
  description: nameIt(
    text(
      'Closed: nobody can book on it any more.',
      'Geschlossen: Hierauf kann niemand mehr buchen.',
      'Fermé : plus personne ne peut y imputer d’heures.',
    ),
  ),
});

/**
 * The top nodes of a tree of cost centers, with the nodes below them. In the tree of projects, one node has
 * two thousand children, and another turns out to have none when it is expanded.
 */
export function nestCostCenters(treeIndex: number): StoredNode[] {
  const nodes = costCenterTrees[treeIndex]?.costCenters.map(
    (costCenter): StoredNode => ({ ...costCenter, selectable: true }),
  );
  return NESTING[treeIndex]?.(nodes ?? []) ?? nodes ?? [];
}

const NESTING: ((nodes: StoredNode[]) => StoredNode[])[] = [
  (locations) => [
    group(190, nameIt(text('Europe', 'Europa', 'Europe')), [
      locations[0],
      locations[1],
      locations[2],
      locations[6],
    ]),
    group(191, nameIt(text('North America', 'Nordamerika', 'Amérique du Nord')), [
      locations[3],
      locations[4],
    ]),
    group(192, nameIt(text('Asia', 'Asien', 'Asie')), [locations[5]]),
    group(193, nameIt(text('South America', 'Südamerika', 'Amérique du Sud')), []),
  ],
  (departments) => [...nest(departments.slice(0, 4)), ...departments.slice(4)],
  (projects) => [
    ...nest(
      projects.slice(0, 2001).map((node, index) => (index % 400 === 399 ? close(node) : node)),
    ),
    ...nest([...projects.slice(2001, 2002), ...inTens(projects.slice(2002, 2302)).flatMap(nest)]),
    ...nest(projects.slice(2302, 2303)),
    group(
      19_000,
      nameIt(text('Closed projects', 'Geschlossene Projekte', 'Projets fermés')),
      projects.slice(2303).map(close),
    ),
  ],
];

export const listNodes = (nodes: StoredNode[]): StoredNode[] =>
  nodes.flatMap((node) => [node, ...listNodes(node.children ?? [])]);

/** A cost center in a tree, as the service sends it, with or without its children. */
export const toAnswer = (
  { children, ...node }: StoredNode,
  level: number,
  isWhole: boolean,
): object => ({
  ...node,
  level,
  hasChildren: children !== undefined,
  ...(isWhole && { children: children?.map((child) => toAnswer(child, level + 1, true)) }),
});
