import type {
  CellConverterClass,
  ReportCellValue,
} from '../../../../ui/platform/components/lookupsReportBased/common/reportContract';
import { StatusTag } from '../../parts/StatusTag';

const readCell = (value: ReportCellValue) =>
  value && typeof value === 'object' ? (value.properties ?? {}) : {};

/** Renders the status of a request in the same way as on the employees' own pages. */
export const StatusCellConverter = (Base: CellConverterClass) =>
  class extends Base {
    override getData(value: ReportCellValue) {
      const { status, label } = readCell(value);
      return <StatusTag status={String(status)} label={String(label)} />;
    }

    override getTextualData(value: ReportCellValue) {
      return String(readCell(value).label ?? '');
    }
  };
