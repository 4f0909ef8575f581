/*
 * Draws one header cell from two sources: the grid plan says where the cell stands and whether
 * grouping is allowed, and the report's state supplies the groups and the columns that name them.
 * The component keeps no state of its own except a reference to its content element. What the user
 * does goes out through the report's actions, and the changed state then comes back in through the
 * hooks.
 */
import { localize } from '@tovu/i18n';
import { memo, type RefObject, useRef } from 'react';
import { Popover } from '../../../../components/popovers/Popover';
import { classNames } from '../../../../core/dom/domUtils';
import { useReport, useReportActions, useReportFrame } from '../../../api/useReport';
import { GROUPS_COLUMN_NAME } from '../../../model/reportConstants';
import { reportToggles } from '../../../model/reportToggles';
import { useAllGroupsArrow } from '../../foldingArrows';
import { ToggleGroupVisibilityButton } from '../../ToggleGroupVisibilityButton';
import { listShownColumns } from '../../tableColumns';
import { GridCell } from '../GridCell';
import { createCellId, GROUP_HEADER_CELL_ID } from '../gridIds';
import { getMenuLook } from '../menus/menuItem';
import type { GridPlan } from '../useGridPlan';
import { HeaderResizer } from './HeaderResizer';
import { UngroupPopoverContent } from './UngroupPopoverContent';
import '../texts';
import './HeaderCell.css';

interface GroupHeaderCellProps {
  plan: GridPlan;
  isDisabled: boolean;
  /**
   * The same line element that the other headers of the row receive, so a pull on this column's
   * edge moves the shared line.
   */
  resizerLineRef: RefObject<HTMLDivElement | null>;
}

/**
 * The resizer compares this name with GROUPS_COLUMN_NAME to apply the minimum width of the groups'
 * column instead of the ordinary one, and reports the new width under it.
 */
const GROUPS_COLUMN = { name: GROUPS_COLUMN_NAME };

/** The header of the groups' column: expands or collapses all groups, and removes group levels. */
export const GroupHeaderCell = memo(function GroupHeaderCell({
  plan,
  isDisabled,
  resizerLineRef,
}: GroupHeaderCellProps) {
  const { isEmbeddedReport, uniqueReportInstanceId } = useReportFrame();
  const { onUngroup } = useReportActions();
  const columns = useReport((state) => listShownColumns(state, isEmbeddedReport));
  const groups = useReport((state) => state.groups) ?? [];
  // The resizer climbs from this element to the enclosing th to measure the column, so it has to
  // stay inside the cell.
  const content = useRef<HTMLDivElement>(null);
  const label = localize('reports.groupedBy');
  // The fixed position counts the columns before this one: 1 when the rows' checkboxes come first,
  // otherwise 0.
  return (
    <GridCell
      variant="header"
      isFixedLeft={plan.isGroupColumnFixed}
      isLastFixedLeft={plan.isGroupColumnLastFixed}
      fixedPosition={Number(plan.hasRowSelectionColumn)}
      isGroupingExtraCell
      indent={plan.groupIndent}
      cellId={createCellId(uniqueReportInstanceId, GROUP_HEADER_CELL_ID)}
    >
      <div
        ref={content}
        className={classNames('c-header-cell', { 'm-calm': reportToggles.isModern() })}
        data-breaking-head=""
      >
        <AllGroupsButton isDisabled={isDisabled} />
        <span className="c-header-cell__group-label" title={label}>
          {label}
        </span>
        <Popover
          iconClasses="icon-field-dpd"
          className={getMenuLook('ungroup-popover-content').className}
          ariaLabel={label}
          disabled={isDisabled}
        >
          <UngroupPopoverContent
            columns={columns}
            groups={groups}
            onUngroup={onUngroup}
            isGroupingAllowed={plan.groupable}
          />
        </Popover>
        <HeaderResizer column={GROUPS_COLUMN} cellRef={content} lineRef={resizerLineRef} />
      </div>
    </GridCell>
  );
});
GroupHeaderCell.displayName = 'GroupHeaderCell';

/** A component of its own, so that selecting rows doesn't render the whole header again. */
function AllGroupsButton({ isDisabled }: { isDisabled: boolean }) {
  const { onToggleGroupsExpand } = useReportActions();
  // The button asks for the opposite of this value: while it is true, a click sends isCollapsed:
  // false, which expands the groups.
  const isCollapsed = useAllGroupsArrow(useReport((state) => state.data));
  return (
    <ToggleGroupVisibilityButton
      isCollapsed={isCollapsed}
      isDisabled={isDisabled}
      name={localize('reports.allRows')}
      onToggleGroupVisibility={() => onToggleGroupsExpand({ isCollapsed: !isCollapsed })}
    />
  );
}
