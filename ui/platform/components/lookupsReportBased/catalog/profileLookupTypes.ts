import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { buildMessage } from '../../../core/text/messages';
import { getCompanyPath } from './findSuggestions';
import './texts';

export const PROFILE_LOOKUP_FIELDS = { ID: 'id', DISPLAY_NAME: 'display_name' } as const;

export interface ProfileLookupType {
  label: string;
  /** The title of the popup in which the user selects a profile. */
  title: string;
  reportURI: string;
  /**
   * Returns where to search for profiles, such as holiday profiles. Called at each search, since the address
   * may depend on the user.
   */
  path: () => string;
  params?: () => Record<string, unknown>;
  optionsTransformer: (items?: readonly object[] | null) => readonly object[];
}

interface Profile {
  /** The text key for a type of profile, such as "Holiday profile". The popup's title prefers `title`. */
  label: string;
  title?: string;
  report: string;
  /**
   * The address that lists the profiles of a type, such as holiday profiles: its end after "/ui/lookup/", or
   * a function that returns all of it.
   */
  list: string | (() => string);
  params?: () => Record<string, unknown>;
  /** Whether the service sends a profile's name as `name`, not as `display_name`. */
  hasPlainNames?: boolean;
}

const profile = ({
  label,
  title = label,
  report,
  list,
  params,
  hasPlainNames,
}: Profile): ProfileLookupType => ({
  get label() {
    return localize(label);
  },
  get title() {
    return buildMessage(localize('core.browseAndSelectSome'), localize(title));
  },
  reportURI: report,
  path: typeof list === 'string' ? () => `/ui/lookup/${list}` : list,
  params,
  optionsTransformer: (items) => (hasPlainNames ? (items ?? []).map(renameName) : (items ?? [])),
});

const renameName = (item: { id?: unknown; name?: unknown }) => ({
  id: item.id,
  display_name: item.name,
});

/** The types of profile, such as rules for holidays, that can be assigned to an employee or an account. */
export const PROFILE_LOOKUP_TYPES = {
  EmplPointsProfile: profile({
    label: 'core.pointsProfile',
    report: 'lookup/PointsProfileLookup',
    list: 'points-profiles',
    params: () => ({ point_type: 0 }),
  }),
  EmplPensionProfile: profile({
    label: 'core.retirementPlanProfile',
    report: 'lookup/PensionProfileLookup',
    list: 'pension-profiles',
  }),
  EmplAccrualsProfile: profile({
    label: 'core.accrualsProfile',
    report: 'lookup/AccrualsProfileLookup',
    list: 'accrual-profiles',
  }),
  EmplAccruals2Profile: profile({
    label: 'core.accrualsProfile',
    report: 'lookup/Accruals2ProfileLookup',
    list: 'accrual2-profiles',
  }),
  EmplAccruals2BankProfile: profile({
    label: 'core.accrualBank',
    report: 'lookup/Accruals2BankProfileLookup',
    list: 'accrual2-bank-profiles',
  }),
  EmplCounterDistribution: profile({
    label: 'core.counterDistributionProfile',
    report: 'lookup/CounterDistributionProfileLookup',
    list: 'counter-distribution-profiles',
  }),
  EmplHolidayProfile: profile({
    label: 'core.holidayProfile',
    report: 'lookup/HolidayProfileLookup',
    list: 'holiday-profiles',
  }),
  EmplPayCalculation: profile({
    label: 'core.payCalculation1Profile',
    title: 'core.payCalculationProfile',
    report: 'lookup/PayCalcProfileLookup',
    list: 'pay-calc-profiles',
  }),
  EmplPayCalculation2: profile({
    label: 'core.payCalculation2Profile',
    title: 'core.payCalculationProfile',
    report: 'lookup/PayCalc2ProfileLookup',
    list: 'pay-calc2-profiles',
  }),
  EmplPayPeriodProfile: profile({
    label: 'core.payPeriodProfile',
    report: 'lookup/PayPeriodProfileLookup',
    list: 'pay-period-profile',
    params: () => ({ account_id: String(User.account_id) }),
  }),
  EmplPayPrepProfile: profile({
    label: 'core.payPrepProfile',
    report: 'lookup/PayPrepProfileLookup',
    list: 'pay-prep-profiles',
  }),
  EmplTimeOffPlanningProfile: profile({
    label: 'core.timeOffPlanningProfile',
    report: 'lookup/TimeOffPlanningProfileLookup',
    list: 'timeoff-planning-profiles',
  }),
  EmplTimesheetProfile: profile({
    label: 'core.timesheetProfile',
    report: 'lookup/TimesheetProfileLookup',
    list: 'timesheet-profiles',
  }),
  EmplWorkSchedule: profile({
    label: 'core.workScheduleProfile',
    report: 'lookup/WorkScheduleProfileLookup',
    list: 'work-schedule-profiles',
  }),
  EmplWorkingTimeRegulationProfile: profile({
    label: 'core.workingTimeRegulations',
    report: 'lookup/WorkingTimeRegulationProfileLookup',
    list: 'workingtime-regulation-profiles',
  }),
  EmplScorecardProfile: profile({
    label: 'core.employeePerspectivesProfile',
    report: 'lookup/ScorecardProfileLookup',
    list: 'perspective-profiles',
  }),
  AccountSchedulerProfile: profile({
    label: 'core.schedulerProfile',
    report: 'lookup/SchedulerProfileLookup',
    list: 'scheduler-profiles',
  }),
  AccountSecurityProfile: profile({
    label: 'core.securityProfile',
    report: 'lookup/SecurityProfileLookup',
    list: 'security-profiles',
  }),
  EmplUnion: profile({
    label: 'core.union',
    report: 'hr/union/HR_UnionLookup',
    list: 'unions',
    hasPlainNames: true,
  }),
  EmplDefShift: profile({
    label: 'core.defaultShiftPremium',
    report: 'lookup/ShiftLookup',
    list: () => getCompanyPath('shift-premiums'),
    hasPlainNames: true,
  }),
  EmplExpenseTrackingProfile: profile({
    label: 'core.expenseProfile',
    report: 'lookup/ExpenseTrackingProfileLookup',
    list: 'expense-tracking-profiles',
  }),
} satisfies Record<string, ProfileLookupType>;

export type ProfileType = keyof typeof PROFILE_LOOKUP_TYPES;
