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
  /** Used by pages that load the report's view themselves. */
  customSettingsLoader?: ReportSettingsLoader;
  initialReportMode?: ReportDataMode;
  exportReportSettings?: ReportState['custom_extra_settings'];
  /** Whether the table's row of column filters is hidden at first, whatever the view has stored. */
  isIgnoreInlineFilterPersistedState?: boolean;
  /** The report's state that the page has stored, to be restored when the user returns. */
  savedState?: SavedReportState | null;
  /** Whether the filters with which the page opens the report don't count as changes of the view. */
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
 * The requests of one report on the screen, which `abortableContext` aborts. The functions in `changes` apply
 * their responses to the latest state.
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
   * Resolves with the state of a view that opens, to be merged into that of the previous view. With
   * LOADING_PREVENTED the view waits for its run button; otherwise the caller has to run it.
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
    // Applied last: the stored state also contains the page's filters, perhaps changed by the user.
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

  /** All columns that the view could show. Needed for changes that add columns. */
  loadAllColumnsForReport({ reportKey, reportState }: ViewToRun) {
    const { settingsId, parameters } = reportState;
    return AvailableFieldsService.loadAvailableFieldsWithCache(reportKey, settingsId, parameters);
  }

  /** Loads one page of rows, which `loadDataHandle` then merges into the report's state. */
  loadData(view: ViewToRun) {
    return this.execution.execute({ ...view, responseConfig: EXECUTION_RESPONSE_CONFIG });
  }

  /** Loads the stored view in the service's own format. */
  getCurrentSettingsPersisted({
    reportState: { settingsId },
    ...request
  }: Pick<ViewToLoad, 'reportKey' | 'parameters' | 'additionalFields'> & {
    reportState: ReportState;
  }) {
    return this.settings.loadUnconvertedSettingByReportAndId({ ...request, settingsId });
  }

  /** Only what was sent counts as saved. Changes that the user makes meanwhile stay unsaved. */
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
        // Marks the sent parameters as stored with the view. If the user later resets the view to
        // `initialValues`, the next save sends them unchanged.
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

/** When the user has opened another view during the save, only the list of saved views is updated. */
const keepOtherView = (state: ReportState, { savedSettings }: ReportState): ReportState => ({
  ...state,
  savedSettings:
    savedSettings && postProcessSavedSettings({ savedSettings, settingsId: state.settingsId }),
});
