import { localize } from '@tovu/i18n';
import { DatePickerUnified } from '../../../components/formControls/dates/DatePickerUnified';
import { LOOKUP_DEBOUNCE_DELAY } from '../../../components/LibraryConstants';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { useFollowedValue } from '../../../core/react/hooks/useFollowedValue';
import { useTimer } from '../../../core/react/hooks/useTimer';
import { Device } from '../../../core/shell/Device';
import './texts';

interface BenefitsPlanDateSelectorProps {
  value?: string;
  onChange: (date: string) => void;
  isLeftLabel?: boolean;
}

/** Lets the user select the date for which benefit plans are listed. */
export function BenefitsPlanDateSelector({
  value,
  onChange,
  isLeftLabel,
}: BenefitsPlanDateSelectorProps) {
  const [date, setDate] = useFollowedValue(value);
  const pause = useTimer();
  const report = useEvent(onChange);
  return (
    <DatePickerUnified
      label={localize('benefits.approveSelectedPopup.asOfDate')}
      isLeftLabel={isLeftLabel}
      value={date}
      onChange={(newDate: string) => {
        setDate(newDate);
        // On iOS, waits a moment, since the calendar reports each date on the way to the wanted one.
        if (Device.ios) pause.start(() => report(newDate), 2 * LOOKUP_DEBOUNCE_DELAY);
        else report(newDate);
      }}
    />
  );
}
