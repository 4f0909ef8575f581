/*
 * Renders an inline button whose click hands the received props unchanged to ForgottenDayPopup, so
 * this component neither edits nor saves the day itself.
 */
import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../../ui/platform/components/buttons/InlineButton';
import { ViewPopupService } from '../../../../ui/platform/components/popups/ViewPopupService';
import { formatShortDay } from '../../parts/formats';
import { usePassFocusOn } from '../../parts/usePassFocusOn';
import { ForgottenDayPopup, type ForgottenDayProps } from './ForgottenDayPopup';
import './MissingEnd.css';
import './texts';

/** In place of a day's end where somebody forgot to clock out: opens the popup that completes the day. */
export function MissingEnd(props: ForgottenDayProps) {
  const place = usePassFocusOn<HTMLSpanElement>();
  // The button shows only this text. Its aria-label adds the date, since several such buttons in
  // one timesheet would otherwise sound alike.
  const label = localize('site.timesheet.addEnd');
  return (
    <span ref={place} className="site-missing-end">
      <InlineButton
        ariaLabel={`${label}: ${formatShortDay(props.day.date)}`}
        onClick={() =>
          ViewPopupService.showPopup({ componentElement: <ForgottenDayPopup {...props} /> })
        }
      >
        {label}
      </InlineButton>
    </span>
  );
}
