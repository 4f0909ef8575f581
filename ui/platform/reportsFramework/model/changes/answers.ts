import { localize } from '@tovu/i18n';
import { explainFailure } from '../../../core/http/explainFailure';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { updateColumns } from '../columns/executedColumns';
import { isVisibleColumnLimitExceeded } from '../columns/reportColumnUtils';
import { indexStoredFormats } from '../columns/storedFormats';
import type { ReportExecutionResult } from '../execution/loadedData';
import type { CustomExecutionResult } from '../execution/ReportAPIExecutionService';
import { filterExportFormats } from '../exportLimits';
import { addInlineMessage } from '../inlineMessages';
import { ReportLoadingState, type ReportState } from '../ReportState';
import { SelectAllState } from '../reportConstants';
import type {
  ExportMessage,
  InlineMessageType,
  ReportInlineMessage,
  RowSelectionSettings,
} from '../reportRecords';
import {
  isMessagesChanged,
  isNeedToEnableReport,
} from '../requests/ReportBackgroundProcessingService';
import { changeSelectAllState, selectDataRows } from '../selection/rowSelection';
import '../texts';

/** A message that the page around the report shows above the rows. */
export interface ReportDescription {
  message: string;
  type: Extract<InlineMessageType, 'info' | 'warning'>;
}

interface AnsweredRun {
  /** The report's latest state. Changes made since the run began are preserved. */
  prevState: ReportState;
  /** The report's state when the run began. The messages that it had are removed; later ones stay. */
  sent?: ReportState;
  resetInlineMessages?: boolean;
  rowSelectionSettings: RowSelectionSettings;
  isFirstRequest?: boolean;
  reportDescription?: ReportDescription | null;
  /** Whether the page's message above the rows returns after each run, and can't be dismissed. */
  isReportDescriptionFixed?: boolean;
}

interface LoadedRun extends AnsweredRun {
  loadedData: ReportExecutionResult | CustomExecutionResult;
  /** The maximum number of visible columns. If it is missing, all columns are visible. */
  visibleColumnLimit?: number;
}

/** The report's state after a run that has loaded rows. */
export function loadDataHandle({ loadedData, visibleColumnLimit, ...run }: LoadedRun): ReportState {
  const { prevState, rowSelectionSettings } = run;
  const loaded: ReportState = {
    ...prevState,
    ...readAnswer(prevState, loadedData),
    isExecutedReport: true,
    isRunFailed: false,
    isExportDisabled: false,
    loadingState: ReportLoadingState.LOADED,
  };
  const state = selectDataRows({
    prevState: { ...loaded, selectedRows: getKeptRows(loaded, rowSelectionSettings) },
    rowSelectionSettings,
    isRecalculateSelectAll: true,
  });
  const described = addColumnsLimitExceededMessage(renewMessages(state, run), visibleColumnLimit);
  return addUserMessages(described);
}

function readAnswer(
  state: ReportState,
  answer: ReportExecutionResult | CustomExecutionResult,
): Partial<ReportState> {
  if ('customData' in answer) return answer;
  const { newColumns, ...rows } = answer;
  const { initialValues, exportSettings } = state;
  const storedFormats = indexStoredFormats(state.storedView);
  const update = (columns: ReportState['columns']) =>
    updateColumns(columns, newColumns, storedFormats);
  const columns = update(state.columns);
  const limited = {
    ...exportSettings,
    ...filterExportFormats(rows.paging.totalRows, exportSettings.export_types),
  };
  const isSame = initialValues.columns === state.columns;
  return {
    ...rows,
    columns,
    exportSettings: deepEqual(limited, exportSettings) ? exportSettings : limited,
    // Also updates the initial columns, so that new labels from the service don't count as changes.
    ...(initialValues.columns && {
      initialValues: {
        ...initialValues,
        columns: isSame ? columns : update(initialValues.columns),
      },
    }),
  };
}

/** The rows that stay selected after a run: none, unless a selection may include other pages' rows. */
function getKeptRows(state: ReportState, rowSelectionSettings: RowSelectionSettings) {
  const { data, selectedRows, selectAllState } = state;
  if (selectAllState === SelectAllState.allOnReport) {
    const selectedRowsCurrent = selectedRows;
    return changeSelectAllState({
      data,
      selectAllState,
      selectedRowsCurrent,
      rowSelectionSettings,
    });
  }
  const { isAllowExternallySelectedRows, isAllowSelectAll } = rowSelectionSettings;
  const isKept = isAllowExternallySelectedRows || isAllowSelectAll || selectedRows.length === 0;
  return isKept ? selectedRows : [];
}

interface FailedRun extends AnsweredRun {
  /** Why the report's run has failed. Contains `messages` if the service has sent the reason. */
  error: unknown;
}

/** The state after a run that has failed: without rows, but with the reason. */
export function getReportStateAfterBadLoadData({ error, ...run }: FailedRun): ReportState {
  const { prevState, rowSelectionSettings } = run;
  const { messages } = Object(error) as { messages?: { text: string }[] };
  const texts = listTexts(messages);
  const { paging, selectAllState } = prevState;
  const isAll = selectAllState === SelectAllState.allOnReport;
  const failed: ReportState = {
    ...prevState,
    isRunFailed: true,
    data: [],
    totals: [],
    summary: undefined,
    customData: undefined,
    userMessages: undefined,
    paging: paging && { ...paging, pageNumber: 1, totalRows: 0, rowsOnCurrentPageCount: 0 },
    selectAllState: isAll ? selectAllState : SelectAllState.none,
    isExportDisabled: texts.length > 0,
    loadingState: ReportLoadingState.LOADED,
  };
  const selectedRows = getKeptRows(failed, rowSelectionSettings);
  return addInlineMessage({
    prevState: renewMessages({ ...failed, selectedRows }, run),
    message: texts.length ? texts : explainFailure(error, localize('core.serverErrorMessage')),
    messageType: 'error',
  });
}

/** The texts of the messages, without empty ones. */
const listTexts = (messages?: readonly { text?: string | null }[]) =>
  (messages ?? []).flatMap(({ text }) => (text ? String(text) : []));

function renewMessages(state: ReportState, run: Omit<AnsweredRun, 'prevState'>) {
  const { sent, resetInlineMessages = true, isFirstRequest, isReportDescriptionFixed } = run;
  const description = run.reportDescription;
  const isKept = (note: ReportInlineMessage) =>
    !resetInlineMessages ||
    (sent && !sent.inlineMessages.includes(note)) ||
    (isReportDescriptionFixed && note.message === description?.message);
  const renewed = { ...state, inlineMessages: state.inlineMessages.filter(isKept) };
  if (!description || !(isFirstRequest || isReportDescriptionFixed)) return renewed;
  return addReportDescription(renewed, description, !isReportDescriptionFixed);
}

export function addReportDescription(
  prevState: ReportState,
  { message, type }: ReportDescription,
  canDismiss = true,
) {
  const isThere = prevState.inlineMessages.some(
    (known) => known.message === message && known.type === type,
  );
  if (isThere) return prevState;
  return addInlineMessage({ prevState, message, messageType: type, canDismiss });
}

export function addColumnsLimitExceededMessage(state: ReportState, visibleColumnLimit?: number) {
  const { columns, groups } = state;
  const hasHiddenColumns = isVisibleColumnLimitExceeded(columns, groups, visibleColumnLimit);
  const prevState = { ...state, hasHiddenColumns };
  if (!hasHiddenColumns) return prevState;
  const message = localize('reports.columnsLimitExceeded', [visibleColumnLimit]);
  return addInlineMessage({ prevState, message, messageType: 'warning' });
}

const SEVERITIES = { INFO: 'info', WARN: 'warning' } as const;

/** Adds the service's messages about the rows. */
function addUserMessages(state: ReportState) {
  return Object.entries(SEVERITIES).reduce((prevState, [severity, messageType]) => {
    const message = listTexts(state.userMessages?.filter((sent) => sent.severity === severity));
    return message.length ? addInlineMessage({ prevState, messageType, message }) : prevState;
  }, state);
}

interface ExportNews {
  prevState: ReportState;
  completedExportMessage: ExportMessage | null;
  inProgressExportsMessages: ExportMessage[];
}

/** Updates the messages about background exports. After the view's own export, the view can run again. */
export function updateBGExportMessages({ prevState, ...news }: ExportNews): ReportState {
  const { completedExportMessage, inProgressExportsMessages } = news;
  const isChanged = isMessagesChanged({
    prevCompleted: prevState.completedExportMessage,
    prevInProgress: prevState.inProgressExportsMessages,
    newCompleted: completedExportMessage,
    newInProgress: inProgressExportsMessages,
  });
  const { loadingState, id: reportViewId } = prevState;
  const isOver = isNeedToEnableReport({ reportViewId, loadingState, inProgressExportsMessages });
  if (!isChanged && !isOver) return prevState;
  return {
    ...prevState,
    ...news,
    ...(isOver && { loadingState: ReportLoadingState.LOADING_PREVENTED }),
  };
}
