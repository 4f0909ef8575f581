/*
 * Shows when a workday ended, or an invitation to add the missing end, as a button that opens the
 * popup for that day. The popup receives this component's props unchanged, so whoever renders the
 * button also decides how the day is saved and whose it is.
 */
import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { classNames } from '../../../../ui/platform/core/dom/domUtils';
import { isPunchMissing } from '../../data/time';
import { formatClock, formatShortDay } from '../../parts/formats';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { ForgottenDayPopup, type ForgottenDayProps } from './ForgottenDayPopup';
import './DayButton.css';
import './texts';

/** A button with the time at which a workday ended, or for adding it. Opens a popup to correct the day. */
export function DayButton(props: ForgottenDayProps) {
  const { day } = props;
  const place = usePassFocusOn<HTMLSpanElement>();
  const isMissing = isPunchMissing(day);
  // The end is only formatted if the punch is there. The label is also the start of the accessible
  // name, which adds the day because a time alone doesn't tell several buttons apart.
  const label = isMissing ? localize('site.timesheet.addEnd') : formatClock(day.end);
  return (
    <span ref={place} className={classNames('site-day', isMissing && 'site-missing-end')}>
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
