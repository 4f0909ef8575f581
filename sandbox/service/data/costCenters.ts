import { notFound } from '../refusals';
import { type Text, text } from './languages';
import { nameIt } from './readersLanguage';

/** The names of a cost center are in the language of the user who requests them. */
export interface CostCenter {
  id: number;
  readonly name: string;
  readonly display_name: string;
}

const everywhere = (name: string) => text(name, name, name);

const LOCATIONS = ['Hamburg', 'Århus', 'Lyon', 'Newark', 'Oakland', 'Pune', 'Saint-Étienne'];
const DEPARTMENTS = [
  text('Logistics', 'Logistik', 'Logistique'),
  text('Inbound', 'Annahme', 'Réception'),
  text('Outbound', 'Versand', 'Expédition'),
  text('Returns', 'Retouren', 'Retours'),
  text('Maintenance', 'Wartung', 'Maintenance'),
  text('Finance', 'Finanzen', 'Finances'),
  text('Commercial', 'Einkauf', 'Achats & ventes'),
];
const CARGO = [
  text('Harbor', 'Hafen', 'port'),
  text('Turbine', 'Turbinen', 'turbine'),
  text('Rail', 'Gleis', 'voie'),
  text('Bridge', 'Brücken', 'pont'),
  text('Tunnel', 'Tunnel', 'tunnel'),
  text('Reactor', 'Reaktor', 'réacteur'),
  text('Ferry', 'Fähr', 'ferry'),
  text('Silo', 'Silo', 'silo'),
];
const WORK = [
  text('retrofit', 'umbau', 'Rénovation'),
  text('lift', 'ausbau', 'Levage'),
  text('survey', 'vermessung', 'Relevé'),
  text('overhaul', 'revision', 'Révision'),
  text('relocation', 'verlegung', 'Transfert'),
  text('inspection', 'prüfung', 'Inspection'),
  text('assembly', 'montage', 'Montage'),
];

const projects = Array.from({ length: 3200 }, (_, index) => {
  const number = `P-${String(index + 1).padStart(4, '0')}`;
  const cargo = CARGO[index % CARGO.length] ?? everywhere('');
  const work = WORK[index % WORK.length] ?? everywhere('');
  return text(
    `${number} ${cargo.en} ${work.en}`,
    `${number} ${cargo.de}${work.de}`,
    `${number} ${work.fr} ${cargo.fr}`,
  );
});

/** The departments that reports, filters, timesheets and the assistant share. */
export const departments = toCostCenters(200, DEPARTMENTS);

/** The company's trees of cost centers, by index. One has thousands of entries, another one has none. */
export const costCenterTrees = [
  createTree(text('Location', 'Standort', 'Site'), toCostCenters(100, LOCATIONS.map(everywhere))),
  createTree(text('Department', 'Abteilung', 'Service'), departments),
  createTree(text('Project', 'Projekt', 'Projet'), toCostCenters(10_000, projects)),
  createTree(
    text('Legal entity', 'Gesellschaft', 'Entité juridique'),
    toCostCenters(300, [everywhere('Halden & Voss Holding')]),
  ),
  createTree(text('Grant', 'Förderung', 'Subvention'), []),
];

export function getTree(index: unknown) {
  const tree = costCenterTrees[Number(index)];
  if (!tree) throw notFound(`The cost center tree ${index}`);
  return tree;
}

function createTree(names: Text, costCenters: CostCenter[]) {
  return {
    get name() {
      return nameIt(names);
    },
    costCenters,
  };
}

function toCostCenters(firstId: number, allNames: Text[]): CostCenter[] {
  return allNames.map((names, index) => ({
    id: firstId + index,
    get name() {
      return nameIt(names);
    },
    get display_name() {
      return nameIt(names);
    },
  }));
}

export interface CostCenterList {
  id: number;
  name: string;
  /** The tree to which the list's cost centers belong. */
  tree_index: number;
  costCenterIds: number[];
  /** Whether the list of cost centers belongs to the company, so that users can't change it. */
  isFixed?: boolean;
}

/** A usual list of cost centers, an empty one, and one that can't be changed. */
export function createCostCenterLists() {
  const lists: CostCenterList[] = [
    { id: 1, name: 'Warehouse floor', tree_index: 1, costCenterIds: [201, 202, 203] },
    { id: 2, name: 'Next year', tree_index: 2, costCenterIds: [] },
    { id: 3, name: 'Audited', tree_index: 2, costCenterIds: [10_000, 10_007], isFixed: true },
  ];
  return new Map(lists.map((list) => [list.id, list]));
}
