import { annualisedHoursForm } from './forms/annualisedHours';
import { detailedHoursForm } from './forms/detailedHours';
import { inputWorksheetForm, payrollRegisterForm } from './forms/payrollForms';
import { payStatementForm } from './forms/payStatement';
import { turnoverForm } from './forms/turnover';
import type { SettingsFormDescription } from './settingsFields';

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

/** What each of these reports can be told. One component draws them all. */
export const SETTINGS_FORMS: Record<AdditionalSettingsType, SettingsFormDescription> = {
  TurnoverStatisticsSettings: turnoverForm,
  PayrollInputWorksheet: inputWorksheetForm,
  AnnualisedHoursSettings: annualisedHoursForm,
  PayrollRegister: payrollRegisterForm,
  Account_CC_PayStatement: payStatementForm,
  DetailedHoursSettings: detailedHoursForm,
};

export const isAdditionalSettingsType = (type: string): type is AdditionalSettingsType =>
  Object.hasOwn(SETTINGS_FORMS, type);
