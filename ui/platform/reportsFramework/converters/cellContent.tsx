import { Fragment, type ReactNode } from 'react';
import type {
  BasicReportContext,
  ReportCellValue,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';
import type { ConvertersFactory } from './ConvertersFactory';

/** Gives an empty cell the height of a line. */
export const EMPTY_CELL_CONTENT = '\u00a0';

export interface CellSource {
  data: ReportRowData;
  columnName: string;
  reportContext: BasicReportContext;
  isOverflowTable?: boolean;
  isCompactView?: boolean;
  convertersFactoryInstance: ConvertersFactory;
}

/** The tooltip with the whole text of a cell, which may be cut off. */
export function getCellTooltip({
  cell,
  convertersFactoryInstance,
}: {
  cell: ReportCellValue;
  convertersFactoryInstance: ConvertersFactory;
}) {
  const tooltip = convertersFactoryInstance(cell).getDataCellTooltip(cell);
  return ['string', 'number', 'boolean'].includes(typeof tooltip) ? String(tooltip) : undefined;
}

export function renderCellUsingConverter({
  data,
  columnName,
  reportContext,
  isOverflowTable,
  isCompactView,
  convertersFactoryInstance,
}: CellSource) {
  const value = data[columnName] as ReportCellValue;
  const converter = convertersFactoryInstance(value);
  return converter.render(value, reportContext, data, isOverflowTable, isCompactView);
}

export function renderCellContentUsingConverters(source: CellSource): ReactNode {
  const content = renderCellUsingConverter(source);
  if (typeof content === 'boolean') return String(content);
  return isRenderedCellContentNotEmpty(content) ? content : EMPTY_CELL_CONTENT;
}

export const isRenderedCellContentNotEmpty = (content: ReactNode) =>
  typeof content === 'string' ? content.trim() !== '' : content !== undefined && content !== null;

interface RenderedCell {
  isControl: boolean;
  colRendered: ReactNode;
}

/** Joins the cells of several columns: values with commas, buttons with spaces. */
export function concatRenderedCells({ cellsRendered }: { cellsRendered: readonly RenderedCell[] }) {
  const runs: RenderedCell[][] = [];
  for (const cell of cellsRendered) {
    const run = runs.at(-1);
    if (run?.[0]?.isControl === cell.isControl) run.push(cell);
    else runs.push([cell]);
  }
  // Separates values by commas, and buttons by spaces. Between values and buttons stands a space.
  return runs.map((run, place) => {
    const isControl = run[0]?.isControl;
    const content = run.map(({ colRendered }, index) => (
      <Fragment key={index}>
        {index > 0 && (isControl ? ' ' : ', ')}
        {colRendered}
      </Fragment>
    ));
    return (
      <Fragment key={place}>
        {place > 0 && ' '}
        {isControl ? content : <span className="str">{content}</span>}
      </Fragment>
    );
  });
}
