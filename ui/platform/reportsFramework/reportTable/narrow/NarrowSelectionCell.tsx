/*
 * Renders the checkbox cell that group rows and data rows of the narrow table share. The checked
 * state is read from the row itself and a change goes to selectRow, so the cell holds no selection
 * of its own.
 */
import { classNames } from '../../../core/dom/domUtils';
import { useOwnedReport } from '../../api/useReport';
import type { ReportDataRow } from '../../model/reportRecords';
import { RowSelection } from '../rowSelection/RowSelection';
import { selectRow } from '../rowSelection/selectRow';
import type { RowPlan } from '../useRowPlan';
import { OF_CONTROLS } from './getFoldingProps';

interface NarrowSelectionCellProps {
  plan: RowPlan;
  data: ReportDataRow;
  rowDescription: string;
  /**
   * Group rows and data rows pass different classes, which are joined with the fixed ones.
   */
  className: string;
}

export function NarrowSelectionCell({
  plan,
  data,
  rowDescription,
  className,
}: NarrowSelectionCellProps) {
  const report = useOwnedReport();
  // A row without selection parameters shows as unchecked. The presence of _groupInfo alone tells
  // RowSelection that it stands for a group.
  return (
    <td className={classNames(className, 'fixed-column overflow-table-checkbox')} {...OF_CONTROLS}>
      <RowSelection
        reportRowSelectionMode={plan.reportRowSelectionMode}
        rowDescription={rowDescription}
        isGroup={Boolean(data._groupInfo)}
        rowStyle={data.__rowStyle}
        rowSelectionParams={data.__rowSelectionParams}
        isChecked={Boolean(data.__rowSelectionParams?.isSelected)}
        onChange={(isChecked) => selectRow(report, data, isChecked)}
      />
    </td>
  );
}
