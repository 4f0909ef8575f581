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

/** Keeps saves from writing over what others have changed in a view, unless the user was told. */
export function createSaveGuard(
  store: ReportStore,
  readStored: () => Promise<ReportSettingsResponse>,
  loadViews: () => Promise<readonly SavedReportSetting[]>,
) {
  /** The save of the view with this id may have arrived. */
  let unanswered: { id: number; request: ReportSaveRequest } | undefined;

  /** The view as the service has it. One that was deleted stays on the screen, as no stored one. */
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
    /** Remembers a save without an answer, so that nobody else is blamed for it. */
    noteFailure(error: unknown, sent: ReportState, attributes: ReportViewAttributes) {
      if (isRefusal(error)) return;
      unanswered = { id: sent.id, request: settingsForSaving(sent, attributes) };
    },
  };
}
