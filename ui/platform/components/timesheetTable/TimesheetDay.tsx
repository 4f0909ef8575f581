/*
 * Renders one day of a timesheet as table rows, in the desktop or the phone layout. The day holds
 * no expand state: a press reports the day's key through the callback in the setup, and the parent
 * answers with a new `isExpanded`. Key, date and entries are read by the field names in the
 * grouping, so pages may name these fields as they like.
 */
import { memo } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { ExpandButton } from '../buttons/ExpandButton';
import { isForRow } from '../table/isForRow';
import { readField } from '../table/TableColumn';
import { TimesheetCell } from './TimesheetCell';
import type { TimesheetGroup, TimesheetGrouping, TimesheetItem } from './TimesheetColumn';
import { TimesheetItemRows } from './TimesheetItemRows';
import { TimesheetMobileDay } from './TimesheetMobileRows';
import { TimesheetRow } from './TimesheetRow';
import { listHeadColumns, type TimesheetSetup } from './TimesheetSetup';

/**
 * `memo` compares these props shallowly. A day that was changed in place is therefore not drawn
 * again: pass a new object for it.
 */
interface TimesheetDayProps {
  setup: TimesheetSetup;
  grouping: TimesheetGrouping;
  day: TimesheetGroup;
  isExpanded: boolean;
}

/** A day: its header row, its entries if it is expanded, and its footer row. */
export const TimesheetDay = memo(function TimesheetDay(props: TimesheetDayProps) {
  const { setup, grouping, day, isExpanded } = props;
  const { columns, isMobile } = setup;
  // A day that lacks the field counts as a day without entries.
  const items = (readField(day, grouping.subItemsPropName) ?? []) as readonly TimesheetItem[];
  const date = readField(day, grouping.groupDataPropName);
  // One column with a header renderer is enough for the row. If the row is hidden while the day is
  // expanded, its expand button is gone too, and only a footer cell can offer to fold the day.
  const hasHead =
    columns.some(({ groupCellRender }) => groupCellRender) &&
    !(setup.isHideGroupHeaderWhenExpand && isExpanded);
  const hasFoot =
    columns.some(({ groupFooterCellRender }) => groupFooterCellRender) &&
    !(setup.isHideGroupFooterWhenCollapse && !isExpanded);
  // On phones, `mobileRowGroupComponent` may show something for a day without entries, too.
  const hasContent = items.length > 0 || (isMobile && setup.mobileRowGroupComponent);
  // On desktop, an expanded day without entries gets no rows between its header and footer.
  const isShown = isExpanded && hasContent;
  return (
    <>
      {hasHead && <DayHead {...props} date={date} />}
      {isShown && !isMobile && (
        <TimesheetItemRows setup={setup} day={day} items={items} date={date} />
      )}
      {isShown && isMobile && !day.isEmpty && (
        <TimesheetMobileDay setup={setup} day={day} items={items} grouping={grouping} />
      )}
      {hasFoot && <DayFoot {...props} date={date} />}
    </>
  );
});

/**
 * The day can be toggled by the button or by a press on the row. `isForRow` filters the row's
 * presses, so that a link in the header doesn't fold the day. On desktop the two differ if
 * `canExpandDay` is undefined: the button works, but the row ignores presses.
 */
function DayHead({
  setup,
  grouping,
  day,
  isExpanded,
  date,
}: TimesheetDayProps & { date: unknown }) {
  // `columnIndex` below counts the listed columns only. If phones show just the second of two
  // columns, that column has index 0 there and gets the expand button.
  const { isMobile, rowRef, onGroupExpandStateChange } = setup;
  const key = readField(day, grouping.groupRowKey);
  const toggle = () => onGroupExpandStateChange(key);
  return (
    <TimesheetRow
      rowId={key}
      rowRef={rowRef}
      data-group-date={date}
      className={classNames(
        'c-table__group m-header m-fixed',
        !isMobile && isExpanded && 'm-expanded',
      )}
      onClick={isMobile || day.canExpandDay ? (event) => isForRow(event) && toggle() : undefined}
    >
      {listHeadColumns(setup).map((column, columnIndex) => (
        <TimesheetCell
          key={column.name}
          column={column}
          columnIndex={columnIndex}
          isMobile={isMobile}
          isOfGroup
        >
          {columnIndex === 0 && (
            <ExpandButton
              modifiers="m-extra-small-icon"
              isExpanded={isExpanded}
              isDisabled={!isMobile && day.canExpandDay === false}
              ariaLabelledby={`day-column-title-id-${day.id}`}
              onToggle={toggle}
            />
          )}
          {column.groupCellRender?.(
            { data: day, columnIndex, rowIndex: 0, isWeekendDay: day.isWeekendDay },
            column.name,
          )}
        </TimesheetCell>
      ))}
    </TimesheetRow>
  );
}

/**
 * Unlike the header, this row has no button or press handler of its own. Its cells get
 * `onGroupExpandStateChange` instead and must call it with the day's key to toggle the day.
 */
function DayFoot({
  setup,
  grouping,
  day,
  isExpanded,
  date,
}: TimesheetDayProps & { date: unknown }) {
  const { rowRef, onGroupExpandStateChange } = setup;
  return (
    <TimesheetRow
      rowId={readField(day, grouping.groupRowKey)}
      rowRef={rowRef}
      data-group-date={date}
      className={classNames('c-table__group m-footer', isExpanded && 'm-expanded')}
    >
      {listHeadColumns(setup).map((column, columnIndex) => (
        <TimesheetCell key={column.name} column={column} columnIndex={columnIndex} isOfGroup>
          {column.groupFooterCellRender?.(
            {
              data: day,
              columnIndex: 0,
              rowIndex: 0,
              onGroupExpandStateChange,
              isWeekendDay: day.isWeekendDay,
            },
            column.name,
          )}
        </TimesheetCell>
      ))}
    </TimesheetRow>
  );
}
