/*
 * Builds the response for opening a view: the stored record, completed with rights, links, limits
 * and the definition of its report. `describeSettings` first settles which fields are shown, then
 * uses them to choose the columns that are described. What the report can do, such as being
 * exported or grouped, comes from `describeReport` and depends on the kind of report, not on the
 * view.
 */
import type {
  ReportDefinition,
  ReportSettingsResponse,
  ServerColumn,
} from '../../../ui/platform/services/reports/reportViewRecords';
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { nameChartTypes, PLAIN_TYPES } from './charts/chartTypes';
import { MOST_CHARTS } from './charts/viewCharts';
import { CUSTOM_COLUMN_LIMITS, listCustomColumns } from './customColumns/customColumns';
import { isSupport } from './debugData';
import { describeColumn, translate } from './engine/describeColumn';
import type { OpenReport, ReportRun } from './engine/reportTypes';
import { getExplorerPath } from './explorer/explorerViews';
import { listExportTypes } from './exports';
import { listQuestionNames } from './guidedAnalysis/answerQuestion';
import type { StoredView } from './reportRecords';
import { describeSharing, describeView, PAGE_SIZES } from './views';

/** A view with its report, as a client opens it. Stored settings are returned as they were sent. */
export function describeSettings(
  run: ReportRun,
  key: string,
  report: OpenReport,
  view: StoredView,
  additionalFields: readonly string[] = [],
): ReportSettingsResponse {
  // Takes out what the client shouldn't get through the `...stored` spread below. Of the email
  // schedules, just the number of active ones is returned.
  const { account_id: _, defaultOf: __, emailSchedules = [], ...stored } = view;
  const { deliver_with_payroll: delivery } = stored;
  const { name, _links, owner, default: isDefault } = describeView(run, key, view);
  const columns = [...report.listColumns(run), ...listCustomColumns(view.settings)];
  // Additional fields go last, and are skipped if the view already has them or no column has that
  // name. Fields Day and Hours with the additional Hours, Week and Foo give Day, Hours and Week,
  // if Foo isn't a column.
  const fields = [
    ...view.settings.fields,
    ...additionalFields.filter(
      (field) =>
        !view.settings.fields.includes(field) && columns.some(({ name }) => name === field),
    ),
  ];
  // Extra columns are described only if the view shows them, so this has to follow the list of
  // fields.
  const own = columns.filter(({ name, isExtra }) => !isExtra || fields.includes(name));
  const path = `/ui/reports/${encodeURIComponent(key)}/settings`;
  // The order of the spreads matters. Values after `...stored` replace stored ones, and a stored
  // page replaces the default number and size, but not `row_options`.
  return {
    ...stored,
    name,
    ...(owner && { owner }),
    default: isDefault,
    deliver_with_payroll: { enabled: delivery?.enabled === true },
    email_configs_count: emailSchedules.filter(({ active }) => active).length,
    access: { ...describeSharing(run, view), ...RIGHTS, ...listDebugRights(run) },
    ...(!report.isLookup && {
      _links: {
        create: path,
        ..._links,
        ...(report.explorer && { insight_explorer_view: getExplorerPath(key, view) }),
      },
    }),
    ...(!report.isPinnedFreely && { max_frozen_columns: 3 }),
    settings: {
      ...view.settings,
      fields,
      page: {
        number: 0,
        size: PAGE_SIZES[0] ?? 10,
        ...view.settings.page,
        row_options: PAGE_SIZES,
      },
      max_charts_per_report: MOST_CHARTS,
      max_custom_columns_per_report: CUSTOM_COLUMN_LIMITS.all,
      max_advanced_custom_columns_per_report: CUSTOM_COLUMN_LIMITS.advanced,
    },
    report: {
      ...describeReport(run, key, report),
      columns: own.map((column) => withFormat(describeColumn(column, run.language), view)),
    },
  };
}

/**
 * Uses the same test as the functions for debug data, so a client is offered just what they would
 * answer.
 */
const listDebugRights = (run: ReportRun) => ({
  debug_information_available: isSupport(run),
  debug_queries_available: isSupport(run),
});

/**
 * These are the same for everybody and for each report. Whether a particular report can be
 * exported or emailed is told by its definition.
 */
const RIGHTS = {
  export_enabled: true,
  print_enabled: true,
  deliver_to_enabled: true,
  schedule_saved_reports: true,
  schedule_to_delivery_destination_enabled: true,
};

const hasDrive = ({ service, request }: ReportRun) =>
  settingsOf(getSignedIn(service, request)).hasDrive;

/**
 * Name and index both have to match, since columns can share a name. A format without an index
 * fits just a column without one. The result is a copy, so the given column stays unchanged.
 */
function withFormat(column: ServerColumn, { settings }: StoredView): ServerColumn {
  const entry = settings.formats?.find(
    ({ field_name, index }) => field_name === column.name && index === column.index,
  );
  return entry ? { ...column, format: entry.format } : column;
}

/** The file types for emails, which can't contain sheets in the cloud drive. */
const listEmailedTypes = () =>
  listExportTypes().map((type) => ({ ...type, support_password: type.type === 'PDF' }));

/**
 * Lookups and reports with their own layout can't be exported, grouped, emailed or delivered,
 * while custom columns and schedules are ruled out for lookups alone. Without charts, the chart
 * properties are absent rather than false. The columns are left to `describeSettings`, because
 * they depend on the view.
 */
const describeReport = (
  run: ReportRun,
  key: string,
  { title, isLookup, layoutName, listSelectors, charts, explorer }: OpenReport,
): Omit<ReportDefinition, 'columns'> => ({
  id: key,
  title: translate(title, run.language),
  column_based: !layoutName,
  ...(layoutName && { layout_impl: layoutName }),
  selectors: listSelectors?.(run) ?? [],
  export: { exportable: !isLookup && !layoutName, export_types: listExportTypes(hasDrive(run)) },
  groupable: !isLookup && !layoutName,
  email: { emailable: !isLookup && !layoutName, format_types: listEmailedTypes() },
  extensions: isLookup || layoutName ? [] : ['deliver_with_payroll'],
  custom_settings: !isLookup,
  advanced_custom_column_enabled: !isLookup,
  advanced_custom_column_expression_limit: CUSTOM_COLUMN_LIMITS.expressionLength,
  can_run_immediately: !isLookup,
  schedulable: !isLookup,
  schedule_on_timeout: !isLookup,
  ...(charts && {
    chartable: true,
    chart_types: nameChartTypes([...PLAIN_TYPES, ...(charts.types ?? [])], run.language),
    chart_selectors: charts.listSelectors?.(run) ?? [],
  }),
  templates: listQuestionNames(key),
  insight_explorer: explorer !== undefined,
  deliverable: !isLookup && !layoutName,
});
