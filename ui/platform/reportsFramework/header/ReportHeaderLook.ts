import type { ReactNode } from 'react';
import type { BackFallback } from '../../core/navigators/BackButtonService';
import type { ReportNavigationView } from '../model/reportRecords';

/** How the place of a report wants its head. */
export interface ReportHeaderLook {
  isShowReportTitle?: boolean;
  isShowFullScreenButton?: boolean;
  hasCompactLayoutContentTopIndent?: boolean;
  onBack?: BackFallback | null;
  onViewChange?: (view: ReportNavigationView) => void;
  /** The host's own, right above the rows. */
  aboveRows?: ReactNode;
  /** The names of the parameters that stand there, which need no pill beside it. */
  parametersAboveRows?: readonly string[];
}
