import type { ReportSelector } from '../../../services/reports/reportViewRecords';

/** Types of a report's parameters that contain several settings and have a form of their own. */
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

/**
 * Finds the parameter that contains a report's additional settings, such as a font size. If there are
 * several, the first one applies.
 */
export const findAdditionalSettings = (selectors: readonly ReportSelector[]) =>
  selectors.find(({ type }) => isAdditionalSettingsType(type));
