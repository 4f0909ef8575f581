import { DataService, EXPLAINED_IN_PLACE } from '../../../services/DataService';
import { getReportPath } from '../../../services/reports/reportAddresses';

export type ExtraSettings = Readonly<Record<string, unknown>>;

interface ExtraSettingsData {
  /** Data for a form with further column settings, which another team provides. */
  metadata?: ExtraSettings | null;
  /** The default settings of a column, which apply if the view has none for the column. */
  settings?: ExtraSettings | null;
}

class ExtraColumnSettingsServiceClass extends DataService {
  getExtraSettingsData({ reportId, columnName }: { reportId: string; columnName: string }) {
    const path = `${getReportPath(reportId)}/field/${encodeURIComponent(columnName)}/settings`;
    return this.read<ExtraSettingsData>(path, undefined, undefined, EXPLAINED_IN_PLACE);
  }
}

export const ExtraColumnSettingsService = new ExtraColumnSettingsServiceClass();
