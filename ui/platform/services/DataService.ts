import { BaseService } from '../core/http/BaseService';
import type { Query, RequestOptions } from '../core/http/requestTypes';
import type { HeaderRecord } from '../core/http/transport';

/** For requests whose caller says itself what went wrong. Without these a dialog says it, too. */
export const EXPLAINED_IN_PLACE = {
  isReturnErrors: true,
  canShowOfflineModal: false,
} as const satisfies RequestOptions;

/** Reports are asked by POST. Those that have to run may take the service minutes. */
const REPORT_QUESTION =
  /\/ui\/reports\/.+\/(execution|keys|advices|export|selectors|chart\/fields)(\?|$)/;
const REPORT_TIMEOUT = 180_000;

/** For services whose callers can do nothing without an answer, be it in the phone shell. */
export class DataService extends BaseService {
  /** Rejects when no answer comes. */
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
    const isQuestion = REPORT_QUESTION.test(path);
    const asked = isQuestion && { isRead: true, answerTimeout: REPORT_TIMEOUT };
    return super.post<Answer>(path, body, headers, { ...asked, ...options });
  }
}
