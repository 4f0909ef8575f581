import { localize } from '@tovu/i18n';
import type { KeyboardEvent, MouseEvent, ReactNode } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Icon } from '../../../../components/icons/Icon';
import { classNames } from '../../../../core/dom/domUtils';
import { endForComponents } from '../../../../core/react/endForComponents';
import { Device } from '../../../../core/shell/Device';
import { isDefined } from '../../../../runtime/objects/objectUtils';
import type { SortItemChange } from '../../../columns/columnOperations';
import { getColumnLabel } from '../../../model/columns/reportColumnUtils';
import type { ReportColumn, ReportSortItem } from '../../../model/reportRecords';
import {
  findSortingIndex,
  isMultiSortKey,
  nextSortItem,
  sortLevelNumber,
} from '../../../model/sortingUtils';
import '../texts';
import './HeaderCell.css';

export interface ColumnSorting {
  /** That of the column. */
  appliedSorting?: ReportSortItem;
  /** Its place among all levels, or -1. */
  appliedSortingIndex: number;
  sortingLength: number;
}

export function getColumnSorting(
  sorting: readonly ReportSortItem[],
  column: ReportColumn,
): ColumnSorting {
  const appliedSortingIndex = findSortingIndex(sorting, column);
  return {
    appliedSorting: sorting[appliedSortingIndex],
    appliedSortingIndex,
    sortingLength: sorting.length,
  };
}

interface HeaderSortButtonProps extends ColumnSorting {
  column: ReportColumn;
  isDisabled?: boolean;
  isFiltered: boolean;
  onSortItemChange: (change: SortItemChange) => void;
  /** What stands before the arrow. */
  children?: ReactNode;
}

/** Sorts by the column of a head: up, down, then no more. */
export function HeaderSortButton({
  column,
  isDisabled,
  isFiltered,
  onSortItemChange,
  children,
  ...sorting
}: HeaderSortButtonProps) {
  const { appliedSorting } = sorting;
  const level = sortLevelNumber(sorting);
  const { icon, ariaLabel, title } = describeSorting(column, sorting);
  const sort = (event: MouseEvent | KeyboardEvent) => {
    // The head below it would choose the column.
    endForComponents(event);
    const newSortItem = nextSortItem({ column, appliedSorting });
    onSortItemChange({ newSortItem, column, isMultiSort: isMultiSortKey(event) });
  };
  return (
    <StyledButton
      noPresetStyles
      buttonClasses={classNames('c-header-cell__sort-btn', {
        'm-active': appliedSorting || isFiltered,
      })}
      disabled={isDisabled}
      title={title}
      ariaLabel={ariaLabel}
      trackingId="68b4f3d2-2a43-43ba-869b-19d1d952b62d"
      onClick={sort}
      // In some browsers, the blank would press once more when it is let go.
      attrs={{ onKeyUp: (event) => event.key === ' ' && event.preventDefault() }}
      onKeyDown={(event) => {
        if (event.key !== 'Enter' && event.key !== ' ') return;
        event.preventDefault();
        if (!event.repeat) sort(event);
      }}
    >
      {children}
      <Icon icon={icon} />
      {isDefined(level) && <span className="c-header-cell__sort-btn-multisort-level">{level}</span>}
    </StyledButton>
  );
}

const getMultiSortHint = (level: number) =>
  localize(
    Device.ios ? 'reports.multiColumnSortTooltipMac' : 'reports.multiColumnSortTooltipWindows',
    [level],
  );

/** How the column is sorted, in words, and how to add it to the other levels. */
export function describeSorting(
  column: ReportColumn,
  { appliedSorting, appliedSortingIndex, sortingLength }: ColumnSorting,
) {
  const label = getColumnLabel(column);
  if (!appliedSorting) {
    const hint = sortingLength > 0 ? getMultiSortHint(sortingLength + 1) : undefined;
    const ariaLabel = localize('reports.sortName', [label]);
    return { icon: 'icon-sorting', ariaLabel, title: hint, hint };
  }
  const level = appliedSortingIndex + 1;
  const { isDescending } = appliedSorting;
  const [icon, levelText, labelText] = isDescending
    ? ['icon-descending', 'reports.sortedDescLevel', 'reports.sortedLabelLevelDesc']
    : ['icon-ascending', 'reports.sortedAscLevel', 'reports.sortedLabelLevelAsc'];
  return {
    icon,
    ariaLabel: localize(labelText, [label, level]),
    title: sortingLength > 1 ? localize(levelText, [level]) : undefined,
    hint: getMultiSortHint(level),
  };
}
