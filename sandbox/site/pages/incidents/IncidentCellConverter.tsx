/*
 * Turns the title cell of an incident into a link that opens `IncidentPopup`. The function takes a
 * converter class and returns a subclass, so the report framework can supply the base.
 */
import { SimpleLink } from '../../../../ui/platform/components/links/SimpleLink';
import type {
  BasicReportContext,
  CellConverterClass,
  ReportCellValue,
} from '../../../../ui/platform/components/lookupsReportBased/common/reportContract';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { IncidentPopup } from './IncidentPopup';

/**
 * Gives an empty object for an empty cell, a plain value or an object without properties, so
 * callers can destructure the result.
 */
const readCell = (value: ReportCellValue) =>
  value && typeof value === 'object' ? (value.properties ?? {}) : {};

/** Renders an incident's title, which opens the incident when clicked. */
export const IncidentCellConverter = (Base: CellConverterClass) =>
  class extends Base {
    override getData(value: ReportCellValue, context: BasicReportContext) {
      const { id, label } = readCell(value);
      // Cell properties are converted here, since the popup needs a numeric id and a string title.
      // A failed refresh after saving is only logged.
      const open = () =>
        ViewPopupService.showPopup({
          baseId: 'incident',
          componentElement: (
            <IncidentPopup
              id={Number(id)}
              title={String(label)}
              onSaved={() => context.refreshReport().catch(console.error)}
            />
          ),
        });
      return <SimpleLink onClick={open}>{String(label)}</SimpleLink>;
    }

    /**
     * The plain text version of the cell, which is empty if there is no label.
     */
    override getTextualData(value: ReportCellValue) {
      return String(readCell(value).label ?? '');
    }
  };
