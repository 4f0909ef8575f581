import { SelectorRequests, TOLD_IN_PLACE, toListPath } from './SelectorRequests';
import type { Id } from './selectorTypes';

/** The filter that adds whoever fits to a selection. */
class SelectorFilterServiceClass {
  private readonly requests = new SelectorRequests(TOLD_IN_PLACE);

  async getFilter<Tree>(id: Id) {
    const path = `${toListPath(id)}/filter`;
    const answer = await this.requests.load<{ filter?: Tree | null }>(path);
    // The `filter` of a list is its method.
    if (Array.isArray(answer)) throw new Error(`No filter came from ${path}.`);
    return answer;
  }

  /** An empty filter is null; where it is removed, the body has none. */
  updateFilter(id: Id, body: { filter?: object | null }) {
    return this.requests.change(`${toListPath(id)}/filter`, body);
  }
}

export const SelectorFilterService = new SelectorFilterServiceClass();
