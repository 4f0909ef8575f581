import type {
  CellConverterContract,
  CellConverterDefinition,
  ReportCellValue,
} from '../../components/lookupsReportBased/common/reportContract';

/** Returns the converter that renders a cell. */
export type ConvertersFactory = (value: ReportCellValue) => CellConverterContract;

/** The converter with which the page around a report renders cells of a type. */
export interface ExternalConverterDefinition {
  type: string;
  registerCallback: CellConverterDefinition;
}
