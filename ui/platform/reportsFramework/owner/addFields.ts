import { AddFieldsResult } from '../api/ReportActionsApi';
import type { AvailableFields } from '../model/columns/selectedColumns';

interface MoreFields {
  available: AvailableFields;
  /** The names of the visible columns. */
  current: readonly string[];
  names: readonly string[];
  /** If `false`, the visible columns are removed, except those that can't be hidden. */
  isKeepCurrent?: boolean;
}

/** Adds columns to the visible ones. Columns that the report doesn't have are left out. */
export function addFields({ available, current, names, isKeepCurrent = true }: MoreFields) {
  const { fields } = available;
  const kept = isKeepCurrent
    ? current
    : Object.keys(fields).filter((name) => fields[name]?.hideable === false);
  const known = names.filter((name) => name in fields);
  return {
    selectedFieldsNames: [...new Set([...kept, ...known])],
    result: known.length === names.length ? AddFieldsResult.SUCCESS : AddFieldsResult.NOT_ALL_ADDED,
  };
}
