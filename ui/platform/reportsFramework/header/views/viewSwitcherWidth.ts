import { ReportSize } from '../../model/reportSizes';

/** How wide the switcher between a report's views may grow, and the class for each width. */
export const VIEW_SWITCHER_WIDTH_MODIFIERS = {
  UNLIMITED: 'm-width-unlimited',
  MEDIUM_LIMITED: 'm-width-medium',
  LARGE_LIMITED: 'm-width-large',
} as const;
export type ViewSwitcherWidth = keyof typeof VIEW_SWITCHER_WIDTH_MODIFIERS;

/** The width is limited if filter pills share the row with the switcher between a report's views. */
export function getViewSwitcherWidth(
  size: ReportSize | undefined,
  hasPills: boolean,
): ViewSwitcherWidth | undefined {
  if (hasPills && size === ReportSize.LARGE) return 'LARGE_LIMITED';
  if (hasPills && size === ReportSize.MEDIUM) return 'MEDIUM_LIMITED';
  return hasPills && !size ? undefined : 'UNLIMITED';
}
