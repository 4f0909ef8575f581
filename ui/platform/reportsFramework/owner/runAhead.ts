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
import { isWaiting, layParameters } from './stateChanges';

/**
 * Runs the report of the first page while the code that shows it is on its way, once the user is known. Its
 * view and the exports under way have been prefetched. The report asks for all of it in its own order, and
 * finds the rows there, too, since the same functions make its request.
 */
export async function runAhead(reportKey: string) {
  const path = BASE_URL + getReportPath(reportKey);
  const viewAddress = BASE_URL + getViewPath(reportKey, SETTINGS_ID_PLACEHOLDER);
  // What the page has kept of the report changes its view.
  if (!User.account_id || Router.getStateProperty('_savedState')) return;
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
  const state = layParameters(loaded, {});
  const { isCurrentViewInProcessOfBGExport: isExported } = getMessagesData(exports, state.id);
  if (isExported || isWaiting(state) || !isDataTableVisible({ reportState: state })) return;
  // The report may have taken its view meanwhile, and runs it itself.
  const isLate = !peekPrefetched(viewAddress) || peekPrefetched(`${path}/execution`);
  if (isLate) return;
  const headers = mergeHeaders(defaultHeaders, $headers.get(), {
    'Content-Type': 'application/json',
  });
  prefetch(`${path}/execution`, headers, JSON.stringify(settingsForExecution(state)));
}

async function peek<Answer>(address: string) {
  const answer = await peekPrefetched(address);
  return answer?.ok ? (JSON.parse(await answer.text()) as Answer) : undefined;
}
