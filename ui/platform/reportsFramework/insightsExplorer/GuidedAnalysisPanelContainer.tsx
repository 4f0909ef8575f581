import type { ReportApiProps } from '../api/ReportApiProps';

export type GuidedAnalysisPanelProps = Pick<
  ReportApiProps,
  'reportKey' | 'onGetIsDirtyOrFilterChanged' | 'onCustomNavigateWithDirtyCheck'
>;

/** Makes views of a report from a few answers. */
export const GuidedAnalysisPanelContainer = (_props: GuidedAnalysisPanelProps) => null;
