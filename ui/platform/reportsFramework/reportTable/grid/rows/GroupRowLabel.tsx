import type { ReactNode } from 'react';
import { classNames } from '../../../../core/dom/domUtils';
import { withColon } from '../../../../core/text/punctuation';
import { CellValue } from '../../../converters/CellValue';
import type { ReportColumn, ReportDataRow } from '../../../model/reportRecords';
import { findPictureColumn, getNonPictureColumns, renderGroupPicture } from '../../rowFunctions';
import type { RowPlan } from '../../useRowPlan';

interface GroupRowLabelProps {
  groupLabel: string;
  groupValue: ReactNode;
  groupPicture?: ReactNode;
  /** The ids of the elements with the group's name and value, which label the group's controls. */
  groupLabelIds?: { name: string; value: string };
  isSingleColumn?: boolean;
  isCompactView?: boolean;
}

export const GroupRowLabel = ({
  groupLabel,
  groupValue,
  groupPicture,
  groupLabelIds,
  isSingleColumn,
  isCompactView,
}: GroupRowLabelProps) => (
  <div className={classNames('group-data', { 'm-compact': isCompactView })}>
    {groupPicture && <span className="group-pic">{groupPicture}</span>}
    <span className="group-info">
      <span className="group-name" id={groupLabelIds?.name}>
        {withColon(groupLabel)}
      </span>
      <span
        className={classNames('group-value', { 'm-single-value': isSingleColumn })}
        id={groupLabelIds?.value}
      >
        {groupValue}
      </span>
    </span>
  </div>
);

interface GroupRowLabelWrapperProps
  extends Pick<GroupRowLabelProps, 'groupLabel' | 'groupLabelIds'> {
  plan: RowPlan;
  /** The data of the group's header row. */
  data: ReportDataRow;
  /** The columns of the group level that hold values, and not controls. */
  columns: readonly ReportColumn[];
  isOverflowTable?: boolean;
}

/** The name of a group level, and the value that the rows of the group share. */
export function GroupRowLabelWrapper({
  plan: { reportContext, convert, isCompactView },
  data,
  columns: allColumns,
  isOverflowTable,
  ...label
}: GroupRowLabelWrapperProps) {
  const source = {
    data,
    reportContext,
    isOverflowTable,
    convertersFactoryInstance: convert,
  };
  const columns = getNonPictureColumns(allColumns);
  const pictureGroupColumn = findPictureColumn(allColumns);
  return (
    <GroupRowLabel
      {...label}
      isCompactView={isCompactView}
      isSingleColumn={columns.length === 1}
      groupPicture={renderGroupPicture({ ...source, pictureGroupColumn })}
      groupValue={<CellValue {...source} columns={columns} isCompactView={isCompactView} />}
    />
  );
}
