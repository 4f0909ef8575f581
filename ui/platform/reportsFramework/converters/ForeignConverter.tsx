import { type ReactNode, useEffect, useState } from 'react';
import type {
  BasicReportContext,
  CellConverterContract,
  ReportCellValue,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';
import { CellBoundary } from './CellBoundary';

/**
 * Renders cells with a converter that the page around the report or another team provides. If the converter
 * fails, only its own cells are empty. While it loads, the cells wait for it.
 */
export class ForeignConverter implements CellConverterContract {
  private readonly waiting = new Set<() => void>();
  private isFailureTold = false;

  constructor(
    private readonly type: string,
    private converter?: CellConverterContract,
  ) {}

  private readonly isThere = () => this.converter !== undefined;

  arrive(converter: CellConverterContract) {
    this.converter = converter;
    for (const rerender of this.waiting) rerender();
  }

  render(...cell: Parameters<CellConverterContract['render']>): ReactNode {
    return this.renderSafely(cell, (converter) => converter.render(...cell));
  }

  getData(...cell: Parameters<CellConverterContract['getData']>): ReactNode {
    return this.renderSafely(cell, (converter) => converter.getData(...cell));
  }

  getTextualData(...cell: Parameters<CellConverterContract['getTextualData']>) {
    return this.attempt((converter) => converter.getTextualData(...cell)) ?? '';
  }

  getDataCellTooltip(value: ReportCellValue) {
    return this.attempt((converter) => converter.getDataCellTooltip(value));
  }

  hasDataCellIndents() {
    return this.attempt((converter) => converter.hasDataCellIndents()) ?? true;
  }

  renderControlActionItem(value: ReportCellValue, context: BasicReportContext) {
    return this.attempt((converter) => converter.renderControlActionItem(value, context));
  }

  private renderSafely(
    [value, , row]: [ReportCellValue, BasicReportContext, ReportRowData?, ...unknown[]],
    renderWith: (converter: CellConverterContract) => ReactNode,
  ) {
    const content = this.converter ? (
      this.attempt(renderWith)
    ) : (
      <LateCell
        waiting={this.waiting}
        renderCell={() => this.attempt(renderWith)}
        isThere={this.isThere}
      />
    );
    // Texts can't fail to render, so they need no error boundary.
    if (typeof content !== 'object' || !content) return content;
    return <CellBoundary key={identifyContent(value, row)}>{content}</CellBoundary>;
  }

  private attempt<Result>(call: (converter: CellConverterContract) => Result) {
    try {
      return this.converter && call(this.converter);
    } catch (error) {
      // Logs the failure only once, since hundreds of cells may fail in the same way.
      if (!this.isFailureTold) console.error(`The converter of "${this.type}" has failed.`, error);
      this.isFailureTold = true;
      return undefined;
    }
  }
}

/**
 * A key for the content of a cell. Each response numbers its rows from the start, so without this key the
 * cell of one employee could take over the state of another. Selecting or expanding a row doesn't change the
 * key.
 */
function identifyContent(value: ReportCellValue, row: ReportRowData = {}) {
  const { __rowSelectionParams, _groupInfo, _rowInfo, ...content } = row;
  return JSON.stringify([value, content]);
}

interface LateCellProps {
  waiting: Set<() => void>;
  isThere: () => boolean;
  renderCell: () => ReactNode;
}

function LateCell({ waiting, isThere, renderCell }: LateCellProps) {
  const [, setIsThere] = useState(false);
  useEffect(() => {
    const rerender = () => setIsThere(true);
    waiting.add(rerender);
    // Renders the cell again if the code for its type arrived before this effect, as on slow phones.
    if (isThere()) rerender();
    return () => void waiting.delete(rerender);
  }, [waiting, isThere]);
  return renderCell();
}
