/** How much room a report has, whatever the screen. */
export const ReportSize = {
  XSMALL: 'XSMALL',
  SMALL: 'SMALL',
  MEDIUM: 'MEDIUM',
  LARGE: 'LARGE',
} as const;
export type ReportSize = keyof typeof ReportSize;

/** In px: a size begins above that of the one before it. */
export const REPORT_SIZE_BREAKPOINTS: Record<ReportSize, number> = {
  XSMALL: 320,
  SMALL: 479,
  MEDIUM: 639,
  LARGE: 1023,
};

export const REPORT_SIZE_CLASSES: Record<ReportSize, string> = {
  XSMALL: 'm-size-xs',
  SMALL: 'm-size-s',
  MEDIUM: 'm-size-m',
  LARGE: 'm-size-l',
};

export function getReportSize(width: number): ReportSize {
  if (width > REPORT_SIZE_BREAKPOINTS.LARGE) return ReportSize.LARGE;
  if (width > REPORT_SIZE_BREAKPOINTS.MEDIUM) return ReportSize.MEDIUM;
  return width > REPORT_SIZE_BREAKPOINTS.SMALL ? ReportSize.SMALL : ReportSize.XSMALL;
}

/** A phone, or a narrow place. */
export const isSmallReportSize = (size?: ReportSize) =>
  size === ReportSize.XSMALL || size === ReportSize.SMALL;

export const isXSmallReportSize = (size?: ReportSize) => size === ReportSize.XSMALL;
