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
  /** The notes above the rows are over. */
  resetInlineMessages?: boolean;
  reportExecParams?: ReportExecutionParams;
}

const CALLED_OFF: AbortedRequest = { isHttpRequestAborted: true };

/** Loads the views of a report and their rows. Only the newest answer of each kind counts. */
export class ReportRunner {
  readonly events = new ReportApiEvents();
  readonly facade: ReportFacade;
  /** For the host, right before a run. */
  reportContext?: ReportContext;
  /** A view that was made here, and so is here already when the host names it. */
  createdId?: number;

  private readonly views = newestOnly();
  private readonly runs = newestOnly();
  /** The newest view or run that is on its way. */
  private work?: Promise<void>;
  private hasAnswered = false;
  /** The page whose rows didn't come, though the service has nothing against it. */
  private lostPage?: number;
  private preparation?: Promise<ReportParameters | undefined>;
  /** Until a view is shown: the one with which the report began, and what the page has kept of it. */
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

  /** A change that asks for other rows. While the view waits for its button, the change waits with it. */
  changeAndRun(change: StateChange) {
    const { store } = this;
    const { state: before } = store;
    store.change(change);
    if (store.state !== before && !isWaiting(store.state)) this.run();
  }

  /**
   * Changes of columns are worked out one after the other: each begins with the columns of the last, and
   * only those that add some have to wait for the service.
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

  /** Opens the first view, as the page has kept it. */
  start(savedState?: SavedReportState) {
    this.first = { settingsId: this.store.props.settingsId, savedState };
    return this.loadView();
  }

  /** Opens the view that the host names. The one on the screen stays until it is there. */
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

  /** What the page has kept of the view that is still to come. */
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

  /** Where columns can be chosen, they are there once somebody wants to. Whoever does hears of a failure. */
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

  /** While a view is being exported in the background, it can't run. */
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

  /** Runs the view as it is now. Fulfils when the newest run is over, whoever began it. */
  run(run: Run = {}) {
    if (this.store.isOpen) this.work = this.loadRows(run);
    return this.whenSettled();
  }

  /** Runs the view again. After a failure, the report is on its first page, and people on another one. */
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

  /** Nothing is on its way any more. */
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
      // Without a host to wait for, the request goes out before the change is drawn, which takes its time.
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

  /** Charts load their own data. */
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
   * Lets the host do its part, which may ask the user something. It may give parameters. The newest run and
   * the charts that follow it share one call.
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

/** The reason to show for a run that has failed. */
function readRefusal(error: unknown): unknown {
  const { isExecutionCanBeScheduled, isReachedLimitOfBGExecution } = Object(error) as ReportRefusal;
  if (isExecutionCanBeScheduled) return { messages: [{ text: localize('reports.takesTooLong') }] };
  if (isReachedLimitOfBGExecution) {
    return { messages: [{ text: localize('reports.tooManyInBackground') }] };
  }
  console.error('[withReportApi] loadData error', error);
  return error;
}
