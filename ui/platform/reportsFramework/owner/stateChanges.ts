import { deepEqual } from '../../runtime/objects/objectUtils';
import type { ReportSettingsResponse } from '../../services/reports/reportViewRecords';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { addSettingsSavedSuccessfullyMessage, resetPaging } from '../model/changes/viewChanges';
import { clearInlineMessages } from '../model/inlineMessages';
import { ReportLoadingState, type ReportState } from '../model/ReportState';
import { RowSelectionMode, type RowSelectionSettings } from '../model/reportRecords';
import { clearSelection } from '../model/selection/rowSelection';
import { readViewAttributes } from '../model/views/savedViews';

const DEFAULT_ROW_SELECTION: RowSelectionSettings = { mode: RowSelectionMode.MULTI_SELECT };

export const getRowSelectionSettings = ({ rowSelectionSettings }: ReportApiInputProps) =>
  rowSelectionSettings ?? DEFAULT_ROW_SELECTION;

/** Merges the latest parameters that the report's page has set into those of the view. */
export const mergeHostParameters = (
  state: ReportState,
  { parameters }: Pick<ReportApiInputProps, 'parameters'>,
): ReportState => ({
  ...state,
  parameters: { ...state.storedView?.settings.parameters, ...parameters },
});

/** The state after another view has loaded. If the page controls the selected rows, they are preserved. */
export function showView(state: ReportState, view: ReportState, props: ReportApiInputProps) {
  const { isAllowExternallySelectedRows } = getRowSelectionSettings(props);
  const { selectedRows, selectAllState } = state;
  const isToRun = view.loadingState === ReportLoadingState.INITIAL;
  const shown: ReportState = {
    ...state,
    ...view,
    ...(isAllowExternallySelectedRows && { selectedRows, selectAllState }),
    // Avoids the state INITIAL, in which a spinner replaces the report and the focus is lost.
    ...(isToRun && { loadingState: ReportLoadingState.LOADING }),
  };
  return mergeHostParameters(shown, props);
}

const WAITING: readonly ReportLoadingState[] = [
  ReportLoadingState.LOADING_PREVENTED,
  ReportLoadingState.BACKGROUND_EXPORT,
];
/** Whether the view waits for its run button or for an export. Meanwhile, changes don't run it. */
export const isWaiting = ({ loadingState }: ReportState) => WAITING.includes(loadingState);

/** Makes the view wait for its run button. The old rows would be misleading, so they are removed. */
export const waitForButton = (state: ReportState): ReportState =>
  resetPaging({
    ...state,
    data: [],
    totals: [],
    summary: undefined,
    customData: undefined,
    __metadata: { ...state.__metadata, hasRowSelectionColumn: false },
    loadingState: ReportLoadingState.LOADING_PREVENTED,
  });

interface StoredView {
  warnings: readonly string[];
  needsRun: boolean;
  rowSelectionSettings: RowSelectionSettings;
}

export function afterSave(
  prevState: ReportState,
  { warnings, needsRun, rowSelectionSettings }: StoredView,
) {
  const { isAllowExternallySelectedRows } = rowSelectionSettings;
  const state = isAllowExternallySelectedRows
    ? prevState
    : clearSelection({ prevState, rowSelectionSettings });
  const saved = addSettingsSavedSuccessfullyMessage(
    clearInlineMessages({ ...state, hasChartFilterSaved: true }),
    warnings,
  );
  return needsRun && !saved.run_immediately ? waitForButton(saved) : saved;
}

/** The report's state after some attributes of the stored view were changed, but not the whole view. */
export function applyStoredAttributes(
  state: ReportState,
  view: ReportSettingsResponse,
): ReportState {
  if (state.id !== view.id) return state;
  const { storedView: loaded } = state;
  const written = { ...state, ...readViewAttributes(view) };
  const { run_immediately } = view.settings;
  if (!loaded || deepEqual({ ...loaded.settings, run_immediately }, view.settings)) return written;
  // The view was also changed elsewhere. The next save detects that change by these old values.
  const { modified, settings } = loaded;
  return {
    ...written,
    storedView: { ...view, modified, settings: { ...settings, run_immediately } },
  };
}
