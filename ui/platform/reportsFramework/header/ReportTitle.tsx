import { BackButton } from '../../components/buttons/BackButton';
import type { BackFallback } from '../../core/navigators/BackButtonService';
import { reportTimestamp } from '../model/companyClock';

interface ReportTitleProps {
  title?: string;
  isVisible?: boolean;
  /** Adds when the report was made. */
  isDisplayTimeStamp?: boolean;
}

export const ReportTitle = ({
  title,
  isVisible = true,
  isDisplayTimeStamp = false,
}: ReportTitleProps) =>
  isVisible &&
  title && (
    <h3 className="c-report-title">
      {title}
      {isDisplayTimeStamp && <span className="report-time-stamp"> - {reportTimestamp()}</span>}
    </h3>
  );

interface ReportBackButtonProps {
  isVisible?: boolean;
  onBack?: BackFallback | null;
}

export const ReportBackButton = ({ isVisible = true, onBack }: ReportBackButtonProps) =>
  isVisible &&
  onBack && <BackButton isHideLabel buttonClasses="c-report-back-button" fallback={onBack} />;
