import { localize } from '@tovu/i18n';
import { Complaint } from '../../core/http/Complaint';
import { isRefusal } from '../../core/http/isRefusal';
import type {
  ReportSaveRequest,
  ReportSettingsResponse,
  ReportViewAttributes,
  SavedReportSetting,
} from '../../services/reports/reportViewRecords';
import type { ReportState } from '../model/ReportState';
import { isOpenViewGone } from '../model/views/isViewGone';
import { hasOtherWork, holdsSave, NewerView } from '../model/views/newerView';
import { toDeletedView } from '../model/views/savedViews';
import { settingsForSaving } from '../model/views/viewWrites';
import type { ReportStore } from './ReportStore';
import './texts';

/** Prevents a save from replacing other users' changes of a view, unless the user has confirmed it. */
export function createSaveGuard(
  store: ReportStore,
  readStored: () => Promise<ReportSettingsResponse>,
  loadViews: () => Promise<readonly SavedReportSetting[]>,
) {
  /** The last save whose response was lost, and the view's id. The service may have stored the save. */
  let unanswered: { id: number; request: ReportSaveRequest } | undefined;

  /** Loads the stored view. If it was deleted, the report's view stays visible, but counts as not saved. */
  async function read() {
    const { id, settingsId } = store.state;
    try {
      return await readStored();
    } catch (error) {
      const isGone = await isOpenViewGone(error, settingsId, loadViews);
      if (!isGone || store.state.id !== id) throw error;
      store.apply(toDeletedView);
      return undefined;
    }
  }

  return {
    read,
    async check(seenVersion?: string) {
      const { storedView: loaded, id } = store.state;
      const stored = await read();
      if (!stored) throw new Complaint(localize('reports.viewDeletedMeanwhile'));
      if (!loaded || !hasOtherWork(stored, loaded) || stored.modified === seenVersion) return;
      const isOwnSave = unanswered?.id === id && holdsSave(stored, unanswered.request);
      if (!isOwnSave) throw new NewerView(stored.modified);
    },
    /** Remembers a save without a response, so that it isn't taken for another user's change. */
    noteFailure(error: unknown, sent: ReportState, attributes: ReportViewAttributes) {
      if (isRefusal(error)) return;
      unanswered = { id: sent.id, request: settingsForSaving(sent, attributes) };
    },
  };
}
