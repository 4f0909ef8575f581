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

/** The props that all cells of a row share, such as whether the row is selected. */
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
  /** The ids of the header cells of all groups that contain the row. */
  groupHeaders: string;
  /** The cell that shows a coloured mark at the row's edge. */
  markedCell?: CellPlan;
  highlighterColor?: string;
}

interface RenderedRow {
  source: RowSource;
  cells: readonly CellPlan[];
  /**
   * The converters that have rendered the contents. A converter that another team builds may be registered
   * after the row was rendered.
   */
  converters: readonly CellConverterContract[];
  /** The content of each cell. The cells themselves are in `elements`. */
  contents: readonly ReactNode[];
  elements: readonly ReactElement[];
}

/**
 * The cells of a row. When columns move or change, the elements of the other columns are reused, which React
 * then skips. When the row is selected, the contents of all cells are reused. A component for each cell would
 * do the same, but double the memory of a long page.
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

/** The value of a row in one column, or the totals of a group. */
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

/** The attributes of a cell. Cached, since most of the many thousand cells on a page look alike. */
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
  // Only content with a text for the tooltip is cut to one line. Other content may have several.
  const isLine = isCut && title !== undefined && !data._groupInfo;
  const Cell = data._groupInfo ? 'th' : 'td';
  const isMarked = cell === source.markedCell;
  return (
    <Cell
      headers={groupHeaders ? `${groupHeaders} ${headId}` : headId}
      {...attributes}
      className={isMarked ? `${attributes.className} m-marked` : attributes.className}
      // `key` has to follow all other attributes, or React copies them.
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
