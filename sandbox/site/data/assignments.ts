import type { UploadedFileRecord } from '../../../ui/platform/services/documents/uploadedFiles';
import type { CostCenter } from './costCenters';
import { holds } from './holds';
import type { Sample } from './isLike';
import type { Person } from './people';
import { saveChanges } from './saveChanges';
import { read, readList } from './siteService';

export interface Assignment {
  id: string;
  /** The employees to assign to a project. Empty if all employees of a report were selected at once. */
  people: Pick<Person, 'account_id' | 'display_name'>[];
  /** The key under which the service stores all employees that a report has found. */
  keys_ref: string | null;
  people_count: number;
  cost_center: CostCenter;
  /** The employees' first day on the project: YYYY-MM-DD. */
  from: string;
  work_order: UploadedFileRecord | null;
}

/** An assignment of employees to a project, as its form edits it. */
export interface AssignmentEntries extends Pick<Assignment, 'from' | 'work_order'> {
  people: readonly object[] | string | null;
  people_count?: number;
  cost_center: CostCenter | null;
}

const ASSIGNMENT: Sample<Assignment> = {
  id: '',
  from: '',
  people_count: 0,
  cost_center: { id: 0, display_name: '' },
  people: [{ account_id: 0, display_name: '' }],
};

const PATH = '/ui/assignments';

export const loadAssignments = () =>
  readList<{ assignments: Assignment[] }>(PATH, { assignments: [ASSIGNMENT] });

const loadAssignment = (id: string) =>
  read<Assignment>(`${PATH}/${encodeURIComponent(id)}`, ASSIGNMENT);

export const loadEntries = async (id: string) => toEntries(await loadAssignment(id));

export const NO_ENTRIES: AssignmentEntries = {
  people: null,
  cost_center: null,
  from: '',
  work_order: null,
};

const toEntries = (assignment: Assignment): AssignmentEntries => {
  const { people, keys_ref, people_count, cost_center, from, work_order } = assignment;
  return { people: keys_ref ?? people, people_count, cost_center, from, work_order };
};

/** A new assignment to a project has an id from the start, so that a retry creates no duplicate. */
export async function saveAssignment(
  id: string,
  entries: AssignmentEntries,
  known: AssignmentEntries,
) {
  const path = `${PATH}/${encodeURIComponent(id)}`;
  const stored = await saveChanges<Assignment, object>(path, toSent(entries), toSent(known), {
    sample: ASSIGNMENT,
    readAnew: () => loadAssignment(id),
    isSaved: (assignment, changes) => holds(toSent(toEntries(assignment)), changes),
  });
  return toEntries(stored);
}

/** The service needs only the ids of the selected records. */
const toSent = ({ people, cost_center, from, work_order }: AssignmentEntries) => ({
  people: Array.isArray(people)
    ? people.map((person) => ({ account_id: Reflect.get(person, 'account_id') }))
    : [],
  keys_ref: typeof people === 'string' ? people : null,
  cost_center: cost_center && { id: cost_center.id },
  from,
  work_order: work_order && { id: work_order.id },
});
