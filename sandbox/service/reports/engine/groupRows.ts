import type {
  ReportServerGroup,
  ReportServerRow,
} from '../../../../ui/platform/services/reports/reportExecutionRecords';
import type { ReportGroup } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { LocaleId } from '../../data/locales';
import { type ShownColumn, showCell } from './showCell';
import { sumRows } from './sumRows';

export interface GroupLevel<Row> extends Pick<ReportGroup, 'level' | 'name' | 'label'> {
  columns: ShownColumn<Row>[];
  /** The columns with a total below each group. */
  summed: readonly ShownColumn<Row>[];
}

interface Span {
  start: number;
  end: number;
}

/**
 * The groups on a page of sorted rows. Each contains only its rows on this page, but the totals of all its
 * rows.
 */
export function groupRows<Row>(
  rows: readonly Row[],
  page: Span,
  [level, ...deeper]: readonly GroupLevel<Row>[],
  locale: LocaleId,
  toServerRow: (row: Row) => ReportServerRow,
  within: Span = { start: 0, end: rows.length },
): ReportServerGroup[] {
  if (!level) return [];
  const groups: ReportServerGroup[] = [];
  for (let at = page.start; at < page.end; ) {
    const group = findGroup(rows, at, level, within);
    const first = rows[at] as Row;
    const part = { start: at, end: Math.min(group.end, page.end) };
    const { name, label } = level;
    const values = level.columns.map((column) => ({
      column_name: column.name,
      value: showCell(column, first, locale),
    }));
    groups.push({
      level: level.level,
      collapsed: false,
      header: { group_by: { name, ...(label && { label }), values } },
      footer: { totals: sumRows(rows.slice(group.start, group.end), level.summed, locale) },
      ...(deeper.length
        ? { groups: groupRows(rows, part, deeper, locale, toServerRow, group) }
        : { rows: rows.slice(part.start, part.end).map(toServerRow) }),
    });
    at = part.end;
  }
  return groups;
}

/** Finds the first and the last row of a row's group, also on other pages. */
function findGroup<Row>(
  rows: readonly Row[],
  at: number,
  { columns }: GroupLevel<Row>,
  within: Span,
): Span {
  const isAlike = (index: number) =>
    columns.every(({ read }) => read(rows[index] as Row) === read(rows[at] as Row));
  let start = at;
  while (start > within.start && isAlike(start - 1)) start--;
  let end = at + 1;
  while (end < within.end && isAlike(end)) end++;
  return { start, end };
}
