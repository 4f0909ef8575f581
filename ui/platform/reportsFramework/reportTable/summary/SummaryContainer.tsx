import { Spinner } from '../../../components/display/Spinner';
import { PartFailure } from '../../../components/messages/PartFailure';
import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { ReportSummary } from '../../model/reportSummary';

// Components with figures about a whole report, by type. Only a single report uses each type.
const COMPONENTS = {
  TURNOVER: onDemand(
    async () => (await loadPart(import('./TurnoverSummary'))).TurnoverSummary,
    () => <Spinner />,
    PartFailure,
  ),
};

/** The block below the rows with figures about the report as a whole. */
export function SummaryContainer({ summary: { type, config } }: { summary: ReportSummary }) {
  const Summary = COMPONENTS[type];
  return <Summary {...config} baseClass="c-report-summary" />;
}
