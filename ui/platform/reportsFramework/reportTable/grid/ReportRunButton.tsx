/*
 * Renders a button that runs the report, shown just while the report's state says that loading is
 * prevented.
 */
import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { useReport, useReportActions } from '../../api/useReport';
import { isLoadingPrevented } from '../../model/ReportState';
import './texts';

/** The button that loads a report whose view doesn't run automatically. */
export function ReportRunButton({
  trackingId = '87348214-8ef0-4b2e-84aa-cbe0fa187f82',
}: {
  trackingId?: string;
}) {
  const { onRunReport } = useReportActions();
  // This hook runs inside the condition, so both hooks are called in each render before the early
  // return.
  if (!useReport(isLoadingPrevented)) return null;
  return (
    <div className="c-report-run-button">
      <StyledButton
        label={localize('reports.runReport')}
        primary
        attrs={{ 'data-run-report-btn': '' }}
        trackingId={trackingId}
        onClick={() => void onRunReport()}
      />
    </div>
  );
}
