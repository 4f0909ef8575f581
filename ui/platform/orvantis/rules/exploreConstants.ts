/*
 * Holds the fixed strings that identify views, exports, messages, actions and tracked controls,
 * grouped by where they are used. It has no logic: `as const` gives each entry its literal type,
 * so a misspelt value fails at compile time, but nothing is frozen at run time. Chart types and
 * visibility keys are the contract's own objects, so a change there shows up here too.
 */
import { DISPLAY_VISIBILITY_KEYS, PIVOT_CHART_TYPES } from '../contract/chartRecords';

export const EXPLORE_CONSTANTS = {
  EXPLORE_VIEW_TYPES: { GRID: 'grid', CHART: 'chart' },
  PIVOT_CHART_TYPES,
  EXPLORE_EXPORT_TYPES: { HTML: 'HTML', IMAGE: 'IMAGE', EXCEL: 'EXCEL', CSV: 'CSV' },
  HEADER_MESSAGE_TYPES: { ERROR: 'ERROR', INFO: 'INFO', WARN: 'WARN', SUCCESS: 'SUCCESS' },
  DISPLAY_VISIBILITY_KEYS,
} as const;

/**
 * A value alone doesn't tell its group: PRINT stands for both a chart action and a toolbar action,
 * and HTML and IMAGE are export types of charts as well as of tables. Code that handles both
 * groups must know which one it was given.
 */
export const EXPLORE_ACTION_IDS = {
  CHART_SIZE_ACTIONS: {
    WIDTH_GROW: 'WIDTH_GROW',
    WIDTH_SHRINK: 'WIDTH_SHRINK',
    HEIGHT_GROW: 'HEIGHT_GROW',
    HEIGHT_SHRINK: 'HEIGHT_SHRINK',
  },
  CHART_EXPORT_TYPES: { HTML: 'HTML', IMAGE: 'IMAGE' },
  TABLE_EXPORT_TYPES: { HTML: 'HTML', IMAGE: 'IMAGE', CSV: 'CSV', EXCEL: 'EXCEL' },
  TABLE_CHART_ACTIONS: {
    SAVE_CHART: 'SAVE_CHART',
    ADD_CHART_TO_THE_PAGE: 'ADD_CHART_TO_THE_PAGE',
    EDIT_CHART: 'EDIT_CHART',
    PRINT: 'PRINT',
  },
  TABLE_TOOLBAR_ACTIONS: {
    FORMAT_METRICS: 'FORMAT_METRICS',
    CONDITIONAL_FORMATTING: 'CONDITIONAL_FORMATTING',
    LAYOUT: 'LAYOUT',
    PRINT: 'PRINT',
  },
} as const;

/** The ids under which the use of controls is counted. They must never change. */
export const EXPLORE_TRACKING_IDS = {
  EDIT_PANEL: { CANCEL: 'explorer-edit-panel-cancel', SAVE: 'explorer-edit-panel-save' },
  CHART_TYPE_BUTTONS: {
    bar: 'explorer-chart-type-bar',
    column: 'explorer-chart-type-column',
    horizontal_drillable_bar: 'explorer-chart-type-horizontal-drillable-bar',
    vertical_drillable_bar: 'explorer-chart-type-vertical-drillable-bar',
    line: 'explorer-chart-type-line',
    pie: 'explorer-chart-type-pie',
    scatter: 'explorer-chart-type-scatter',
    bubble: 'explorer-chart-type-bubble',
    treemap: 'explorer-chart-type-treemap',
    kpi: 'explorer-chart-type-kpi',
  },
  TABLE_TOOLBAR: {
    SAVE: 'explorer-table-save',
    GRID: 'explorer-table-grid',
    EDIT: 'explorer-table-edit-fields',
  },
  INSIGHTS_EXPLORER: {
    VIEW_REPORT_DATA: 'explorer-view-report-data',
    SAVE_VIEW_AS: 'explorer-save-view-as',
  },
} as const;
