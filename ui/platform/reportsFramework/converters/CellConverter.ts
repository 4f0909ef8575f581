import type { ReactNode } from 'react';
import type {
  CellConverter as Converter,
  ReportCellValue,
  ReportContext,
  ReportRowData,
} from '../../components/lookupsReportBased/common/reportContract';

/** The base of what draws the cells of a report. By itself it shows their text. */
export class CellConverter implements Converter {
  render(
    value: ReportCellValue,
    context: ReportContext,
    row?: ReportRowData,
    isOverflowTable?: boolean,
    isCompactView?: boolean,
  ) {
    return this.getData(value, context, row, isOverflowTable, isCompactView);
  }

  getData(
    value: ReportCellValue,
    context: ReportContext,
    row?: ReportRowData,
    _isOverflowTable?: boolean,
    _isCompactView?: boolean,
  ): ReactNode {
    return this.getTextualData(value, context, row);
  }

  getTextualData(
    value: ReportCellValue,
    _context?: ReportContext,
    _row?: ReportRowData,
    _isOverflowTable?: boolean,
  ): ReactNode {
    return value as ReactNode;
  }

  /** Texts may be cut off; what others draw has no tooltip unless they say so. */
  getDataCellTooltip(value: ReportCellValue): ReactNode {
    return Object.getPrototypeOf(this) === CellConverter.prototype
      ? this.getTextualData(value)
      : undefined;
  }

  hasDataCellIndents() {
    return true;
  }

  renderControlActionItem(value: ReportCellValue, _context: ReportContext): ReactNode {
    console.warn(`Action item fallback renderer is called for cell ${JSON.stringify(value)}`);
    return undefined;
  }
}
