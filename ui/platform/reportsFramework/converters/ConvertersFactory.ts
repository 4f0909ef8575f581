import type {
  CellConverterContract,
  CellConverterDefinition,
  ReportCellValue,
} from '../../components/lookupsReportBased/common/reportContract';

/** Finds who draws a cell. There is always somebody. */
export type ConvertersFactory = (value: ReportCellValue) => CellConverterContract;

/** How a host draws the cells of a type. */
export interface ExternalConverterDefinition {
  type: string;
  registerCallback: CellConverterDefinition;
}
