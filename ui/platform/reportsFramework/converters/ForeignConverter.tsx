import { type ReactNode, useEffect, useState } from 'react';
import type {
  BasicReportContext,
  CellConverterContract,
  ReportCellValue,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';
import { CellBoundary } from './CellBoundary';

/**
 * Draws cells by the converter of a host or a module. Whatever that does wrong, only its own cells are
 * empty; while it loads, they wait for it.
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
    for (const draw of this.waiting) draw();
  }

  render(...cell: Parameters<CellConverterContract['render']>): ReactNode {
    return this.draw(cell, (converter) => converter.render(...cell));
  }

  getData(...cell: Parameters<CellConverterContract['getData']>): ReactNode {
    return this.draw(cell, (converter) => converter.getData(...cell));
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

  private draw(
    [value, , row]: [ReportCellValue, BasicReportContext, ReportRowData?, ...unknown[]],
    draw: (converter: CellConverterContract) => ReactNode,
  ) {
    const content = this.converter ? (
      this.attempt(draw)
    ) : (
      <LateCell waiting={this.waiting} draw={() => this.attempt(draw)} isThere={this.isThere} />
    );
    // Texts can't fail, and have no state.
    if (typeof content !== 'object' || !content) return content;
    return <CellBoundary key={identifyContent(value, row)}>{content}</CellBoundary>;
  }

  private attempt<Result>(call: (converter: CellConverterContract) => Result) {
    try {
      return this.converter && call(this.converter);
    } catch (error) {
      // Hundreds of cells fail alike.
      if (!this.isFailureTold) console.error(`The converter of "${this.type}" has failed.`, error);
      this.isFailureTold = true;
      return undefined;
    }
  }
}

/**
 * The keys of rows begin anew with each answer. So that nothing of one person's cell stays in that of the
 * next, cells are told apart by what is in them; a tick or a fold is no other content.
 */
function identifyContent(value: ReportCellValue, row: ReportRowData = {}) {
  const { __rowSelectionParams, _groupInfo, _rowInfo, ...content } = row;
  return JSON.stringify([value, content]);
}

interface LateCellProps {
  waiting: Set<() => void>;
  isThere: () => boolean;
  draw: () => ReactNode;
}

function LateCell({ waiting, isThere, draw }: LateCellProps) {
  const [, setIsThere] = useState(false);
  useEffect(() => {
    const redraw = () => setIsThere(true);
    waiting.add(redraw);
    // On a busy phone it can come between the first render and this.
    if (isThere()) redraw();
    return () => void waiting.delete(redraw);
  }, [waiting, isThere]);
  return draw();
}
