import { normalizeLabel } from '../../../services/reports/normalizeLabel';
import type { ReportGroup } from '../../../services/reports/reportViewRecords';
import type { ReportColumn } from '../reportRecords';
import { isVisibleColumn } from './columnVisibility';
import { flattenRepeatableColumns } from './repeatableColumnsUtils';

type LabelledColumn = Partial<Pick<ReportColumn, 'label' | 'format'>>;

/** The user's label of the column, or else the report's label. */
export const getColumnLabel = (column?: LabelledColumn | null) =>
  column?.format?.label || column?.label || '';

export const normalizeColumnLabels = <Column extends { label?: string }>(
  columns: readonly Column[] = [],
) => columns.map((column) => ({ ...column, label: normalizeLabel(column.label) }));

interface GroupSource {
  columns: readonly ReportColumn[];
  groupName: string;
}

export const getGroupControlColumns = ({ columns, groupName }: GroupSource) =>
  columns.filter((column) => column.control && isOfGroup(column, groupName));

const isOfGroup = ({ name, group_name }: ReportColumn, groupName: string) =>
  name === groupName || group_name === groupName;

/** The label of a group level. A level with a single column is called like that column. */
export function getGroupLabel({
  group,
  columns,
}: {
  group: Pick<ReportGroup, 'level' | 'name' | 'label' | 'field_names'>;
  columns: readonly ReportColumn[];
}) {
  const { name, label, field_names = [] } = group;
  if (field_names.length > 1 && label) return label;
  return getColumnLabel(columns.find((column) => isOfGroup(column, name))) || label || name;
}

/** The group level to which a column belongs. Columns with the same `group_name` share a level. */
export const columnGroupName = ({ group_name, name }: Pick<ReportColumn, 'group_name' | 'name'>) =>
  group_name || name;

export const listGroupFields = (columns: readonly ReportColumn[], groupName: string) =>
  columns.filter((column) => columnGroupName(column) === groupName).map(({ name }) => name);

/** The columns by which a group level groups the rows: `field_names`, or all that belong to the level. */
export const getGroupFields = (
  { field_names, name }: ReportGroup,
  columns: readonly ReportColumn[],
) => field_names ?? listGroupFields(columns, name);

/** Separates the columns of the table from those by which the rows are grouped. */
export function splitVisibleAndGroupedColumns(
  columns: readonly ReportColumn[] = [],
  groups: readonly ReportGroup[] | null = [],
) {
  const grouped = new Set(groups?.flatMap((group) => getGroupFields(group, columns)));
  return {
    visibleColumns: flattenRepeatableColumns({
      columns: columns.filter(({ name }) => !grouped.has(name)),
    }),
    groupedColumns: columns.filter(({ name }) => grouped.has(name)),
  };
}

/** Whether more columns are chosen than can be shown; without a limit, never. */
export function isVisibleColumnLimitExceeded(
  columns: readonly ReportColumn[],
  groups?: readonly ReportGroup[] | null,
  limit?: number,
) {
  if (!limit) return false;
  const shown = columns.filter(isVisibleColumn);
  return splitVisibleAndGroupedColumns(shown, groups).visibleColumns.length > limit;
}
