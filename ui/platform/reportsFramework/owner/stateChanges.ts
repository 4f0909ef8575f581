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

/** The host's parameters as they are now, over those of the view. */
export const layParameters = (
  state: ReportState,
  { parameters }: Pick<ReportApiInputProps, 'parameters'>,
): ReportState => ({
  ...state,
  parameters: { ...state.storedView?.settings.parameters, ...parameters },
});

/** The state once another view has come. What is chosen from outside outlives it. */
export function showView(state: ReportState, view: ReportState, props: ReportApiInputProps) {
  const { isAllowExternallySelectedRows } = getRowSelectionSettings(props);
  const { selectedRows, selectAllState } = state;
  const isToRun = view.loadingState === ReportLoadingState.INITIAL;
  const shown: ReportState = {
    ...state,
    ...view,
    ...(isAllowExternallySelectedRows && { selectedRows, selectAllState }),
    // With less in between, what has the focus would be drawn anew.
    ...(isToRun && { loadingState: ReportLoadingState.LOADING }),
  };
  return layParameters(shown, props);
}

const WAITING: readonly ReportLoadingState[] = [
  ReportLoadingState.LOADING_PREVENTED,
  ReportLoadingState.BACKGROUND_EXPORT,
];
/** Changes don't run the view: it waits for its button, or for an export. */
export const isWaiting = ({ loadingState }: ReportState) => WAITING.includes(loadingState);

/** The view waits for its button. Rows of what it was before would mislead. */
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

/** The state after its view was saved. */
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

/** The state after its stored view was written apart from it. */
export function layStoredView(state: ReportState, view: ReportSettingsResponse): ReportState {
  if (state.id !== view.id) return state;
  const { storedView: loaded } = state;
  const written = { ...state, ...readViewAttributes(view) };
  const { run_immediately } = view.settings;
  if (!loaded || deepEqual({ ...loaded.settings, run_immediately }, view.settings)) return written;
  // Others have changed what this write has left alone. The next save of all has to find that out.
  const { modified, settings } = loaded;
  return {
    ...written,
    storedView: { ...view, modified, settings: { ...settings, run_immediately } },
  };
}
