import type { ReactNode } from 'react';
import type { BackFallback } from '../../core/navigators/BackButtonService';
import type { ReportNavigationView } from '../model/reportRecords';

/** Options for the header that depend on where the report stands. */
export interface ReportHeaderLook {
  isShowReportTitle?: boolean;
  isShowFullScreenButton?: boolean;
  hasCompactLayoutContentTopIndent?: boolean;
  onBack?: BackFallback | null;
  onViewChange?: (view: ReportNavigationView) => void;
  /** Content that the host shows in the header, right above the report's rows. */
  aboveRows?: ReactNode;
  /** The names of selectors in `aboveRows`, which need no pills. */
  parametersAboveRows?: readonly string[];
}
