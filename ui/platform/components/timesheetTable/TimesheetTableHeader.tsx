/*
 * Renders the head row of the timesheet table, with one cell for each column that listHeadColumns
 * returns. The expand state of the days belongs to the caller and is passed down to the cells,
 * where the first one shows it as a button. Sorting works the other way round: a cell keeps its
 * own direction in local state and reports a change through its column's onSortChange. A label may
 * be any React node, so its plain text is extracted for the places that need a string, such as the
 * tooltip and the popover's accessible name.
 */
import { localize } from '@tovu/i18n';
import { isValidElement, type ReactNode, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Button } from '../buttons/Button';
import { ExpandButton } from '../buttons/ExpandButton';
import { StyledButton } from '../buttons/StyledButton';
import { TextInput } from '../formControls/inputs/TextInput';
import { LayoutColumns } from '../layout/LayoutColumns';
import { Popover } from '../popovers/Popover';
import { SelectUnified } from '../selection/SelectUnified';
import { freezeCell } from '../table/longTable/cellProps';
import { SortButton } from '../table/SortButton';
import type { TimesheetColumn } from './TimesheetColumn';
import { listHeadColumns } from './TimesheetSetup';
import './texts';

interface TimesheetTableHeaderProps {
  columns: readonly TimesheetColumn[];
  isMobile: boolean;
  isAllExpanded: boolean;
  /** Expands or collapses all days of the timesheet. `undefined` if no day can be collapsed. */
  onAllExpandToggle?: () => void;
}

/**
 * Positions are counted in the list from listHeadColumns, not in `columns`, so the expand button
 * lands in whichever column comes first there. Names serve as React keys and must therefore be
 * unique among the listed columns.
 */
export const TimesheetTableHeader = ({
  columns,
  isMobile,
  ...props
}: TimesheetTableHeaderProps) => (
  <thead className="c-table__header m-fixed">
    <tr>
      {listHeadColumns({ columns, isMobile }).map((column, index) => (
        <TimesheetTableHeaderColumn
          key={column.name}
          column={column}
          index={index}
          isMobile={isMobile}
          {...props}
        />
      ))}
    </tr>
  </thead>
);

interface HeaderColumnProps extends Omit<TimesheetTableHeaderProps, 'columns'> {
  column: TimesheetColumn;
  index: number;
}

/**
 * Until the first sort, `aria-sort` is left out, and a label without text gives no `title` rather
 * than an empty one. A fixed column is frozen on the left outside the mobile view, with a position
 * that counts from 1: index 0 is passed to freezeCell as 1.
 */
function TimesheetTableHeaderColumn({
  column,
  index,
  isMobile,
  isAllExpanded,
  onAllExpandToggle,
}: HeaderColumnProps) {
  const { name, alignment, isFixed, isSortable, isFilterable } = column;
  const [sorting, setSorting] = useState<{ name: string; isDescending: boolean }>();
  const sort = () => {
    // With no sorting yet, `!undefined` is true, so the first click sorts descending, the second
    // ascending, and so on in turn.
    const next = { name, isDescending: !sorting?.isDescending };
    setSorting(next);
    // The callback gets the same object that was just stored, because `sorting` still holds the
    // previous value until the next rendering.
    column.onSortChange?.(next);
  };
  // A label given as a function is called at each rendering, and its result is used for the
  // visible title, the tooltip and the filter.
  const label = typeof column.label === 'function' ? column.label() : column.label;
  return (
    <th
      scope="col"
      title={getText(label) || undefined}
      aria-sort={sorting && (sorting.isDescending ? 'descending' : 'ascending')}
      className={classNames(
        isMobile ? 'c-table__mobile-view' : 'c-table__desktop-view',
        alignment && alignment !== 'left' && `m-align-${alignment}`,
        isFixed && 'c-table__fixed-cell',
        column.cellClasses,
      )}
      {...(isFixed && !isMobile && freezeCell('left', index + 1))}
    >
      <div className="c-table__header-controls-wrapper">
        {index === 0 && onAllExpandToggle && (
          <ExpandButton
            modifiers="m-extra-small-icon"
            isExpanded={isAllExpanded}
            expandedTitle={localize('time.collapseAllDays')}
            collapsedTitle={localize('time.expandAllDays')}
            onToggle={onAllExpandToggle}
          />
        )}
        {isSortable && <SortButton sorting={sorting} onClick={sort} />}
        <div className="c-table__header-title">{label}</div>
        {isFilterable && <FilterPopover label={getText(label)} />}
      </div>
    </th>
  );
}

/** The text of a label, also from nested elements. */
function getText(label: ReactNode): string {
  if (typeof label === 'string' || typeof label === 'number') return String(label);
  // Parts are joined without a separator, so spaces must be in the parts themselves: ['Week ', 12]
  // becomes 'Week 12'.
  if (Array.isArray(label)) return label.map(getText).join('');
  // Descends through the children: a span around 'Hours ' and a nested 8 gives 'Hours 8'. Null,
  // booleans and elements without children give an empty text, and so does a component that makes
  // its text itself instead of taking it as children.
  return isValidElement<{ children?: ReactNode }>(label) ? getText(label.props.children) : '';
}

/** The popover for filtering a timesheet's column. Its controls have no effect yet. */
const FilterPopover = ({ label }: { label: string }) => (
  <Popover
    ariaLabel={label}
    iconClasses="icon-field-dpd"
    buttonClasses="dropdown-control low"
    className="m-default-paddings c-table__header-popover"
  >
    <LayoutColumns layout={1} isForm noPadding>
      <SelectUnified label="Column Search" />
      <TextInput ariaLabel={label} />
    </LayoutColumns>
    <div className="c-table__header-popover-filter-buttons">
      <StyledButton label={localize('actions.cancel')} />
      <StyledButton primary label={localize('actions.apply')} />
    </div>
    <div className="c-table__header-popover-buttons">
      <Button
        noPresetStyles
        buttonClasses="btn-inline"
        iconClasses="icon-ascending"
        label={localize('actions.sortAscending')}
      />
      <Button
        noPresetStyles
        buttonClasses="btn-inline"
        iconClasses="icon-descending"
        label={localize('actions.sortDescending')}
      />
    </div>
  </Popover>
);
