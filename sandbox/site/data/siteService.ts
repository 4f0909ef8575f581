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
  /** What an answer holds that tells of the save. */
  sample: NoInfer<Sample<Data>>;
  readAnew: () => Promise<Data>;
  /** Whether what was read anew has what was saved. */
  isSaved: (stored: NoInfer<Data>) => boolean;
  /** Tells people that the service is out of reach, in place of the usual dialog. */
  onUnreached?: () => void;
}

/** Answers with the body alone, whatever the status; null where there is none. */
class SiteService extends BaseService {
  constructor(private readonly isQuiet = false) {
    super({ isReturnErrors: isQuiet });
  }

  override makeRequest<Body>(settings: RequestSettings, options?: RequestOptions) {
    return super.makeRequest<Body>(settings, {
      fullResponse: false,
      // Otherwise `confirm` tells of an outage, once it knows what became of the save.
      ...(!this.isQuiet && TOLD_IN_FORM),
      ...options,
    });
  }

  /**
   * What a save has made of a record. Where its answer doesn't tell, or got lost, the record is read
   * anew, and the save has failed unless it is there.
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
    // By now it is known that nothing was saved.
    if (lost) return ServerErrorHandler.offlineHandler(!this.isQuiet, lost.failure);
    return this.refuse(localize('site.notSaved'));
  }

  /** Fails as when the service refuses with these words. */
  refuse(message: string): Promise<never> {
    const failure = { errors: [{ message }] };
    return this.isQuiet ? Promise.reject(failure) : ServerErrorHandler.handler(failure);
  }
}

/** For saves that people make by pressing a button, and that `confirm` looks after: dialogs tell why they failed. */
export const siteService = new SiteService();

/** For pages and forms that tell by themselves what the service refuses. */
export const quietService = new SiteService(true);

/** For what also tells by itself when the service can't be reached. */
export const TOLD_IN_FORM: RequestOptions = { canShowOfflineModal: false };

/**
 * Reads what a page can't do without. The page tells in its own place when it doesn't come, or isn't
 * what the page can draw.
 */
export async function read<Data>(
  path: string,
  sample: NoInfer<Sample<Data>>,
  query?: Query,
): Promise<Data> {
  return check(await ask(path, query), sample, path);
}

/**
 * The same for lists that a page only shows: a record that can't be drawn is left out, so that it takes
 * no other along. What is saved whole again needs all records, and `read`.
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

/** Whether a request came back since the session has ended. */
export const isAborted = (failure: unknown) =>
  Boolean((failure as Partial<AbortedRequest> | undefined)?.isHttpRequestAborted);

/** What the service has against the entries of a form. */
export interface Refusal {
  /** By the path of the field that it names, such as "address.city". */
  fields: Record<string, string[]>;
  others: string[];
}

/** The same for forms, which show beside a field what the service has against it. */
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
