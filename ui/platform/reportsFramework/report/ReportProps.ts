import type { ChartsViewMode } from '../../charts/cards/ChartsViewMode';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportResizeObserver';
import type { ExternalConverterDefinition } from '../converters/ConvertersFactory';
import type { ReportHeaderLook } from '../header/ReportHeaderLook';
import type { ReportPlace } from './parts/reportParts';

/** How the place of a report wants it shown. Its owner needs none of it. */
export interface ReportLook extends ReportPlace, ReportHeaderLook {
  /** How the host renders cells. */
  externalDataCellConverters?: readonly ExternalConverterDefinition[];

  // The charts
  chartsViewMode?: ChartsViewMode;
  onChartsViewModeChange?: (mode: ChartsViewMode) => void;
  setIsChartFullScreen?: (isFullScreen: boolean) => void;
}

/** What a report is shown with. What it holds, its parts ask for. */
export interface ReportProps
  extends ReportLook,
    Pick<
      ReportApiInputProps,
      | 'isBlendedUxAware'
      | 'isDisplayChart'
      | 'isDisplaySavedViewsSwitcher'
      | 'isDisplayViewSubViewSwitcher'
      | 'isEmbeddedReport'
      | 'isRenderMobileVersion'
      | 'isSingleChartMode'
      | 'onChangeSingleChartModeSettings'
      | 'reportTitle'
      | 'rowSelectionSettings'
      | 'singleChartModeSettings'
    > {
  resizeObserver?: ReportResizeObserver;
}
