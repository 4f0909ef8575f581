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

/** How the table asks for the menu of a row. */
export interface ControlColumnsData {
  controlColumns?: readonly ReportColumn[];
  isRowActionsAvailable: boolean;
  isCompactView?: boolean;
  isRenderMobileVersion: boolean;
}

/** The menu of a row, with what its control columns and the service offer. */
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
      // The service, too, may send a cell of this type, with anything in it.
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
