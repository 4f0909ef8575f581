/*
 * Accepts a column only when its flag is exactly `true` and it has operators.
 */
import type { ReportColumn } from '../../model/reportRecords';

export const isColumnFilterable = ({ filterable, filter }: ReportColumn) =>
  filterable === true && Boolean(filter?.operators?.length);
