/*
 * Shows a table in which a button in front of each row opens a further row with details below it.
 * The parts that `useGridParts` makes of columns and data go through `addDetails`, which adds the
 * buttons and the details rows, and then to `BaseTable`. Without `customContent` they go there
 * unchanged. The ids of the open rows are the component's own state: `toggle` changes it and
 * reports it, and the next rendering inserts or drops the details.
 */
import { useContext, useState } from 'react';
import type { ModifiersValue } from '../../core/react/classNames';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { ExpandButton } from '../buttons/ExpandButton';
import { BaseTable } from './baseTable/BaseTable';
import { RowContext } from './baseTable/RowContext';
import type { BaseTableRow, TableParts } from './baseTable/TableParts';
import type { CellContent } from './cellModel';
import { addControlColumn } from './features/addControlColumn';
import { getId, type ItemId, isSameId } from './features/itemRefs';
import { useKeep } from './features/useKeep';
import { useNewest } from './features/useNewest';
import type { GridTableColumn } from './gridTableTypes';
import { useGridParts } from './useGridParts';
import './GridTable.css';

interface CustomGroupingGridTableProps<Item extends object> {
  columns: readonly GridTableColumn[];
  data: readonly Item[];
  config?: {
    isMobile?: boolean;
    header?: { isFrozen?: boolean };
    /** What an expanded row shows below its cells. */
    customContent?: {
      getContent(row: { item: Item }): CellContent;
      isFrozenColumn?: boolean;
    };
    /** The ids of the rows that are expanded at first. */
    defaultExpandedIds?: readonly ItemId[];
    /** Takes the ids of all expanded rows. */
    onExpandChange?: (ids: ItemId[]) => void;
  };
  modifiers?: ModifiersValue;
}

/**
 * A symbol equals no text, so this column can't be mistaken for one of the caller's.
 */
const KEY = Symbol('details');

/**
 * Compares by `isSameId`, since `includes` would miss the number 2 among texts such as '2'.
 */
const isOpen = (expanded: readonly ItemId[], id: ItemId) =>
  expanded.some((each) => isSameId(each, id));

/** A table whose rows can be expanded to show more about their record. */
export function CustomGroupingGridTable<Item extends object>({
  columns,
  data,
  config = {},
  modifiers,
}: CustomGroupingGridTableProps<Item>) {
  const { isMobile, header = {}, customContent, defaultExpandedIds = [], onExpandChange } = config;
  const parts = useGridParts({ columns, data, config: { isLightView: false, isMobile, header } });
  // The default counts for the first rendering only. Passing in other ids later opens and closes
  // nothing.
  const [expanded, setExpanded] = useState(defaultExpandedIds);
  const change = useNewest(expanded);
  const [keep, keepDetails] = [useKeep(), useKeep()];
  // Works out the next ids from the newest ones, not from those last rendered, so two quick clicks
  // both count. With ['2'] open, a click on row 1 gives ['2', 1].
  const toggle = useEvent((id: ItemId) =>
    change(
      (newest) =>
        isOpen(newest, id) ? newest.filter((each) => !isSameId(each, id)) : [...newest, id],
      (next) => {
        setExpanded(next);
        // Hands out a copy, so a caller that changes its array doesn't change the state.
        onExpandChange?.([...next]);
      },
    ),
  );

  const addDetails = (
    table: TableParts,
    { getContent, isFrozenColumn }: NonNullable<typeof customContent>,
  ) => {
    const withButtons = addControlColumn(table, {
      key: KEY,
      keep,
      isFrozen: isFrozenColumn,
      getControl: ({ itemRef }) => ({
        Component: RowExpandButton,
        componentProps: {
          id: itemRef?.itemId,
          isExpanded: isOpen(expanded, itemRef?.itemId),
          onToggle: toggle,
        },
      }),
    });
    // Rows without data, and closed ones, pass through as they are. An open row becomes two, with
    // its details directly after it.
    const body = withButtons.body.flatMap((row) => {
      if (!row.data || !isOpen(expanded, getId(row.data))) return [row];
      // The function reads only `row` and `getContent`, the two values that are handed over with
      // it. The suffix keeps the ids of both rows apart: row "7" gets details with the id
      // "7_expand".
      const details = keepDetails(
        row,
        [getContent],
        (): BaseTableRow => ({
          id: `${row.id}_expand`,
          cells: {},
          isNoFocus: true,
          cellModifications: row.cellModifications,
          singleCell: {
            content: getContent({ item: row.data as Item }),
            modifications: { padding: 'NO_PADDING' },
          },
        }),
      );
      return [row, details];
    });
    return { ...withButtons, body };
  };

  return (
    <div className="c-base-table-layout">
      <div className="c-base-table-layout__table">
        <BaseTable
          {...(customContent ? addDetails(parts, customContent) : parts)}
          modifiers={modifiers}
        />
      </div>
    </div>
  );
}

interface RowExpandButtonProps {
  id: ItemId;
  isExpanded: boolean;
  onToggle: (id: ItemId) => void;
}

/**
 * A component of its own, because the context with the id of the row's name can be read only
 * inside that row. That name labels the button.
 */
const RowExpandButton = ({ id, isExpanded, onToggle }: RowExpandButtonProps) => (
  <ExpandButton
    isExpanded={isExpanded}
    ariaLabelledby={useContext(RowContext).nameId}
    onToggle={() => onToggle(id)}
  />
);
