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
  /** The column's own sort level, if the report is sorted by the column. */
  appliedSorting?: ReportSortItem;
  /** The position of the column among all sort levels, or -1 if the report isn't sorted by it. */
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
  /** The button's content before the sort arrow, such as the column's name. */
  children?: ReactNode;
}

/** Sorts by the column: first ascending, then descending, then not at all. */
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
    // Keeps the click from the header around the button, which would select the column.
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
      // In some browsers, releasing the space bar would click the button again.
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

/** The icon and texts for how the column is sorted, and a hint on how to add a sort level. */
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
