import type { EffectiveDatedRow } from '../../../components/datedRows/EffectiveDatedRow';
import { countRowsByDateFrom } from '../../../components/datedRows/effectiveDatedDuplicateChecks';
import { getDateKey } from '../../../components/datedRows/effectiveDatedValidators';
import { ERROR_CODE } from '../../../components/LibraryConstants';
import { readRecords } from '../../../core/collections/readRecords';
import { getTodayDate } from '../../../core/dates/calendarUtils';

type Id = number | string;

/** A row in the history of a field's values, as the service sends it. */
interface TTOCRecord {
  id?: Id | null;
  display_name?: string | null;
  effective_from?: string | null;
}

/** A row in the history of a field's values, while the user edits the history. */
export interface TTOCRow extends EffectiveDatedRow {
  id?: { id?: Id | null; name?: string } | null;
}

type History = readonly (TTOCRecord | TTOCRow)[] | null;

/** A field's values over time, and the one that is effective today, which the service may leave out. */
export type TTOCValue =
  History | { ttoc?: History; currentTTOC?: { id: Id; display_name?: string } | null };

/** TTOC is a field whose values change over time. While it has none, its history starts on this date. */
const TTOC_PLACEHOLDER_DATE = '1900-12-31';
const NO_HISTORY: readonly TTOCRow[] = [
  { id: null, date_from: TTOC_PLACEHOLDER_DATE, isDisabled: true },
];

const hasHistory = (value: TTOCValue | undefined) =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const getCurrentTTOC = (value: TTOCValue | undefined) =>
  hasHistory(value) ? (value as Exclude<TTOCValue, History>).currentTTOC : undefined;

const isEdited = (row: TTOCRecord | TTOCRow): row is TTOCRow =>
  typeof row.id === 'object' && !('effective_from' in row);

/** The rows of a value's history that the user can edit. The first row from the service is locked. */
export function getTTOCRows(value: TTOCValue | undefined): readonly TTOCRow[] {
  const history = hasHistory(value)
    ? (value as Exclude<TTOCValue, History>).ttoc
    : (value as History);
  // Treats an empty text as no history, since a form that was never filled in may hold one.
  const known = readRecords(history || null);
  if (!known.length) return NO_HISTORY;
  return known.map((row, index) => {
    if (isEdited(row)) return row;
    const { id, display_name, effective_from } = row as TTOCRecord;
    const isThere = id !== null && id !== undefined;
    return {
      id: isThere ? { id, name: display_name ?? '' } : null,
      date_from: effective_from,
      isDisabled: index === 0,
    };
  });
}

/** The field's new value: its changed values over time, and the one that is effective today. */
export function buildTTOCValue(rows: readonly TTOCRow[]): TTOCValue {
  const today = getTodayDate();
  const current = rows
    .filter(({ id, date_from }) => id?.id && typeof date_from === 'string' && date_from <= today)
    .toSorted((a, b) => (b.date_from ?? '').localeCompare(a.date_from ?? ''))[0]?.id;
  return {
    ttoc: rows,
    currentTTOC: current?.id ? { id: current.id, display_name: current.name } : null,
  };
}

/** Removes a value from a field's values over time. The first row is locked, so it is only emptied. */
export const removeTTOC = (rows: readonly TTOCRow[], id: Id) =>
  rows.flatMap((row) => {
    if (String(row.id?.id) !== String(id)) return [row];
    return row.isDisabled ? [{ ...row, id: null }] : [];
  });

/** The errors of dates that are missing or repeated. */
export const findDateErrors = (rows: readonly TTOCRow[]) =>
  rows.flatMap(({ isDisabled, date_from: date }, index) => {
    const isRepeated = date && (countRowsByDateFrom(rows, date, index)[date] ?? 0) > 1;
    if (isDisabled || (date && !isRepeated)) return [];
    const errorCode = date ? ERROR_CODE.EFFECTIVE_DATED_GROUP_DUPLICATION : ERROR_CODE.REQUIRED;
    return [{ fieldName: getDateKey(index), errorCode }];
  });
