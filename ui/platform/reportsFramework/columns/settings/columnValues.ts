import { localize } from '@tovu/i18n';
import { ColumnAlignment } from '../../model/columns/columnAlignment';
import type { FormatAttribute } from '../../model/columns/columnFormats';
import { COLUMN_MAX_WIDTH, COLUMN_MIN_WIDTH } from '../../model/reportConstants';
import type { ReportColumn } from '../../model/reportRecords';
import './texts';

export const COLUMN_WIDTHS = [COLUMN_MIN_WIDTH, COLUMN_MAX_WIDTH];

export const COLUMN_VALUES = [
  'width',
  'alignment',
  'label',
  'format_string',
] as const satisfies readonly FormatAttribute[];

/** What people set for a column. */
export type ColumnValues = {
  /** The width is in px; null for the one that the table gives it. */
  [Name in (typeof COLUMN_VALUES)[number]]: Name extends 'width' ? number | null : string;
};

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
