import { localize } from '@tovu/i18n';
import { createTaskQueue } from '../../core/async/createTaskQueue';
import { newestOnly } from '../../core/async/newestOnly';
import { whenPainted } from '../../core/dom/whenPainted';
import type { AbortedRequest } from '../../core/http/requestTypes';
import type { ReportRefusal } from '../../services/reports/executionResponseConfig';
import type { ReportParameters } from '../../services/reports/reportParamsCodec';
import { ReportApiEvents } from '../api/ReportApiEvents';
import type { ReportContext } from '../api/ReportContext';
import {
  getReportStateAfterBadLoadData,
  loadDataHandle,
  updateBGExportMessages,
} from '../model/changes/answers';
import type { SavedReportState } from '../model/changes/savedPageState';
import { isDataTableVisible, setFatalError } from '../model/changes/viewChanges';
import type { AvailableFields } from '../model/columns/selectedColumns';
import type { ReportExecutionParams } from '../model/execution/ReportAPIExecutionService';
import { ReportFacade } from '../model/ReportFacade';
import { ReportLoadingState, type ReportState } from '../model/ReportState';
import type { ReportDialogs } from './ReportDialogs';
import type { ReportStore, StateChange } from './ReportStore';
import { isWaiting, showView, waitForButton } from './stateChanges';
import './texts';

interface Run {
  /** Whether running the report removes the messages above its rows. The default is `true`. */
  resetInlineMessages?: boolean;
  reportExecParams?: ReportExecutionParams;
}

const CALLED_OFF: AbortedRequest = { isHttpRequestAborted: true };

/** Loads the views of a report and their rows. Only the responses to the latest requests count. */
export class ReportRunner {
  readonly events = new ReportApiEvents();
  readonly facade: ReportFacade;
  /** Passed to the page around the report before each run. */
  reportContext?: ReportContext;
  /** The id of a view that this report has just created. It isn't loaded again when the page opens it. */
  createdId?: number;

  private readonly views = newestOnly();
  private readonly runs = newestOnly();
  /** Settles when the view or the rows that were requested last have loaded. */
  private work?: Promise<void>;
  private hasAnswered = false;
  /** The number of the page of rows that failed to load, if the service hasn't sent a reason. */
  private lostPage?: number;
  private preparation?: Promise<ReportParameters | undefined>;
  /** The first view and the state that the page has stored for it, until a view is shown. */
  private first?: { settingsId: number; savedState?: SavedReportState };
  private readonly columnChanges = createTaskQueue();
  private waitingChanges = 0;

  constructor(
    private readonly store: ReportStore,
    private readonly dialogs: ReportDialogs,
  ) {
    this.facade = new ReportFacade(store.props);
  }

  stop() {
    this.views.cancel();
    this.runs.cancel();
    this.facade.backgroundProcessing.stopPolling();
  }

  /** Applies a change that needs other rows, and runs the view unless it waits for its run button. */
  changeAndRun(change: StateChange) {
    const { store } = this;
    const { state: before } = store;
    store.change(change);
    if (store.state !== before && !isWaiting(store.state)) this.run();
  }

  /**
   * Applies changes of columns one after the other, each to the result of the previous change. Only changes
   * that add columns need data from the service.
   */
  async changeColumns(
    change: (state: ReportState, available?: AvailableFields) => ReportState,
    { isAdding = false } = {},
  ) {
    const { store } = this;
    const { id } = store.state;
    const apply = (available?: AvailableFields) => {
      if (store.state.id !== id || !store.isOpen) throw CALLED_OFF;
      this.changeAndRun((state) => change(state, available));
    };
    if (!isAdding && this.waitingChanges === 0) {
      apply();
      return;
    }
    this.waitingChanges += 1;
    try {
      await this.columnChanges(async () => apply(isAdding ? await this.loadFields() : undefined));
    } finally {
      this.waitingChanges -= 1;
    }
  }

  /** All columns that the view could show. */
  loadFields() {
    const { state: reportState, props } = this.store;
    return this.facade.loadAllColumnsForReport({ reportKey: props.reportKey, reportState });
  }

  /** Opens the first view, with the state that the page has stored for it. */
  start(savedState?: SavedReportState) {
    this.first = { settingsId: this.store.props.settingsId, savedState };
    return this.loadView();
  }

  /** Opens the view that the page has set. The current view stays visible until the new one has loaded. */
  loadView() {
    this.runs.cancel();
    this.createdId = undefined;
    this.store.apply((state) => ({
      ...state,
      isViewLoading: state.loadingState !== ReportLoadingState.INITIAL,
      hasFatalError: undefined,
      fatalErrorReasons: undefined,
    }));
    this.work = this.openView();
    return this.whenSettled();
  }

  /** The state that the page has stored for a view that hasn't loaded yet. */
  get unusedState() {
    const { first, store } = this;
    return first?.settingsId === store.props.settingsId ? first.savedState : undefined;
  }

  private async openView() {
    const { store } = this;
    try {
      const loaded = await this.views(this.askForView());
      if (!loaded) return;
      this.first = undefined;
      store.apply((state) => showView(state, loaded.answer, store.props));
    } catch (error) {
      if (this.isGone) return;
      store.apply((state) => ({ ...setFatalError(state, error), isViewLoading: false }));
      return;
    }
    const rows = isWaiting(store.state) ? undefined : this.run();
    this.loadFieldsAfter(rows).catch(() => {});
  }

  /** Loads all columns before the user needs them. If that fails, the user sees no error yet. */
  private async loadFieldsAfter(rows?: Promise<void>) {
    const { props, state } = this.store;
    if (props.isEmbeddedReport || props.onLoadReportSettings || !state.isColumnBased) return;
    await rows;
    await whenPainted();
    if (this.store.state.id === state.id && !this.isGone) await this.loadFields();
  }

  private async askForView() {
    const { onLoadReportSettings: customSettingsLoader, ...props } = this.store.props;
    const { unusedState: savedState } = this;
    const isInitialLoad = this.first !== undefined;
    const view = await this.facade.loadCurrentSettings({
      ...props,
      customSettingsLoader,
      savedState,
      isInitialLoad,
    });
    return view.isScheduleOnTimeout ? this.addExports(view) : view;
  }

  /** Adds messages about the view's exports. While it is exported in the background, a view can't run. */
  private async addExports(view: ReportState): Promise<ReportState> {
    const { reportKey } = this.store.props;
    const { backgroundProcessing } = this.facade;
    const request = { reportKey, activeViewId: view.id };
    const news = await backgroundProcessing
      .processPendingExports(request)
      .catch((): Partial<ReportState> => ({}));
    if (news.inProgressExportsMessages) this.followExports();
    return { ...view, ...news };
  }

  private followExports() {
    const { store } = this;
    this.facade.backgroundProcessing.startPolling({
      reportKey: store.props.reportKey,
      onUpdateMessages: (news) =>
        store.apply((prevState) => updateBGExportMessages({ prevState, ...news })),
    });
  }

  /** Runs the current view. Resolves when the latest run has ended, even if that run started later. */
  run(run: Run = {}) {
    if (this.store.isOpen) this.work = this.loadRows(run);
    return this.whenSettled();
  }

  /** Runs the view again. A failed run has reset the page number, so the user's page is restored first. */
  runAgain() {
    const { lostPage: pageNumber } = this;
    if (this.store.state.isRunFailed && pageNumber) {
      this.store.apply((state) => ({
        ...state,
        paging: state.paging && { ...state.paging, pageNumber },
      }));
    }
    return this.run();
  }

  /** Resolves when no view and no rows are loading any more. */
  async whenSettled() {
    let seen: Promise<void> | undefined;
    while (seen !== this.work) {
      seen = this.work;
      await seen;
    }
  }

  private async loadRows({ resetInlineMessages, reportExecParams }: Run) {
    const { store, runs } = this;
    this.preparation = undefined;
    if (!this.needsRows) {
      runs.cancel();
      this.setLoading(ReportLoadingState.LOADED);
      return;
    }
    const sent = store.state;
    const { rowSelectionSettings } = store;
    const getOutcome = (prevState: ReportState) => ({
      prevState,
      sent,
      resetInlineMessages,
      rowSelectionSettings,
      isFirstRequest: !this.hasAnswered,
      reportDescription: store.props.reportDescription,
      isReportDescriptionFixed: store.props.isReportDescriptionFixed,
    });
    try {
      // Without preparations by the page, the request is sent at once, before the change is rendered.
      const prepared = store.props.onBeforeExecuteReport
        ? await this.prepare()
        : { answer: undefined };
      if (!prepared) return;
      this.setLoading(ReportLoadingState.LOADING);
      const { state, props } = store;
      const parameters = { ...state.parameters, ...prepared.answer };
      const loaded = await runs(
        this.facade.loadData({
          reportKey: props.reportKey,
          rowSelectionSettings,
          reportExecParams,
          reportState: { ...state, parameters },
        }),
      );
      if (!loaded) return;
      this.events.onEvent('LOAD_DATA');
      store.apply((prevState) =>
        loadDataHandle({ ...getOutcome(prevState), loadedData: loaded.answer }),
      );
    } catch (error) {
      if (this.isGone) return;
      const reason = readRefusal(error);
      this.lostPage = Object(reason).messages ? undefined : store.state.paging?.pageNumber;
      store.apply((prevState) =>
        getReportStateAfterBadLoadData({ ...getOutcome(prevState), error: reason }),
      );
      if (Object(error).isExecutionCanBeScheduled) this.offerBackgroundRun();
    }
    this.hasAnswered = true;
  }

  private get isGone() {
    return this.store.props.abortableContext.isDestroyed();
  }

  /** Whether the visible parts of the report need its rows. Charts load their own data. */
  private get needsRows() {
    const { state: reportState, props } = this.store;
    return (
      isDataTableVisible({ ...props, reportState }) ||
      reportState.insightExplorer ||
      reportState.columns.some(({ repeatableColumns }) => repeatableColumns)
    );
  }

  private setLoading(loadingState: ReportLoadingState) {
    this.store.apply((state) =>
      state.loadingState === loadingState ? state : { ...state, loadingState },
    );
  }

  private prepare() {
    this.setLoading(ReportLoadingState.PRE_EXECUTE_PENDING);
    return this.runs(this.preExecute());
  }

  /**
   * Lets the page around the report prepare the run, and perhaps ask the user something. The page may return
   * parameters. The latest run and the charts that follow it share one call.
   */
  preExecute() {
    this.preparation ??= this.askHost();
    return this.preparation;
  }

  private async askHost() {
    const { reportContext } = this;
    const { onBeforeExecuteReport } = this.store.props;
    if (!reportContext || !onBeforeExecuteReport) return undefined;
    const prepared = await onBeforeExecuteReport({ reportContext });
    return (Object(prepared) as { parameters?: ReportParameters }).parameters;
  }

  private async offerBackgroundRun() {
    const { store, facade } = this;
    store.apply(waitForButton);
    const { id } = store.state;
    const isWanted = await this.dialogs.offerBackgroundRun();
    const { state: reportState, props } = store;
    if (!isWanted || reportState.id !== id || !isWaiting(reportState)) return;
    try {
      const { reportKey } = props;
      await facade.backgroundProcessing.scheduleBackgroundExport({ reportKey, reportState });
    } catch (error) {
      store.showFailure(error);
      return;
    }
    if (store.state.id === id) this.setLoading(ReportLoadingState.BACKGROUND_EXPORT);
    this.followExports();
  }
}

/** The reason that the user sees if the rows of a report couldn't be loaded. */
function readRefusal(error: unknown): unknown {
  const { isExecutionCanBeScheduled, isReachedLimitOfBGExecution } = Object(error) as ReportRefusal;
  if (isExecutionCanBeScheduled) return { messages: [{ text: localize('reports.takesTooLong') }] };
  if (isReachedLimitOfBGExecution) {
    return { messages: [{ text: localize('reports.tooManyInBackground') }] };
  }
  console.error('[withReportApi] loadData error', error);
  return error;
}
