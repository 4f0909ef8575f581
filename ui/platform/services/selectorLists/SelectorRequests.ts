import type { Query, RequestOptions } from '../../core/http/requestTypes';
import { DataService } from '../DataService';
import type { Id, SelectorAnswer } from './selectorTypes';

export const LISTS_PATH = '/ui/lookup/general-selector-lists';
export const toListPath = (id: Id) => `${LISTS_PATH}/${encodeURIComponent(id)}`;

/** Options for callers that show errors themselves. */
export const ERRORS_IN_PLACE: RequestOptions = { isReturnErrors: true, canShowOfflineModal: false };

/** Sends requests about the selections of employees that the service stores. */
export class SelectorRequests extends DataService {
  constructor(private readonly options: RequestOptions = {}) {
    super();
  }

  load<Answer>(path: string, query?: Query) {
    return this.read<Answer>(path, query, undefined, this.options);
  }

  send<Answer>(method: 'post' | 'put', path: string, body?: object) {
    const options = { fullResponse: false, ...this.options };
    return this[method]<Answer | null>(path, body, undefined, options);
  }

  /** Rejects if the response doesn't contain the new number of selected employees. */
  async change(path: string, body?: object) {
    return checkCounters(await this.send<SelectorAnswer>('put', path, body), path);
  }

  async getCounters(id: Id) {
    const path = `${toListPath(id)}/counters`;
    return checkCounters(await this.load<SelectorAnswer>(path), path);
  }
}

function checkCounters(answer: SelectorAnswer | null, path: string) {
  if (!answer?.counters) throw new Error(`No counters came from ${path}.`);
  return answer;
}
