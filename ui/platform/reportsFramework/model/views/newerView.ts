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

/** Thrown instead of a save that would overwrite changes that were made to the view elsewhere. */
export class NewerView extends Complaint {
  constructor(readonly version?: string) {
    super(localize('reports.viewChangedMeanwhile', [formatDateTime(version)]));
  }
}

/** Whether the stored view has changes that a save of the loaded one would undo. */
export const hasOtherWork = (stored: ReportSettingsResponse, loaded: ReportSettingsResponse) =>
  stored.modified !== loaded.modified &&
  !deepEqual(getWritableView(stored), getWritableView(loaded));

/** Whether a save without a response has reached the service. */
export const holdsSave = (
  stored: ReportSettingsResponse,
  { original_settings_id: _, ...sent }: ReportSaveRequest,
) => holds(stored, sent);

/** Whether `stored` contains all sent values. Values that the service has added are ignored. */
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
