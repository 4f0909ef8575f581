import type { ReactNode } from 'react';
import type { ReportApiProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportResizeObserver';
import type { ShowFiltersPanel } from '../api/ShowFiltersPanel';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import type { FiltersAppliedChecker } from '../model/filters/FiltersAppliedChecker';
import type { ReportPlace } from './parts/reportParts';

/** What the layers around a report give it. */
export interface ReportProps extends ReportApiProps, ReportPlace {
  isShowReportTitle?: boolean;
  /** The host's own, below the head. */
  aboveRows?: ReactNode;
  isCompactView: boolean;
  selectedChartId?: string;
  convertersFactoryInstance: ConvertersFactory;
  resizeObserver?: ReportResizeObserver;
  onShowFiltersPanel: ShowFiltersPanel;
  filtersAppliedChecker: FiltersAppliedChecker;
}
