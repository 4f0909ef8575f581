import { localize } from '@tovu/i18n';
import { Complaint } from '../core/http/Complaint';
import { isRefusal } from '../core/http/isRefusal';
import './texts';

interface NamedEntry {
  id: number | string;
  name?: string;
}

/**
 * Creates an entry in a list only once, even if the service's response gets lost. Call this function when the
 * popup opens, since it loads the existing entries, and call the returned function at each click on Save.
 * `write` creates the entry, or changes the entry whose id it receives.
 *
 * @param loadEntries Loads the current list. If entries have owners, it contains only the user's own ones.
 */
export function createOnce<Entry extends NamedEntry>(loadEntries: () => Promise<readonly Entry[]>) {
  const readIds = async () => new Set((await loadEntries()).map(({ id }) => id));
  let before = readIds();
  // The error is ignored here, since saving loads the entries again and reports the error then.
  before.catch(() => {});
  /** The names of new entries that may be stored, although the service's response was lost. */
  const lostNames = new Set<string>();

  async function findMade() {
    const known = await before;
    if (lostNames.size === 0) return undefined;
    const entries = await loadEntries();
    return entries.findLast(({ id, name = '' }) => !known.has(id) && lostNames.has(name))?.id;
  }

  return async function save<Answer>(
    name: string,
    write: (madeId?: Entry['id']) => Promise<Answer>,
  ): Promise<Answer> {
    before = before.catch(readIds);
    const madeId = await findMade();
    try {
      return await write(madeId);
    } catch (error) {
      if (isRefusal(error)) throw error;
      lostNames.add(name);
      throw new Complaint(localize('reports.answerLost'), { cause: error });
    }
  };
}
