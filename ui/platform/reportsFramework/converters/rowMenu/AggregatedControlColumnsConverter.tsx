import type {
  BasicReportContext,
  ReportCellValue,
  ReportRowData,
} from '../../../components/lookupsReportBased/common/reportContract';
import { isObject } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { CellBoundary } from '../CellBoundary';
import { CellConverter } from '../CellConverter';
import type { ConvertersFactory } from '../ConvertersFactory';
import { ControlColumnsActionsPopover } from './ControlColumnsActionsPopover';

export interface ControlColumnsData {
  controlColumns?: readonly ReportColumn[];
  isRowActionsAvailable: boolean;
  isCompactView?: boolean;
  isRenderMobileVersion: boolean;
}

/** Renders the menu of a row, with actions from the row's own cells and from the service. */
export class AggregatedControlColumnsConverter extends CellConverter {
  constructor(private readonly convert: ConvertersFactory) {
    super();
  }

  override getTextualData() {
    return '';
  }

  override getData(value: ReportCellValue, reportContext: BasicReportContext, rowData = {}) {
    if (!isObject(value) || !isObject(value.controlColumnsData)) return undefined;
    return (
      // If the service sends invalid data for the menu, only this cell fails, and not the whole report.
      <CellBoundary>
        <ControlColumnsActionsPopover
          {...(value.controlColumnsData as unknown as ControlColumnsData)}
          reportContext={reportContext}
          rowData={rowData as ReportRowData}
          onConvert={this.convert}
        />
      </CellBoundary>
    );
  }
}
