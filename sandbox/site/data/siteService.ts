import { localize } from '@tovu/i18n';
import { BaseService } from '../../../ui/platform/core/http/BaseService';
import type { Query } from '../../../ui/platform/core/http/requestTypes';
import type { RawServerError } from '../../../ui/platform/core/http/serverMessages';

export const siteService = new BaseService();

/** For pages and forms that tell by themselves what the service refuses. */
export const quietService = new BaseService({ isReturnErrors: true });

/** Reads what a page can't do without. */
export async function read<Data>(path: string, query?: Query) {
  const data = await quietService.get<Data>(path, query);
  if (!data) throw new Error(`Nothing came from ${path}.`);
  return data;
}

/** The service's words about a refused save. An outage is told in a dialog, so it has none. */
export function getRefusals(failure: Partial<RawServerError> | undefined) {
  if (!failure?.status) return [];
  const messages = failure.errors?.map(({ message }) => message) ?? [];
  return messages.length ? messages : [localize('core.serverError')];
}
