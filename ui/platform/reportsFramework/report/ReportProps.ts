import type { ReactNode } from 'react';
import type { ReportApiProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportDataTableProps';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import type { ShowFiltersPanel } from '../filters/pills/ShowFiltersPanel';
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
