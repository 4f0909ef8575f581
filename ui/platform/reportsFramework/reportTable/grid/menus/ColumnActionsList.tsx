/*
 * Renders the menu of a column header: an optional filter on top, then entries for sorting, for
 * the column itself, for moving it, and for its settings. ColumnActionsList collects most entries
 * from three functions that take its props and return arrays of elements, or null where a section
 * doesn't apply. The entries act on the owned report, through its actions or through shared column
 * operations, while moving goes through the `moves` that the caller passes in. Failures of hiding,
 * grouping and pinning all end in showColumnFailure.
 */
import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type MouseEvent, useRef } from 'react';
import {
  ActionsPopover,
  type ActionsPopoverProps,
} from '../../../../components/popovers/menus/ActionsPopover';
import { ActionsPopoverSeparator } from '../../../../components/popovers/menus/ActionsPopoverSeparator';
import { ELLIPSIS } from '../../../../core/text/punctuation';
import { isDefined } from '../../../../runtime/objects/objectUtils';
import { useOwnedReport, useReport, useReportFrame } from '../../../api/useReport';
import {
  showColumnFailure,
  showColumnSettings,
  sortByColumn,
} from '../../../columns/columnOperations';
import { editCustomColumns } from '../../../columns/customColumns/editCustomColumns';
import { ReportSortButton } from '../../../columns/ReportSortButton';
import { isColumnFilterable } from '../../../filters/columns/isColumnFilterable';
import { LoadedColumnFilter } from '../../../filters/columns/loadedFilters';
import { isFreezeLimitReached, isFrozenLeft } from '../../../model/columns/columnFreeze';
import { isCustomColumnName } from '../../../model/columns/customColumnNaming';
import { getColumnLabel } from '../../../model/columns/reportColumnUtils';
import type { ReportColumn } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import { isMultiSortKey, sortLevelNumber } from '../../../model/sortingUtils';
import type { ColumnMoves } from '../../dragging/useColumnMoves';
import { listShownColumns } from '../../tableColumns';
import { useGridFilters } from '../filterRow/useGridFilters';
import { describeSorting, getColumnSorting } from '../header/HeaderSortButton';
import type { GridPlan } from '../useGridPlan';
import { getMenuLook, renderMenuItem } from './menuItem';
import '../texts';

/** Ids that track clicks in a column's menu. The column's name is appended to each id. */
const COLUMN_ACTION_TRACKING_IDS = {
  EDIT: 'cb2d85ad-ae89-49a9-bbc1-1ff23cb87b09',
  HIDE: '214537ef-34c6-4369-b486-8d675d19f9e6',
  GROUP_BY: 'b17fb04a-facf-44c8-9f7d-cef19a483b12',
  COLUMN_SETTINGS: '6e7d27c3-ac2d-4a58-8b03-6ad88b2b12ae',
  FREEZE: 'ba884ba6-5965-4d87-a3de-7b6f67c1f2ae',
  UNFREEZE: '4a4e5cb7-5281-412d-8618-4de206655fb9',
  MOVE_BACKWARD: 'b4075e9a-fce2-4fe7-9a59-9f5c1bf76af0',
  MOVE_FORWARD: '978d5de2-7c10-4570-aa39-ee9ae3387d74',
};

interface ColumnActionsListProps
  extends Pick<ActionsPopoverProps, 'isOpen' | 'onOpen' | 'onClose'> {
  column: ReportColumn;
  plan: GridPlan;
  /** Lets the user select and move columns. `undefined` if columns can't be moved. */
  moves?: ColumnMoves;
  isDisabled?: boolean;
}

/** The menu in the header of a column. */
export function ColumnActionsList(props: ColumnActionsListProps) {
  const { column, isDisabled, isOpen, onOpen, onClose } = props;
  const report = useOwnedReport();
  const { reportKey } = useReportFrame();
  const gridFilters = useGridFilters();
  // A column that can't be filtered gets no head. For others, the current filter is looked up by
  // name each time the head renders.
  const renderFilter = isColumnFilterable(column)
    ? (close: () => void) => (
        <LoadedColumnFilter
          column={column}
          close={close}
          filter={gridFilters.find(column.name)}
          filtersAppliedChecker={gridFilters.filtersAppliedChecker}
          onApply={gridFilters.applyOne}
        />
      )
    : undefined;
  // useSortItems and useColumnItems are called as plain functions, so their hooks belong to this
  // component. Both calls have to stay unconditional and in this order, or React would mix up the
  // state of the hooks.
  return (
    <ActionsPopover
      {...getMenuLook('column-actions-popover')}
      iconClasses="icon-field-dpd"
      ariaLabel={localize('reports.namedColumnActions', [getColumnLabel(column)])}
      disabled={isDisabled}
      isOpen={isOpen}
      onOpen={onOpen}
      onClose={onClose}
      renderHead={renderFilter}
    >
      {useSortItems(props)}
      {useColumnItems(props)}
      {listMoveItems(props)}
      <ActionsPopoverSeparator key="settings" />
      {renderMenuItem({
        label: `${localize('reports.columnSettings')}${ELLIPSIS}`,
        icon: 'icon-settings',
        trackingId: track('COLUMN_SETTINGS', column),
        onClick: () => void showColumnSettings(report, reportKey, column),
      })}
    </ActionsPopover>
  );
}

const track = (action: keyof typeof COLUMN_ACTION_TRACKING_IDS, { name }: ReportColumn) =>
  `${COLUMN_ACTION_TRACKING_IDS[action]}_${name}`;

function useSortItems({ column, plan }: ColumnActionsListProps) {
  const report = useOwnedReport();
  // Set by key presses, since the click that follows doesn't tell which modifier keys are held down.
  const isMultiSorting = useRef(false);
  // Comes after the hooks, so that a column that stops being sortable doesn't change their number
  // between renders.
  if (!column.sortable) return null;
  const sorting = getColumnSorting(plan.sorting, column);
  const { appliedSorting } = sorting;
  const multiSortLevel = sortLevelNumber(sorting);
  const { hint } = describeSorting(column, sorting);
  const { parentName, name, index } = column;
  const buttons = (['asc', 'desc'] as const).map((direction) => {
    const isDescending = direction === 'desc';
    // A sorting without isDescending counts as ascending, as Boolean turns undefined into false.
    // With no applied sorting, neither button is selected.
    const isSelected = Boolean(
      appliedSorting && Boolean(appliedSorting.isDescending) === isDescending,
    );
    const sort = (event: MouseEvent) => {
      // A mouse click carries its own modifier keys, while a key press has left its answer in the
      // ref. The ref is cleared right away, so that a later plain click isn't taken for a
      // multi-sort.
      const isMultiSort = isMultiSorting.current || isMultiSortKey(event);
      isMultiSorting.current = false;
      // A part of a repeating column is sorted by its parent's name plus its index: Hours_1 with
      // the parent Hours and the index 1 gives the name Hours and the index 1.
      const ownName = isDefined(index) ? (parentName ?? name) : name;
      // Choosing the direction that is already applied passes null in place of a sorting.
      const newSortItem = isSelected ? null : { name: ownName, index, isDescending };
      sortByColumn(report, { newSortItem, column, isMultiSort });
    };
    return (
      <ReportSortButton
        key={direction}
        direction={direction}
        isSelected={isSelected}
        isIconsLeft
        title={isSelected ? undefined : hint}
        isMultiSortApplied={isDefined(multiSortLevel)}
        multiSortLevel={isSelected ? multiSortLevel : undefined}
        trackingIdPostfix={name}
        onClick={sort}
        onKeyDown={(event: KeyboardEvent) => {
          // Other keys set this back to false, so only the last key press before the click counts.
          isMultiSorting.current = ['Enter', ' '].includes(event.key) && isMultiSortKey(event);
        }}
      />
    );
  });
  return [...buttons, <ActionsPopoverSeparator key="sorting" />];
}

/**
 * Builds the entries to edit, remove, group and pin the column. Conditions that fail leave false
 * or undefined in the array, which React doesn't render.
 */
function useColumnItems({ column, plan }: ColumnActionsListProps) {
  const report = useOwnedReport();
  const { actions, getState } = report;
  const { isEmbeddedReport, onColumnOperationAnnounce } = useReportFrame();
  const showCustomSettings = useReport((state) => state.showCustomSettings);
  // Grouping is allowed unless the plan says otherwise, so a missing value counts as true.
  const { groupable: isGroupingAllowed = true } = plan;
  const explain = (error: unknown) => showColumnFailure(report, error);
  const { name, index, parentName, hideable, groupable, repeatable } = column;
  const isCustom = isCustomColumnName(name);
  const isPinned = isFrozenLeft(column);
  const togglePin = async () => {
    // The limit is checked against the state at the time of the click, and only for pinning, so
    // unpinning works even when the limit is reached.
    if (!isPinned && isFreezeLimitReached(getState())) {
      actions.onAddFrozenColumnsLimitMessage();
      return;
    }
    // A rejection leaves togglePin here, so nothing is announced and the catch in the click
    // handler shows the failure.
    await actions.onToggleFreezeColumn(column);
    // The column stands after all other pinned columns, whether it was just pinned or unpinned.
    const others = plan.visibleColumns.filter((one) => one.name !== name && isFrozenLeft(one));
    // Places count from 1 and include the columns for row selection and groups. With one other
    // pinned column and both of these, the result is 1 + 1 + 1 + 1 = 4. The plan dates from the
    // render before the change, which doesn't affect the count, as the column itself is left out
    // of it.
    const place = others.length + 1 + Number(plan.hasRowSelectionColumn) + Number(plan.hasGroups);
    const message = isPinned ? 'reports.columnUnpinned' : 'reports.columnPinned';
    onColumnOperationAnnounce?.(localize(message, [getColumnLabel(column), place]));
  };
  return [
    showCustomSettings &&
      isCustom &&
      renderMenuItem({
        label: `${localize('reports.editCustomColumn')}${ELLIPSIS}`,
        icon: 'icon-edit',
        trackingId: track('EDIT', column),
        onClick: () =>
          void editCustomColumns(report, listShownColumns(getState(), isEmbeddedReport), name),
      }),
    renderMenuItem({
      label: localize(isCustom ? 'reports.deleteCustomColumn' : 'core.remove'),
      icon: 'icon-delete',
      trackingId: track('HIDE', column),
      isDisabled: !hideable,
      onClick: () =>
        actions.onHideColumn(isDefined(index) ? (parentName ?? name) : name).catch(explain),
    }),
    isGroupingAllowed &&
      groupable &&
      renderMenuItem({
        label: localize('reports.group'),
        icon: 'icon-group',
        trackingId: track('GROUP_BY', column),
        onClick: () => actions.onGroupBy(column).catch(explain),
      }),
    reportToggles.hasFrozenFormats() &&
      !isCustom &&
      !repeatable &&
      renderMenuItem({
        label: localize(isPinned ? 'core.unpinTitle' : 'core.pinTitle'),
        icon: isPinned ? 'icon-unpin' : 'icon-pin',
        trackingId: track(isPinned ? 'UNFREEZE' : 'FREEZE', column),
        onClick: () => togglePin().catch(explain),
      }),
  ];
}

/**
 * Offers both directions and disables the one that canMoveColumn refuses, instead of leaving it
 * out. Uses no hooks, unlike the two functions above.
 */
function listMoveItems({ column, plan, moves }: ColumnActionsListProps) {
  const { name } = column;
  // Covers a missing `moves` too, since the optional call then gives undefined. A lone column has
  // nowhere to go.
  if (!moves?.isColumnSelectable(name) || plan.visibleColumns.length < 2) return null;
  return [
    <ActionsPopoverSeparator
      key="moving"
      text={localize('reports.reorderColumn')}
      elClass={reportToggles.hasPinnedDrops() ? 'u-no-text-transform' : ''}
    />,
    renderMenuItem({
      label: localize('reports.moveBackward'),
      ariaLabel: localize('reports.moveColumnBackward'),
      icon: 'icon-back',
      trackingId: track('MOVE_BACKWARD', column),
      isDisabled: !moves.canMoveColumn(name, 'backward'),
      onClick: () => moves.moveColumn(name, 'backward'),
    }),
    renderMenuItem({
      label: localize('reports.moveForward'),
      ariaLabel: localize('reports.moveColumnForward'),
      icon: 'icon-forth',
      trackingId: track('MOVE_FORWARD', column),
      isDisabled: !moves.canMoveColumn(name, 'forward'),
      onClick: () => moves.moveColumn(name, 'forward'),
    }),
  ];
}
