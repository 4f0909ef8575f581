/*
 * Renders a day's entries for phones inside a single table row, whose one cell holds ordinary
 * blocks instead of columns. Pages can replace the box around the day, the content of an entry, or
 * both; the defaults here fill in for what they leave out. Values of columns with
 * `isColumnOnMobile` stand above each entry, and the default entry lists the others with their
 * labels.
 */
import type { ReactNode } from 'react';
import { List } from '../layout/List';
import { toContent } from '../table/getCellContent';
import { readField } from '../table/TableColumn';
import type { TimesheetGroup, TimesheetGrouping, TimesheetItem } from './TimesheetColumn';
import { useRowRef } from './TimesheetRow';
import type { MobileEntryProps, TimesheetSetup } from './TimesheetSetup';

const DayBox = ({ children }: { children?: ReactNode }) => (
  <div className="c-table__cell-wrapper">{children}</div>
);

interface MobileDayRowProps {
  setup: TimesheetSetup;
  day: TimesheetGroup;
  items: readonly TimesheetItem[];
  grouping: TimesheetGrouping;
}

/** The entries of a day on phones: one below the other, each value with its label. */
export function TimesheetMobileDay({ setup, day, items, grouping }: MobileDayRowProps) {
  const { columns, rowRef, groupExpandState } = setup;
  // With a component of the page's own, this row appears even for a day without entries, and
  // `children` is then an empty list.
  const Day = setup.mobileRowGroupComponent ?? DayBox;
  // Only an explicit `isAvailable: false` hides an entry. Entries without settings, or with
  // settings that don't mention it, stay.
  const shown = items.filter((item) => item.mobileViewSettings?.isAvailable ?? true);
  return (
    <tr className="c-table__mobile-view m-expanded m-table-cell">
      <td colSpan={100}>
        <Day
          groupRowData={day}
          columns={columns}
          grouping={grouping}
          rowRef={rowRef}
          groupExpandState={groupExpandState}
        >
          {shown.map((item) => (
            <DayEntry key={item.id} setup={setup} day={day} item={item} grouping={grouping} />
          ))}
        </Day>
      </td>
    </tr>
  );
}

interface DayEntryProps extends Omit<MobileDayRowProps, 'items'> {
  item: TimesheetItem;
}

function DayEntry({ setup, day, item, grouping }: DayEntryProps) {
  // Here `rowRef` gets a div instead of a table row, because all entries of the day share one row.
  const { columns, rowRef, mobileRowComponent: Entry = TimeSheetDefaultMobileRow } = setup;
  return (
    <div>
      {columns
        .filter(({ isColumnOnMobile }) => isColumnOnMobile)
        .map(({ name }) => (
          <div key={name}>{toContent(readField(item, name))}</div>
        ))}
      <div className="c-table__mobile-entry" ref={useRowRef(item.id, rowRef)}>
        <Entry data={item} groupRowData={day} columns={columns} grouping={grouping} />
      </div>
    </div>
  );
}

/** Shows an entry on phones, unless the page passes a component of its own for entries. */
export function TimeSheetDefaultMobileRow({ data, columns }: MobileEntryProps) {
  const { mobileViewSettings: settings } = data;
  // Without settings, all remaining columns are shown. Once there are settings, a column has to be
  // listed as true: `{ job: true }` shows `job` and hides each column it doesn't name. Columns
  // that `DayEntry` already shows above are left out, so no value appears twice.
  const shown = columns.filter(
    ({ name, isColumnOnMobile }) => !isColumnOnMobile && (settings ? settings[name] : true),
  );
  return (
    <List listClass="width100 two-columns" everyItemClass="c-table__mobile-list m-no-wrap">
      {shown.map(({ name, label }) => (
        <div key={name}>
          <span className="c-table__mobile-list-key">
            {typeof label === 'function' ? label() : label}
          </span>
          <span className="c-table__mobile-list-value">{toContent(readField(data, name))}</span>
        </div>
      ))}
    </List>
  );
}
