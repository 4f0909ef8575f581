import type { ReportSelector } from '../../../services/reports/reportViewRecords';

export const ADDITIONAL_SETTINGS_APPEARANCE = {
  IconButton: 'icon-button',
  MenuButton: 'menu-button',
} as const;

export interface AdditionalSettingsButtonProps {
  appearance: (typeof ADDITIONAL_SETTINGS_APPEARANCE)[keyof typeof ADDITIONAL_SETTINGS_APPEARANCE];
  selectors: readonly ReportSelector[];
  /** Called with all parameters of the report, such as its period. The changed one comes last. */
  onApply: (selectors: ReportSelector[]) => unknown;
  disabled?: boolean;
  modifiers?: string;
}
