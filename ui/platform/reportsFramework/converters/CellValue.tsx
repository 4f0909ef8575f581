import { memo, useMemo } from 'react';
import type {
  CellConverterContract,
  ReportCellValue,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';
import { isObject } from '../../runtime/objects/objectUtils';
import type { ReportColumn } from '../model/reportRecords';
import {
  type CellSource,
  concatRenderedCells,
  EMPTY_CELL_CONTENT,
  isRenderedCellContentNotEmpty,
  renderCellContentUsingConverters,
} from './cellContent';

type CellLook = Pick<CellSource, 'reportContext' | 'isOverflowTable' | 'isCompactView'>;

interface CellValueProps extends Omit<CellSource, 'columnName'> {
  columns: readonly Pick<ReportColumn, 'name' | 'control'>[];
}

/** A row's values for several columns, such as those in the header of a group. */
export const CellValue = memo(function CellValue({ columns, ...source }: CellValueProps) {
  const cellsRendered = columns
    .map(({ name, control }) => ({
      isControl: Boolean(control),
      colRendered: renderCellContentUsingConverters({ ...source, columnName: name }),
    }))
    .filter(({ colRendered }) => isRenderedCellContentNotEmpty(colRendered));
  if (!cellsRendered.length) return EMPTY_CELL_CONTENT;
  return cellsRendered.length > 1
    ? concatRenderedCells({ cellsRendered })
    : cellsRendered[0]?.colRendered;
});

interface CellValueSingleProps extends Omit<CellSource, 'columnName'> {
  column: Pick<ReportColumn, 'name'>;
  rowDescription?: string;
}

/** The content of one cell. It is rendered again when its own value or converter changes, not with its row. */
export function CellValueSingle({
  data,
  column: { name },
  convertersFactoryInstance,
  ...cell
}: CellValueSingleProps) {
  const value = data[name] as ReportCellValue;
  return (
    <SingleValue
      {...cell}
      name={name}
      value={value}
      converter={convertersFactoryInstance(value)}
      row={isRowMenu(value) ? data : undefined}
    />
  );
}

/** Whether the cell contains the row's menu, which offers the actions of all the row's cells. */
export const isRowMenu = (value: unknown) =>
  isObject(value) && Boolean(value.isAggregatedControlActionsColumn);

interface SingleValueProps extends CellLook {
  name: string;
  value: ReportCellValue;
  converter: CellConverterContract;
  row?: ReportRowData;
  rowDescription?: string;
}

const SingleValue = memo(function SingleValue({
  name,
  value,
  converter,
  row,
  rowDescription,
  ...look
}: SingleValueProps) {
  const data = useMemo(
    () => ({ ...(row ?? { [name]: value }), rowDescription }),
    [row, name, value, rowDescription],
  );
  return renderCellContentUsingConverters({
    ...look,
    data,
    columnName: name,
    convertersFactoryInstance: () => converter,
  });
});
