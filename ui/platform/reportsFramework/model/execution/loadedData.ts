/*
 * Converts one response of the report service into columns, rows, metadata, paging, totals and
 * summary for the table. `loadedData` deals with messages and unusable responses first, then lets
 * `readAnswer` do the conversion and catches its errors. One `RowsBuilder` serves the whole
 * answer: it must build the rows before its metadata is read, since that describes the rows it has
 * seen.
 */
import { isDefined } from '../../../runtime/objects/objectUtils';
import { ReportExecutionError } from '../../../services/reports/ReportExecutionError';
import type {
  ReportExecutionResponse,
  ReportServerGroup,
} from '../../../services/reports/reportExecutionRecords';
import { normalizeColumnLabels } from '../columns/reportColumnUtils';
import type { Complete, RowsState } from '../ReportState';
import {
  type ReportColumn,
  type ReportPaging,
  RowSelectionMode,
  type RowSelectionSettings,
} from '../reportRecords';
import { convertSummaryData } from '../reportSummary';
import { RowsBuilder } from './RowsBuilder';
import { buildFooterTotals } from './reportTotals';

interface Answer {
  response: ReportExecutionResponse;
  /** The columns of the report's state. */
  allColumns: readonly ReportColumn[];
  rowSelectionSettings?: RowSelectionSettings;
  /** The requested page size. */
  rowsOnPage?: number;
}

/**
 * Derived from `readAnswer`, so a property added to its result also appears in this type.
 */
export type ReportExecutionResult = ReturnType<typeof readAnswer>;

/** Converts a response into a page of rows for the table. Returns `undefined` if that fails. */
export function loadedData(answer: Answer): ReportExecutionResult | undefined {
  const { messages, header, body } = answer.response;
  // This is outside the `try` on purpose of control flow: the error reaches the caller with its
  // messages, whereas conversion errors below are logged and become `undefined`.
  if (messages) throw new ReportExecutionError(messages);
  // Without columns and rows, the response is invalid: even an empty report has columns.
  if (!header && !body) return undefined;
  try {
    return readAnswer(answer);
  } catch (error) {
    console.error('ReportDataTransform', error);
    return undefined;
  }
}

function readAnswer({
  response,
  allColumns,
  rowSelectionSettings = { mode: RowSelectionMode.MULTI_SELECT },
  rowsOnPage,
}: Answer) {
  // `??` also replaces parts that are `null`, which default values in a destructuring pattern
  // would let through.
  const meta = response.meta ?? {};
  const body = response.body ?? {};
  const footer = response.footer ?? {};
  const newColumns = normalizeColumnLabels(response.header?.columns ?? []);
  const builder = new RowsBuilder({
    columns: newColumns,
    allColumns,
    rowSelectionSettings,
    extraTotalsTypes: footer.extra_page_total_types,
  });
  // Groups take precedence: if the body has them, its own `rows` are not read. `buildPaging` makes
  // the same choice, so both must change together.
  const data = body.groups ? builder.buildGroups(body.groups) : builder.buildRows(body.rows ?? []);
  return {
    newColumns,
    data,
    __metadata: builder.getMetadata(),
    paging: buildPaging({ ...meta, rows_on_page: meta.rows_on_page ?? rowsOnPage }, body),
    totals: buildFooterTotals(footer),
    summary: convertSummaryData(footer),
    userMessages: meta.user_messages,
    companyId: meta.company_id,
  } satisfies Complete<RowsState> & { newColumns: unknown; paging: ReportPaging };
}

type Meta = NonNullable<ReportExecutionResponse['meta']>;
type Body = NonNullable<ReportExecutionResponse['body']>;

/**
 * `current_page` counts from 0, `pageNumber` from 1. With page 2, 50 rows per page and 120 in
 * total, this gives page number 3 with min(50, 120 - 100) = 20 rows. A page beyond the end would
 * give a negative number, which becomes 0.
 */
function buildPaging(meta: Meta, { groups, rows }: Body): ReportPaging {
  const { current_page = 0, total_rows } = meta;
  const received = groups ? countRows(groups) : (rows?.length ?? 0);
  // The number of received rows is the page size only if neither the response nor the request
  // names one.
  const { rows_on_page = received } = meta;
  return {
    pageNumber: current_page + 1,
    rowsOnPage: rows_on_page,
    totalRows: total_rows,
    isLastPage: meta.is_last_page,
    hasTotalData: isDefined(total_rows),
    rowsOnCurrentPageCount: isDefined(total_rows)
      ? Math.max(0, Math.min(rows_on_page, total_rows - current_page * rows_on_page))
      : received,
  };
}

/**
 * Counts only the rows of the innermost groups. A group with inner groups adds their counts and
 * nothing of its own.
 */
const countRows = (groups: readonly ReportServerGroup[]): number =>
  groups.reduce(
    (count, { groups: inner, rows = [] }) => count + (inner ? countRows(inner) : rows.length),
    0,
  );
