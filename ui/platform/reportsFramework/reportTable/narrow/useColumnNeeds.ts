import { useLayoutEffect, useState } from 'react';
import type { ReportCellValue } from '../../../components/lookupsReportBased/common/reportContract';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import { useReport } from '../../api/useReport';
import type { ConvertersFactory } from '../../converters/ConvertersFactory';
import { getCellTooltip } from '../../converters/cellContent';
import { hasFigures } from '../../model/columns/columnAlignment';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import { isAppliedFilter } from '../../model/filters/reportFilterUtils';
import type { ReportColumn, ReportDataRow } from '../../model/reportRecords';
import { findSortingIndex } from '../../model/sortingUtils';
import { isPicture } from '../rowFunctions';
import type { ColumnNeed, ColumnNeeds } from './narrowColumns';

/** In px: the padding around a value, and the additional padding at the table's edge. */
const [GAPS, EDGE] = [16, 8];
/** In px: the icons in a header that show how the column is sorted and filtered. */
const [SORT_SIGN, SORT_LEVEL, FILTER_SIGN] = [18, 10, 20];
/** In px: the width of a column with pictures. */
const PICTURE_WIDTH = 80;
/** In px: the width of a column whose cells hold more than text. */
const UNKNOWN_WIDTH = 84;
/**
 * In px: the width of a column if the table has no rows. It is small, so that the header has room for the
 * columns whose filters hide the rows, and the user can change these filters.
 */
const EMPTY_WIDTH = 72;
/** The number of texts that are measured, as the one with the most characters may not be the widest. */
const SAMPLE_SIZE = 12;

interface MeasuredTable {
  /** The columns that may stand in a row, and not below it. */
  columns: readonly ReportColumn[];
  data: readonly ReportDataRow[];
  convert: ConvertersFactory;
  hasRowSelectionColumn: boolean;
}

/** The widths that columns need for their current values, measured before the table is painted. */
export function useColumnNeeds({ columns, data, convert, hasRowSelectionColumn }: MeasuredTable) {
  const { filters, sorting } = useReport(({ filters, sorting }) => ({ filters, sorting }));
  const [needs, setNeeds] = useState<ColumnNeeds>({});
  useLayoutEffect(() => {
    const getSigns = (column: ReportColumn) => {
      const filter = filters[column.name];
      const isSorted = findSortingIndex(sorting, column) >= 0;
      const sign = SORT_SIGN + (sorting.length > 1 ? SORT_LEVEL : 0);
      return (isSorted ? sign : 0) + (filter && isAppliedFilter(filter) ? FILTER_SIGN : 0);
    };
    const widths = measureTexts(
      columns.map((column) => ({
        head: getColumnLabel(column),
        values: listLongest(data, column, convert),
      })),
    );
    const entries = columns.map((column, index): [string, ColumnNeed] => {
      const { head = 0, values = 0 } = widths[index] ?? {};
      const around = GAPS + (index === 0 && !hasRowSelectionColumn ? EDGE : 0);
      const least = head + getSigns(column) + around;
      const natural = Math.max(
        least,
        (values || (data.length ? UNKNOWN_WIDTH : EMPTY_WIDTH)) + around,
      );
      if (isPicture(column)) {
        return [column.name, { least: PICTURE_WIDTH, natural: PICTURE_WIDTH, isFixed: true }];
      }
      const isFixed = hasFigures(column);
      return [column.name, { least: isFixed ? natural : least, natural, isFixed }];
    });
    const next = Object.fromEntries(entries);
    setNeeds((known) => (deepEqual(known, next) ? known : next));
  }, [columns, data, convert, hasRowSelectionColumn, filters, sorting]);
  return needs;
}

function listLongest(
  data: readonly ReportDataRow[],
  { name }: ReportColumn,
  convertersFactoryInstance: ConvertersFactory,
) {
  const texts = new Set<string>();
  for (const row of data) {
    const cell = row[name] as ReportCellValue;
    if (!row._groupInfo) texts.add(getCellTooltip({ cell, convertersFactoryInstance }) ?? '');
  }
  return [...texts].sort((one, other) => other.length - one.length).slice(0, SAMPLE_SIZE);
}

/** In px: the widths of the longest word in each header, and of the longest value below it. */
function measureTexts(columns: readonly { head: string; values: readonly string[] }[]) {
  const probe = document.createElement('div');
  probe.className = 'c-ot-probe';
  const add = (className: string, text: string) => {
    const element = document.createElement('div');
    element.className = className;
    element.textContent = text;
    probe.append(element);
    return element;
  };
  const texts = columns.map(({ head, values }) => ({
    head: add('c-ot-probe__head', head),
    values: add('c-ot-probe__values', values.join('\n')),
  }));
  document.body.append(probe);
  const getWidth = (element: HTMLElement) => Math.ceil(element.getBoundingClientRect().width);
  const widths = texts.map(({ head, values }) => ({
    head: getWidth(head),
    values: getWidth(values),
  }));
  probe.remove();
  return widths;
}
