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

/** The heads of the groups in sight, from top to bottom. */
export function getGroupedRows({ data = [], groups, settings }: GroupedData) {
  if (!groups?.length) return [];
  return data.flatMap((row) => {
    const { _groupInfo: info } = row;
    if (!info) return [];
    return { key: getRowKey(row, settings), level: info.level, isCollapsed: info.isCollapsed };
  });
}

/** With the arrow of all groups turned, one closed group is enough. */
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
  /** The head of a group; without one, all open or close. */
  dataItem?: ReportDataRow | null;
  isCollapsed?: boolean;
}

/** The rows after groups were opened or closed. Only the heads that change are new. */
export const toggleGroupsExpand = ({ prevState, dataItem, isCollapsed }: GroupsToggle) =>
  dataItem
    ? toggleGroupExpand(prevState.data, dataItem)
    : toggleAllGroupsExpand(prevState.data, Boolean(isCollapsed));

export const toggleAllGroupsExpand = (data: readonly ReportDataRow[], isCollapsed: boolean) =>
  data.map((row) => setCollapsed(row, isCollapsed));

/** A group closes together with those in it, which stay closed when it opens. */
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
