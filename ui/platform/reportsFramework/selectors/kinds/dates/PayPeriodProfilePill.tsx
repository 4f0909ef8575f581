/*
 * Shows the stored pay period in a report's pill and lets the user move to a neighbouring one
 * without opening the filters panel. usePayPeriod finds the period for the stored parameters and
 * runs the steps; each finished step is written back as a period chosen by date. While a step is
 * running, the selector is marked as having unapplied changes.
 */
import { localize } from '@tovu/i18n';
import { use, useEffect } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Icon } from '../../../../components/icons/Icon';
import { fdate } from '../../../../core/dates/userDates';
import { classNames } from '../../../../core/dom/domUtils';
import { ReportFrameContext } from '../../../api/useReport';
import { PAY_PERIOD_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { readText } from '../../parameterValues';
import { PillButton } from '../../pills/PillParts';
import type { PillProps } from '../../SelectorProps';
import { usePayPeriod } from './usePayPeriod';
import './texts';
import './dates.css';

const FAILURES = { NO_PERIOD: 'reports.invalidPayPeriod', FAILED: 'reports.datesNotLoaded' };

/** The pay period of a report, between two arrows that select the previous and the next one. */
export function PayPeriodProfilePill({
  selectorName,
  label,
  parameters,
  isDisabled,
  onChange,
  onShowFiltersPanel,
}: PillProps) {
  const profile = readText(parameters.PayPeriodProfile);
  const { period, isLoading, isStepping, failure, canStep, step, arrows } = usePayPeriod(
    { parameters, profile, type: parameters.PayPeriodType, date: parameters.PayPeriodDate },
    {
      // All parameters are passed on along with the changed ones, unlike in the panel's editor,
      // which reports only its changes. A step from 1–15 March to 16–31 March stores the type
      // "date", both new bounds, and 16 March as the day.
      onStep: ({ start, end }) =>
        onChange({
          ...parameters,
          PayPeriodType: PAY_PERIOD_TYPE.DATE,
          PayPeriodDateFrom: start,
          PayPeriodDateTo: end,
          PayPeriodDate: start,
        }),
    },
  );
  const checker = use(ReportFrameContext)?.filtersAppliedChecker;
  // If the user moves to another pay period, the filters panel opens only once it can show that period.
  useEffect(() => {
    if (!isStepping) return undefined;
    checker?.setHasUnappliedChanges(selectorName, true);
    // Runs when the step ends, but also if the pill is removed in the middle of it, so that the
    // mark can't outlive the step.
    return () => checker?.setHasUnappliedChanges(selectorName, false);
  }, [checker, selectorName, isStepping]);
  // Has to stay below the hooks, which React needs to run in the same order in each render.
  if (!profile) return null;

  const renderArrow = (by: 1 | -1) => (
    <StyledButton
      noPresetStyles
      buttonClasses="btn-pill m-arrow"
      ariaLabel={localize(by > 0 ? 'core.showNextPeriod' : 'core.showPreviousPeriod')}
      trackingId={
        by > 0 ? '16d6b407-5484-4583-8efc-91635fb7ee81' : '8dcec33c-131e-492f-b976-bd3b544dc038'
      }
      disabled={isDisabled || !canStep(by)}
      onClick={() => step(by)}
    >
      <Icon icon={by > 0 ? 'icon-next' : 'icon-previous'} />
    </StyledButton>
  );
  // Stays empty without a period, so that the pill falls back on the text for the failure, if
  // there is one.
  const dates = period && `${fdate(period.start)} - ${fdate(period.end)}`;
  return (
    <div ref={arrows} className="pay-period-profile-pill">
      <div
        className={classNames('btn-period', isLoading && 'm-button-loading')}
        aria-busy={isLoading}
      >
        {renderArrow(-1)}
        <PillButton
          icon="icon-calendar"
          label={label}
          value={dates ?? (failure && localize(FAILURES[failure]))}
          onClick={onShowFiltersPanel}
        />
        {renderArrow(1)}
      </div>
    </div>
  );
}
