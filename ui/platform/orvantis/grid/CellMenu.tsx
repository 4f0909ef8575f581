/*
 * Shows the menu of a pivot cell, made of the grid's own entries and those that `listMenuEntries`
 * returns. The own entries follow from the cell's position and the current drawing. The callback
 * gets just the fields and the metric that readSubject derives from the cell. Folding and sorting
 * act on the table directly, while the rows behind a number are left to `onShowRows`.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../components/buttons/StyledButton';
import { Icon } from '../../components/icons/Icon';
import { ActionsList } from '../../components/popovers/menus/ActionsList';
import { ActionsPopoverSeparator } from '../../components/popovers/menus/ActionsPopoverSeparator';
import { SimplePopover } from '../../components/popovers/panel/SimplePopover';
import type { DrawnField, DrawnMetric, DrawnTable, TableDrawing } from '../table/DrawnTable';
import type { GridCell } from './gridCell';
import { getSortDirection } from './gridSorting';
import './texts';

export interface MenuEntry {
  label: string;
  icon: string;
  onClick: () => void;
}

/** The content of a pivot table's cell, for components that add entries to the cell's menu. */
export interface MenuSubject {
  /** The fields whose values or names the cell shows. */
  fields: DrawnField[];
  /** The metric of the cell's values. */
  metric?: DrawnMetric;
}

export type CellMenuEntries = (subject: MenuSubject) => readonly MenuEntry[];

interface CellMenuProps {
  cell: GridCell;
  table: DrawnTable;
  drawing: TableDrawing;
  listMenuEntries?: CellMenuEntries;
  onShowRows: (cell: GridCell) => void;
  onClose: () => void;
}

/** The menu of a pivot table's cell. Opens with the right mouse button, the menu key or a long press. */
export function CellMenu({ cell, onClose, ...props }: CellMenuProps) {
  const own = listOwnEntries({ cell, ...props });
  const further = props.listMenuEntries?.(readSubject(cell, props.drawing)) ?? [];
  // Labels serve as React keys, so they must be unique within each of the two lists.
  const renderEntry = ({ label, icon, onClick }: MenuEntry) => (
    <StyledButton key={label} noPresetStyles onClick={onClick}>
      <span className="c-pivot-grid__menu-entry">
        <Icon icon={icon} />
        {label}
      </span>
    </StyledButton>
  );
  // Without any entry, no empty popover appears.
  if (!own.length && !further.length) return null;
  return (
    <SimplePopover
      isOpen
      relativeTo={cell.element}
      isNotchHidden
      noContainerPaddings
      onClose={onClose}
    >
      <ActionsList ariaLabel={cell.element.textContent}>
        {own.map(renderEntry)}
        {own.length > 0 && further.length > 0 && <ActionsPopoverSeparator />}
        {further.map(renderEntry)}
      </ActionsList>
    </SimplePopover>
  );
}

function listOwnEntries({ cell, table, drawing, onShowRows }: Omit<CellMenuProps, 'onClose'>) {
  const { line, column, head } = cell;
  const write = (key: string) => localize(`insights_explorer.grid.${key}`);
  const entries: MenuEntry[] = [];
  // A cell above the columns folds column groups. Others, including the corners, fold row groups.
  const axis = head ? 'columns' : 'rows';
  // A single field has no level below it, so there is nothing to fold.
  if (drawing.fields[axis].length > 1) {
    entries.push(
      {
        label: localize('core.expandAll'),
        icon: 'icon-show',
        onClick: () => table.setAllOpen(axis, true),
      },
      {
        label: localize('core.collapseAll'),
        icon: 'icon-hide',
        onClick: () => table.setAllOpen(axis, false),
      },
    );
  }
  // Metrics can stand in the columns or in the lines, so either side can name the cell's metric.
  const metric = column?.metric ?? line?.metric;
  if (column && metric && drawing.fields.rows.length) {
    // If metrics are lines, the column has none of its own, so the one found above is filled in.
    const direction = getSortDirection(drawing, { ...column, metric });
    // Called without a direction, it ends the sorting.
    const sort = (to?: 'asc' | 'desc') => table.sortBy('rows', metric, column.place, to);
    // The current direction isn't offered again: a column in ascending order gets "descending" and
    // "off", an unsorted one gets both directions but no "off".
    if (direction !== 'asc') {
      const label = write('sortAscending');
      entries.push({ label, icon: 'icon-ascending', onClick: () => sort('asc') });
    }
    if (direction !== 'desc') {
      const label = write('sortDescending');
      entries.push({ label, icon: 'icon-descending', onClick: () => sort('desc') });
    }
    if (direction) {
      entries.push({ label: write('sortOff'), icon: 'icon-sorting', onClick: () => sort() });
    }
  }
  if (column && metric && line?.hasValues) {
    const label = write('rowsBehind');
    entries.push({ label, icon: 'icon-search', onClick: () => onShowRows(cell) });
  }
  return entries;
}

function readSubject({ element, line, column, head, rowHead }: GridCell, drawing: TableDrawing) {
  const { fields } = drawing;
  const metric = column?.metric ?? line?.metric ?? head?.metric;
  // This is a cell with a number, not a row header, so it shows no field's name or value.
  if (line && rowHead === undefined) return { fields: [], metric };
  const place = line?.place ?? head?.place;
  if (place) {
    // Levels count from 1: level 1 is the field at index 0. Level 0 leads to index -1, and so to
    // no field.
    const field = fields[line ? 'rows' : 'columns'][place.level - 1];
    return { fields: field ? [field] : [], metric };
  }
  // A corner has neither a line nor a place, so its fields are read from the attribute that
  // GridHead sets on its filter buttons.
  const names = [...element.querySelectorAll<HTMLElement>('[data-unique-name]')].map(
    ({ dataset }) => dataset.uniqueName,
  );
  // Filtering this list keeps the order of the drawing, with row fields before column fields.
  const shown = [...fields.rows, ...fields.columns];
  return { fields: shown.filter(({ uniqueName }) => names.includes(uniqueName)) };
}
