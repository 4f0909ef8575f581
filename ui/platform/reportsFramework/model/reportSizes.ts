/** The size of a report on the page, whatever the size of the screen. */
export const ReportSize = {
  XSMALL: 'XSMALL',
  SMALL: 'SMALL',
  MEDIUM: 'MEDIUM',
  LARGE: 'LARGE',
} as const;
export type ReportSize = keyof typeof ReportSize;

/** Widths in px above which a report has each size. Below the least one, it is `XSMALL`, too. */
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

/** Whether the report is as narrow as on a phone. */
export const isSmallReportSize = (size?: ReportSize) =>
  size === ReportSize.XSMALL || size === ReportSize.SMALL;

export const isXSmallReportSize = (size?: ReportSize) => size === ReportSize.XSMALL;
