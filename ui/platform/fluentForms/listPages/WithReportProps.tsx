import type { ComponentType } from 'react';
import type { ReportProps } from './ListPageButton';

/** Fixes the props of a component, which gets what a report hands to it as `reportProps`. */
export function WithReportProps<Fixed extends object>(
  Component: ComponentType<Fixed & { reportProps: ReportProps }>,
  fixed: Fixed,
) {
  const Action = (reportProps: ReportProps) => <Component reportProps={reportProps} {...fixed} />;
  Action.displayName = 'WithReportProps';
  return Action;
}
