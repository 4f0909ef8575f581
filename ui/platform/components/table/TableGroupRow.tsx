/*
 * Renders a group's header row and works out how its title, totals and actions share the table's
 * columns. The row keeps no state: it reports clicks and ticks through `setup`, and gets the
 * collapsed and selected states back as props. The number of columns that the title takes is
 * calculated once and used both for its span and for the cells after it, so that they stay in line
 * with the rows below. Other components use the exported function for cell content to show the
 * same values elsewhere.
 */
import { type MouseEvent, memo, type ReactNode, useId } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { CheckBox } from '../selection/CheckBox';
import { ExpandCollapseButton } from './ExpandCollapseButton';
import { toContent } from './getCellContent';
import { isForRow } from './isForRow';
import { fillRow, freezeCell, spanColumns } from './longTable/cellProps';
import {
  readField,
  readGroupRows,
  readKey,
  type TableColumn,
  type TableGrouping,
} from './TableColumn';
import { hasSelectionCell, type TableSetup } from './TableSetup';
import { verticalAlignmentClass } from './tableConstants';
import { listEnabledKeys } from './tableSelection';

/**
 * The row is memoised and compares these props by identity, so a group that is changed in place,
 * without a new object, doesn't show the change.
 */
interface TableGroupRowProps {
  setup: TableSetup;
  grouping: TableGrouping;
  /** The record of the group of rows that the header row belongs to. */
  data: object;
  isCollapsed: boolean;
  /**
   * This and `isPartlySelected` are absent when the table has no checkboxes, and then count as
   * false.
   */
  isSelected?: boolean;
  isPartlySelected?: boolean;
}

/** The header row of a group: its title, which collapses the group, and cells such as totals. */
export const TableGroupRow = memo(function TableGroupRow(props: TableGroupRowProps) {
  const {
    setup,
    grouping,
    data,
    isCollapsed,
    isSelected = false,
    isPartlySelected = false,
  } = props;
  const { columns, selection } = setup;
  // Links the title to the checkbox and the collapse button, which take their accessible names
  // from it.
  const titleId = useId();
  const isSelectable = selection === 'checkbox';
  const { renderActions } = grouping;
  // On phones there may be no second column to align with.
  const isAligned = grouping.isAlignColumnsByGroupRow && columns.length > 1;
  // The first column doesn't count, because the title takes its place.
  const hasGroupCells = columns.some(({ groupCellRender }, index) => index > 0 && groupCellRender);
  // A frozen title has to stay within the first column, even if the next columns are empty for
  // this group.
  const titleLength = setup.isFirstColumnFreeze ? 1 : countTitleColumns(columns, data);
  const hasActionsCell = !hasGroupCells && renderActions && isAligned;
  // Shared by the button and the row. A single click must reach it only once, as a second call
  // would undo the first.
  const toggle = () => setup.toggleGroup(readKey(data, grouping.groupRowKey));
  /**
   * A click anywhere collapses the group, except for clicks that just miss a checkbox or an action, or that
   * end a selection of text.
   */
  const onClick = (event: MouseEvent) => {
    // Comes first, since the click that ends a text selection would otherwise collapse the group
    // under the selected text.
    if (hasSelectedText(event.currentTarget)) return;
    if (isForRow(event) && !(event.target as Element).closest('.for-buttons')) toggle();
  };
  return (
    <tr
      onClick={onClick}
      className={classNames('div-table-row group-head', {
        open: !isCollapsed,
        'tb-selected': isSelectable && isSelected,
      })}
    >
      {isSelectable && (
        <td
          className="div-table-cell for-buttons buttons-checkbox"
          {...(setup.isFirstColumnFreeze && freezeCell('left', 1))}
        >
          <CheckBox
            modifiers="m-box"
            checked={isSelected}
            inputRef={(input) => {
              // The mixed state exists only as a property of the DOM element, not as an attribute,
              // so it is set through the ref. React passes null when it detaches a ref.
              if (input) input.indeterminate = isPartlySelected;
            }}
            labelledBy={titleId}
            disabled={isWithoutChoice(data, grouping, setup)}
            onChange={(isTicked) => setup.selectGroup(isTicked, data)}
          />
        </td>
      )}
      <td
        className={classNames(
          'div-table-cell tb-action m-expand-container',
          verticalAlignmentClass(columns[0]?.groupRowVerticalAlignment),
        )}
        {...getTitleSpan(setup, {
          hasActionsCell,
          length: hasGroupCells ? titleLength : isAligned && !renderActions ? 1 : undefined,
        })}
      >
        <GroupTitle
          grouping={grouping}
          data={data}
          isCollapsed={isCollapsed}
          titleId={titleId}
          onToggle={toggle}
        >
          {renderActions && !isAligned && (
            <div className="group-row-inline-actions" data-test="group-inline-actions">
              {renderActions({ data })}
            </div>
          )}
        </GroupTitle>
      </td>
      {hasGroupCells &&
        columns
          .slice(titleLength)
          .map((column) => <TableGroupCell key={column.name} column={column} data={data} />)}
      {hasActionsCell && <td className="div-table-cell for-buttons">{renderActions({ data })}</td>}
    </tr>
  );
});

/**
 * A mere caret is a collapsed selection and doesn't count. The argument `true` includes rows that
 * are only partly selected.
 */
function hasSelectedText(row: Element) {
  const selection = getSelection();
  return Boolean(selection && !selection.isCollapsed && selection.containsNode(row, true));
}

/** Whether the group has no rows that can be selected. */
function isWithoutChoice(
  group: object,
  grouping: TableGrouping,
  { rowKey, rowDisabledKey }: TableSetup,
) {
  const rows = readGroupRows(group, grouping);
  // Without `rowDisabledKey` the result is false even for an empty group. With it, an empty group
  // and one whose rows are all disabled both give true.
  return Boolean(rowDisabledKey) && listEnabledKeys(rows, { rowKey, rowDisabledKey }).length === 0;
}

/** How many columns the title spans: all up to the next one with content for the group. */
function countTitleColumns(columns: readonly TableColumn[], group: object) {
  // Null counts as content and ends the title's span; only undefined lets the title continue. With
  // the columns name, date and sum and a group that has just a sum, the result is 2, so the title
  // covers name and date.
  const next = columns.findIndex(
    ({ groupCellRender, name }, index) =>
      index > 0 && (groupCellRender || readField(group, name) !== undefined),
  );
  return next < 0 ? columns.length : next;
}

/**
 * Without a `length`, the title takes all the room that the other cells leave.
 */
function getTitleSpan(
  setup: TableSetup,
  { length, hasActionsCell }: { length?: number; hasActionsCell?: unknown },
) {
  // The title's position in the row, from 1: a selection cell moves it to 2.
  const first = hasSelectionCell(setup) ? 2 : 1;
  // No freezing is needed here, since a frozen first column limits the length to 1.
  if (length && length > 1) return spanColumns(length);
  if (length) return setup.isFirstColumnFreeze ? freezeCell('left', first, true) : {};
  // Leaves the last column to the actions: with five columns the title spans four. The caller sets
  // `hasActionsCell` only if there are at least two columns, so the span is never 0.
  return hasActionsCell ? spanColumns(setup.columns.length - 1) : fillRow(first);
}

interface GroupTitleProps
  extends Omit<TableGroupRowProps, 'isSelected' | 'isPartlySelected' | 'setup'> {
  titleId: string;
  onToggle: () => void;
  /** The group's actions, shown beside its title. */
  children: ReactNode;
}

function GroupTitle(props: GroupTitleProps) {
  const { grouping, data, isCollapsed, titleId, onToggle, children } = props;
  const { groupDataPropName, groupRender, isShowSubItemsQuantity } = grouping;
  // The number of rows stands outside the element with `titleId`, so it isn't part of the
  // accessible names. It is 0 if the group's field holds no list.
  return (
    <div className="group-head__actions">
      <div className="group-head__title">
        <ExpandCollapseButton
          isCollapsed={isCollapsed}
          ariaLabelledby={titleId}
          onClick={onToggle}
        />
        <span className="value" id={titleId}>
          {groupRender ? groupRender({ data }) : toContent(readField(data, groupDataPropName))}
        </span>
        {isShowSubItemsQuantity && (
          <>
            {' '}
            <span className="qty">({readGroupRows(data, grouping).length})</span>
          </>
        )}
      </div>
      {children}
    </div>
  );
}

/**
 * Takes the vertical alignment and classes meant for group rows, not those that the column's
 * ordinary cells use.
 */
function TableGroupCell({ column, data }: { column: TableColumn; data: object }) {
  return (
    <td
      className={classNames(
        'div-table-cell',
        column.isGroupCellTotals && 'div-table-group-cell-total',
        column.isWidthByContent && 'fluid-width',
        column.alignment === 'right' && 'to-right',
        column.isTransformOnMobile && 'tb-desktop',
        verticalAlignmentClass(column.groupRowVerticalAlignment),
        column.groupCellClasses,
      )}
    >
      <span className="div-table-cell-wrapper">{getGroupCellContent(column, data)}</span>
    </td>
  );
}

/**
 * A renderer has the last word: if it returns null, the cell stays empty and the field's value
 * isn't used instead.
 */
export const getGroupCellContent = ({ groupCellRender, name }: TableColumn, group: object) =>
  groupCellRender ? groupCellRender({ data: group }) : toContent(readField(group, name));
