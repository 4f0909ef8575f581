import { classNames } from '../../../core/dom/domUtils';
import type { ReportDataRow } from '../../model/reportRecords';
import { RowSelection } from '../rowSelection/RowSelection';
import { OF_CONTROLS } from './getFoldingProps';
import type { SharedNarrowRowProps } from './narrowTypes';

interface NarrowSelectionCellProps
  extends Pick<SharedNarrowRowProps, 'reportRowSelectionMode' | 'onRowCheck'> {
  data: ReportDataRow;
  rowDescription: string;
  className: string;
}

/** The box of a row or a group. */
export const NarrowSelectionCell = ({
  data,
  rowDescription,
  className,
  reportRowSelectionMode,
  onRowCheck,
}: NarrowSelectionCellProps) => (
  <td className={classNames(className, 'fixed-column overflow-table-checkbox')} {...OF_CONTROLS}>
    <RowSelection
      {...{ reportRowSelectionMode, rowDescription }}
      isGroup={Boolean(data._groupInfo)}
      rowStyle={data.__rowStyle}
      rowSelectionParams={data.__rowSelectionParams}
      isChecked={Boolean(data.__rowSelectionParams?.isSelected)}
      onChange={(isChecked) => onRowCheck(data, isChecked)}
    />
  </td>
);
