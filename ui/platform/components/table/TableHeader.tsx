/*
 * Renders a table's header row: a cell for selection, if the rows have one, and then a cell for
 * each column. Nothing here keeps state. The sorting, the ticks and the collapsed groups come in
 * as props, and clicks go out through the callbacks, so the header looks different only after the
 * owner passes new props. The row looks up each column's sort entry and works out the frozen
 * position, and the cells only display what they get.
 */
import { localize } from '@tovu/i18n';
import { memo, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { IconButton } from '../buttons/IconButton';
import { CheckBox } from '../selection/CheckBox';
import { ExpandCollapseButton } from './ExpandCollapseButton';
import { freezeCell } from './longTable/cellProps';
import { SortButton } from './SortButton';
import type { TableColumn, TableSortItem } from './TableColumn';
import { hasSelectionCell, type SelectionMode } from './TableSetup';
import './texts';

interface TableHeaderProps {
  /** The columns that are shown in the rows. */
  columns: readonly TableColumn[];
  selection: SelectionMode;
  /**
   * Entries for columns that aren't sortable are ignored. If a name occurs twice, the first entry
   * counts.
   */
  sorting?: readonly TableSortItem[];
  isFirstColumnFreeze?: boolean;
  /** Whether there is a checkbox that selects all rows. Otherwise its cell is empty. */
  isShowCheckboxForMultiSelect?: boolean;
  /** Replaces the checkbox that selects all rows. */
  allRowsControl?: ReactNode;
  isAllRowsSelected?: boolean;
  /**
   * May be true together with `isAllRowsSelected`, which then wins.
   */
  isSomeRowSelected?: boolean;
  isDisableCheckbox?: boolean;
  isGroupingEnabled?: boolean;
  isAllGroupsCollapsed?: boolean;
  onSelectAll?: (isSelected: boolean) => void;
  /** Called with the column by which the user wants to sort, or with an empty list. */
  onSortChange?: (sorting: TableSortItem[]) => void;
  onClearColumn?: (column: { name: string }) => void;
  onToggleAllGroups?: () => void;
}

/**
 * Since the component is memoized, it renders again when a prop has a new identity, so callers
 * gain from passing stable arrays and callbacks. The rest object `selection` holds the mode of the
 * same name as well as the props for the checkbox of all rows.
 */
export const TableHeader = memo(function TableHeader({
  columns,
  sorting = [],
  isFirstColumnFreeze,
  isGroupingEnabled,
  isAllGroupsCollapsed = false,
  onSortChange,
  onClearColumn,
  onToggleAllGroups,
  ...selection
}: TableHeaderProps) {
  // Also moves a frozen first column: it is at position 2 behind a selection cell, and at 1
  // without one. With radio buttons the header gets this cell too, although it stays empty, so
  // that its columns line up with those of the rows.
  const isSelectable = hasSelectionCell(selection);
  return (
    <tr className={classNames('div-table-row', !isAllGroupsCollapsed && 'open')}>
      {isSelectable && (
        <th
          scope="col"
          className="div-table-cell tb-checkbox tb-sticky for-buttons buttons-checkbox"
          data-narrow="1"
          {...(isFirstColumnFreeze && freezeCell('left', 1))}
        >
          <AllRowsBox {...selection} />
        </th>
      )}
      {columns.map((column, index) => (
        <TableHeaderCell
          key={column.name}
          column={column}
          sorting={column.isSortable ? sorting.find(({ name }) => name === column.name) : undefined}
          frozenAt={isFirstColumnFreeze && index === 0 ? (isSelectable ? 2 : 1) : undefined}
          isShowExpandCollapse={isGroupingEnabled && index === 0}
          isAllGroupsCollapsed={isAllGroupsCollapsed}
          onSortChange={onSortChange}
          onClearColumn={onClearColumn}
          onToggleAllGroups={onToggleAllGroups}
        />
      ))}
    </tr>
  );
});

/**
 * Fills the selection cell, where the order of the checks matters: the mode comes first, then the
 * replacement, then the setting that hides the checkbox.
 */
function AllRowsBox({
  selection,
  isShowCheckboxForMultiSelect = true,
  allRowsControl,
  isAllRowsSelected = false,
  isSomeRowSelected = false,
  isDisableCheckbox = false,
  onSelectAll,
}: Partial<TableHeaderProps>) {
  // Radio buttons get here as well, but there is nothing that could select all rows at once.
  if (selection !== 'checkbox') return null;
  // Comes before the next check, so a replacement is shown even if `isShowCheckboxForMultiSelect`
  // is false.
  if (allRowsControl) return allRowsControl;
  if (!isShowCheckboxForMultiSelect) return null;
  return (
    <CheckBox
      modifiers="m-box"
      checked={isAllRowsSelected}
      inputRef={(input) => {
        // The mixed state has no HTML attribute, so it has to be set on the element itself. With
        // some rows selected it is true, and with all of them false, even if both flags are set.
        if (input) input.indeterminate = isSomeRowSelected && !isAllRowsSelected;
      }}
      disabled={isDisableCheckbox}
      ariaLabel={localize('core.selectAllRows')}
      onChange={onSelectAll}
    />
  );
}

interface TableHeaderCellProps
  extends Pick<
    TableHeaderProps,
    'isAllGroupsCollapsed' | 'onSortChange' | 'onClearColumn' | 'onToggleAllGroups'
  > {
  column: TableColumn;
  /**
   * Undefined if the table isn't sorted by this column, which also leaves out `aria-sort`.
   */
  sorting?: TableSortItem;
  /** The cell's position in the row, from 1, if its column is frozen. */
  frozenAt?: number;
  isShowExpandCollapse?: boolean;
}

function TableHeaderCell({
  column: { name, label, isSortable, isClearable, isTransformOnMobile, ...column },
  sorting,
  frozenAt,
  isShowExpandCollapse,
  isAllGroupsCollapsed = false,
  onSortChange,
  onClearColumn,
  onToggleAllGroups,
}: TableHeaderCellProps) {
  // Without `sorting` this is "ascending" too, so it may only be used together with a check of
  // `sorting`.
  const order = sorting?.isDescending ? 'descending' : 'ascending';
  // Clicks go round in three steps. For a column "age", the first reports ascending, the second
  // descending, and the third an empty list. The list never has more than one entry, so sorting by
  // one column replaces the sorting by others.
  const sort = () => {
    const next = sorting ? { name, isDescending: true } : { name, isDescending: false };
    onSortChange?.(sorting?.isDescending ? [] : [next]);
  };
  return (
    <th
      scope="col"
      data-desktop={isTransformOnMobile || undefined}
      aria-sort={sorting && order}
      className={classNames(
        'div-table-cell',
        column.headerCellClasses,
        isTransformOnMobile && 'tb-desktop',
        (isSortable || isShowExpandCollapse) && 'tb-action',
        'tb-sticky',
        column.isWidthByContent && 'fluid-width',
        column.alignment === 'right' && 'to-right',
        isShowExpandCollapse && 'm-expand-container',
      )}
      {...(frozenAt && freezeCell('left', frozenAt, true))}
    >
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for form fields. */}
      <div role="group" aria-label={label}>
        {isShowExpandCollapse && (
          <ExpandCollapseButton
            modifiers="m-box"
            isCollapsed={isAllGroupsCollapsed}
            onClick={onToggleAllGroups}
          />
        )}
        <div>{label}</div>
        {isSortable && <SortButton sorting={sorting} onClick={sort} />}
        {isClearable && (
          <IconButton
            iconName="icon-reject"
            modifiers="m-small-items"
            title={localize('core.clearColumn')}
            ariaLabel={localize('core.clearColumn')}
            onClick={() => onClearColumn?.({ name })}
          />
        )}
      </div>
    </th>
  );
}
