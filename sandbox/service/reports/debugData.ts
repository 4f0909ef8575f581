/*
 * Describes for support how a report runs, and writes SQL text for a view without executing it.
 * Both functions call `check` before they build anything, so that others get a refusal instead of
 * details.
 */
import { settingsOf } from '../data/users';
import { getSignedIn } from '../people';
import { refuse } from '../refusals';
import type { ReportRun } from './engine/reportTypes';
import type { StoredView } from './reportRecords';

/** Technical details about how the service runs a report. */
export function describeRuns(run: ReportRun, key: string) {
  check(run);
  return {
    report_id: key,
    report_uri: `/ui/reports/${encodeURIComponent(key)}`,
    database_pool: 'reporting',
    max_connection_hold_time_sec: 300,
    backend_type: 'IN_MEMORY',
  };
}

/** The queries that a database would get for a view: one for the rows, one for their number. */
export function listQueries(run: ReportRun, key: string, { settings }: StoredView) {
  check(run);
  const { fields, filters = [], groups, orders = [], page } = settings;
  // Both queries share these lines, so the count covers the same filtered rows. Quotes within
  // values are doubled: O'Neil becomes 'O''Neil'.
  const from = [
    `FROM ${name(key)}`,
    ...filters.map(({ field_name, operator, values = [] }, index) =>
      [
        `${index ? '  AND' : 'WHERE'} ${name(field_name)}`,
        operator?.name.toUpperCase(),
        `(${values.map((value) => `'${String(value).replaceAll("'", "''")}'`).join(', ')})`,
      ].join(' '),
    ),
  ];
  // Groups come before the view's own orders, which keeps the rows of a group together.
  const order = [
    ...(groups ?? []).flatMap(({ field_names = [] }) => field_names.map(name)),
    ...orders.map((entry) => name(entry.field_name) + (entry.is_descending ? ' DESC' : '')),
  ];
  // Pages count from 0, so page 2 with 50 rows starts at offset 100.
  const rows = [
    `SELECT ${fields.map(name).join(', ')}`,
    ...from,
    ...(order.length ? [`ORDER BY ${order.join(', ')}`] : []),
    ...(page ? [`LIMIT ${page.size} OFFSET ${page.number * page.size}`] : []),
  ];
  // The count leaves out order and page, since it is about all matching rows.
  return [rows, ['SELECT COUNT(*)', ...from]].map((lines) => ({ sql: lines.join('\n') }));
}

const name = (text: string) => `"${text.replaceAll('"', '""')}"`;

export const isSupport = ({ service, request }: ReportRun) =>
  settingsOf(getSignedIn(service, request)).isSupport === true;

function check(run: ReportRun) {
  if (!isSupport(run)) throw refuse('Only support can see this.');
}
