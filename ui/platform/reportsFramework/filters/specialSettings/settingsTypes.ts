import type { ReportSelector } from '../../../services/reports/reportViewRecords';

/** Types of a report's selectors that are edited in a form of their own. */
export const ADDITIONAL_SETTINGS_TYPES = {
  Turnover: 'TurnoverStatisticsSettings',
  PayrollInputWorksheet: 'PayrollInputWorksheet',
  AnnualizedProjectedHours: 'AnnualisedHoursSettings',
  PayrollRegister: 'PayrollRegister',
  AccountCCPayStatement: 'Account_CC_PayStatement',
  DetailedHoursSettings: 'DetailedHoursSettings',
} as const;

export type AdditionalSettingsType =
  (typeof ADDITIONAL_SETTINGS_TYPES)[keyof typeof ADDITIONAL_SETTINGS_TYPES];

const types: readonly string[] = Object.values(ADDITIONAL_SETTINGS_TYPES);

export const isAdditionalSettingsType = (type: string): type is AdditionalSettingsType =>
  types.includes(type);

/** The selector with a report's additional settings. If there are several, the first one applies. */
export const findAdditionalSettings = (selectors: readonly ReportSelector[]) =>
  selectors.find(({ type }) => isAdditionalSettingsType(type));
