import { $headers, User } from '@tovu/runtime';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import { peekPrefetched, prefetch } from '../../core/http/prefetch';
import { BASE_URL } from '../../core/http/serviceAddress';
import { defaultHeaders, mergeHeaders } from '../../core/http/transport';
import { Router } from '../../core/router/Router';
import { getReportPath, getViewPath } from '../../services/reports/reportAddresses';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import { isDataTableVisible } from '../model/changes/viewChanges';
import { ReportFacade } from '../model/ReportFacade';
import { SETTINGS_ID_PLACEHOLDER } from '../model/reportConstants';
import {
  getMessagesData,
  type ScheduledViewExports,
} from '../model/requests/ReportBackgroundProcessingService';
import { settingsForExecution } from '../model/views/sentSettings';
import { isWaiting, mergeHostParameters } from './stateChanges';

/**
 * Runs the report of the first page while the report's code is loading, as soon as the user is known. The view and
 * the list of running exports have been prefetched. The report then requests everything as usual, and also
 * finds its rows prefetched, since the same functions create the request.
 */
export async function runAhead(reportKey: string) {
  const path = BASE_URL + getReportPath(reportKey);
  const viewAddress = BASE_URL + getViewPath(reportKey, SETTINGS_ID_PLACEHOLDER);
  if (!User.account_id) await userIsKnown();
  // Requests nothing ahead if the page has stored a state, which would change the view and its rows.
  if (Router.getStateProperty('_savedState')) return;
  const [view, exports] = await Promise.all([
    peek<ReportSettingsResponse>(viewAddress),
    peek<ScheduledViewExports[]>(`${path}/scheduled`),
  ]);
  if (!view || !exports) return;
  const facade = new ReportFacade({ abortableContext: new AbortableCollection() });
  const loaded = await facade.loadCurrentSettings({
    reportKey,
    settingsId: SETTINGS_ID_PLACEHOLDER,
    customSettingsLoader: async () => view,
    isInitialLoad: true,
  });
  const state = mergeHostParameters(loaded, {});
  const { isCurrentViewInProcessOfBGExport: isExported } = getMessagesData(exports, state.id);
  if (isExported || isWaiting(state) || !isDataTableVisible({ reportState: state })) return;
  // It is too late to prefetch the rows if the report has its view already, and requests them itself.
  const isLate = !peekPrefetched(viewAddress) || peekPrefetched(`${path}/execution`);
  if (isLate) return;
  const headers = mergeHeaders(defaultHeaders, $headers.get(), {
    'Content-Type': 'application/json',
  });
  prefetch(`${path}/execution`, headers, JSON.stringify(settingsForExecution(state)));
}

/** Resolves when the client has loaded the user, and with it the language of all further requests. */
const userIsKnown = () =>
  new Promise<void>((resolve) => {
    const stop = $headers.listen(() => {
      if (!User.account_id) return;
      stop();
      resolve();
    });
  });

async function peek<Answer>(address: string) {
  const answer = await peekPrefetched(address);
  return answer?.ok ? (JSON.parse(await answer.text()) as Answer) : undefined;
}
