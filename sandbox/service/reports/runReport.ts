/*
 * Wraps a report, whose rows have a type of their own, in an object of functions that take what a
 * view asks for and the current run. Pages, explorer values, charts, keys and sheets rest on
 * findRows, so they agree on which rows are found and in what order. It adds the custom columns
 * first, then filters, searches and sorts. Paging comes last, as the page's end and the totals
 * need the full count. A report with a layout leaves this path when it's executed and hands its
 * rows straight to the layout.
 */
import type {
  ReportExecutionResponse,
  ReportServerRow,
} from '../../../ui/platform/services/reports/reportExecutionRecords';
import type {
  FormatEntry,
  OrderEntry,
  ReportGroup,
} from '../../../ui/platform/services/reports/reportViewRecords';
import type { Language } from '../data/languages';
import { listChartFields } from './charts/chartFields';
import { runChart } from './charts/runChart';
import { calculateCustomColumns } from './customColumns/customColumns';
import { describeColumn, isExportable } from './engine/describeColumn';
import { filterRows, searchRows } from './engine/filterRows';
import { type GroupLevel, groupRows } from './engine/groupRows';
import { listSheet } from './engine/listSheet';
import type { Asked, OpenReport, Report, ReportColumn, ReportRun } from './engine/reportTypes';
import { type ShownColumn, showCell } from './engine/showCell';
import { sortRows } from './engine/sortRows';
import { listCurrencies, sumRows } from './engine/sumRows';
import { getKind } from './engine/valueKinds';
import { listExplorerColumns } from './explorer/explorerColumns';
import { createSearchSelector, readSearch } from './selectors/search';

/** Hides the type of a report's rows, so that all reports can be used in the same way. */
export function createReport<Row>(report: Report<Row>): OpenReport {
  const { title, views, customColumns, isLookup, isPinnedFreely } = report;
  const { standard, layout, listColumns, explorer } = report;
  // A report with a layout gets no search field, since its execution doesn't pass through
  // findRows, where the search is applied.
  const listSelectors = (run: ReportRun) => [
    ...(layout ? [] : [createSearchSelector()]),
    ...(report.listSelectors?.(run) ?? []),
  ];
  return {
    title,
    listSelectors,
    views,
    customColumns,
    isLookup,
    isPinnedFreely,
    standard,
    charts: report.charts,
    explorer,
    ...(layout && { layoutName: layout.name }),
    // A fault replaces the whole result with its message, before any rows are listed. A layout
    // gets the rows without the view's conditions, order or page.
    execute: (asked, run) => {
      if (report.fault) return { messages: [{ text: report.fault }] };
      return layout ? layout.describe(report.listRows(run), run) : runReport(report, asked, run);
    },
    explore: (asked, run) => {
      if (report.fault) return { messages: [{ text: report.fault }] };
      return exploreReport(report, asked, run);
    },
    listExplorerColumns: (asked, run) =>
      listExplorerColumns(report, findRows(report, asked, run).shown, run).map(
        ({ described }) => described,
      ),
    runChart: (asked, run) => runChart(report, findRows(report, asked, run), asked, run),
    listChartFields: (asked, run) => listChartFields(report, asked, run),
    // Covers all the rows found, not just those of the page that the client shows.
    listKeys: (asked, run) => findRows(report, asked, run).rows.map(report.getKey),
    listSheet: (asked, run) => {
      const { rows, columns, shown } = findRows(report, asked, run);
      const name = <Column extends ShownColumn<Row>>(column: Column) => ({
        ...column,
        header: describeHeader(column, run.language).label ?? '',
      });
      // Every shown column is summed in a sheet's groups. On screen, the report's isTotalShown can
      // leave some of them out.
      const levels = (asked.groups ?? [])
        .flatMap((group) => toLevel(group, columns, asked, shown))
        .map((level) => ({ ...level, columns: level.columns.map(name) }));
      return listSheet(rows, shown.filter(isExportable).map(name), levels, run);
    },
    listColumns: (run) => listColumns(run).filter(({ isSecret }) => !isSecret),
  };
}

/** All rows that meet the conditions of a view, in its order, with the columns that it shows. */
function findRows<Row>(report: Report<Row>, asked: Asked, run: ReportRun) {
  const own = report.listColumns(run);
  // Row numbers count from 1 in the final order, so they can't exist before the rows are sorted.
  // The map is built at the first call and then kept, which spares a search through all rows for
  // each cell. A calculation may call getRowNumber only once rows has its value, since an earlier
  // call throws. Rows are looked up by identity, and one that isn't in the result gets 0.
  let numbers: Map<Row, number> | undefined;
  const getRowNumber = (row: Row): number => {
    numbers ??= new Map(rows.map((each, index) => [each, index + 1]));
    return numbers.get(row) ?? 0;
  };
  const columns = [...own, ...calculateCustomColumns(own, asked, run, getRowNumber)];
  const groups = asked.groups ?? [];
  const shown = chooseColumns(columns, asked);
  // Conditions can use any column, also one that the view doesn't show, while the search below
  // looks only at the shown ones.
  const met = filterRows(report.listRows(run, asked), columns, asked, run.locale);
  const found = searchRows(met, shown, readSearch(run), run.locale);
  // Sorting by the groups' columns first brings the rows of a group next to each other, before the
  // result is cut into pages.
  const rows: readonly Row[] = sortRows(found, columns, orderByGroups(groups, asked.orders ?? []));
  return { rows, columns, shown };
}

/** One page of a report, with its groups and totals. */
function runReport<Row>(
  report: Report<Row>,
  asked: Asked,
  run: ReportRun,
): ReportExecutionResponse {
  const { language, locale } = run;
  const { rows, columns, shown } = findRows(report, asked, run);
  const page = readPage(asked, rows.length);
  const showDay = (day: string) => getKind('date').show(day, locale);
  // Actions are listed only if the client asks for them. Spreading false or undefined adds no
  // field, so other rows have no actions at all.
  const toServerRow = (row: Row): ReportServerRow => ({
    row_id: report.getKey(row),
    row_desc: report.describe(row, showDay),
    values: shown.map((column) => showCell(column, row, locale)),
    ...(asked.show_actions_menu && listActions(report, row, run)),
  });
  // The place is "page" for a page's totals, or the first field of a group. A report without
  // isTotalShown has totals in all shown columns.
  const listSummed = (place = '') =>
    shown.filter(({ name }) => report.isTotalShown?.(place, name, run) ?? true);
  const levels = (asked.groups ?? []).flatMap((group) =>
    toLevel(group, columns, asked, listSummed(group.field_names?.[0])),
  );
  const pageRows = rows.slice(page.start, page.end);
  // Looks at all rows rather than the page's, so each page offers the same currencies.
  const currencies = listCurrencies(rows, shown).map((key) => ({ key, label: key }));
  // The body has either groups or rows, never both. An uncounted report leaves out total_rows, but
  // is_last_page is still sent and tells the client where to stop.
  return {
    header: { columns: shown.map((column) => describeHeader(column, language)) },
    meta: {
      current_page: page.number,
      rows_on_page: page.size,
      ...(!report.isUncounted && { total_rows: rows.length }),
      is_last_page: page.end >= rows.length,
      user_messages: [],
      company_id: run.company_id,
    },
    body: levels.length
      ? { groups: groupRows(rows, page, levels, locale, toServerRow) }
      : { rows: pageRows.map(toServerRow) },
    footer: {
      // Leaves out the totals if there are no rows, since the client then says that the report is empty.
      ...(rows.length > 0 && {
        // A single page has the same totals as the whole report.
        ...(pageRows.length < rows.length && {
          page_totals: sumRows(pageRows, listSummed('page'), locale),
        }),
        report_totals: sumRows(rows, shown, locale),
      }),
      ...(currencies.length && {
        extra_page_total_types: currencies,
        extra_report_total_types: currencies,
      }),
      ...report.summarize?.(rows, run),
    },
  };
}

/** One page with plain values, and without groups and totals. */
function exploreReport<Row>(
  report: Report<Row>,
  asked: Asked,
  run: ReportRun,
): ReportExecutionResponse {
  const { rows, shown } = findRows(report, asked, run);
  // Each of these columns pairs its description with the function that reads its value, which
  // keeps the header and the values in the same order.
  const columns = listExplorerColumns(report, shown, run);
  const { start, end, number, size } = readPage(asked, rows.length);
  return {
    header: { columns: columns.map(({ described }) => described) },
    meta: {
      current_page: number,
      rows_on_page: size,
      total_rows: rows.length,
      is_last_page: end >= rows.length,
    },
    body: {
      rows: rows.slice(start, end).map((row) => ({ values: columns.map(({ read }) => read(row)) })),
    },
  };
}

/**
 * Pages count from 0. With 120 rows, page 2 of size 50 starts at 100 and ends at 120, so it's the
 * last. Page 3 would start at 150, beyond its end, and slicing then gives no rows. Without a size,
 * all rows are on one page, and the size is at least 1 even if there are none.
 */
function readPage({ page }: Asked, count: number) {
  const number = Math.max(0, Number(page?.number ?? 0));
  const size = Math.max(1, Number(page?.size ?? count));
  return { number, size, start: number * size, end: Math.min((number + 1) * size, count) };
}

/** Sorts by the columns of the groups first, in the direction that the user has chosen for them. */
function orderByGroups(groups: readonly ReportGroup[], orders: readonly OrderEntry[]) {
  // With a group by A and the orders B, then A descending, the result is A descending, then B. A
  // grouped column without an order of its own gets an entry that has just its name.
  const grouped = groups.flatMap(({ field_names = [] }) => field_names);
  return [
    ...grouped.map(
      (name) => orders.find(({ field_name }) => field_name === name) ?? { field_name: name },
    ),
    ...orders.filter(({ field_name }) => !grouped.includes(field_name)),
  ];
}

/** The view's columns in their order, with their formats. Columns that no longer exist are left out. */
function chooseColumns<Row>(
  columns: readonly ReportColumn<Row>[],
  { fields, formats, column_settings }: Pick<Asked, 'fields' | 'formats' | 'column_settings'>,
): ShownColumn<Row>[] {
  // The view's fields set the order, and a name that several columns share brings in all of them.
  // Without fields, all columns are shown except the extra ones.
  const chosen = fields
    ? fields.flatMap((field) => columns.filter(({ name }) => name === field))
    : columns.filter(({ isExtra }) => !isExtra);
  return chosen.map((column) => ({
    ...column,
    format: findFormat(formats ?? [], column),
    ownSettings: column_settings?.find(({ field_name }) => field_name === column.name)
      ?.settings as ShownColumn<Row>['ownSettings'],
  }));
}

/**
 * The index tells apart columns that share a name. A column without an index matches only a format
 * that has none either.
 */
const findFormat = (
  formats: readonly FormatEntry[],
  { name, index }: Pick<ReportColumn<never>, 'name' | 'index'>,
) => formats.find((entry) => entry.field_name === name && entry.index === index)?.format;

function toLevel<Row>(
  { level, name, label, field_names = [] }: ReportGroup,
  columns: readonly ReportColumn<Row>[],
  { formats }: Asked,
  summed: readonly ShownColumn<Row>[],
): GroupLevel<Row>[] {
  // Since field_names is at least an empty list, chooseColumns never falls back to the report's
  // standard columns here. A group with no existing column gives no level, and flatMap in the
  // callers drops it.
  const own = chooseColumns(columns, { fields: field_names, formats });
  return own.length ? [{ level, name, label, columns: own, summed }] : [];
}

/** A name that the user has given the column replaces the column's own name. */
const describeHeader = <Row>(column: ShownColumn<Row>, language: Language) => {
  // An empty label counts as none, so clearing the name brings back the column's own.
  const described = describeColumn(column, language);
  return { ...described, label: column.format?.label || described.label };
};

function listActions<Row>(report: Report<Row>, row: Row, run: ReportRun) {
  // All links of a row go into one default action. A row without links gets undefined, which adds
  // nothing where the result is spread.
  const links = report.listActions?.(row, run) ?? [];
  const converters = links.map(({ label, route }) => ({
    type: 'link',
    properties: { label, 'spa-href': route },
  }));
  return links.length ? { actions: [{ label: '', default: true, converters }] } : undefined;
}
