import type { ReportParameters } from '../../services/reports/reportParamsCodec';

interface InsightsExplorerProps {
  reportKey: string;
  settingsId: number;
  reportTitle?: string;
  reportParameters?: ReportParameters;
  additionalFields?: readonly string[];
}

/** Pivots the data of a view. */
export const InsightsExplorer = (_props: InsightsExplorerProps) => null;
