import { ERRORS_IN_PLACE, SelectorRequests, toListPath } from './SelectorRequests';
import type { Id } from './selectorTypes';

/** The filter of a selection. Employees who match it belong to the selection. */
class SelectorFilterServiceClass {
  private readonly requests = new SelectorRequests(ERRORS_IN_PLACE);

  async getFilter<Tree>(id: Id) {
    const path = `${toListPath(id)}/filter`;
    const answer = await this.requests.load<{ filter?: Tree | null }>(path);
    // An array is no valid response, but its method `filter` would be taken for the selection's filter.
    if (Array.isArray(answer)) throw new Error(`No filter came from ${path}.`);
    return answer;
  }

  /** `filter` is null for an empty filter, and missing if the filter is removed. */
  updateFilter(id: Id, body: { filter?: object | null }) {
    return this.requests.change(`${toListPath(id)}/filter`, body);
  }
}

export const SelectorFilterService = new SelectorFilterServiceClass();
