import { localize } from '@tovu/i18n';
import { type ReactNode, useState } from 'react';
import { IconButton } from '../../../../ui/platform/components/buttons/IconButton';
import { getTodayDate } from '../../../../ui/platform/core/dates/calendarUtils';
import { useFocusAfterWork } from '../../../../ui/platform/core/react/hooks/useFocusAfterWork';
import { formatPeriod } from '../../parts/formats';
import '../../../../ui/platform/reportsFramework/selectors/kinds/dates/texts';
import './PeriodStepper.css';

interface PeriodStepperProps {
  /** The first and the last day of the period that is shown. Empty until they have loaded. */
  from?: string;
  to?: string;
  /** Shows the period that contains a day. */
  onShow: (day: string) => Promise<unknown>;
  /** A note about the period, beside its dates or, on phones, below them. */
  children?: ReactNode;
}

/**
 * A period, and two arrows that show the previous and the next one, up to today. The arrows come first, so that
 * they stay in place when the next period's dates are longer or shorter.
 */
export function PeriodStepper({ from = '', to = '', onShow, children }: PeriodStepperProps) {
  const [isLoading, setIsLoading] = useState(false);
  // The arrow that leads to today's period is disabled there, so the other one gets the focus.
  const arrows = useFocusAfterWork<HTMLSpanElement>(isLoading);
  const show = async (day: Temporal.PlainDate) => {
    setIsLoading(true);
    await onShow(day.toString()).catch(() => {});
    setIsLoading(false);
  };
  return (
    <span ref={arrows} className="site-period-stepper">
      <IconButton
        iconName="icon-previous"
        modifiers="m-compact"
        ariaLabel={localize('core.showPreviousPeriod')}
        isDisabled={!from}
        onClick={() => show(Temporal.PlainDate.from(from).subtract({ days: 1 }))}
      />
      <IconButton
        iconName="icon-next"
        modifiers="m-compact"
        ariaLabel={localize('core.showNextPeriod')}
        isDisabled={!to || to >= getTodayDate()}
        onClick={() => show(Temporal.PlainDate.from(to).add({ days: 1 }))}
      />
      <span aria-live="polite">{from && formatPeriod(from, to)}</span>
      {children && <span className="site-period-stepper__note">{children}</span>}
    </span>
  );
}
