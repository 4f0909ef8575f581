/*
 * Turns the table's flat list of entries into rows, with one tbody for each section. The kind of
 * an entry decides its markup: a data row, the message about missing data, content in place of a
 * group's rows, or a group's header row. Selection and focus arrive as text keys and are resolved
 * here, so that rows receive plain booleans instead of the whole set. The children close the last
 * section, so with an empty list of sections they aren't rendered either.
 */
import type { ReactNode } from 'react';
import { NoData } from '../display/NoData';
import { fillRow, sectionProps } from './longTable/cellProps';
import type { RowSection } from './longTable/useRowSections';
import { readGroupRows } from './TableColumn';
import { getGroupCellContent, TableGroupRow } from './TableGroupRow';
import { TableRow } from './TableRow';
import { countCells, type TableSetup } from './TableSetup';
import type { TableEntry } from './tableEntries';
import { getGroupState } from './tableSelection';

interface TableBodyProps {
  setup: TableSetup;
  sections: readonly RowSection<TableEntry>[];
  selectedKeys: ReadonlySet<string>;
  /** The key of the row that takes the focus of the Tab key. */
  tabStop?: string;
  /** The table's last rows, such as totals. */
  children?: ReactNode;
}

/** The rows of a table, in several sections if there are many rows. */
export const TableBody = ({ sections, children, ...props }: TableBodyProps) =>
  sections.map((section, index) => (
    <tbody key={section.id} className="div-table-body" {...sectionProps(section)}>
      {section.rows.map((entry) => (
        <Entry key={entry.key} entry={entry} {...props} />
      ))}
      {index === sections.length - 1 && children}
    </tbody>
  ));

interface EntryProps extends Pick<TableBodyProps, 'setup' | 'selectedKeys' | 'tabStop'> {
  entry: TableEntry;
}

function Entry({ entry, setup, selectedKeys, tabStop }: EntryProps) {
  // The set holds strings, so the lookup needs `textKey`: a row's number 7 would not be found
  // where the set has "7". If `tabStop` is undefined, no row matches it.
  if (entry.kind === 'row') {
    return (
      <TableRow
        setup={setup}
        row={entry.row}
        textKey={entry.textKey}
        isSelected={selectedKeys.has(entry.textKey)}
        isTabStop={entry.textKey === tabStop}
      />
    );
  }
  if (entry.kind === 'noData') {
    return (
      <tr className="div-table-row m-no-hover-highlight">
        <td className="div-table-cell" {...fillRow()} colSpan={countCells(setup)}>
          <NoData message={entry.message} />
        </td>
      </tr>
    );
  }
  if (entry.kind === 'content') {
    return (
      <TableGroupContent setup={setup} group={entry.group}>
        {entry.content}
      </TableGroupContent>
    );
  }
  const { grouping } = setup;
  // Header rows can't be read without the names of the group's fields, so they are left out.
  if (!grouping) return null;
  // A group's selection isn't stored anywhere but worked out from its rows. Without checkboxes
  // this is `false`, which adds no props when spread, so the header row falls back to its own
  // defaults.
  const state =
    setup.selection === 'checkbox' &&
    getGroupState(readGroupRows(entry.group, grouping), setup, selectedKeys);
  return (
    <TableGroupRow
      setup={setup}
      grouping={grouping}
      {...state}
      data={entry.group}
      isCollapsed={entry.isCollapsed}
    />
  );
}

interface TableGroupContentProps {
  setup: TableSetup;
  group: object;
  children: ReactNode;
}

/** Content in place of a group's rows. On phones, values without room in the group's header come first. */
function TableGroupContent({ setup, group, children }: TableGroupContentProps) {
  const titleField = setup.grouping?.groupDataPropName;
  // The title is left out because the group's header already shows it. If the folded columns are
  // the title, a sum with `isTransformOnMobile` and a note without it, only the sum remains.
  const missing = setup.foldedColumns.filter(
    ({ name, isTransformOnMobile }) => isTransformOnMobile && name !== titleField,
  );
  return (
    <tr className="div-table-row m-no-hover-highlight" data-test="group-custom-row">
      <td className="div-table-cell" {...fillRow()}>
        {missing.length > 0 && (
          <div className="div-table-cell-details m-fields only-mobile">
            {missing.map((column) => (
              <div key={column.name}>
                <span className="label">{column.label}</span>
                <div className="value legacy-f-do-not-use">
                  {getGroupCellContent(column, group)}
                </div>
              </div>
            ))}
          </div>
        )}
        {children}
      </td>
    </tr>
  );
}
