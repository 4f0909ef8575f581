import { BaseService } from '../core/http/BaseService';
import type { Query, RequestOptions } from '../core/http/requestTypes';
import type { HeaderRecord } from '../core/http/transport';

/** Options for requests whose callers show errors themselves. By default, a dialog shows them as well. */
export const EXPLAINED_IN_PLACE = {
  isReturnErrors: true,
  canShowOfflineModal: false,
} as const satisfies RequestOptions;

/** Matches the paths of POST requests that only read a report, which may take minutes. */
const REPORT_REQUEST =
  /\/ui\/reports\/.+\/(execution|keys|advices|export|selectors|chart\/fields)(\?|$)/;
const REPORT_TIMEOUT = 180_000;

/** The base of services that load data: `read` resolves with a response, or rejects without one. */
export class DataService extends BaseService {
  /** Rejects if there is no response. */
  async read<Answer>(
    path: string,
    query?: Query,
    headers?: HeaderRecord,
    options?: RequestOptions,
  ) {
    const answer = await this.get<Answer>(path, query, headers, { isRequired: true, ...options });
    if (!answer) throw new Error(`Nothing came from ${path}.`);
    return answer;
  }

  override post<Answer = unknown>(
    path: string,
    body?: unknown,
    headers?: HeaderRecord,
    options?: RequestOptions,
  ) {
    const isQuestion = REPORT_REQUEST.test(path);
    const asked = isQuestion && { isRead: true, answerTimeout: REPORT_TIMEOUT };
    return super.post<Answer>(path, body, headers, { ...asked, ...options });
  }
}
