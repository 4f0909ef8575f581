import type { ReportDataMode } from '../../services/reports/reportTypes';
import type { ReportDataTableSettings, ReportPaging } from './reportRecords';

/** The id of the system view, which every report has. */
export const SYSTEM_DEFAULT_VIEW_ID = -1;
/** Sent when no view is selected: the service opens the user's own default view. */
export const SETTINGS_ID_PLACEHOLDER = -3;

export const DEFAULT_PAGING: ReportPaging = { pageNumber: 1, rowsOnPage: 10, totalRows: 0 };

/** The smallest width of a report's column, in px. */
export const COLUMN_MIN_WIDTH = 125;
export const COLUMN_MAX_WIDTH = 700;
export const GROUPS_COLUMN_MIN_WIDTH = 200;

/** The name under which widths and headers refer to the column that shows the groups. */
export const GROUPS_COLUMN_NAME = 'groupsColumn';

/** The table's share of the height if charts stand below it, in percent. */
export const DEFAULT_REPORT_HEIGHT = 60;

/** The view modes that include the table. */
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

/** How a page's initial filters for its report affect those of the view. By default they are added. */
export const InitialFiltersMode = { CLEAN_OTHER_FILTERS: 'clean_other_filters' } as const;
export type InitialFiltersMode = (typeof InitialFiltersMode)[keyof typeof InitialFiltersMode];

/** Whether a page changes a parameter of its report at the first load only, or at every load. */
export const InitialFilterApplyMode = { DEFAULT: 'default', ALWAYS: 'always' } as const;
export type InitialFilterApplyMode =
  (typeof InitialFilterApplyMode)[keyof typeof InitialFilterApplyMode];
