import type { Request } from 'express';
import type { FilterEntry } from '../../../../ui/platform/services/reports/reportViewRecords';
import type { Service } from '../../Service';
import type { ReportColumn } from '../engine/reportTypes';

export type Cell =
  | string
  | number
  | { type: string; properties: { label?: string; [name: string]: unknown } }
  | null;

export interface ReportRow {
  row_id: string | number;
  row_desc: string;
  /** The row's cells by column. Cells of missing columns are empty. */
  cells: Record<string, Cell>;
}

export type LookupColumn = Pick<
  ReportColumn<ReportRow>,
  'name' | 'label' | 'type' | 'control' | 'alignment' | 'isExtra'
>;

export interface LookupReport {
  columns: LookupColumn[];
  /** The filters that the lookup's views have at first. */
  filters?: FilterEntry[];
  listRows: (
    service: Service,
    request: Request,
    parameters: Record<string, unknown>,
  ) => ReportRow[];
}
