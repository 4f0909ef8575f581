import { localize } from '@tovu/i18n';
import { BaseService } from '../../../ui/platform/core/http/BaseService';
import { explainFailure } from '../../../ui/platform/core/http/explainFailure';
import { isUnanswered } from '../../../ui/platform/core/http/isUnanswered';
import type {
  AbortedRequest,
  Query,
  RequestOptions,
  RequestSettings,
} from '../../../ui/platform/core/http/requestTypes';
import {
  type OfflineRejection,
  ServerErrorHandler,
} from '../../../ui/platform/core/http/ServerErrorHandler';
import type { RawServerError } from '../../../ui/platform/core/http/serverMessages';
import { isLike, leaveOddOut, type Sample } from './isLike';
import '../../../ui/platform/app/shell/texts';
import '../../../ui/platform/core/http/texts';
import './texts';

interface Confirmation<Data> {
  /** What a response must contain to confirm the save. */
  sample: NoInfer<Sample<Data>>;
  readAnew: () => Promise<Data>;
  /** Whether the record contains what was saved, after it was loaded again. */
  isSaved: (stored: NoInfer<Data>) => boolean;
  /** Replaces the usual dialog if the service can't be reached. */
  onUnreached?: () => void;
}

/** Successful requests resolve with only the response's body, or with `null` if there is none. */
class SiteService extends BaseService {
  constructor(private readonly isQuiet = false) {
    super({ isReturnErrors: isQuiet });
  }

  override makeRequest<Body>(settings: RequestSettings, options?: RequestOptions) {
    return super.makeRequest<Body>(settings, {
      fullResponse: false,
      // No dialog yet if the service can't be reached: `confirm` first checks whether the data was saved.
      ...(!this.isQuiet && TOLD_IN_FORM),
      ...options,
    });
  }

  /**
   * Resolves with the record after a save. If the response is lost or doesn't contain the record, the record
   * is loaded again. Rejects if it doesn't contain the changes.
   */
  async confirm<Data>(
    answer: Promise<unknown>,
    { sample, readAnew, isSaved, onUnreached }: Confirmation<Data>,
  ): Promise<Data> {
    let lost: OfflineRejection | undefined;
    const told = await answer.catch((failure) => {
      if (!isUnanswered(failure)) throw failure;
      lost = failure;
    });
    if (isLike<Data>(told, sample)) return told;
    const stored = await readAnew().catch((failure) => {
      if (isAborted(failure)) throw failure;
      if (onUnreached && isUnanswered(failure)) {
        onUnreached();
        throw failure;
      }
      return this.refuse(localize('core.saveUnanswered'));
    });
    if (isSaved(stored)) return stored;
    // Reports the lost response, since the record, loaded again, shows that nothing was saved.
    if (lost) return ServerErrorHandler.offlineHandler(!this.isQuiet, lost.failure);
    return this.refuse(localize('site.notSaved'));
  }

  /** Fails as if the service had refused the request with this message. */
  refuse(message: string): Promise<never> {
    const failure = { errors: [{ message }] };
    return this.isQuiet ? Promise.reject(failure) : ServerErrorHandler.handler(failure);
  }
}

/**
 * For saves on pages that don't show errors themselves: a dialog shows why a save has failed. If the service
 * can't be reached, only `confirm` shows a dialog, after it has checked whether the data was saved.
 */
export const siteService = new SiteService();

/** For pages and forms that show the service's errors themselves. */
export const quietService = new SiteService(true);

/** For forms that also show a message themselves if the service can't be reached. */
export const TOLD_IN_FORM: RequestOptions = { canShowOfflineModal: false };

/**
 * Loads data that a page can't do without. Rejects if the page couldn't render the response. The page shows
 * failures itself.
 */
export async function read<Data>(
  path: string,
  sample: NoInfer<Sample<Data>>,
  query?: Query,
): Promise<Data> {
  return check(await ask(path, query), sample, path);
}

/**
 * Loads lists that a page only shows. Records that can't be rendered are left out, and the others are shown.
 * For data that is saved again as a whole, use `read`, which leaves nothing out.
 */
export async function readList<Data>(
  path: string,
  sample: NoInfer<Sample<Data>>,
  query?: Query,
): Promise<Data> {
  return check(leaveOddOut(await ask(path, query), sample), sample, path);
}

const ask = (path: string, query?: Query) =>
  quietService.get(path, query, undefined, { ...TOLD_IN_FORM, isRequired: true });

function check<Data>(data: unknown, sample: Sample<Data>, path: string) {
  if (isLike<Data>(data, sample)) return data;
  throw new Error(`What came from ${path} can't be shown.`);
}

/** Whether a request was aborted because the session has ended. */
export const isAborted = (failure: unknown) =>
  Boolean((failure as Partial<AbortedRequest> | undefined)?.isHttpRequestAborted);

/** Why the service has refused the values of a form. */
export interface Refusal {
  /** Errors by the path of the field that they are about, such as "address.city". */
  fields: Record<string, string[]>;
  others: string[];
}

/** Separates the errors that a form shows beside their fields from the other errors. */
export function explainRefusal(failure: unknown): Refusal {
  const { errors = [] } = (failure ?? {}) as Partial<RawServerError>;
  const explain = (some: RawServerError['errors']) =>
    explainFailure({ ...Object(failure), errors: some });
  const fields: Refusal['fields'] = {};
  const others = errors.filter((error) => {
    const { field } = (error.details ?? {}) as { field?: string };
    if (field) fields[field] = [...(fields[field] ?? []), ...explain([error])];
    return !field;
  });
  const isTold = errors.length > 0 && others.length === 0;
  return { fields, others: isTold ? [] : explain(others) };
}
