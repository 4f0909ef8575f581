import type { ReportGroup } from '../../../services/reports/reportViewRecords';
import { getColumnLabel, getGroupFields } from '../../model/columns/reportColumnUtils';
import { groupByAdditionalFields } from '../../model/reportGroups';
import type { ReportColumn } from '../../model/reportRecords';

/** One level of groups. Several names are columns that always stand together. */
export interface GroupLevel {
  /** Stays with the level, wherever it moves. */
  key: number;
  names: readonly string[];
}

export interface GroupOption {
  value: string;
  label: string;
}

let count = 0;
export const createLevel = (names: readonly string[] = []): GroupLevel => ({ key: ++count, names });

/** The levels of a report, or an empty one. Of columns that stand together only those that are there count. */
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

/** What a level's box has. */
export const getLevelValue = ({ names }: GroupLevel) => names.join('\n');

/** All that can be chosen: columns that stand together are one option. */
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

/** The levels once one of them has another column. Those without any go, but for the last. */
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

/** One column for each level, by which the report finds the others of its group. */
export const listLevelColumns = (levels: readonly GroupLevel[], columns: readonly ReportColumn[]) =>
  levels.flatMap(({ names }) => {
    const found = names.map((name) => columns.find((column) => column.name === name));
    return found.find(Boolean) ?? [];
  });
