import type { ReportSelector } from '../../../services/reports/reportViewRecords';

/** The parameters that stand for a whole form. */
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

/** The settings of a special report among its parameters. The first ones count. */
export const findAdditionalSettings = (selectors: readonly ReportSelector[]) =>
  selectors.find(({ type }) => isAdditionalSettingsType(type));
