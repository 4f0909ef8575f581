import type { ReactNode } from 'react';
import type {
  BasicReportContext,
  CellConverterContract,
  ReportCellValue,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';

/** The base class of converters, which render the cells of a report. By itself, it shows their text. */
export class CellConverter implements CellConverterContract {
  render(
    value: ReportCellValue,
    context: BasicReportContext,
    row?: ReportRowData,
    isOverflowTable?: boolean,
    isCompactView?: boolean,
  ) {
    return this.getData(value, context, row, isOverflowTable, isCompactView);
  }

  getData(
    value: ReportCellValue,
    context: BasicReportContext,
    row?: ReportRowData,
    _isOverflowTable?: boolean,
    _isCompactView?: boolean,
  ): ReactNode {
    return this.getTextualData(value, context, row);
  }

  getTextualData(
    value: ReportCellValue,
    _context?: BasicReportContext,
    _row?: ReportRowData,
    _isOverflowTable?: boolean,
  ): ReactNode {
    return value as ReactNode;
  }

  /** The tooltip of a report's cell: its text, which may be cut off. Subclasses have none by default. */
  getDataCellTooltip(value: ReportCellValue): ReactNode {
    return Object.getPrototypeOf(this) === CellConverter.prototype
      ? this.getTextualData(value)
      : undefined;
  }

  hasDataCellIndents() {
    return true;
  }

  renderControlActionItem(value: ReportCellValue, _context: BasicReportContext): ReactNode {
    console.warn(`Action item fallback renderer is called for cell ${JSON.stringify(value)}`);
    return undefined;
  }
}
