import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type MouseEvent, useRef } from 'react';
import { ActionsPopover } from '../../../../components/popovers/menus/ActionsPopover';
import { ActionsPopoverSeparator } from '../../../../components/popovers/menus/ActionsPopoverSeparator';
import { ELLIPSIS } from '../../../../core/text/punctuation';
import { isDefined } from '../../../../runtime/objects/objectUtils';
import { ReportSortButton } from '../../../columns/ReportSortButton';
import { isColumnFilterable } from '../../../filters/columns/isColumnFilterable';
import { LoadedColumnFilter } from '../../../filters/columns/loadedFilters';
import { isFrozenLeft } from '../../../model/columns/columnFreeze';
import { isCustomColumnName } from '../../../model/columns/customColumnNaming';
import { getColumnLabel } from '../../../model/columns/reportColumnUtils';
import type { ReportColumn, ReportSortItem } from '../../../model/reportRecords';
import { reportToggles } from '../../../model/reportToggles';
import { isMultiSortKey } from '../../../model/sortingUtils';
import type { GridFilters } from '../filterRow/useGridFilters';
import type { ColumnDragAndDropApi, SortItemHandler } from '../gridTypes';
import { getMenuLook, renderMenuItem } from './menuItem';
import '../texts';

/** Behind each stands the name of the column. */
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

type Moves = Pick<ColumnDragAndDropApi, 'isColumnSelectable' | 'canMoveColumn' | 'moveColumn'>;

export interface ColumnActionsListProps extends Partial<Moves> {
  column: ReportColumn;
  /** Without them, its column can't be filtered here. */
  gridFilters?: GridFilters;
  isDisabled?: boolean;
  isOpen?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
  appliedSorting?: ReportSortItem;
  /** With several levels of sorting. */
  multiSortLevel?: number;
  unappliedSortingTitle?: string;
  onSortItemChange?: SortItemHandler;
  isGroupingAllowed?: boolean;
  onGroupBy: (column: ReportColumn) => Promise<void>;
  showCustomSettings?: boolean;
  onEditCustomColumn?: (name: string) => void;
  onHide: (name: string) => Promise<void>;
  isFreezeLimitReached?: boolean;
  onToggleFreeze: (column: ReportColumn) => Promise<void>;
  onAddFrozenColumnsLimitMessage: () => void;
  visibleColumns?: readonly ReportColumn[];
  hasGroups?: boolean;
  hasRowSelectionColumn?: boolean;
  onShowSettings?: (column: ReportColumn) => void;
  onAnnounce?: (message: string) => void;
  /** A change of the column hasn't come about. */
  onColumnChangeFailure: (error: unknown) => void;
}

/** What can be done with a column, from its head. */
export function ColumnActionsList(props: ColumnActionsListProps) {
  const { column, gridFilters, isDisabled, isOpen, onOpen, onClose } = props;
  const renderFilter =
    gridFilters && isColumnFilterable(column)
      ? (close: () => void) => (
          <LoadedColumnFilter
            {...{ column, close }}
            filter={gridFilters.find(column.name)}
            filtersAppliedChecker={gridFilters.filtersAppliedChecker}
            onApply={gridFilters.applyOne}
          />
        )
      : undefined;
  return (
    <ActionsPopover
      {...getMenuLook('column-actions-popover')}
      iconClasses="icon-field-dpd"
      ariaLabel={localize('reports.namedColumnActions', [getColumnLabel(column)])}
      disabled={isDisabled}
      {...{ isOpen, onOpen, onClose }}
      renderHead={renderFilter}
    >
      {useSortItems(props)}
      {listColumnItems(props)}
      {listMoveItems(props)}
      <ActionsPopoverSeparator key="settings" />
      {props.onShowSettings &&
        renderMenuItem({
          label: `${localize('reports.columnSettings')}${ELLIPSIS}`,
          icon: 'icon-settings',
          trackingId: track('COLUMN_SETTINGS', column),
          onClick: () => props.onShowSettings?.(column),
        })}
    </ActionsPopover>
  );
}

const track = (action: keyof typeof COLUMN_ACTION_TRACKING_IDS, { name }: ReportColumn) =>
  `${COLUMN_ACTION_TRACKING_IDS[action]}_${name}`;

function useSortItems({
  column,
  appliedSorting,
  multiSortLevel,
  unappliedSortingTitle,
  onSortItemChange,
}: ColumnActionsListProps) {
  // The click that a key makes doesn't tell what else is held.
  const isMultiSorting = useRef(false);
  if (!column.sortable || !onSortItemChange) return null;
  const { parentName, name, index } = column;
  const buttons = (['asc', 'desc'] as const).map((direction) => {
    const isDescending = direction === 'desc';
    const isSelected = Boolean(
      appliedSorting && Boolean(appliedSorting.isDescending) === isDescending,
    );
    const sort = (event: MouseEvent) => {
      const isMultiSort = isMultiSorting.current || isMultiSortKey(event);
      isMultiSorting.current = false;
      const ownName = isDefined(index) ? (parentName ?? name) : name;
      const newSortItem = isSelected ? null : { name: ownName, index, isDescending };
      onSortItemChange({ newSortItem, column, isMultiSort });
    };
    return (
      <ReportSortButton
        key={direction}
        {...{ direction, isSelected }}
        isIconsLeft
        title={isSelected ? undefined : unappliedSortingTitle}
        isMultiSortApplied={isDefined(multiSortLevel)}
        multiSortLevel={isSelected ? multiSortLevel : undefined}
        trackingIdPostfix={name}
        onClick={sort}
        onKeyDown={(event: KeyboardEvent) => {
          isMultiSorting.current = ['Enter', ' '].includes(event.key) && isMultiSortKey(event);
        }}
      />
    );
  });
  return [...buttons, <ActionsPopoverSeparator key="sorting" />];
}

function listColumnItems(props: ColumnActionsListProps) {
  const { column, isGroupingAllowed = true, showCustomSettings, onEditCustomColumn } = props;
  const { name, index, parentName, hideable, groupable, repeatable } = column;
  const isCustom = isCustomColumnName(name);
  const isPinned = isFrozenLeft(column);
  return [
    showCustomSettings &&
      isCustom &&
      onEditCustomColumn &&
      renderMenuItem({
        label: `${localize('reports.editCustomColumn')}${ELLIPSIS}`,
        icon: 'icon-edit',
        trackingId: track('EDIT', column),
        onClick: () => onEditCustomColumn(name),
      }),
    renderMenuItem({
      label: localize(isCustom ? 'reports.deleteCustomColumn' : 'core.remove'),
      icon: 'icon-delete',
      trackingId: track('HIDE', column),
      isDisabled: !hideable,
      onClick: () =>
        props
          .onHide(isDefined(index) ? (parentName ?? name) : name)
          .catch(props.onColumnChangeFailure),
    }),
    isGroupingAllowed &&
      groupable &&
      renderMenuItem({
        label: localize('reports.group'),
        icon: 'icon-group',
        trackingId: track('GROUP_BY', column),
        onClick: () => props.onGroupBy(column).catch(props.onColumnChangeFailure),
      }),
    reportToggles.hasFrozenFormats() &&
      !isCustom &&
      !repeatable &&
      renderMenuItem({
        label: localize(isPinned ? 'core.unpinTitle' : 'core.pinTitle'),
        icon: isPinned ? 'icon-unpin' : 'icon-pin',
        trackingId: track(isPinned ? 'UNFREEZE' : 'FREEZE', column),
        onClick: () => togglePin(props, isPinned).catch(props.onColumnChangeFailure),
      }),
  ];
}

async function togglePin(props: ColumnActionsListProps, isPinned: boolean) {
  const { column, visibleColumns, hasGroups, hasRowSelectionColumn, onAnnounce } = props;
  if (!isPinned && props.isFreezeLimitReached) {
    props.onAddFrozenColumnsLimitMessage();
    return;
  }
  await props.onToggleFreeze(column);
  if (!onAnnounce || !visibleColumns) return;
  // It stands behind all others that are pinned, be it as the last of them or not.
  const others = visibleColumns.filter((one) => one.name !== column.name && isFrozenLeft(one));
  const place = others.length + 1 + Number(hasRowSelectionColumn ?? 0) + Number(hasGroups ?? 0);
  const message = isPinned ? 'reports.columnUnpinned' : 'reports.columnPinned';
  onAnnounce(localize(message, [getColumnLabel(column), place]));
}

function listMoveItems(props: ColumnActionsListProps) {
  const { column, visibleColumns = [], isColumnSelectable, canMoveColumn, moveColumn } = props;
  const { name } = column;
  if (!reportToggles.hasColumnMoves() || !isColumnSelectable?.(name)) return null;
  if (visibleColumns.length < 2) return null;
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
      isDisabled: !canMoveColumn?.(name, 'backward'),
      onClick: () => moveColumn?.(name, 'backward'),
    }),
    renderMenuItem({
      label: localize('reports.moveForward'),
      ariaLabel: localize('reports.moveColumnForward'),
      icon: 'icon-forth',
      trackingId: track('MOVE_FORWARD', column),
      isDisabled: !canMoveColumn?.(name, 'forward'),
      onClick: () => moveColumn?.(name, 'forward'),
    }),
  ];
}
