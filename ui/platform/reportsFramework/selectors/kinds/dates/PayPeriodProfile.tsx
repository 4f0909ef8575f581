/*
 * Lets the user pick a pay period through a profile, a way of choosing (current, next, previous or
 * by date) and a day. PayPeriodProfile loads the profiles first and then hands over to
 * ChosenPeriod, where each choice is stored at once but without the period's bounds. usePayPeriod
 * looks up the period that fits the stored parameters, and its onLoad callback then adds the first
 * and last day. The arrows take a shorter path, as a step already brings the period it leads to. A
 * ref records whether the user changed anything, so that merely opening a stored report doesn't
 * rewrite its dates.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Carousel } from '../../../../components/display/Carousel';
import { InlineCalendar } from '../../../../components/formControls/calendar/InlineCalendar';
import { CheckBox } from '../../../../components/selection/CheckBox';
import { SelectUnified } from '../../../../components/selection/SelectUnified';
import { formatPattern } from '../../../../core/dates/datePatterns';
import { toDay } from '../../../../core/dates/days';
import { localizePattern } from '../../../../core/dates/localizePattern';
import { useAsync } from '../../../../core/react/hooks/useAsync';
import { capitalize } from '../../../../core/text/stringUtils';
import {
  type PayPeriod,
  PayPeriodsService,
  type PayPeriodProfile as Profile,
} from '../../../../services/reports/PayPeriodsService';
import { companyToday } from '../../../model/companyClock';
import { PAY_PERIOD_TYPE } from '../../../model/selectors/dateSelectorConstants';
import { EditorPlace } from '../../editors/EditorPlace';
import { readFlag, readText, writeFlag } from '../../parameterValues';
import type { EditedParameters, SelectorProps } from '../../SelectorProps';
import { DatesPopover } from './DatesPopover';
import { ProfileField } from './ProfileField';
import { payPeriodProfileUtils } from './payPeriodProfileUtils';
import { usePayPeriod } from './usePayPeriod';
import './texts';
import '../../texts';
import './dates.css';

export interface RangeEditorProps extends SelectorProps {
  /** Whether the user has just selected this way to set the date, so that nothing is stored for it yet. */
  isNew: boolean;
}

/**
 * Declared outside the component, so that useAsync gets the same function in every render.
 */
const loadProfiles = () => PayPeriodsService.getPayPeriods();

/** Selects a pay period, which is a range of days for which employees are paid together. */
export function PayPeriodProfile(props: RangeEditorProps) {
  const { data, error, isLoading, refresh } = useAsync(loadProfiles);
  const { parameters, onChange } = props;
  // Also true again if a reset removes both the profile and the error, so the effect reports the
  // error once more. The check of `hasErrors` keeps it from reporting an error that is already
  // stored.
  const isIncomplete = !readText(parameters.PayPeriodProfile) && !parameters.hasErrors;
  // Reports an error if no pay period profile is selected: the report can't run without a pay period.
  useEffect(() => {
    if (isIncomplete) onChange({ hasErrors: true });
  }, [isIncomplete, onChange]);
  // The data is checked before the error, so profiles that are there stay usable whatever the
  // other two values say.
  if (data) return <ChosenPeriod {...props} profiles={data} />;
  return <EditorPlace isLoading={isLoading} error={error} onRetry={refresh} />;
}

/**
 * A function and not a constant, so that the labels are looked up while rendering and not when the
 * module loads.
 */
const listTypes = () => [
  { value: PAY_PERIOD_TYPE.CURRENT, label: localize('reports.currentPayPeriod') },
  { value: PAY_PERIOD_TYPE.NEXT, label: localize('reports.nextPayPeriod') },
  { value: PAY_PERIOD_TYPE.PREVIOUS, label: localize('reports.previousPayPeriod') },
  { value: PAY_PERIOD_TYPE.DATE, label: capitalize(localize('core.date')) },
];

const showDay = (date: string) => {
  const day = toDay(date);
  return day && formatPattern(day, localizePattern('MMM DD, YYYY'));
};

/**
 * `hasErrors: false` does more than clear an error: DateSelector takes it as the sign that the
 * selected type is completely stored and no longer new.
 */
const toStored = (day: string, { start, end }: PayPeriod): EditedParameters => ({
  PayPeriodDate: day,
  PayPeriodDateFrom: start,
  PayPeriodDateTo: end,
  hasErrors: false,
});

/**
 * A choice takes two rounds. If the user clicks 5 March, only that day and the type are stored at
 * first; once the period from 1 to 15 March is found, onLoad stores 5 March again together with
 * these two bounds.
 */
function ChosenPeriod({
  label,
  profiles,
  options,
  parameters,
  isNew,
  onChange,
}: RangeEditorProps & { profiles: readonly Profile[] }) {
  const today = companyToday().toString();
  const profile = readText(parameters.PayPeriodProfile);
  const record = payPeriodProfileUtils.findProfile(profiles, profile);
  // A report without a stored type is treated as one for the current period.
  const type = readText(parameters.PayPeriodType) || PAY_PERIOD_TYPE.CURRENT;
  const isByDate = type === PAY_PERIOD_TYPE.DATE;

  // Whether the user has changed the period. Otherwise, new dates of the current one aren't stored.
  const isChanged = useRef(isNew);
  // For changes that affect the period. The checkbox for employees calls `onChange` directly, so
  // ticking it doesn't cause new dates to be stored.
  const change = (changes: EditedParameters) => {
    isChanged.current = true;
    onChange(changes);
  };
  const { period, isLoading, failure, retry, step, canStep, arrows } = usePayPeriod(
    {
      parameters,
      profile: record ? String(record.id) : profile,
      type,
      date: parameters.PayPeriodDate,
    },
    {
      onLoad(found) {
        // Without a period only the error is stored, and the former bounds stay. `isChanged` also
        // stays set, so a period found later, such as for another day, is still stored.
        if (!found) return onChange({ hasErrors: true });
        onChange(
          isChanged.current
            ? toStored(isByDate ? getDay() : found.start, found)
            : { hasErrors: false },
        );
        // Reset only after storing. From here on, a period that loads without a new choice merely
        // clears the error.
        isChanged.current = false;
        return undefined;
      },
      // The type becomes a date, because "current" or "next" couldn't describe a period reached by
      // stepping. The bounds are stored in the same change as the day.
      onStep: (found, day) =>
        change({ PayPeriodType: PAY_PERIOD_TYPE.DATE, ...toStored(day, found) }),
    },
  );
  // Declared after the hook that receives onLoad, so onLoad may call it only once this render has
  // got past this line.
  const getDay = () => readText(parameters.PayPeriodDate) || today;
  const shownDay = isByDate ? getDay() : (period?.start ?? today);

  // Undefined if there are no profiles. Then nothing is preselected, and the error reported by
  // PayPeriodProfile remains.
  const first = payPeriodProfileUtils.getPayPeriodProfiles(profiles)[0]?.value;
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a missing profile is replaced.
  useEffect(() => {
    if (!profile && first) change({ PayPeriodProfile: first, PayPeriodDate: today });
  }, [profile, first]);

  const noPeriod = isByDate ? 'reports.noPayPeriod' : 'reports.invalidPayPeriod';
  const reason = failure === 'FAILED' ? 'reports.datesNotLoaded' : noPeriod;
  // Without a period this is the reason for the failure, or a falsy value if there is no profile
  // or no failure. In that case DatesPopover gets no text while a period loads or a first profile
  // is about to be selected, and so shows its placeholder.
  const dates = period
    ? `${showDay(period.start)} - ${showDay(period.end)}`
    : profile && failure && localize(reason);
  return (
    <DatesPopover
      label={label}
      dates={dates || (isLoading || first ? undefined : localize('reports.notSelected'))}
    >
      <div className="calendar-selector">
        <ProfileField
          profiles={profiles}
          value={profile}
          onChange={(value) => change({ PayPeriodProfile: value, PayPeriodDate: today })}
        />
        <SelectUnified
          name="payPeriod"
          label={localize('reports.payPeriod')}
          options={listTypes()}
          value={type}
          onChange={(value) => change({ PayPeriodType: value, PayPeriodDate: today })}
        />
        <div className="calendar-wrapper" aria-busy={isLoading}>
          {/* The line with the selected date stays while it is empty, so that the calendar below doesn't move. */}
          <p className="calendar-selected" aria-live="polite">
            {isByDate && (
              <>
                {localize('reports.selectedDate')} <strong>{showDay(shownDay)}</strong>
              </>
            )}
          </p>
          <InlineCalendar
            highlightToday
            value={shownDay}
            activeMonth={shownDay}
            periodStart={period?.start}
            periodEnd={period?.end}
            disableSelection={!isByDate}
            onChange={
              isByDate
                ? (day) => change({ PayPeriodType: PAY_PERIOD_TYPE.DATE, PayPeriodDate: day })
                : undefined
            }
          />
          <Carousel
            ref={arrows}
            className="calendar-period"
            title={
              <span className="pay-period" aria-live="polite">
                {dates}
              </span>
            }
            prevAriaLabel={localize('core.showPreviousPeriod')}
            nextAriaLabel={localize('core.showNextPeriod')}
            prevTrackingId="c907ea82-88f3-43c2-9208-fbd1f0287c17"
            nextTrackingId="86a0a684-1e37-499c-8ca8-c6bb1e54f593"
            isPrevDisabled={!canStep(-1)}
            isNextDisabled={!canStep(1)}
            onPrev={() => step(-1)}
            onNext={() => step(1)}
          />
          {failure === 'FAILED' && (
            <StyledButton label={localize('actions.tryAgain')} onClick={() => retry()} />
          )}
        </div>
        {readFlag(options.show_pay_period_people_cb) && (
          <CheckBox
            label={localize('reports.onlyDisplayEmployeesInThisPayPeriod')}
            checked={readFlag(parameters.PayPeriodPeopleOnPayPeriod)}
            onChange={(isOn) => onChange({ PayPeriodPeopleOnPayPeriod: writeFlag(isOn) })}
          />
        )}
      </div>
    </DatesPopover>
  );
}
