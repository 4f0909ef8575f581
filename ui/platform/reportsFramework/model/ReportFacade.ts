import type { AbortableCollection } from '../../core/http/AbortableCollection';
import { assertAbortableContext } from '../../services/reports/assertAbortableContext';
import { EXECUTION_RESPONSE_CONFIG } from '../../services/reports/executionResponseConfig';
import type { ReportParameters } from '../../services/reports/reportParamsCodec';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type {
  ReportSettingsResponse,
  ReportViewAttributes,
} from '../../services/reports/reportViewRecords';
import { buildInitialValues } from './changes/changeTracking';
import { applySavedState, type SavedReportState } from './changes/savedPageState';
import { postProcessSavedSettings, setDefaultSchedule } from './changes/viewChanges';
import {
  ReportAPIExecutionService,
  type ReportExecutionParams,
} from './execution/ReportAPIExecutionService';
import { addInitialFilters, type InitialFilters } from './filters/initialColumnFilters';
import { INITIAL_REPORT_STATE, ReportLoadingState, type ReportState } from './ReportState';
import type { RowSelectionSettings } from './reportRecords';
import { AvailableFieldsService } from './requests/AvailableFieldsService';
import { ReportAPISettingsService, type SavedReport } from './requests/ReportAPISettingsService';
import { ReportBackgroundProcessingService } from './requests/ReportBackgroundProcessingService';
import { markSelectorsSaved } from './selectors/selectorsTransform';

export type ReportSettingsLoader = (
  reportKey: string,
  settingsId: number | string,
) => PromiseLike<ReportSettingsResponse>;

interface ViewToLoad
  extends Omit<InitialFilters, 'currentReportState' | 'isApplyOnlyOnInitialLoad'> {
  reportKey: string;
  settingsId: number;
  parameters?: ReportParameters;
  additionalFields?: readonly string[];
  /** For hosts that bring the view themselves. */
  customSettingsLoader?: ReportSettingsLoader;
  initialReportMode?: ReportDataMode;
  exportReportSettings?: ReportState['custom_extra_settings'];
  /** The filters of the columns begin hidden. */
  isIgnoreInlineFilterPersistedState?: boolean;
  /** What the page kept of the report, for the way back. */
  savedState?: SavedReportState | null;
  /** The filters with which the host opens the report don't count as changes. */
  isSkipInitialFiltersUponDirtyCheck?: boolean;
}

interface ViewToRun {
  reportKey: string;
  reportState: ReportState;
  rowSelectionSettings?: RowSelectionSettings;
  reportExecParams?: ReportExecutionParams;
}

interface ViewToSave {
  reportKey: string;
  reportState: ReportState;
  reportTopLevelAttrs: ReportViewAttributes;
  isCreateNew?: boolean;
  madeId?: number;
}

/**
 * What one report on the screen asks of the service. Its requests end with their owner. Answers are laid
 * over the newest state by the functions in `changes`.
 */
export class ReportFacade {
  readonly execution: ReportAPIExecutionService;
  readonly settings: ReportAPISettingsService;
  readonly backgroundProcessing = new ReportBackgroundProcessingService();

  constructor({ abortableContext }: { abortableContext: AbortableCollection }) {
    assertAbortableContext(abortableContext);
    this.execution = new ReportAPIExecutionService({ abortableContext });
    this.settings = new ReportAPISettingsService({ abortableContext });
  }

  /**
   * The view as it opens, to be laid over the state of the one before. It waits for its run button if it is
   * LOADING_PREVENTED; otherwise run it.
   */
  async loadCurrentSettings({
    parameters = {},
    savedState,
    isSkipInitialFiltersUponDirtyCheck = true,
    ...view
  }: ViewToLoad): Promise<ReportState> {
    const { initialReportMode, exportReportSettings } = view;
    const settings = await this.loadView({ ...view, parameters });
    const loaded: ReportState = {
      ...INITIAL_REPORT_STATE,
      ...settings,
      ...(initialReportMode && { view_mode: initialReportMode }),
      ...(exportReportSettings && { custom_extra_settings: exportReportSettings }),
      ...(view.isIgnoreInlineFilterPersistedState && { isFilterPanelVisible: false }),
      parameters: { ...settings.parameters, ...parameters },
    };
    const filter = (currentReportState: ReportState) =>
      addInitialFilters({ ...view, currentReportState, isApplyOnlyOnInitialLoad: true });
    const opened = isSkipInitialFiltersUponDirtyCheck
      ? takeSnapshot(filter(loaded))
      : filter(takeSnapshot(loaded));
    // It was made with the filters of the host, and may have changed them.
    const state = applySavedState({ currentState: opened, savedState });
    const isToRun = state.run_immediately || state.isExecutedReport;
    return isToRun ? state : { ...state, loadingState: ReportLoadingState.LOADING_PREVENTED };
  }

  private loadView({ customSettingsLoader, ...view }: ViewToLoad) {
    const { reportKey, settingsId, parameters, additionalFields } = view;
    if (customSettingsLoader) {
      return this.settings.customizedLoadSavedSettings(customSettingsLoader, reportKey, settingsId);
    }
    const request = { reportKey, settingsId, parameters, additionalFields };
    return this.settings.loadReportSettings(request);
  }

  /** All columns that the view could show, for changes that add some. */
  loadAllColumnsForReport({ reportKey, reportState }: ViewToRun) {
    const { settingsId, parameters } = reportState;
    return AvailableFieldsService.loadAvailableFieldsWithCache(reportKey, settingsId, parameters);
  }

  /** One page of rows, for `loadDataHandle`. */
  loadData(view: ViewToRun) {
    return this.execution.execute({ ...view, responseConfig: EXECUTION_RESPONSE_CONFIG });
  }

  /** The view as the service has it. */
  getCurrentSettingsPersisted({
    reportState: { settingsId },
    ...request
  }: Pick<ViewToLoad, 'reportKey' | 'parameters' | 'additionalFields'> & {
    reportState: ReportState;
  }) {
    return this.settings.loadUnconvertedSettingByReportAndId({ ...request, settingsId });
  }

  /** Makes clean what it has sent, and no more. */
  async saveReportSettings({
    isCreateNew = false,
    reportState,
    ...view
  }: ViewToSave): Promise<SavedReport> {
    const sent = isCreateNew ? setDefaultSchedule(reportState) : reportState;
    const { applyTo, warnings } = await this.settings.save({
      ...view,
      isCreateNew,
      reportState: sent,
      responseConfig: EXECUTION_RESPONSE_CONFIG,
    });
    return {
      warnings,
      applyTo: (state) => {
        const saved = applyTo(state);
        if (state.id !== sent.id) return keepOtherView(state, saved);
        const { schedule } = isCreateNew ? sent : state;
        // Whoever goes back to what was saved saves it again as it is stored now.
        const selectors = markSelectorsSaved(sent.selectors, sent.selectors);
        const initialValues = buildInitialValues({ ...sent, selectors });
        return { ...saved, schedule, initialValues };
      },
    };
  }
}

const takeSnapshot = (state: ReportState): ReportState => ({
  ...state,
  initialValues: buildInitialValues(state),
});

/** Somebody has opened another view meanwhile. Only the list of views is new to it. */
const keepOtherView = (state: ReportState, { savedSettings }: ReportState): ReportState => ({
  ...state,
  savedSettings:
    savedSettings && postProcessSavedSettings({ savedSettings, settingsId: state.settingsId }),
});
