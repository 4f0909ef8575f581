import type { ReportDataTableProps } from '../api/ReportDataTableProps';
import { PlainReportTable } from './PlainReportTable';

/** A page of a report on a phone. */
export const OverflowDataTable = (props: ReportDataTableProps) => <PlainReportTable {...props} />;
