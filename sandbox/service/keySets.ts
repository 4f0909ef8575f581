import { getTree } from './data/costCenters';
import { employeesOf } from './people';
import { notFound } from './refusals';
import type { Service } from './Service';
import type { Session } from './sessions';

/** Smaller ids belong to the lists of record ids that always exist, such as that of all employees. */
const FIRST_KEY_SET = 1000;
const KEPT_KEY_SETS = 100;

/** Stores the ids of records that a search or report has found, for a page that steps through them. */
export function keepKeySet({ data: { keySets } }: Service, keys: (number | string)[]) {
  const [oldest] = keySets.keys();
  if (oldest !== undefined && keySets.size >= KEPT_KEY_SETS) keySets.delete(oldest);
  const id = ([...keySets.keys()].at(-1) ?? FIRST_KEY_SET) + 1;
  keySets.set(id, keys);
  return id;
}

/** Finds a list of record ids. Lists 1 to 4 are all employees, all projects, one employee, and nobody. */
export function getKeySet(service: Service, session: Session, ref: string) {
  const accounts = employeesOf(service, session).map(({ account_id }) => account_id);
  const keySets: Record<number, number[] | undefined> = {
    1: accounts,
    2: getTree(2).costCenters.map(({ id }) => id),
    3: accounts.slice(0, 1),
    4: [],
  };
  const keys = keySets[Number(ref)] ?? service.data.keySets.get(Number(ref));
  if (!keys) throw notFound(`The key set ${ref}`);
  return keys;
}
