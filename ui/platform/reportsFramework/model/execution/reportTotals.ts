import { localize } from '@tovu/i18n';
import { isDefined } from '../../../runtime/objects/objectUtils';
import type {
  ReportCellValue,
  ReportFooter,
  ReportTotalsCell,
  ReportTotalsType,
} from '../../../services/reports/reportExecutionRecords';
import { repeatableColumnName } from '../columns/repeatableColumnsUtils';
import type { ReportGroupTotal, ReportTotalsRow } from '../reportRecords';
import '../texts';

interface TotalsType {
  /** The property of a cell's data that contains the total, such as "value". */
  key: string;
  totalsName: string;
  label: string;
}

const DEFAULT_KEY = 'value';

/** The totals of the page, followed by those of the whole report. */
export function buildFooterTotals({
  page_totals,
  report_totals,
  extra_page_total_types,
  extra_report_total_types,
  report_totals_label,
}: ReportFooter) {
  const reportTotals = {
    key: DEFAULT_KEY,
    totalsName: 'report_totals',
    label: report_totals_label || localize('reports.reportTotal'),
  };
  return [
    ...buildTotalsRows(page_totals, listPageTypes(extra_page_total_types)),
    ...buildTotalsRows(report_totals, withExtraTypes(reportTotals, extra_report_total_types), true),
  ];
}

/** The totals of a group, by column name. */
export function buildGroupTotals(
  cells: readonly ReportTotalsCell[],
  extraTypes?: readonly ReportTotalsType[],
) {
  const totals: Record<string, ReportGroupTotal[]> = {};
  for (const { data, ...row } of buildTotalsRows(cells, listPageTypes(extraTypes))) {
    for (const { name, ...total } of Object.values(data)) {
      totals[name] = [...(totals[name] ?? []), { ...row, ...total }];
    }
  }
  return totals;
}

const listPageTypes = (extraTypes?: readonly ReportTotalsType[]) =>
  withExtraTypes(
    { key: DEFAULT_KEY, totalsName: 'page_totals', label: localize('reports.pageTotal') },
    extraTypes,
  );

/** Adds the service's extra types of totals, one of which may replace the usual type. */
function withExtraTypes(usual: TotalsType, extraTypes?: readonly ReportTotalsType[] | null) {
  const extra = (extraTypes ?? []).map(({ key, label }) => ({ key, totalsName: key, label }));
  return extra.some(({ key }) => key === usual.key) ? extra : [usual, ...extra];
}

/** One row for each type of total that has a value, in the order in which the types are found. */
function buildTotalsRows(
  cells: readonly ReportTotalsCell[] | null | undefined,
  types: readonly TotalsType[],
  hasBoldValues = false,
) {
  const rows = new Map<string, ReportTotalsRow>();
  for (const cell of cells ?? []) {
    const name = repeatableColumnName(cell.column_name, cell.index);
    for (const { key, totalsName, label } of types) {
      const value = cell[key] as ReportCellValue;
      if (!hasContent(value)) continue;
      const row = rows.get(totalsName) ?? { totalsName, label, hasBoldValues, data: {} };
      row.data[name] = { name, value, isTotalImage: cell.type === 'image-view' };
      rows.set(totalsName, row);
    }
  }
  return [...rows.values()];
}

const hasContent = (value: ReportCellValue) =>
  isDefined(value) && !(typeof value === 'string' && ['', '-'].includes(value.trim()));
