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
  /** No view has been loaded yet. */
  INITIAL: 2,
  LOADING: 3,
  /** The page around the report has to finish its preparations before the rows are requested. */
  PRE_EXECUTE_PENDING: 4,
  /** The view loads no rows until the user clicks its run button. */
  LOADING_PREVENTED: 5,
  /** The view is being exported, and can't run meanwhile. */
  BACKGROUND_EXPORT: 6,
} as const;
export type ReportLoadingState = (typeof ReportLoadingState)[keyof typeof ReportLoadingState];

/** What the service sends with a report's view. `loadedSettings` has to set each field added here. */
export interface ViewState {
  // Fields that describe the view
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
  /**
   * The view as the service last sent it, also with fields that the client doesn't know. They are sent back
   * when the view is saved.
   */
  storedView?: ReportSettingsResponse;

  // Fields that say what the report can do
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

  // Fields for columns and layout
  /** The names of the visible columns. A name stays here even if the report no longer has the column. */
  fields: string[];
  columns: ReportColumn[];
  groups?: ReportGroup[];
  groupColumnWidth: number | null;
  sorting: ReportSortItem[];
  paging?: ReportPaging;
  view_mode?: ReportDataMode;
  /** The table's share of the report's height, in percent. The charts below the table have the rest. */
  report_height?: number | null;
  extra_settings?: Record<string, unknown>;
  isFilterPanelVisible: boolean;

  // Fields for filters and parameters
  /** The filters that apply, by column. */
  filters: Record<string, ReportColumnFilter>;
  custom_filter?: ReportCustomFilter;
  selectors: ReportSelector[];
  parameters: Record<string, unknown>;
}

/** What the service sends with each page of rows. `loadedData` has to set each field added here. */
export interface RowsState {
  data: ReportDataRow[];
  totals: ReportTotalsRow[];
  summary?: ReportSummary | null;
  __metadata: ReportRowMetadata;
  companyId?: string | number;
  userMessages?: ReportUserMessage[];
}

/** The state of one report on the screen: its view, what it can do, and the visible page of rows. */
export interface ReportState extends ViewState, RowsState {
  // Fields that describe the view
  groupLabel: string;
  savedSettings?: SavedReportSetting[];
  navigationStructure?: ReportNavigationStructure;
  /** Whether the view was deleted. What the screen still shows can only be saved as a new view. */
  isViewDeleted?: boolean;

  // Fields for columns and layout
  isGroupingApplied: boolean;
  /** What the page around the report adds to exported files. No view stores it. */
  custom_extra_settings?: { extra_export_header_data?: string; watermark?: string };
  show_actions_menu?: boolean;
  isDataSpinnerHidden: boolean;
  hasChartFilterSaved: boolean;

  // Fields for filters and parameters
  /** Filter values that the user has typed, but not applied yet. */
  filterEdits: Record<string, ReportColumnFilter>;

  // Fields for loading, and for rows
  loadingState: ReportLoadingState;
  /** The service's response for a report with a custom layout. The layout reads it itself. */
  customData?: unknown;
  isExecutedReport: boolean;
  /** Whether the last run failed. The reason is in `inlineMessages`. */
  isRunFailed?: boolean;
  /** Whether more columns are selected than can be shown. */
  hasHiddenColumns?: boolean;
  isExportDisabled?: boolean;
  /** Whether another view is loading. The current view stays visible, and takes no changes. */
  isViewLoading?: boolean;
  /** Whether the view couldn't be loaded. The reason and a retry button are shown in its place. */
  hasFatalError?: boolean;
  fatalErrorReasons?: string[];
  selectedRows: RowSelectionKey[];
  selectAllState?: SelectAllState;

  // Fields for messages to the user, such as errors and finished exports
  inlineMessages: ReportInlineMessage[];
  reportSaveViewWarnings: string[];
  completedExportMessage: ExportMessage | null;
  inProgressExportsMessages: ExportMessage[];

  /** The view's values when it was last loaded or saved, to detect changes. */
  initialValues: Partial<ReportState>;
}

/** Requires every key of a type, also the optional ones, whose values may still be `undefined`. */
export type Complete<State> = { [Key in keyof Required<State>]: State[Key] };

/** Merged into the state before a view is loaded. Fields missing here stay until the new view sets them. */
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

/** Whether the view loads no rows until the user clicks its run button. */
export const isLoadingPrevented = ({ loadingState }: ReportState) =>
  loadingState === ReportLoadingState.LOADING_PREVENTED;

/** Whether the view is being exported, and can't run meanwhile. */
export const isBackgroundExportInProcess = ({ loadingState }: ReportState) =>
  loadingState === ReportLoadingState.BACKGROUND_EXPORT;

/** Whether the report is loading or being exported. Most actions are disabled meanwhile. */
export const isBusy = (state: ReportState) =>
  isLoading(state.loadingState) || isBackgroundExportInProcess(state);

/** Whether a view is shown, and no other view is loading. */
export const isViewShown = ({ loadingState, isViewLoading, hasFatalError }: ReportState) =>
  loadingState !== ReportLoadingState.INITIAL && !isViewLoading && !hasFatalError;

/** Whether charts may request their data. */
export const canLoadData = (state: ReportLoadingState) =>
  state !== ReportLoadingState.INITIAL && state !== ReportLoadingState.PRE_EXECUTE_PENDING;
