import { ERRORS_IN_PLACE, SelectorRequests, toListPath } from './SelectorRequests';
import type { Id } from './selectorTypes';

const toSavedPath = (id: Id) => `/ui/lookup/employees/saved-lists/${encodeURIComponent(id)}`;

/** Lists of employees that people save under a name. */
class SavedEmployeeListServiceClass {
  private readonly requests = new SelectorRequests(ERRORS_IN_PLACE);

  /** Each call creates another list, so it mustn't be repeated without checking the result. */
  async create(selectionId: Id, { name }: { name: string }) {
    await this.requests.send('post', `${toListPath(selectionId)}/save-as-list`, { name });
  }

  /** Replaces the members of a saved list with those of the selection. */
  async edit(selectionId: Id, savedListId: Id) {
    await this.requests.send('put', toSavedPath(savedListId), { selector_id: selectionId });
  }

  async getGeneralSelectorsFromList(savedListId: Id) {
    const { account_ids } = await this.requests.load<{ account_ids?: readonly Id[] }>(
      toSavedPath(savedListId),
    );
    // Without this error, the list would seem to have no employees, and would be saved as an empty one.
    if (!account_ids) throw new Error(`The saved list ${savedListId} came without its members.`);
    return { account_ids };
  }

  getCounters(selectionId: Id) {
    return this.requests.getCounters(selectionId);
  }
}

export const SavedEmployeeListService = new SavedEmployeeListServiceClass();
