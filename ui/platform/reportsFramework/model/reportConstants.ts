import type { ReportDataMode } from '../../services/reports/reportTypes';
import type { ReportDataTableSettings, ReportPaging } from './reportRecords';

/** The view that every report brings along. */
export const SYSTEM_DEFAULT_VIEW_ID = -1;
/** No view was chosen: the service opens the user's own. */
export const SETTINGS_ID_PLACEHOLDER = -3;

export const DEFAULT_PAGING: ReportPaging = { pageNumber: 1, rowsOnPage: 10, totalRows: 0 };

/** In px. */
export const COLUMN_MIN_WIDTH = 125;
export const COLUMN_MAX_WIDTH = 700;
export const GROUPS_COLUMN_MIN_WIDTH = 200;

/** By this name widths and heads know the column of the groups. */
export const GROUPS_COLUMN_NAME = 'groupsColumn';

/** The table's share of the height beside charts, in percent. */
export const DEFAULT_REPORT_HEIGHT = 60;

/** What a view shows when its rows are among it. */
export const DATA_TABLE_MODES: readonly (ReportDataMode | undefined)[] = [
  'DATA',
  'DATA_CHARTS',
  'DATA_PIVOT_CHARTS',
];
export const showsDataTable = (isShown: boolean, mode?: ReportDataMode) =>
  isShown && DATA_TABLE_MODES.includes(mode);

export const DEFAULT_DATA_TABLE_SETTINGS: ReportDataTableSettings = {
  rowKeyProp: 'rowKey',
  showColumnActions: true,
};

export const SelectAllState = {
  none: 'none',
  allOnPage: 'allOnPage',
  allOnReport: 'allOnReport',
} as const;
export type SelectAllState = keyof typeof SelectAllState;

/** What a host's first filters do with those of the view. By default they are added. */
export const InitialFiltersMode = { CLEAN_OTHER_FILTERS: 'clean_other_filters' } as const;
export type InitialFiltersMode = (typeof InitialFiltersMode)[keyof typeof InitialFiltersMode];

/** Whether a host changes a parameter at the first load only, or at every one. */
export const InitialFilterApplyMode = { DEFAULT: 'default', ALWAYS: 'always' } as const;
export type InitialFilterApplyMode =
  (typeof InitialFilterApplyMode)[keyof typeof InitialFilterApplyMode];
