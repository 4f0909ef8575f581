import type { ReportGroup } from '../../../services/reports/reportViewRecords';
import { getColumnLabel, getGroupFields } from '../../model/columns/reportColumnUtils';
import { groupByAdditionalFields } from '../../model/reportGroups';
import type { ReportColumn } from '../../model/reportRecords';

/** One group level. It has several names if its columns are always grouped together. */
export interface GroupLevel {
  /** Identifies the group level, even if its position changes. */
  key: number;
  names: readonly string[];
}

export interface GroupOption {
  value: string;
  label: string;
}

let count = 0;
export const createLevel = (names: readonly string[] = []): GroupLevel => ({ key: ++count, names });

/** The group levels of a report, or one empty level. Levels with several columns omit missing ones. */
export function createLevels(
  groups: readonly ReportGroup[] | null | undefined,
  columns: readonly ReportColumn[],
) {
  if (!groups?.length) return [createLevel()];
  const isThere = (name: string) => columns.some((column) => column.name === name);
  return groups.map((group) => {
    const names = getGroupFields(group, columns);
    return createLevel(names.length > 1 ? names.filter(isThere) : names);
  });
}

/** The value of a group level's select field. It is a single text even for several columns. */
export const getLevelValue = ({ names }: GroupLevel) => names.join('\n');

/** The options for group levels. Columns that are always grouped together form one option. */
export function listGroupOptions(
  columns: readonly ReportColumn[],
  levels: readonly GroupLevel[],
): GroupOption[] {
  const umbrellas = levels.filter(({ names }) => names.length > 1);
  const gathered = new Set(umbrellas.flatMap(({ names }) => names));
  const getLabel = (name: string) => getColumnLabel(columns.find((column) => column.name === name));
  return [
    ...columns
      .filter(({ name }) => !gathered.has(name))
      .map((column) => ({ value: column.name, label: getColumnLabel(column) })),
    ...umbrellas.map((level) => ({
      value: getLevelValue(level),
      label: level.names.map(getLabel).join(', '),
    })),
  ];
}

/** The group levels after one got another column. Empty levels are removed, except the last. */
export function chooseLevelColumn(
  levels: readonly GroupLevel[],
  index: number,
  chosen: string,
  columns: readonly ReportColumn[],
): GroupLevel[] {
  if (!columns.some(({ name }) => name === chosen)) {
    return levels.map((level, place) => (place === index ? { ...level, names: [] } : level));
  }
  const first = levels.map(({ names }, place) => (place === index ? chosen : names[0]));
  const groups = groupByAdditionalFields({
    fieldNamesToGroupBy: first.filter((name) => name !== undefined),
    visibleColumns: columns,
  });
  const rebuilt = groups.flatMap(({ field_names: names = [] }) => {
    const level = levels.find((_, place) => names.includes(first[place] ?? ''));
    return level ? { key: level.key, names } : [];
  });
  const last = levels.at(-1);
  const hasOpenEnd = index < levels.length - 1 && last?.names.length === 0;
  return hasOpenEnd && last ? [...rebuilt, last] : rebuilt;
}

/** One column of each group level. The report adds columns that are always grouped with that one. */
export const listLevelColumns = (levels: readonly GroupLevel[], columns: readonly ReportColumn[]) =>
  levels.flatMap(({ names }) => {
    const found = names.map((name) => columns.find((column) => column.name === name));
    return found.find(Boolean) ?? [];
  });
