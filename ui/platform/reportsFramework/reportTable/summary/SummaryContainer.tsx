import type { ReportSummary } from '../../model/reportSummary';
import { TurnoverSummary } from './TurnoverSummary';

const COMPONENTS = { TURNOVER: TurnoverSummary };

/** The block below the rows with what a report tells of itself as a whole. */
export function SummaryContainer({ summary: { type, config } }: { summary: ReportSummary }) {
  const Summary = COMPONENTS[type];
  return <Summary {...config} baseClass="c-report-summary" />;
}
