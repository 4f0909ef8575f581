import { ReportSize } from '../../model/reportSizes';

/** How wide the switcher of views may grow. */
export const VIEW_SWITCHER_WIDTH = {
  UNLIMITED: 'UNLIMITED',
  MEDIUM_LIMITED: 'MEDIUM_LIMITED',
  LARGE_LIMITED: 'LARGE_LIMITED',
  MEDIUM_LIMITED_NO_PAGINATION: 'MEDIUM_LIMITED_NO_PAGINATION',
  LARGE_LIMITED_NO_PAGINATION: 'LARGE_LIMITED_NO_PAGINATION',
} as const;
export type ViewSwitcherWidth = keyof typeof VIEW_SWITCHER_WIDTH;

export const VIEW_SWITCHER_WIDTH_MODIFIERS: Record<ViewSwitcherWidth, string> = {
  UNLIMITED: 'm-width-unlimited',
  MEDIUM_LIMITED: 'm-width-small',
  LARGE_LIMITED: 'm-width-medium',
  MEDIUM_LIMITED_NO_PAGINATION: 'm-width-medium',
  LARGE_LIMITED_NO_PAGINATION: 'm-width-large',
};

interface Neighbours {
  isWithoutPagination: boolean;
  hasNoPills: boolean;
}

export function getViewSwitcherWidth(
  size: ReportSize | undefined,
  { isWithoutPagination, hasNoPills }: Neighbours,
): ViewSwitcherWidth | undefined {
  const { XSMALL, SMALL, MEDIUM } = ReportSize;
  if (hasNoPills || size === XSMALL || size === SMALL) return 'UNLIMITED';
  if (!size) return undefined;
  if (size === MEDIUM) {
    return isWithoutPagination ? 'MEDIUM_LIMITED_NO_PAGINATION' : 'MEDIUM_LIMITED';
  }
  return isWithoutPagination ? 'LARGE_LIMITED_NO_PAGINATION' : 'LARGE_LIMITED';
}
