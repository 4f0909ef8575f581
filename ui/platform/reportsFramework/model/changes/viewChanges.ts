import { localize } from '@tovu/i18n';
import { explainFailure } from '../../../core/http/explainFailure';
import type { ReportDataMode } from '../../../services/reports/reportTypes';
import type { SavedReportSetting } from '../../../services/reports/reportViewRecords';
import { addInlineMessage } from '../inlineMessages';
import type { ReportState } from '../ReportState';
import { showsDataTable } from '../reportConstants';
import { setFirstPage } from '../reportPaging';
import { updateSelectedSettings } from '../savedSettings';
import '../texts';

/** In percent. */
export const setReportHeight = (state: ReportState, height: number): ReportState => ({
  ...state,
  report_height: Math.min(100, Math.max(0, height)),
});

/** The view couldn't be loaded. */
export const setFatalError = (state: ReportState, error: unknown): ReportState => ({
  ...state,
  hasFatalError: true,
  fatalErrorReasons: explainFailure(error, localize('core.difficultyRetrievingData')),
});

interface Display {
  reportState: Pick<ReportState, 'view_mode'>;
  /** Reports that show no charts have a table, whatever their view says. */
  isDisplayChart?: boolean;
  isSingleChartMode?: boolean;
  singleChartModeSettings?: { viewMode?: ReportDataMode } | null;
}

/** Whether rows are in sight. */
export function isDataTableVisible({
  reportState: { view_mode = 'DATA' },
  isDisplayChart = true,
  isSingleChartMode = false,
  singleChartModeSettings,
}: Display) {
  if (isSingleChartMode) return singleChartModeSettings?.viewMode === 'DATA';
  return !isDisplayChart || showsDataTable(true, view_mode);
}

interface ListedViews {
  savedSettings?: SavedReportSetting[];
  settingsId: number;
}

/** The saved views with a mark on the one that is open. The same list, if it has that. */
export function postProcessSavedSettings({ savedSettings = NO_VIEWS, settingsId }: ListedViews) {
  const isMarked = savedSettings.every(
    ({ id, isSelected = false }) => isSelected === (id === settingsId),
  );
  return isMarked ? savedSettings : updateSelectedSettings(savedSettings, settingsId);
}

const NO_VIEWS: SavedReportSetting[] = [];

/** For a new view: a copy that kept the schedule would send everything twice. */
export const setDefaultSchedule = (state: ReportState): ReportState => ({
  ...state,
  schedule: null,
});

/** Tells that the view is stored, and what went wrong beside it. */
export function addSettingsSavedSuccessfullyMessage(
  state: ReportState,
  warnings: readonly string[] = [],
) {
  const message = localize('reports.viewSaved');
  if (warnings.length > 0) {
    return addInlineMessage({ prevState: state, message: warnings, messageType: 'warning' });
  }
  return addInlineMessage({ prevState: state, message, messageType: 'success' });
}

export const resetPaging = (state: ReportState): ReportState => ({
  ...state,
  paging: setFirstPage(state.paging),
});

/** The rows are gone, and their boxes with them. */
export const resetHasRowSelectionColumn = (state: ReportState): ReportState => ({
  ...state,
  __metadata: { ...state.__metadata, hasRowSelectionColumn: false },
});

/** Drops what is typed into the filters of columns and doesn't apply yet. */
export const cleanUpColumnsFilterStatusesAndValues = (state: ReportState): ReportState => ({
  ...state,
  filterEdits: {},
});
