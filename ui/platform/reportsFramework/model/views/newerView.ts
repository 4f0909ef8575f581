import { localize } from '@tovu/i18n';
import { formatDateTime } from '../../../core/dates/dateFormatUtils';
import { Complaint } from '../../../core/http/Complaint';
import { deepEqual, isEmpty, isObject } from '../../../runtime/objects/objectUtils';
import type {
  ReportSaveRequest,
  ReportSettingsResponse,
} from '../../../services/reports/reportViewRecords';
import { getWritableView } from './viewWrites';
import '../texts';

/** Somebody else has changed the stored view, which a save would write over. */
export class NewerView extends Complaint {
  constructor(readonly version?: string) {
    super(localize('reports.viewChangedMeanwhile', [formatDateTime(version)]));
  }
}

/** Whether the view holds something that a save from the one that was loaded would take away. */
export const hasOtherWork = (stored: ReportSettingsResponse, loaded: ReportSettingsResponse) =>
  stored.modified !== loaded.modified &&
  !deepEqual(getWritableView(stored), getWritableView(loaded));

/** Whether a save whose answer was lost has arrived. */
export const holdsSave = (
  stored: ReportSettingsResponse,
  { original_settings_id: _, ...sent }: ReportSaveRequest,
) => holds(stored, sent);

/** What the service adds doesn't count. */
function holds(stored: unknown, sent: unknown): boolean {
  if (sent === undefined) return true;
  if (isEmpty(sent)) return isEmpty(stored);
  if (Array.isArray(sent)) {
    const isAsLong = Array.isArray(stored) && stored.length === sent.length;
    return isAsLong && sent.every((entry, index) => holds(stored[index], entry));
  }
  if (!isObject(sent)) return stored === sent;
  return (
    isObject(stored) && Object.entries(sent).every(([key, value]) => holds(stored[key], value))
  );
}
