import type { ChartsViewMode } from '../../charts/cards/ChartsViewMode';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportResizeObserver';
import type { ExternalConverterDefinition } from '../converters/ConvertersFactory';
import type { ReportHeaderLook } from '../header/ReportHeaderLook';
import type { ReportPlace } from './parts/reportParts';

/** Options for the display of a report that depend on where it stands. They don't affect its state. */
export interface ReportLook extends ReportPlace, ReportHeaderLook {
  /** How the page around the report renders cells of certain types. */
  externalDataCellConverters?: readonly ExternalConverterDefinition[];
  /** What the report says without rows, unless the user has searched for a text. */
  noRowsTitle?: string;

  chartsViewMode?: ChartsViewMode;
  onChartsViewModeChange?: (mode: ChartsViewMode) => void;
  setIsChartFullScreen?: (isFullScreen: boolean) => void;
}

/** The props of a report. Its parts read the report's state with `useReport`. */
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
