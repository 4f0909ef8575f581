/*
 * Gives the code around and inside a report one object to drive it: refresh it, read its row
 * selection, show inline messages, read selectors and export settings, or add initial filters. The
 * object holds no data itself, since its methods read `store` when they are called. Messages and
 * selection changes go straight to the store, while refreshing and initial filters go through the
 * runner, which also runs the view.
 */
import type { ReportContext } from '../api/ReportContext';
import { addInitialFilters } from '../model/filters/initialColumnFilters';
import { addInlineMessage, clearInlineMessages } from '../model/inlineMessages';
import { setFirstPage } from '../model/reportPaging';
import type { InlineMessageType } from '../model/reportRecords';
import { ReportRowSelection } from '../model/selection/ReportRowSelection';
import { clearSelection, getRowSelection } from '../model/selection/rowSelection';
import { settingsForExport } from '../model/views/sentSettings';
import type { ReportRunner } from './ReportRunner';
import type { ReportStore } from './ReportStore';
import { isWaiting } from './stateChanges';

/** Creates a report's interface for its page. The object stays the same, and reads the latest state. */
export function createReportContext(store: ReportStore, runner: ReportRunner): ReportContext {
  const show = (messageType: InlineMessageType) => (texts: string | readonly string[]) =>
    store.apply((prevState) => addInlineMessage({ prevState, message: texts, messageType }));
  // The result is keyed by selector name. If two selectors share a name, the later one in the list
  // wins.
  const mapSelectors = <Value>(
    read: (selector: (typeof store.state.selectors)[number]) => Value,
  ): Record<string, Value> =>
    Object.fromEntries(store.state.selectors.map((selector) => [selector.name, read(selector)]));

  return {
    async refreshReport() {
      // A view that waits for its run button runs only when the user clicks this button.
      if (isWaiting(store.state)) return;
      // Sent before the run is awaited, so listeners needn't wait for its result.
      runner.events.onEvent('REFRESH_CHARTS');
      await runner.run();
    },
    getRowSelection() {
      const { state, rowSelectionSettings, props } = store;
      return new ReportRowSelection({
        ...getRowSelection(state, { rowSelectionSettings }),
        // `props` is the object captured when the selection was taken, whereas `store.state` is
        // read anew when the key set is asked for.
        getAllRecordsKeySet: () =>
          runner.facade.execution.retrieveKeySetRef(props.reportKey, store.state),
      });
    },
    clearSelection() {
      const { rowSelectionSettings } = store;
      store.select((prevState) => clearSelection({ prevState, rowSelectionSettings }));
    },
    showInfo: show('info'),
    showWarning: show('warning'),
    showError: show('error'),
    showSuccess: show('success'),
    clearInlineMessages: () => store.apply(clearInlineMessages),
    clearMessagesByType: (type) =>
      store.apply((state) => ({
        ...state,
        inlineMessages: state.inlineMessages.filter((message) => message.type !== type),
      })),
    getSelectorParams: () => mapSelectors(({ parameters }) => parameters),
    getSelectorOptions: () => mapSelectors(({ options }) => options),
    refreshScreenMetaData: async () => store.props.refreshScreenMetaData?.(),
    getUniqueReportInstanceId: () => store.props.uniqueReportInstanceId,
    getSettingsForExportPayload: () => settingsForExport(store.state),
    applyInitialFilters(filters) {
      runner.changeAndRun((currentReportState) => {
        const state = addInitialFilters({ ...filters, currentReportState, isInitialLoad: true });
        const isSame = state === currentReportState;
        // Getting the same object back counts as no change, so the user's page is kept. Added
        // filters can shorten the result, and a later page might no longer exist, so paging
        // returns to the first one.
        return isSame ? state : { ...state, paging: setFirstPage(state.paging) };
      });
    },
    async getIsFieldAvailable(name) {
      // A column of the view answers at once. The fields are loaded only for a name that isn't
      // among the columns.
      if (store.state.columns.some((column) => column.name === name)) return true;
      return name in (await runner.loadFields()).fields;
    },
  };
}
