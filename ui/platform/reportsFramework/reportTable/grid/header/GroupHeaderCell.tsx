import { localize } from '@tovu/i18n';
import { memo, type RefObject, useRef } from 'react';
import { Popover } from '../../../../components/popovers/Popover';
import type { ReportGroup } from '../../../../services/reports/reportViewRecords';
import { GROUPS_COLUMN_NAME } from '../../../model/reportConstants';
import type { ReportColumn } from '../../../model/reportRecords';
import { ToggleGroupVisibilityButton } from '../../ToggleGroupVisibilityButton';
import { GridCell } from '../GridCell';
import { createCellId, GROUP_HEADER_CELL_ID } from '../gridIds';
import { getMenuLook } from '../menus/menuItem';
import { type ColumnWidthHandler, HeaderResizer } from './HeaderResizer';
import { UngroupPopoverContent } from './UngroupPopoverContent';
import '../texts';

interface GroupHeaderCellProps {
  uniqueReportInstanceId: string;
  columns: readonly ReportColumn[];
  groups: readonly ReportGroup[];
  isCollapsed: boolean;
  isDisabled?: boolean;
  isGroupingAllowed?: boolean;
  isGroupColumnFixed: boolean;
  isLastFixedLeft: boolean;
  fixedPosition: number;
  resizerLineRef: RefObject<HTMLDivElement | null>;
  onColumnWidthChange: ColumnWidthHandler;
  onToggleAllGroupsExpand: () => void;
  onUngroup: (groupNames: readonly string[]) => void;
}

const GROUPS_COLUMN = { name: GROUPS_COLUMN_NAME };

/** The head of the groups: folds them all, and removes levels. */
export const GroupHeaderCell = memo(function GroupHeaderCell({
  uniqueReportInstanceId,
  columns,
  groups,
  isCollapsed,
  isDisabled,
  isGroupingAllowed,
  isGroupColumnFixed,
  isLastFixedLeft,
  fixedPosition,
  resizerLineRef,
  onColumnWidthChange,
  onToggleAllGroupsExpand,
  onUngroup,
}: GroupHeaderCellProps) {
  const content = useRef<HTMLDivElement>(null);
  const label = localize('reports.groupedBy');
  return (
    <GridCell
      variant="header"
      isFixedLeft={isGroupColumnFixed}
      isGroupingExtraCell
      cellId={createCellId(uniqueReportInstanceId, GROUP_HEADER_CELL_ID)}
      {...{ isLastFixedLeft, fixedPosition }}
    >
      <div ref={content} className="c-header-cell">
        <ToggleGroupVisibilityButton
          {...{ isCollapsed, isDisabled }}
          name={localize('reports.allRows')}
          onToggleGroupVisibility={onToggleAllGroupsExpand}
        />
        <span className="c-header-cell__group-label" title={label}>
          {label}
        </span>
        <Popover
          iconClasses="icon-field-dpd"
          className={getMenuLook('ungroup-popover-content').className}
          ariaLabel={label}
          disabled={isDisabled}
        >
          <UngroupPopoverContent {...{ columns, groups, isGroupingAllowed, onUngroup }} />
        </Popover>
        <HeaderResizer
          column={GROUPS_COLUMN}
          cellRef={content}
          lineRef={resizerLineRef}
          onColumnWidthChange={onColumnWidthChange}
        />
      </div>
    </GridCell>
  );
});
GroupHeaderCell.displayName = 'GroupHeaderCell';
