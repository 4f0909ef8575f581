/*
 * Turns the service's answer for a report view into client state. Missing list entries are dropped
 * first; later steps read that cleaned copy, which also stays in the state as `storedView`.
 * Columns, filters, sorting, paging, selectors and schedule days have their own conversions, while
 * many other values are copied or given a default. The rows start as an empty list.
 */
import { readRecords } from '../../../core/collections/readRecords';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  FilterEntry,
  OrderEntry,
  ReportSchedule,
  ReportSettingsResponse,
} from '../../../services/reports/reportViewRecords';
import { transformColumnsToUiFormat } from '../columns/reportColumnsTransform';
import { getFilterKey } from '../filters/reportFilterUtils';
import type { Complete, ReportState, ViewState } from '../ReportState';
import type { ReportPaging, ReportSortItem } from '../reportRecords';
import { reportToggles } from '../reportToggles';
import { loadedSelectors } from '../selectors/selectorsTransform';

/** The only report that shows the time at which its rows were loaded. */
const TIMED_REPORT = 'REPORT_TIME_DOT_BOARD';

/** Removes `null` entries from the lists of a view, so that they don't prevent it from opening. */
const omitMissingEntries = <Part extends object>(part: Part): Part => ({
  ...part,
  ...Object.fromEntries(
    Object.entries(part).flatMap(([key, list]) =>
      Array.isArray(list) ? [[key, list.filter(isDefined)]] : [],
    ),
  ),
});

/** Converts a view and its report from the service's format to the client's state. */
export function loadedSettings(reportKey: string, answer: ReportSettingsResponse) {
  // Only lists directly on `settings` and `report` are cleaned. A nested one, such as the page's
  // `row_options`, stays as it came. The answer itself isn't changed.
  const view = {
    ...answer,
    settings: omitMissingEntries(answer.settings),
    report: omitMissingEntries(answer.report),
  };
  const { settings, report, access, deliver_with_payroll } = view;
  const isSchedulable = Boolean(report.schedulable);
  const isDeliverable = Boolean(report.deliverable);
  // Without the row actions toggle, `show_actions_menu` is absent rather than `undefined`, so
  // spreading this result over another state keeps that state's value. `show_header` comes before
  // the stored extra settings, so a stored `false` wins.
  return {
    storedView: view,
    id: view.id,
    settingsId: view.id,
    name: view.name,
    settingsName: view.name,
    access,
    owner: view.owner,
    locked: view.locked,
    currentSettingsLinks: view._links,
    schedule: normalizedScheduleDays(view.schedule),
    deliverWithPayrollSettings: deliver_with_payroll,
    isActiveEmailConfig: Number(view.email_configs_count) > 0,
    report_height: view.report_height,
    frozenColumnsLimit: view.max_frozen_columns,

    fields: settings.fields ?? [],
    columns: listColumns(view),
    groups: settings.groups ?? undefined,
    groupColumnWidth: null,
    sorting: internalizeSorting(settings.orders),
    paging: getPaging(settings),
    filters: indexFilters(settings.filters),
    custom_filter: settings.custom_filter,
    selectors: loadedSelectors(report.selectors, settings.selectors),
    chartSelectors: loadedSelectors(report.chart_selectors),
    parameters: settings.parameters ?? {},
    view_mode: settings.view_mode ?? 'DATA',
    run_immediately: settings.run_immediately,
    extra_settings: { show_header: true, ...settings.extra_settings },
    isFilterPanelVisible: !settings.filter_collapsed,
    ...(reportToggles.hasRowActions() && { show_actions_menu: settings.show_actions_menu }),

    reportId: report.id,
    reportTitle: report.title,
    type: report.type,
    layoutImpl: report.layout_impl,
    displayTimeStamp: reportKey === TIMED_REPORT,
    isColumnBased: report.column_based,
    groupable: report.groupable,
    extra_font_size: report.extra_font_size,
    showCustomSettings: report.custom_settings,
    extensions: report.extensions,
    templates: report.templates,
    chartable: Boolean(report.chartable),
    chartTypes: report.chart_types ?? [],
    max_charts_per_report: settings.max_charts_per_report,
    insightExplorer: Boolean(report.insight_explorer),
    reportAIAgentId: report.ai_agent_id,
    emailSettings: report.email,
    exportSettings: {
      exportable: false,
      ...report.export,
      export_types: readRecords(report.export?.export_types),
    },
    isDeliverable,
    isDeliveryDestinationsSchedulable:
      isSchedulable && isDeliverable && Boolean(access?.schedule_to_delivery_destination_enabled),
    isMyCompletedReportsSchedulable: isSchedulable && Boolean(access?.schedule_saved_reports),
    isScheduleOnTimeout: report.schedule_on_timeout ?? false,
    isAdvancedCustomColumnEnabled: report.advanced_custom_column_enabled ?? false,
    customColumnsSettings: {
      maxCustomColumnsPerReport: settings.max_custom_columns_per_report ?? 0,
      maxAdvancedCustomColumnsPerReport: settings.max_advanced_custom_columns_per_report ?? 0,
      maxAdvancedCustomColumnExpressionLength:
        report.advanced_custom_column_expression_limit ?? Number.POSITIVE_INFINITY,
    },

    data: [],
  } satisfies Complete<ViewState> & Partial<ReportState>;
}

/** The visible columns, each once. The name of a column that no longer exists stays in `fields` only. */
function listColumns({ settings, report }: ReportSettingsResponse) {
  // Columns are looked up by their converted names, which have to match the names in `fields`.
  const columns = transformColumnsToUiFormat(report.columns ?? []);
  const byName = new Map(columns.map((column) => [column.name, column]));
  const stored = new Map(settings.column_settings?.map((entry) => [entry.field_name, entry]));
  // The result follows the order of `fields`, not of the report's columns. The set keeps the first
  // place of a repeated name: Name, Hours, Name gives Name, Hours.
  return [...new Set(settings.fields)].flatMap((name) => {
    const column = byName.get(name);
    const entry = stored.get(name);
    // Settings that the column already has win over the view's stored entry. For an unknown name,
    // the empty list makes `flatMap` add nothing.
    if (!column || !entry || column.column_settings?.settings) return column ?? [];
    return { ...column, column_settings: { ...column.column_settings, settings: entry.settings } };
  });
}

/**
 * If two filters give the same key, the later one replaces the earlier.
 */
const indexFilters = (filters?: readonly FilterEntry[] | null) =>
  Object.fromEntries((filters ?? []).map((filter) => [getFilterKey(filter), filter]));

/** Returns `undefined` for a view whose rows are loaded all at once. */
export function getPaging({ page }: ReportSettingsResponse['settings']): ReportPaging | undefined {
  if (!page) return undefined;
  const { number, size, row_options: rowOptions } = page;
  // `first` falls back to the stored size only if there are no row options. A size of 50 with the
  // options 10 and 20 therefore becomes 10, but without options it stays 50.
  const [first = size] = rowOptions ?? [];
  const isOffered = rowOptions?.includes(size);
  // The service's page numbers are one lower than the client's, so 2 becomes 3.
  return {
    pageNumber: number + 1,
    rowsOnPage: isOffered ? size : first,
    rowOptions,
    totalRows: 0,
  };
}

/**
 * Keeps the order of the entries, since a level's place in the list is its sort level.
 */
export const internalizeSorting = (orders?: readonly OrderEntry[] | null): ReportSortItem[] =>
  (orders ?? []).map(({ field_name, index, is_descending }) => ({
    name: field_name,
    index,
    isDescending: is_descending,
  }));

export function normalizedScheduleDays<Schedule extends ReportSchedule | null | undefined>(
  schedule: Schedule,
) {
  // A missing schedule, or one without a list of days, is returned as it is.
  if (!Array.isArray(schedule?.days)) return schedule;
  // `monday` becomes `MONDAY`, and entries that aren't strings pass unchanged. The days go into a
  // copy, so `storedView` keeps the service's spelling.
  const days = schedule.days.map((day) => (typeof day === 'string' ? day.toUpperCase() : day));
  return { ...schedule, days };
}
