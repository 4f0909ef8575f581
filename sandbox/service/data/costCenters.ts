import { notFound } from '../refusals';

export interface CostCenter {
  id: number;
  name: string;
  display_name: string;
}

const LOCATIONS = ['Hamburg', 'Århus', 'Lyon', 'Newark', 'Oakland', 'Pune', 'Saint-Étienne'];
const DEPARTMENTS = [
  'Logistics',
  'Inbound',
  'Outbound',
  'Returns',
  'Maintenance',
  'Finance',
  'Commercial',
];
const CARGO = ['Harbor', 'Turbine', 'Rail', 'Bridge', 'Tunnel', 'Reactor', 'Ferry', 'Silo'];
const WORK = ['retrofit', 'lift', 'survey', 'overhaul', 'relocation', 'inspection', 'assembly'];

const projects = Array.from(
  { length: 3200 },
  (_, index) =>
    `P-${String(index + 1).padStart(4, '0')} ${CARGO[index % CARGO.length]} ${WORK[index % WORK.length]}`,
);

/** Where people work, whatever asks for it: reports, filters, the assistant and their timesheets. */
export const departments = toCostCenters(200, DEPARTMENTS);

/** The company's trees of cost centers, by their index: several, thousands, one and none. */
export const costCenterTrees = [
  { name: 'Location', costCenters: toCostCenters(100, LOCATIONS) },
  { name: 'Department', costCenters: departments },
  { name: 'Project', costCenters: toCostCenters(10_000, projects) },
  { name: 'Legal entity', costCenters: toCostCenters(300, ['Halden & Voss Holding']) },
  { name: 'Grant', costCenters: [] },
];

export function getTree(index: unknown) {
  const tree = costCenterTrees[Number(index)];
  if (!tree) throw notFound(`The cost center tree ${index}`);
  return tree;
}

function toCostCenters(firstId: number, names: string[]): CostCenter[] {
  return names.map((name, index) => ({ id: firstId + index, name, display_name: name }));
}

export interface CostCenterList {
  id: number;
  name: string;
  /** The tree that they are of. */
  tree_index: number;
  costCenterIds: number[];
  /** It is the company's, and nobody can change it. */
  isFixed?: boolean;
}

/** One with some, one that nobody has filled yet, and one that can't be changed. */
export function createCostCenterLists() {
  const lists: CostCenterList[] = [
    { id: 1, name: 'Warehouse floor', tree_index: 1, costCenterIds: [201, 202, 203] },
    { id: 2, name: 'Next year', tree_index: 2, costCenterIds: [] },
    { id: 3, name: 'Audited', tree_index: 2, costCenterIds: [10_000, 10_007], isFixed: true },
  ];
  return new Map(lists.map((list) => [list.id, list]));
}
