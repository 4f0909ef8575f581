/*
 * Renders one row that holds the owner's content for a group, preceded by labelled values of
 * folded columns.
 */
import type { ReactNode } from 'react';
import { fillRow } from './longTable/cellProps';
import { getGroupCellContent } from './TableGroupRow';
import type { TableSetup } from './TableSetup';

interface TableGroupContentProps {
  setup: TableSetup;
  group: object;
  children: ReactNode;
}

/** What an owner shows in place of a group's rows; on phones it begins with what the head row lacks. */
export function TableGroupContent({ setup, group, children }: TableGroupContentProps) {
  // Undefined without grouping, in which case the filter below excludes no column by its name.
  const titleField = setup.grouping?.groupDataPropName;
  // Both conditions must hold: a folded column without `isTransformOnMobile` is not listed, nor is
  // the title. If nothing remains, the block of values is omitted entirely.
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
