import type { ReportGroup } from '../../services/reports/reportViewRecords';
import { DEFAULT_DATA_TABLE_SETTINGS } from './reportConstants';
import type { ReportDataRow, ReportDataTableSettings, ReportGroupInfo } from './reportRecords';

type KeySettings = Partial<Pick<ReportDataTableSettings, 'rowKeyProp'>>;

export const getKeyProp = ({ rowKeyProp }: KeySettings = {}) =>
  rowKeyProp || DEFAULT_DATA_TABLE_SETTINGS.rowKeyProp;

export const getRowKey = (row: ReportDataRow, settings?: KeySettings) => row[getKeyProp(settings)];

interface GroupedData {
  data?: readonly ReportDataRow[];
  groups?: readonly ReportGroup[] | null;
  settings?: KeySettings;
}

/** The key, level and state of each group's header row, from top to bottom. */
export function getGroupedRows({ data = [], groups, settings }: GroupedData) {
  if (!groups?.length) return [];
  return data.flatMap((row) => {
    const { _groupInfo: info } = row;
    if (!info) return [];
    return { key: getRowKey(row, settings), level: info.level, isCollapsed: info.isCollapsed };
  });
}

/** Whether the arrow for all groups expands them: once all are collapsed, until all are expanded. */
export function areAllGroupsCollapsed(
  rows: readonly ReportDataRow[],
  { isAllGroupsArrowCollapsed = false } = {},
) {
  const groups = rows.flatMap((row) => row._groupInfo ?? []);
  return (
    groups.every(({ isCollapsed }) => isCollapsed === true) ||
    (isAllGroupsArrowCollapsed && groups.some(({ isCollapsed }) => isCollapsed === true))
  );
}

interface GroupsToggle {
  prevState: { data: ReportDataRow[] };
  /** The header row of the group to expand or collapse. Without a row, all groups change. */
  dataItem?: ReportDataRow | null;
  isCollapsed?: boolean;
}

/** The rows after expanding or collapsing groups. Only header rows that change are new objects. */
export const toggleGroupsExpand = ({ prevState, dataItem, isCollapsed }: GroupsToggle) =>
  dataItem
    ? toggleGroupExpand(prevState.data, dataItem)
    : toggleAllGroupsExpand(prevState.data, Boolean(isCollapsed));

export const toggleAllGroupsExpand = (data: readonly ReportDataRow[], isCollapsed: boolean) =>
  data.map((row) => setCollapsed(row, isCollapsed));

/** Collapsing a group also collapses the groups inside. They stay collapsed when it is expanded. */
export function toggleGroupExpand(data: readonly ReportDataRow[], { rowKey }: ReportDataRow) {
  const start = data.findIndex((row) => row.rowKey === rowKey);
  const head = data[start]?._groupInfo;
  if (!head) return [...data];
  const isCollapsed = !head.isCollapsed;
  const isNext = (row: ReportDataRow, index: number) =>
    index > start && row._groupInfo && row._groupInfo.level <= head.level;
  const next = data.findIndex(isNext);
  const end = isCollapsed ? (next < 0 ? data.length : next) : start + 1;
  return data.map((row, index) =>
    index >= start && index < end ? setCollapsed(row, isCollapsed) : row,
  );
}

function setCollapsed(row: ReportDataRow, isCollapsed: boolean): ReportDataRow {
  const info: ReportGroupInfo | undefined = row._groupInfo;
  if (!info || Boolean(info.isCollapsed) === isCollapsed) return row;
  return { ...row, _groupInfo: { ...info, isCollapsed } };
}
