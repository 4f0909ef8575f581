import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { isPunchMissing } from '../../data/time';
import { formatClock, formatShortDay } from '../../parts/formats';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { ForgottenDayPopup, type ForgottenDayProps } from './ForgottenDayPopup';
import './DayButton.css';
import './texts';

/** The end of a day that isn't approved: opens the popup that corrects the day, or adds what is missing. */
export function DayButton(props: ForgottenDayProps) {
  const { day } = props;
  const place = usePassFocusOn<HTMLSpanElement>();
  const isMissing = isPunchMissing(day);
  const label = isMissing ? localize('site.timesheet.addEnd') : formatClock(day.end);
  return (
    <span ref={place} className={isMissing ? 'site-missing-end' : undefined}>
      <InlineButton
        ariaLabel={`${label}: ${formatShortDay(day.date)}`}
        onClick={() =>
          ViewPopupService.showPopup({ componentElement: <ForgottenDayPopup {...props} /> })
        }
      >
        {label}
      </InlineButton>
    </span>
  );
}
