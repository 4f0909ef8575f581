import { AddFieldsResult } from '../api/ReportActionsApi';
import type { AvailableFields } from '../model/columns/selectedColumns';

interface MoreFields {
  available: AvailableFields;
  /** The columns in sight. */
  current: readonly string[];
  names: readonly string[];
  /** Without it, only those stay that can't be hidden. */
  isKeepCurrent?: boolean;
}

/** The columns with further ones, as far as the report has them. */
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
