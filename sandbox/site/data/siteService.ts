import { localize } from '@tovu/i18n';
import { BaseService } from '../../../ui/platform/core/http/BaseService';
import type {
  Query,
  RequestOptions,
  RequestSettings,
} from '../../../ui/platform/core/http/requestTypes';
import { ServerErrorHandler } from '../../../ui/platform/core/http/ServerErrorHandler';
import type { RawServerError } from '../../../ui/platform/core/http/serverMessages';
import { Device } from '../../../ui/platform/core/shell/Device';
import { escapeHTML } from '../../../ui/platform/core/text/escapeHTML';
import '../../../ui/platform/core/http/texts';

/** For what people do by pressing a button: each press gets an answer, in a long outage too. */
class SiteServiceClass extends BaseService {
  override makeRequest<Data>(settings: RequestSettings, options?: RequestOptions) {
    return super.makeRequest<Data>(settings, { offlineHandler: tellAgain, ...options });
  }
}

const tellAgain: RequestOptions['offlineHandler'] = ({ defaultHandler }) => {
  ServerErrorHandler.endOutage();
  return defaultHandler();
};

export const siteService = new SiteServiceClass();

/** For pages and forms that tell by themselves what the service refuses. */
export const quietService = new BaseService({ isReturnErrors: true });

/** For a form that also tells by itself when the service can't be reached. */
export const TOLD_IN_FORM: RequestOptions = { canShowOfflineModal: false };

/** Reads what a page can't do without. */
export async function read<Data>(path: string, query?: Query) {
  const data = await quietService.get<Data>(path, query);
  if (data) return data;
  // Inside the phone shell that is all that a lost connection says.
  if (Device.hybrid) return ServerErrorHandler.offlineHandler(false);
  throw new Error(`Nothing came from ${path}.`);
}

/** Why a request has failed, in words for people: the service's own, where it has any. */
export function explainFailure(failure: unknown) {
  const { errors = [] } = (failure ?? {}) as Partial<RawServerError>;
  const messages = errors.map(({ message }) => escapeHTML(message));
  return messages.length ? messages : [localize('core.serverError')];
}
