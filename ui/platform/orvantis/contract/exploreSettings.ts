/** The default height of the table and of charts: steps of 50 px above 100 px. Widths are in columns. */
export const DEFAULT_CONTENT_HEIGHT = 8;
export const MIN_TABLE_CONTENT_HEIGHT = 3;
export const CHART_BASE_HEIGHT = 100;
export const CHART_HEIGHT_STEP = 50;
export const DEFAULT_CONTENT_WIDTH = 1;
export const NEW_CHART_CONTENT_WIDTH = 1;
export const NEW_CHART_CONTENT_HEIGHT = 5;

/** A narrower list of charts, in px, has one column. Above `WIDE_CHARTS_LIST_WIDTH`, it has three. */
export const NARROW_CHARTS_LIST_WIDTH = 760;
export const WIDE_CHARTS_LIST_WIDTH = 1480;
export const DEFAULT_CHARTS_COLUMNS = 2;

/** How many charts can be visible at once. Any number can be stored. */
export const MAX_CHARTS_PER_REPORT = 3;

export const EXPLORE_EXECUTION_PAGE_SIZE = 5000;

/** Stands where a field or metric has no value. */
export const EMPTY_VALUE_MARK = '-';

/** The colour of a threshold's line, unless the user has chosen another one. */
export const DEFAULT_THRESHOLD_COLOR = '#808080';

/** What reports write where a row has no value. */
export const NULL_DIMENSION_VALUES: readonly string[] = ['-', 'N/A'];
