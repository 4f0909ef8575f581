import { localize } from '@tovu/i18n';
import type { ReportColumnFormat } from '../../../services/reports/reportViewRecords';
import { ColumnAlignment } from '../../model/columns/columnAlignment';
import type { FormatAttribute } from '../../model/columns/columnFormats';
import { COLUMN_MAX_WIDTH, COLUMN_MIN_WIDTH } from '../../model/reportConstants';
import type { ReportColumn } from '../../model/reportRecords';
import './texts';

export const COLUMN_WIDTHS = [COLUMN_MIN_WIDTH, COLUMN_MAX_WIDTH];

/** What people set for a column. */
export interface ColumnValues extends ReportColumnFormat {
  /** In px; null for the width that the table gives it. */
  width: number | null;
  label: string;
  alignment: string;
  format_string: string;
}

export const COLUMN_VALUES: readonly FormatAttribute[] = [
  'width',
  'alignment',
  'label',
  'format_string',
];

export const readColumnValues = ({ format }: Pick<ReportColumn, 'format'>): ColumnValues => ({
  width: Number(format?.width) || null,
  label: format?.label || '',
  alignment: format?.alignment?.toLowerCase() || ColumnAlignment.NONE.value,
  format_string: format?.format_string || '',
});

/** What is wrong with a width, in words. */
export const checkColumnWidth = (width: number | null) =>
  width !== null && (width < COLUMN_MIN_WIDTH || width > COLUMN_MAX_WIDTH)
    ? [localize('reports.wrongColumnWidthValue', COLUMN_WIDTHS)]
    : [];
