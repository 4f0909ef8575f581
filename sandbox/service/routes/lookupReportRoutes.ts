/*
 * Serves the reports behind lookups in three steps: the settings of a view, a page of rows, and
 * the ids of all matching rows as a stored set of keys. The page and the set both come from
 * `findRows`, so the same filters and parameters select the same rows for both. `readReport`
 * chooses the report for all three, whether its parameters arrive in the body or in the address.
 */
import { type Request, Router } from 'express';
import { type Language, languageOf } from '../data/languages';
import {
  BROKEN,
  getReport,
  type ReportColumn,
  type ReportRow,
  readText,
  UNCOUNTED,
} from '../data/lookupReports';
import { keepKeySet } from '../keySets';
import { selectRows } from '../lists';
import type { Service } from '../Service';

/** How many rows are on a page in each view. */
const VIEWS: Record<number, number> = { 71: 20, 72: 200 };
const OWN_VIEW = 71;
const SIZES = [10, 20, 50, 100, 200];

interface Filter {
  field_name: string;
  operator: { name: string };
  values?: unknown[];
}

/** The reports in which lookups browse: their view, a page of rows, and all of them as a set of keys. */
export function lookupReportRoutes(service: Service) {
  const router = Router();

  router.get('/ui/reports/:key/settings/:id', (request, response) => {
    const { columns, filters = [] } = readReport(request);
    // Ids that aren't in `VIEWS`, including text that isn't a number, fall back to `OWN_VIEW`. So
    // 72 gives 200 rows on a page, and 99 gives 20.
    const id = Number(request.params.id) in VIEWS ? Number(request.params.id) : OWN_VIEW;
    const size = VIEWS[id];
    response.json({
      id,
      name: `${size} rows on a page`,
      settings: {
        fields: columns.map(({ name }) => name),
        filters,
        formats: [],
        orders: [{ field_name: columns[0]?.name, is_descending: false }],
        page: { number: 0, size, row_options: SIZES },
        parameters: {},
        selectors: [],
        view_mode: 'DATA',
      },
      report: { columns: columns.map((column) => describeColumn(column, languageOf(request))) },
    });
  });

  router.post('/ui/reports/:key/execution', (request, response) => {
    const { name, columns } = readReport(request);
    // Answers with a message alone, without header, meta or body, so clients have to look for
    // `messages` first.
    if (name === BROKEN) {
      response.json({ messages: [{ text: 'This report is being rebuilt. Try again tomorrow.' }] });
      return;
    }
    const { fields, page } = request.body;
    // An unknown field still gets a column, labeled with its own name, so the cells stay aligned
    // with the requested fields. Its values are null.
    const shown = (fields as string[]).map(
      (field) => columns.find((column) => column.name === field) ?? { name: field, label: field },
    );
    // Holds the matches of all pages, which the total and `is_last_page` need. For `UNCOUNTED`,
    // the total is undefined and so missing from the JSON, which leaves `is_last_page` to tell
    // clients when to stop.
    const found = findRows(service, request);
    const number = Number(page?.number ?? 0);
    const size = Number(page?.size ?? found.length);
    // Pages count from 0. With 45 rows and a size of 20, page 2 takes the rows from 40 on, which
    // are 5, and is the last, as 60 >= 45.
    const rows = found.slice(number * size, (number + 1) * size);
    response.json({
      header: {
        columns: shown.map(({ name: column, label }) => ({
          name: column,
          label: translate(label, languageOf(request)),
        })),
      },
      meta: {
        current_page: number,
        rows_on_page: size,
        total_rows: name === UNCOUNTED ? undefined : found.length,
        is_last_page: (number + 1) * size >= found.length,
        user_messages: [],
      },
      body: {
        rows: rows.map(({ cells, ...row }) => ({
          ...row,
          values: shown.map((column) => cells[column.name] ?? null),
        })),
      },
      footer: {},
    });
  });

  router.post('/ui/reports/:key/keys', (request, response) => {
    // Ignores any page in the body, so the set covers all matching rows and not just those on
    // screen.
    const keys = findRows(service, request).map(({ row_id }) => row_id);
    response.json({ ref: keepKeySet(service, keys), size: keys.length });
  });
  return router;
}

/** The parameters come in the body, or, for a view, in the address as the hex codes of their text. */
function readReport({ params: { key }, query, body }: Request<{ key: string }>) {
  // The hex code "4869" stands for "Hi". Without parameters in the address, this is an empty
  // string.
  const sent = Buffer.from(String(query.parameters ?? ''), 'hex').toString();
  // Looks only for the name of the parameter, among the names in the body and in the decoded text.
  // Its value doesn't matter.
  const isForSelection = `${Object.keys(body?.parameters ?? {})} ${sent}`.includes(SELECTOR);
  return getReport(key, isForSelection);
}
const SELECTOR = 'EmployeeSelectorId';

const translate = (label: ReportColumn['label'], language: Language) =>
  typeof label === 'string' ? label : label[language];

/**
 * Columns with `control` can be neither sorted nor filtered, and get no `filter` at all, since
 * spreading `false` adds nothing.
 */
const describeColumn = (
  { control = false, label, ...column }: ReportColumn,
  language: Language,
) => ({
  ...{ ...column, control, column_id: column.name, label: translate(label, language) },
  ...{ sortable: !control, filterable: !control, data_type: 'varchar' },
  ...(!control && { filter: { operators: [{ name: '=' }, { name: 'like' }] } }),
});

/** The rows that meet all conditions, in order. */
function findRows(service: Service, request: Request<{ key: string }>) {
  const { filters, orders, parameters } = request.body;
  // Puts the text of each cell at the top level under its column's name, where `selectRows` can
  // sort by it. The original row travels along as `row` and is unwrapped at the end.
  const rows = readReport(request)
    .listRows(service, request as unknown as Request, parameters ?? {})
    .map((row) => {
      const texts = Object.entries(row.cells).map(([name, cell]) => [name, readText(cell)]);
      return { ...Object.fromEntries(texts), row };
    });
  // Each filter narrows what the one before it has left, so a row must meet all of them.
  const found = ((filters ?? []) as Filter[]).reduce(keepMatching, rows);
  // Builds one sort text from the orders, with "-" for descending: `name` descending, then `city`,
  // becomes "-name,city".
  const sort = ((orders ?? []) as { field_name: string; is_descending?: boolean }[])
    .map(({ field_name, is_descending }) => (is_descending ? `-${field_name}` : field_name))
    .join(',');
  const sorted = found.length ? selectRows(found, sort ? { sort } : {}, []).rows : [];
  return sorted.map(({ row }) => row);
}

type FlatRow = { row: ReportRow };

/**
 * For "=", a row may match any of the values, compared as text, so 5 matches "5". Operators other
 * than "=" and "is not null" search for the first value only. The cell is wrapped as `text` for
 * this, so that no other column is searched.
 */
function keepMatching(rows: FlatRow[], { field_name, operator, values = [] }: Filter) {
  const read = (row: FlatRow) => readText(row.row.cells[field_name]);
  if (operator.name === 'is not null') return rows.filter((row) => read(row) !== undefined);
  if (operator.name === '=')
    return rows.filter((row) => values.map(String).includes(String(read(row))));
  const searched = rows.map((row) => ({ text: read(row), row }));
  return selectRows(searched, { q: String(values[0] ?? '') }, ['text']).rows.map(({ row }) => row);
}
