/*
 * Computes the field order and the column formats that result when columns are pinned to the left
 * or released. Both changes copy the columns they touch, edit only `freeze` in the format, and
 * hand the old and the new columns to `arrange`, which builds the result. Nothing is applied here:
 * the caller has to use `newFields` and `fieldsFormatsMap` together, or positions and pins
 * disagree.
 */
import { FreezeSide } from '../../../services/reports/reportTypes';
import type { ReportColumnFormat } from '../../../services/reports/reportViewRecords';
import type { ReportState } from '../ReportState';
import type { ReportColumn } from '../reportRecords';
import { reportToggles } from '../reportToggles';

type Columns = readonly ReportColumn[];

/** Formats of the selected columns, by column name. */
export type FieldFormats = Readonly<
  Record<string, { name: string; format?: ReportColumnFormat | null }>
>;

export const isFrozenLeft = ({ format }: Pick<ReportColumn, 'format'>) =>
  format?.freeze?.side === FreezeSide.LEFT;

/** Whether no further column can be pinned. Without a limit, any number can. */
export const isFreezeLimitReached = ({
  columns,
  frozenColumnsLimit,
}: Pick<ReportState, 'columns' | 'frozenColumnsLimit'>) =>
  !reportToggles.hasFrozenFormats() ||
  columns.filter(isFrozenLeft).length >= (frozenColumnsLimit ?? Number.POSITIVE_INFINITY);

/** Pins the columns to the right of those that are pinned already. */
export function freezeColumns(
  columnsToFreeze: Columns,
  columns: Columns,
  fieldNames: readonly string[],
) {
  const names = columnsToFreeze.map(({ name }) => name);
  // Numbering continues from the last pinned column in `columns`, so these must be in display
  // order: after a pin with order 1 the next gets 2, and without pins the first gets 1.
  let order = columns.findLast(isFrozenLeft)?.format?.freeze?.order ?? 0;
  const formatted = columns.map((column) => {
    if (!names.includes(column.name)) return column;
    order += 1;
    return { ...column, format: { ...column.format, freeze: { order, side: FreezeSide.LEFT } } };
  });
  return arrange(names, columns, formatted, fieldNames);
}

/** Unpins the columns, and moves them to the right of those that stay pinned. */
export function unfreezeColumns(
  columnsToUnfreeze: Columns,
  columns: Columns,
  fieldNames: readonly string[],
) {
  const names = columnsToUnfreeze.map(({ name }) => name);
  const formatted = columns.map((column) => {
    if (!names.includes(column.name) || !column.format) return column;
    const { freeze: _, ...format } = column.format;
    return { ...column, format };
  });
  return arrange(names, columns, formatted, fieldNames);
}

function arrange(
  moved: readonly string[],
  columns: Columns,
  formatted: Columns,
  fieldNames: readonly string[],
) {
  const pinned = new Set(columns.filter(isFrozenLeft).map(({ name }) => name));
  const rest = fieldNames.filter((name) => !moved.includes(name));
  // `pinned` describes the state before the change, but `rest` lacks the moved names, so only pins
  // that stay count. With C pinned, moving B in C, A, B leaves C, A and gives place 1: C, B, A.
  // Without pins, `findLastIndex` returns -1 and the place is 0.
  const place = rest.findLastIndex((name) => pinned.has(name)) + 1;
  const known = moved.filter((name) => fieldNames.includes(name));
  const formats = formatted.flatMap(({ name, format }) =>
    format ? [[name, { name, format }] as const] : [],
  );
  return {
    newFields: rest.toSpliced(place, 0, ...known),
    fieldsFormatsMap: Object.fromEntries(formats) satisfies FieldFormats,
  };
}
