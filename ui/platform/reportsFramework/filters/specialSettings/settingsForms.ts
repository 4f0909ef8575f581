import { annualisedHoursForm } from './forms/annualisedHours';
import { detailedHoursForm } from './forms/detailedHours';
import { inputWorksheetForm, payrollRegisterForm } from './forms/payrollForms';
import { payStatementForm } from './forms/payStatement';
import { turnoverForm } from './forms/turnover';
import type { SettingsFormDescription } from './settingsFields';
import type { AdditionalSettingsType } from './settingsTypes';

/** Forms for settings that some reports have in addition to their filters. `SettingsForm` renders them. */
export const SETTINGS_FORMS: Record<AdditionalSettingsType, SettingsFormDescription> = {
  TurnoverStatisticsSettings: turnoverForm,
  PayrollInputWorksheet: inputWorksheetForm,
  AnnualisedHoursSettings: annualisedHoursForm,
  PayrollRegister: payrollRegisterForm,
  Account_CC_PayStatement: payStatementForm,
  DetailedHoursSettings: detailedHoursForm,
};
