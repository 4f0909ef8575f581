import type { ReportDataTableProps } from '../api/ReportDataTableProps';
import { PlainReportTable } from './PlainReportTable';

/** A page of a report on a large screen. */
export const ScrollableGridDataTable = (props: ReportDataTableProps) => (
  <PlainReportTable {...props} />
);
