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

/** Sets the table's share of the height if charts stand below it, in percent. */
export const setReportHeight = (state: ReportState, height: number): ReportState => ({
  ...state,
  report_height: Math.min(100, Math.max(0, height)),
});

/** The state of a report whose view couldn't be loaded. */
export const setFatalError = (state: ReportState, error: unknown): ReportState => ({
  ...state,
  hasFatalError: true,
  fatalErrorReasons: explainFailure(error, localize('core.difficultyRetrievingData')),
});

interface Display {
  reportState: Pick<ReportState, 'view_mode'>;
  /** Whether the report can show charts. If not, its table is visible, whatever `view_mode` says. */
  isDisplayChart?: boolean;
  isSingleChartMode?: boolean;
  singleChartModeSettings?: { viewMode?: ReportDataMode } | null;
}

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

/** The saved views, with the open one marked. Returns the same list if the mark is right already. */
export function postProcessSavedSettings({ savedSettings = NO_VIEWS, settingsId }: ListedViews) {
  const isMarked = savedSettings.every(
    ({ id, isSelected = false }) => isSelected === (id === settingsId),
  );
  return isMarked ? savedSettings : updateSelectedSettings(savedSettings, settingsId);
}

const NO_VIEWS: SavedReportSetting[] = [];

/** Removes the schedule from a copied view, which would otherwise send the report twice. */
export const setDefaultSchedule = (state: ReportState): ReportState => ({
  ...state,
  schedule: null,
});

/** Shows that the view is saved, or the warnings with which it was saved. */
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

/** Removes the column of checkboxes, since the rows are gone. */
export const resetHasRowSelectionColumn = (state: ReportState): ReportState => ({
  ...state,
  __metadata: { ...state.__metadata, hasRowSelectionColumn: false },
});

/** Drops the values of column filters that the user has typed, but not applied yet. */
export const cleanUpColumnsFilterStatusesAndValues = (state: ReportState): ReportState => ({
  ...state,
  filterEdits: {},
});
