/*
 * Shows the hierarchy chart with trees of invented people, which one helper builds from names and
 * jobs. The records live at module level and go to the chart as `data`; the chart then clones
 * `PersonNode` for each of them. Folding changes the records below the root in place, so a branch
 * folded in one example is still folded when another one mounts with the same tree.
 */
import { UserPicture } from '../people/UserPicture';
import { HierarchyChart } from './HierarchyChart';
import type { HierarchyNode } from './HierarchyNode';

interface Person extends HierarchyNode {
  first: string;
  last: string;
  job: string;
  children?: Person[];
}

/**
 * Shared by all trees, so no id repeats. Counting starts at 1 because the chart's click handler
 * ignores an id of 0.
 */
let lastId = 0;
/**
 * Arguments are evaluated before the call, so children get lower ids than their parent: in the
 * first company, the root comes last, with id 9.
 */
const person = (name: string, job: string, ...children: Person[]): Person => {
  const [first = '', last = ''] = name.split('_');
  lastId += 1;
  // Without children, the spread value is 0, which adds nothing, so a leaf has no `children`
  // field.
  return { id: lastId, first, last, job, ...(children.length && { children }) };
};

const createCompany = () =>
  person(
    'Ioana_Pătrașcu',
    'Managing director',
    person(
      'Amélie_Novák',
      'Head of warehouses',
      person('Bram_Ødegård', 'Shift lead, Århus'),
      person(
        'Lía_Quintero',
        'Shift lead, Gothenburg and the smaller depots along the western coast',
        person('Deniz_Şahin', 'Driver'),
        person('Łukasz_Żak', 'Driver'),
      ),
    ),
    person('Jürgen_Weiß', 'Head of people', person('Chloë_O’Neill', 'Payroll')),
    person('Íris_Gonçalves', 'Legal'),
  );

/**
 * The early shift has 5 + 2 = 7 leaves, which makes three columns on a large screen. React shows
 * the tags in one of the names as plain text.
 */
const createTeams = () =>
  person(
    'Amélie_Novák',
    'Head of warehouses',
    person(
      'Bram_Ødegård',
      'Early shift',
      ...['Deniz_Şahin', 'Łukasz_Żak', 'Jürgen_Weiß', 'Chloë_O’Neill', 'Íris_Gonçalves'].map(
        (name) => person(name, 'Picker'),
      ),
      person('Mia_<b>Berg</b>', 'Driver'),
      person('Noé_Lefèvre', 'Driver'),
    ),
    person('Lía_Quintero', 'Late shift', person('Ana_Silva', 'Picker')),
  );

/**
 * `data` is optional because the element is created without it, and the chart adds it when
 * cloning. The cast holds as long as the trees come from `person`.
 */
function PersonNode({ data }: { data?: HierarchyNode }) {
  const { id, first, last, job } = data as Person;
  return (
    <div style={{ display: 'flex', gap: 8, alignItems: 'center' }}>
      <UserPicture accountId={id} first_name={first} last_name={last} size="small" />
      <div style={{ minWidth: 0 }}>
        <strong>
          {first} {last}
        </strong>
        <div>{job}</div>
      </div>
    </div>
  );
}

const COMPANY = createCompany();
/**
 * Needs records of its own, since the marks set below would otherwise fold the other company too.
 */
const FOLDED = createCompany();
for (const child of FOLDED.children ?? []) child.isHasHiddenChildren = true;
const TEAMS = createTeams();

export const Company = () => <HierarchyChart data={COMPANY} childNode={<PersonNode />} />;

export const PartlyFolded = () => <HierarchyChart data={FOLDED} childNode={<PersonNode />} />;

export const LeavesInColumns = () => (
  <HierarchyChart data={TEAMS} childNode={<PersonNode />} isGroupLeafNodes />
);

/**
 * Level 2 equals `depth`, so its nodes count as leaves even if they have children, and get no
 * toggle buttons.
 */
export const TwoLevels = () => (
  <HierarchyChart
    data={COMPANY}
    rootNode={<strong>Worvio</strong>}
    childNode={<PersonNode />}
    depth={2}
    isGroupLeafNodes
  />
);

/**
 * Builds the chain from the bottom up: the name with 12 comes first and ends up deepest, and the
 * one with 1 becomes the root.
 */
const DEEP = Array.from({ length: 12 }, (_, index) => `Lía_Quintero ${12 - index}`).reduce<
  Person | undefined
>((below, name) => person(name, 'Deputy', ...(below ? [below] : [])), undefined);

export const TwelveLevels = () => DEEP && <HierarchyChart data={DEEP} childNode={<PersonNode />} />;

export const OneNode = () => (
  <HierarchyChart data={{ id: 1 }} childNode={<strong>Nobody reports here yet</strong>} />
);
