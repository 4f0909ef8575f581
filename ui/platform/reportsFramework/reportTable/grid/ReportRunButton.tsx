import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import './texts';

interface ReportRunButtonProps {
  isLoadingPrevented?: boolean;
  trackingId?: string;
  onRunReport: () => void;
}

/** For views that don't run by themselves. */
export const ReportRunButton = ({
  isLoadingPrevented,
  trackingId = '87348214-8ef0-4b2e-84aa-cbe0fa187f82',
  onRunReport,
}: ReportRunButtonProps) =>
  isLoadingPrevented && (
    <div className="c-report-run-button">
      <StyledButton
        label={localize('reports.runReport')}
        primary
        attrs={{ 'data-run-report-btn': '' }}
        trackingId={trackingId}
        onClick={() => onRunReport()}
      />
    </div>
  );
