import { localize } from '@tovu/i18n';
import { ColumnAlignment } from '../../model/columns/columnAlignment';
import type { ColumnFormatChange } from '../../model/columns/columnFormats';
import { COLUMN_MAX_WIDTH, COLUMN_MIN_WIDTH } from '../../model/reportConstants';
import type { ReportColumn } from '../../model/reportRecords';
import './texts';

export const COLUMN_WIDTHS = [COLUMN_MIN_WIDTH, COLUMN_MAX_WIDTH];

/** The settings that users can change for a column. The width is in px, or null for the default width. */
export const readColumnValues = ({ format }: Pick<ReportColumn, 'format'>) =>
  ({
    width: Number(format?.width) || null,
    alignment: format?.alignment?.toLowerCase() || ColumnAlignment.NONE.value,
    label: format?.label || '',
    format_string: format?.format_string || '',
  }) satisfies ColumnFormatChange;

export type ColumnValues = ReturnType<typeof readColumnValues>;

export const COLUMN_VALUES = Object.keys(readColumnValues({})) as (keyof ColumnValues)[];

/** The error texts for a column's width. */
export const checkColumnWidth = (width: number | null) =>
  width !== null && (width < COLUMN_MIN_WIDTH || width > COLUMN_MAX_WIDTH)
    ? [localize('reports.wrongColumnWidthValue', COLUMN_WIDTHS)]
    : [];
