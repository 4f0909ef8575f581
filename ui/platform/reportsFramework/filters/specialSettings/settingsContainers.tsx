/*
 * Wraps each form description in a React component, so that callers can render a report's settings
 * without knowing its description.
 */
import { SettingsForm, type SettingsFormProps } from './SettingsForm';
import { SETTINGS_FORMS } from './settingsForms';
import type { AdditionalSettingsType } from './settingsTypes';

type ContentProps = Omit<SettingsFormProps, 'form'>;

/**
 * Must run once per type, outside rendering: a new component type on each render would make React
 * discard the form's state.
 */
function createContainer(type: AdditionalSettingsType) {
  const form = SETTINGS_FORMS[type];
  const Container = (props: ContentProps) => <SettingsForm {...props} form={form} />;
  Container.displayName = form.name;
  return Container;
}

/** Forms for settings that some reports have in addition to their filters, such as a font size. */
export const settingsContainers = {
  TurnoverStatisticsSettings: createContainer('TurnoverStatisticsSettings'),
  PayrollInputWorksheet: createContainer('PayrollInputWorksheet'),
  AnnualisedHoursSettings: createContainer('AnnualisedHoursSettings'),
  PayrollRegister: createContainer('PayrollRegister'),
  Account_CC_PayStatement: createContainer('Account_CC_PayStatement'),
  DetailedHoursSettings: createContainer('DetailedHoursSettings'),
};
