import { SelectorRequests, TOLD_IN_PLACE, toListPath } from './SelectorRequests';
import type { Id } from './selectorTypes';

const toSavedPath = (id: Id) => `/ui/lookup/employees/saved-lists/${encodeURIComponent(id)}`;

/** Lists of employees that people save under a name. */
class SavedEmployeeListServiceClass {
  private readonly requests = new SelectorRequests(TOLD_IN_PLACE);

  /** Not to be repeated blindly: each call makes a list. */
  async create(selectionId: Id, { name }: { name: string }) {
    await this.requests.send('post', `${toListPath(selectionId)}/save-as-list`, { name });
  }

  /** The list holds what the selection does from now on. */
  async edit(selectionId: Id, savedListId: Id) {
    await this.requests.send('put', toSavedPath(savedListId), { selector_id: selectionId });
  }

  async getGeneralSelectorsFromList(savedListId: Id) {
    const { account_ids } = await this.requests.load<{ account_ids?: readonly Id[] }>(
      toSavedPath(savedListId),
    );
    // Without them the list would be edited, and saved, as an empty one.
    if (!account_ids) throw new Error(`The saved list ${savedListId} came without its members.`);
    return { account_ids };
  }

  getCounters(selectionId: Id) {
    return this.requests.getCounters(selectionId);
  }
}

export const SavedEmployeeListService = new SavedEmployeeListServiceClass();
