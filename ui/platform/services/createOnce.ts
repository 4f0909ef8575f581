import { localize } from '@tovu/i18n';
import { Complaint } from '../core/http/Complaint';
import { isRefusal } from '../core/http/isRefusal';
import './texts';

interface NamedEntry {
  id: number | string;
  name?: string;
}

/**
 * Makes one entry of a list, and never a second one, though answers may get lost. Call it as the popup
 * opens, since it reads the list to know what was there before, and what it returns with each press of
 * Save. `write` creates the entry, or changes the one whose id it gets.
 *
 * @param loadEntries The list as it is now: only one's own entries, where they have owners.
 */
export function createOnce<Entry extends NamedEntry>(loadEntries: () => Promise<readonly Entry[]>) {
  const readIds = async () => new Set((await loadEntries()).map(({ id }) => id));
  let before = readIds();
  // Whoever saves reads it again, and hears of it.
  before.catch(() => {});
  /** It may have been made under one of these. */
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
