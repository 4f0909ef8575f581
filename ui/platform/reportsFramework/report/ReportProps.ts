import type { ReactNode } from 'react';
import type { ChartsViewMode } from '../../charts/cards/ChartsViewMode';
import type { BackFallback } from '../../core/navigators/BackButtonService';
import type { ReportApiProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportResizeObserver';
import type { ExternalConverterDefinition } from '../converters/ConvertersFactory';
import type { ReportNavigationView } from '../model/reportRecords';
import type { ReportPlace } from './parts/reportParts';

/** How the place of a report wants it shown. Its owner needs none of it. */
export interface ReportLook extends ReportPlace {
  /** The host's own, below the head. */
  aboveRows?: ReactNode;
  /** How the host renders cells. */
  externalDataCellConverters?: readonly ExternalConverterDefinition[];

  // The head
  isShowReportTitle?: boolean;
  isShowFullScreenButton?: boolean;
  hasCompactLayoutContentTopIndent?: boolean;
  onBack?: BackFallback | null;
  onViewChange?: (view: ReportNavigationView) => void;

  // The charts
  chartsViewMode?: ChartsViewMode;
  onChartsViewModeChange?: (mode: ChartsViewMode) => void;
  setIsChartFullScreen?: (isFullScreen: boolean) => void;
}

/** What a report has of its owner and its place. */
export interface ReportProps extends ReportApiProps, Omit<ReportLook, keyof ReportApiProps> {
  resizeObserver?: ReportResizeObserver;
}
