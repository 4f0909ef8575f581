import type { ReportSelector } from '../../../services/reports/reportViewRecords';

export const ADDITIONAL_SETTINGS_APPEARANCE = {
  IconButton: 'icon-button',
  MenuButton: 'menu-button',
} as const;

export interface AdditionalSettingsButtonProps {
  appearance: (typeof ADDITIONAL_SETTINGS_APPEARANCE)[keyof typeof ADDITIONAL_SETTINGS_APPEARANCE];
  selectors: readonly ReportSelector[];
  /** Called with all selectors of the report, the changed one last. */
  onApply: (selectors: ReportSelector[]) => unknown;
  disabled?: boolean;
  modifiers?: string;
}
