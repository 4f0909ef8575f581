/*
 * Puts the whole timesheet together: header, days or loose entries, and totals. `TimesheetView`
 * owns the state of which days are expanded, keyed by the day's id, and brings it in line with the
 * data on each render. It passes the shared settings down as one memoized object, and rows call
 * back into `toggleDay` with a day's key, which is translated to the id. The wrapper around it
 * only supplies density and theming.
 */
import { useMemo, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { DesktopCompactOn } from '../density/Density';
import { useTableBox } from '../table/longTable/useTableBox';
import { readField } from '../table/TableColumn';
import { TableNoData } from '../table/TableNoData';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import {
  areAllOpen,
  countAllEntries,
  type ExpandState,
  followEntries,
  isOpen,
  turnAll,
} from './expandRules';
import { NoSticky } from './NoSticky';
import { TimesheetCell } from './TimesheetCell';
import type { TimesheetGroup, TimesheetGrouping, TimesheetItem } from './TimesheetColumn';
import { TimesheetDay } from './TimesheetDay';
import { TimesheetItemRow } from './TimesheetItemRows';
import { TimeSheetDefaultMobileRow } from './TimesheetMobileRows';
import { TimesheetRow } from './TimesheetRow';
import { listHeadColumns, type TimesheetSetup } from './TimesheetSetup';
import { TimesheetTableHeader } from './TimesheetTableHeader';
import './TimesheetTable.css';

/**
 * The three omitted settings are worked out by `TimesheetView` itself, so pages can't pass them.
 */
interface TimesheetTableProps
  extends Omit<TimesheetSetup, 'isMobile' | 'onGroupExpandStateChange' | 'groupExpandState'> {
  /** The timesheet's days, or its entries if there is no `grouping`. */
  data: readonly (TimesheetGroup | TimesheetItem)[];
  /** Names the field that identifies an entry, for timesheets that aren't grouped by day. */
  rowKey?: string;
  /**
   * There are three cases: without a grouping, `data` holds entries; with an enabled one, days are
   * shown; with a disabled one, `data` still holds days, but their entries appear as a flat list.
   */
  grouping?: TimesheetGrouping;
  /** Whether days are expanded at first, by id. Days that aren't listed are expanded. */
  initialGroupExpandState?: ExpandState['expanded'];
  /**
   * `groupId` is the key as the row reported it, such as "Monday", and not the id that the state
   * uses.
   */
  onGroupToggle?: (day: { groupId: unknown; isExpanded: boolean }) => void;
  onAllGroupsToggle?: (isExpanded: boolean) => void;
  isThinRows?: boolean;
  isTabsTotal?: boolean;
  tableClasses?: string;
}

/** A timesheet: days with their entries, and totals. */
export const TimesheetTable = (props: TimesheetTableProps) => (
  <DesktopCompactOn>
    <LightBackgroundThemingComp>
      <TimesheetView {...props} />
    </LightBackgroundThemingComp>
  </DesktopCompactOn>
);
TimesheetTable.NoSticky = NoSticky;

function TimesheetView({
  data,
  rowKey = 'id',
  columns,
  grouping,
  initialGroupExpandState = {},
  onGroupToggle,
  onAllGroupsToggle,
  isThinRows,
  isTabsTotal,
  tableClasses,
  ...look
}: TimesheetTableProps) {
  const isMobile = useIsMobileBreakpoint();
  const days = (grouping ? data : []) as readonly TimesheetGroup[];
  // Runs on the first render only, so later changes to `initialGroupExpandState` have no effect.
  const [state, setState] = useState<ExpandState>(() => ({
    expanded: Object.fromEntries(
      days.map(({ id }) => [id, isOpen(initialGroupExpandState, id)] as const),
    ),
    counts: countAllEntries(days),
  }));
  const current = followEntries(state, days, isMobile);
  // Setting state while rendering makes React start over with the new state before it renders the
  // rows, so no outdated state is shown. This ends only if `followEntries` returns the same object
  // once there is nothing left to adapt; a new object each time would loop.
  if (current !== state) setState(current);

  const toggleDay = useEvent((groupId: unknown) => {
    // Compares as strings, so that a key of 1 also finds a day whose field holds "1". If no day
    // matches, the key itself serves as the id.
    const findBy = (field: string) =>
      days.find((day) => String(readField(day, field)) === String(groupId));
    // Searches the keys of all days first, since the key of one day can be the id of another.
    const id = String((findBy(grouping?.groupRowKey ?? 'id') ?? findBy('id'))?.id ?? groupId);
    const isExpanded = !current.expanded[id];
    // Merges into the latest map, so that other days changed in the meantime keep their state. The
    // entry counts are renewed together with it, as both belong to one state object.
    setState(({ expanded }) => ({
      expanded: { ...expanded, [id]: isExpanded },
      counts: countAllEntries(days),
    }));
    onGroupToggle?.({ groupId, isExpanded });
  });
  // One folded day is enough to make this false. The button in the header then expands all days
  // first, and folds them all at the next press.
  const isAllExpanded = areAllOpen(current, days);
  const toggleAll = () => {
    setState(turnAll(current, days, !isAllExpanded));
    onAllGroupsToggle?.(!isAllExpanded);
  };

  // The settings are taken out one by one because `look` is a new object on each render. As a
  // dependency of the memo below, it would defeat it.
  const { isHideGroupHeaderWhenExpand, isHideGroupFooterWhenCollapse, rowRef } = look;
  const { mobileRowGroupComponent, mobileRowComponent } = look;
  // Passed on only where a page's own day component can read it. The map is replaced whenever a
  // day is toggled, so including it in all cases would make each toggle render all days again.
  const groupExpandState = isMobile && mobileRowGroupComponent ? current.expanded : undefined;
  // `TimesheetDay` is memoized and gets this object, so folding one day leaves the others alone as
  // long as the object stays the same. A page that builds `columns` anew on each render loses this
  // benefit.
  const setup = useMemo(
    (): TimesheetSetup => ({
      columns,
      isMobile,
      rowRef,
      mobileRowGroupComponent,
      mobileRowComponent,
      isHideGroupHeaderWhenExpand,
      isHideGroupFooterWhenCollapse,
      groupExpandState,
      onGroupExpandStateChange: toggleDay,
    }),
    [
      columns,
      isMobile,
      rowRef,
      mobileRowGroupComponent,
      mobileRowComponent,
      isHideGroupHeaderWhenExpand,
      isHideGroupFooterWhenCollapse,
      groupExpandState,
      toggleDay,
    ],
  );
  // Uses the same condition as the frozen cells of entries: fixed columns are frozen on the left,
  // but not on phones. Both have to change together.
  const shapes = useMemo(
    () =>
      listHeadColumns({ columns, isMobile }).map(({ isFixed }) => ({
        frozen: isFixed && !isMobile ? ('left' as const) : undefined,
      })),
    [columns, isMobile],
  );
  const box = useTableBox({ columns: shapes });

  const isInDays = grouping?.isEnabled;
  // Days without entries add nothing: three days with one, one and no entries give two items. The
  // list is used for rows only if days are not shown.
  const items = (
    grouping ? days.flatMap((day) => readField(day, grouping.subItemsPropName) ?? []) : data
  ) as readonly TimesheetItem[];
  // Days count even if they have no entries, so a timesheet with only empty days still shows its
  // days and not the notice.
  const isEmpty = (isInDays ? days : items).length === 0;
  // Without a header renderer, days have no header rows and thus no buttons, so the button for all
  // days is left out as well.
  const canFold = isInDays && columns.some(({ groupCellRender }) => groupCellRender);
  return (
    <div
      ref={box}
      className={classNames(
        'c-timesheet-table c-table-box',
        isThinRows && 'm-thin-rows',
        isTabsTotal && 'm-tabs-totals',
        isEmpty && 'm-no-data',
        tableClasses,
      )}
    >
      <table className="c-measured-table">
        <TimesheetTableHeader
          columns={columns}
          isMobile={isMobile}
          isAllExpanded={isAllExpanded}
          onAllExpandToggle={canFold ? toggleAll : undefined}
        />
        <tbody className="c-table__body">
          {isEmpty && (
            <tr className="m-no-data-row">
              <td className="m-no-side-paddings" colSpan={columns.length}>
                <TableNoData />
              </td>
            </tr>
          )}
          {isInDays
            ? days.map((day) => (
                <TimesheetDay
                  key={day.id}
                  setup={setup}
                  grouping={grouping}
                  day={day}
                  isExpanded={isOpen(current.expanded, day.id)}
                />
              ))
            : items.map((item, index) => (
                <LooseItem
                  key={String(readField(item, rowKey))}
                  setup={setup}
                  item={item}
                  index={index}
                />
              ))}
          {!isEmpty && <TotalsRow setup={setup} data={isInDays ? days : items} />}
        </tbody>
      </table>
    </div>
  );
}

/** An entry of a timesheet that isn't divided into days. */
function LooseItem({
  setup,
  item,
  index,
}: {
  setup: TimesheetSetup;
  item: TimesheetItem;
  index: number;
}) {
  // Columns are not merged or spanned here: on desktop each column gets exactly one cell per
  // entry, and `rowSpan`, `colSpan` and `mergeRows` are not consulted.
  const { columns, isMobile, rowRef } = setup;
  if (!isMobile) {
    const cells = columns.map((column, columnIndex) => ({ column, columnIndex }));
    return <TimesheetItemRow setup={setup} item={item} cells={cells} rowIndex={index} />;
  }
  // A component of the page's own gets neither a day nor a grouping here, unlike within a day, so
  // it has to cope without them.
  const Entry = setup.mobileRowComponent ?? TimeSheetDefaultMobileRow;
  return (
    <TimesheetRow
      id={String(item.id)}
      rowId={item.id}
      rowRef={rowRef}
      className="c-table__mobile-view m-expanded"
    >
      <td colSpan={100}>
        <Entry data={item} columns={columns} />
      </td>
    </TimesheetRow>
  );
}

/**
 * `data` holds the days if they are shown, and otherwise the entries, so a renderer has to handle
 * whichever its page uses. The row's index lies past the data: with two days it is 3. An empty
 * timesheet has no totals row at all.
 */
function TotalsRow({ setup, data }: { setup: TimesheetSetup; data: readonly object[] }) {
  const { columns, rowRef } = setup;
  if (!columns.some(({ tableTotalsCellRender }) => tableTotalsCellRender)) return null;
  return (
    <TimesheetRow rowId="table_totals" rowRef={rowRef} className="c-table__group">
      {listHeadColumns(setup).map((column, columnIndex) => (
        <TimesheetCell key={column.name} column={column} columnIndex={columnIndex} isOfGroup>
          {column.tableTotalsCellRender?.(
            { data, columnIndex, rowIndex: data.length + 1 },
            column.name,
          )}
        </TimesheetCell>
      ))}
    </TimesheetRow>
  );
}
