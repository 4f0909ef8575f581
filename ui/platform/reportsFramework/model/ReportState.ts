import type { ReportUserMessage } from '../../services/reports/reportExecutionRecords';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type {
  DeliverWithPayrollSettings,
  ReportAccessRights,
  ReportChartType,
  ReportCustomFilter,
  ReportEmailSettings,
  ReportExportSettings,
  ReportGroup,
  ReportOwner,
  ReportSchedule,
  ReportSelector,
  ReportSettingsResponse,
  ReportViewLinks,
  SavedReportSetting,
} from '../../services/reports/reportViewRecords';
import { DEFAULT_PAGING, type SelectAllState } from './reportConstants';
import type {
  CustomColumnsSettings,
  ExportMessage,
  ReportColumn,
  ReportColumnFilter,
  ReportDataRow,
  ReportInlineMessage,
  ReportNavigationStructure,
  ReportPaging,
  ReportRowMetadata,
  ReportSortItem,
  ReportTotalsRow,
  RowSelectionKey,
} from './reportRecords';
import type { ReportSummary } from './reportSummary';

export const ReportLoadingState = {
  LOADED: 1,
  /** Nothing is there yet. */
  INITIAL: 2,
  LOADING: 3,
  /** The host has to do its part before the rows are asked for. */
  PRE_EXECUTE_PENDING: 4,
  /** The view waits for its run button. */
  LOADING_PREVENTED: 5,
  /** The view is being exported, and can't run meanwhile. */
  BACKGROUND_EXPORT: 6,
} as const;
export type ReportLoadingState = (typeof ReportLoadingState)[keyof typeof ReportLoadingState];

/** What the service says of a view and its report. `loadedSettings` reads all of it. */
export interface ViewState {
  // The view
  id: number;
  settingsId: number;
  name?: string;
  settingsName?: string;
  reportId?: string | number;
  reportTitle?: string | null;
  access?: ReportAccessRights;
  owner?: ReportOwner;
  locked?: boolean;
  currentSettingsLinks?: ReportViewLinks;
  run_immediately?: boolean;
  schedule?: ReportSchedule | null;
  /** The view as the service last sent it, with what nobody here knows. Writes are laid over it. */
  storedView?: ReportSettingsResponse;

  // What the report can do
  chartable: boolean;
  insightExplorer: boolean;
  groupable?: boolean;
  extra_font_size?: boolean;
  showCustomSettings?: boolean;
  isColumnBased?: boolean;
  isDeliverable?: boolean;
  isDeliveryDestinationsSchedulable?: boolean;
  isMyCompletedReportsSchedulable?: boolean;
  isAdvancedCustomColumnEnabled?: boolean;
  isScheduleOnTimeout?: boolean;
  type?: string;
  layoutImpl?: string;
  extensions?: string[];
  templates?: string[];
  emailSettings?: ReportEmailSettings;
  exportSettings: ReportExportSettings;
  deliverWithPayrollSettings?: DeliverWithPayrollSettings;
  isActiveEmailConfig?: boolean;
  displayTimeStamp?: boolean;
  max_charts_per_report?: number;
  customColumnsSettings?: CustomColumnsSettings;
  frozenColumnsLimit?: number;
  reportAIAgentId?: string;
  chartTypes: ReportChartType[];
  chartSelectors?: ReportSelector[];

  // Columns and layout
  /** The names of the columns in sight. One may have no column any more, and stays all the same. */
  fields: string[];
  columns: ReportColumn[];
  groups?: ReportGroup[];
  groupColumnWidth: number | null;
  sorting: ReportSortItem[];
  paging?: ReportPaging;
  view_mode?: ReportDataMode;
  /** The table's share beside charts, in percent. */
  report_height?: number | null;
  extra_settings?: Record<string, unknown>;
  isFilterPanelVisible: boolean;

  // Filters and parameters
  /** What applies, by column. */
  filters: Record<string, ReportColumnFilter>;
  custom_filter?: ReportCustomFilter;
  selectors: ReportSelector[];
  parameters: Record<string, unknown>;
}

/** What the service says with each page of rows. `loadedData` reads all of it. */
export interface RowsState {
  data: ReportDataRow[];
  totals: ReportTotalsRow[];
  summary?: ReportSummary | null;
  __metadata: ReportRowMetadata;
  companyId?: string | number;
  userMessages?: ReportUserMessage[];
}

/** All that one report on the screen knows: its view, what it can do, and the page of rows in sight. */
export interface ReportState extends ViewState, RowsState {
  // The view
  groupLabel: string;
  savedSettings?: SavedReportSetting[];
  navigationStructure?: ReportNavigationStructure;
  /** The view was deleted. What is on the screen is stored nowhere, and can become a new one. */
  isViewDeleted?: boolean;

  // Columns and layout
  isGroupingApplied: boolean;
  /** What a host adds to exported files. No view stores it. */
  custom_extra_settings?: { extra_export_header_data?: string; watermark?: string };
  show_actions_menu?: boolean;
  isDataSpinnerHidden: boolean;
  hasChartFilterSaved: boolean;

  // Filters and parameters
  /** What is typed, and doesn't apply yet. */
  filterEdits: Record<string, ReportColumnFilter>;

  // Rows
  loadingState: ReportLoadingState;
  /** The answer for a layout of its own, which reads it itself. */
  customData?: unknown;
  isExecutedReport: boolean;
  /** The last run brought no rows, but a reason. */
  isRunFailed?: boolean;
  /** More columns were chosen than can be shown. */
  hasHiddenColumns?: boolean;
  isExportDisabled?: boolean;
  /** Another view is on its way. This one stays in sight, and takes no changes. */
  isViewLoading?: boolean;
  /** The view couldn't be loaded; why, and another try, stand in its place. */
  hasFatalError?: boolean;
  fatalErrorReasons?: string[];
  selectedRows: RowSelectionKey[];
  selectAllState?: SelectAllState;

  // Notes
  inlineMessages: ReportInlineMessage[];
  reportSaveViewWarnings: string[];
  completedExportMessage: ExportMessage | null;
  inProgressExportsMessages: ExportMessage[];

  /** What the view held when it was loaded or saved. */
  initialValues: Partial<ReportState>;
}

/** A record in which each field is named, also those that may be undefined. */
export type Complete<State> = { [Key in keyof Required<State>]: State[Key] };

/** Laid over the state before a view is loaded. What isn't in it stays until the new view brings its own. */
export const INITIAL_REPORT_STATE: ReportState = {
  id: 0,
  settingsId: 0,
  reportTitle: null,
  groupLabel: '',
  chartable: false,
  insightExplorer: false,
  exportSettings: { exportable: false, export_types: [] },
  chartTypes: [],
  fields: [],
  columns: [],
  groupColumnWidth: null,
  isGroupingApplied: true,
  sorting: [],
  paging: DEFAULT_PAGING,
  isFilterPanelVisible: true,
  isDataSpinnerHidden: false,
  hasChartFilterSaved: false,
  filters: {},
  filterEdits: {},
  selectors: [],
  parameters: {},
  loadingState: ReportLoadingState.INITIAL,
  data: [],
  totals: [],
  __metadata: { checkboxColumnsNames: [] },
  isExecutedReport: false,
  isRunFailed: undefined,
  customData: undefined,
  summary: undefined,
  userMessages: undefined,
  hasHiddenColumns: undefined,
  isExportDisabled: undefined,
  isViewLoading: undefined,
  isViewDeleted: undefined,
  hasFatalError: undefined,
  fatalErrorReasons: undefined,
  selectedRows: [],
  selectAllState: undefined,
  inlineMessages: [],
  reportSaveViewWarnings: [],
  completedExportMessage: null,
  inProgressExportsMessages: [],
  initialValues: {
    sorting: [],
    filters: {},
    chartTypes: [],
    selectors: [],
    paging: DEFAULT_PAGING,
  },
};

export const isLoading = (state: ReportLoadingState) =>
  state === ReportLoadingState.LOADING || state === ReportLoadingState.PRE_EXECUTE_PENDING;

/** The view waits for its run button. */
export const isLoadingPrevented = ({ loadingState }: ReportState) =>
  loadingState === ReportLoadingState.LOADING_PREVENTED;

/** The view is being exported, and can't run meanwhile. */
export const isBackgroundExportInProcess = ({ loadingState }: ReportState) =>
  loadingState === ReportLoadingState.BACKGROUND_EXPORT;

/** Nothing can be done with the report until that is over. */
export const isBusy = (state: ReportState) =>
  isLoading(state.loadingState) || isBackgroundExportInProcess(state);

/** A view is there, and no other one is to take its place. */
export const isViewShown = ({ loadingState, isViewLoading, hasFatalError }: ReportState) =>
  loadingState !== ReportLoadingState.INITIAL && !isViewLoading && !hasFatalError;

/** Whether charts may ask for their data. */
export const canLoadData = (state: ReportLoadingState) =>
  state !== ReportLoadingState.INITIAL && state !== ReportLoadingState.PRE_EXECUTE_PENDING;
