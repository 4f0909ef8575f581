import { type ReactElement, type ReactNode, useRef } from 'react';
import type {
  BasicReportContext,
  CellConverterContract,
  ReportCellValue,
} from '../../../../components/lookupsReportBased/common/reportContract';
import { holdsSame } from '../../../api/useStable';
import { isRowMenu } from '../../../converters/CellValue';
import type { ConvertersFactory } from '../../../converters/ConvertersFactory';
import { getCellTooltip, renderCellContentUsingConverters } from '../../../converters/cellContent';
import type { ReportDataRow } from '../../../model/reportRecords';
import { addHighlighter, type GridCellProps, getCellAttributes } from '../GridCell';
import type { GridPlan } from '../useGridPlan';
import { GroupTotalCell } from './GroupTotalCell';
import { type CellPlan, getControlPlace } from './useCellPlans';

/** What all cells of a row share. */
export const getRowLook = (
  { hasGroups, isCompactView }: Pick<GridPlan, 'hasGroups' | 'isCompactView'>,
  data: ReportDataRow,
  isLastRow: boolean,
) =>
  ({
    variant: data._groupInfo ? 'group' : 'data',
    isActive: Boolean(data.__rowSelectionParams?.isSelected),
    isInEvenRow: !hasGroups && data.rowKey % 2 === 0,
    isLastRowCell: isLastRow,
    isGroupingApplied: hasGroups,
    isCompactView,
  }) satisfies GridCellProps;
export type RowLook = ReturnType<typeof getRowLook>;

interface RowSource extends Pick<GridPlan, 'hasGroups' | 'isCompactView'> {
  data: ReportDataRow;
  isLastRow: boolean;
  convert: ConvertersFactory;
  reportContext: BasicReportContext;
  rowDescription: string;
  /** The ids of the heads above the row. */
  groupHeaders: string;
  /** The cell at whose edge the row is marked, and the colour. */
  markedCell?: CellPlan;
  highlighterColor?: string;
}

interface RenderedRow {
  source: RowSource;
  cells: readonly CellPlan[];
  /** What has made the contents. One that a module brings may come after the row. */
  converters: readonly CellConverterContract[];
  /** What stands in each cell, and the `td` around it. */
  contents: readonly ReactNode[];
  elements: readonly ReactElement[];
}

/**
 * The cells of a row. When columns move or change, the others keep theirs, which React then leaves alone; when the
 * row is ticked, all cells keep what stands in them. A component for each would do the same, at the price of half
 * the memory of a long page.
 */
export function useRowCells(cells: readonly CellPlan[], source: RowSource) {
  const last = useRef<RenderedRow>(null);
  last.current = renderRow(cells, source, last.current);
  return last.current.elements;
}

function renderRow(
  cells: readonly CellPlan[],
  source: RowSource,
  before: RenderedRow | null,
): RenderedRow {
  const isSameRow = before !== null && holdsSame(before.source, source);
  if (isSameRow && before.cells === cells) return before;
  const findPlace = (cell: CellPlan, index: number) =>
    before?.cells[index] === cell ? index : (before?.cells.indexOf(cell) ?? -1);
  const converters = cells.map(({ column: { name } }) =>
    source.convert(source.data[name] as ReportCellValue),
  );
  const contents = cells.map((cell, index) => {
    const place = findPlace(cell, index);
    const isKnown =
      place >= 0 &&
      before &&
      before.converters[place] === converters[index] &&
      hasSameContent(cell, before.source, source);
    return isKnown ? before.contents[place] : renderContent(cell, source);
  });
  const look = getRowLook(source, source.data, source.isLastRow);
  const lookId = Object.values(look).join();
  const elements = cells.map((cell, index) => {
    const known = isSameRow && before.elements[findPlace(cell, index)];
    return known || renderCell(cell, source, getAttributes(cell, look, lookId), contents[index]);
  });
  return { source, cells, converters, contents, elements };
}

function hasSameContent({ column: { name } }: CellPlan, before: RowSource, after: RowSource) {
  const value = after.data[name] as ReportCellValue;
  return (
    value === before.data[name] &&
    !isRowMenu(value) &&
    !after.data._groupInfo &&
    (['isCompactView', 'reportContext', 'rowDescription'] as const).every(
      (key) => before[key] === after[key],
    )
  );
}

/** What a row has to say in one column, or what its group sums up to. */
function renderContent({ column: { name } }: CellPlan, source: RowSource) {
  const { data, convert, reportContext, isCompactView, rowDescription } = source;
  if (data._groupInfo) return <GroupTotalCell columnName={name} dataTotals={data.totals} />;
  return renderCellContentUsingConverters({
    data: { ...(isRowMenu(data[name]) ? data : { [name]: data[name] }), rowDescription },
    columnName: name,
    reportContext,
    convertersFactoryInstance: convert,
    isCompactView,
    isOverflowTable: false,
  });
}

type CellAttributes = ReturnType<typeof getCellAttributes>;
const attributesOfCells = new WeakMap<CellPlan, Map<string, CellAttributes>>();

/** Most cells of a column look alike, and a page has many thousands. */
function getAttributes(cell: CellPlan, look: RowLook, lookId: string) {
  const known = attributesOfCells.get(cell) ?? new Map<string, CellAttributes>();
  attributesOfCells.set(cell, known);
  const attributes = known.get(lookId) ?? planAttributes(cell, look);
  known.set(lookId, attributes);
  return attributes;
}

const planAttributes = ({ column, isControl, isActions, ...place }: CellPlan, look: RowLook) =>
  getCellAttributes({
    ...look,
    ...place,
    ...(isControl && getControlPlace()),
    isActions,
    isFixedRight: isActions,
    isLastFixedRight: isActions,
    columnName: column.name,
  });

function renderCell(
  cell: CellPlan,
  source: RowSource,
  attributes: CellAttributes,
  content: ReactNode,
) {
  const { data, convert, groupHeaders } = source;
  const { column, headId, contentClasses, isCut } = cell;
  const title = getCellTooltip({
    cell: data[column.name] as ReportCellValue,
    convertersFactoryInstance: convert,
  });
  // What has no text to be read as a whole may have several lines.
  const isLine = isCut && title !== undefined && !data._groupInfo;
  const Cell = data._groupInfo ? 'th' : 'td';
  const isMarked = cell === source.markedCell;
  return (
    <Cell
      headers={groupHeaders ? `${groupHeaders} ${headId}` : headId}
      {...attributes}
      className={isMarked ? `${attributes.className} m-marked` : attributes.className}
      // The last one, or React copies all of them.
      key={column.name}
    >
      {addHighlighter(
        <span className={isLine ? `${contentClasses} m-truncate` : contentClasses} title={title}>
          {content}
        </span>,
        isMarked ? source.highlighterColor : undefined,
      )}
    </Cell>
  );
}
