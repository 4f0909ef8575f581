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
  /** Content that the page around the report adds to the header, right above the rows. */
  aboveRows?: ReactNode;
  /** The names of parameters whose fields are in `aboveRows`, so that the header doesn't repeat them. */
  parametersAboveRows?: readonly string[];
}
