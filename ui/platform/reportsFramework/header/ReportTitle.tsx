/*
 * Draws the title of a report and its back button as two independent components. Each of them
 * renders nothing if it is hidden or has nothing to show.
 */
import { BackButton } from '../../components/buttons/BackButton';
import type { BackFallback } from '../../core/navigators/BackButtonService';
import { reportTimestamp } from '../model/companyClock';

interface ReportTitleProps {
  title?: string | null;
  /** Whether the report is the main content of its page. */
  isOfPage?: boolean;
  isVisible?: boolean;
  /** Whether the time at which the report was created follows the title. */
  isDisplayTimeStamp?: boolean;
}

export function ReportTitle({
  title,
  isOfPage = false,
  isVisible = true,
  isDisplayTimeStamp = false,
}: ReportTitleProps) {
  // A report that is the main content supplies the page's top heading. Elsewhere it gets a lower
  // level, so that it doesn't compete with that heading.
  const Heading = isOfPage ? 'h1' : 'h3';
  if (!isVisible || !title) return null;
  return (
    <Heading className="c-report-title">
      {title}
      {isDisplayTimeStamp && (
        <span className="report-time-stamp">
          <span className="report-time-stamp__dash"> - </span>
          {reportTimestamp()}
        </span>
      )}
    </Heading>
  );
}

interface ReportBackButtonProps {
  isVisible?: boolean;
  onBack?: BackFallback | null;
}

/**
 * If a condition fails, the result is `false`, `null` or `undefined`, which React renders as
 * nothing.
 */
export const ReportBackButton = ({ isVisible = true, onBack }: ReportBackButtonProps) =>
  isVisible &&
  onBack && <BackButton isHideLabel buttonClasses="c-report-back-button" fallback={onBack} />;
