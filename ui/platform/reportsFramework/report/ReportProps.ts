import type { ReactNode } from 'react';
import type { ReportApiProps } from '../api/ReportApiProps';
import type { ReportResizeObserver } from '../api/ReportResizeObserver';
import type { ExternalConverterDefinition } from '../converters/ConvertersFactory';
import type { ReportPlace } from './parts/reportParts';

/** What the layers around a report give it. */
export interface ReportProps extends ReportApiProps, ReportPlace {
  isShowReportTitle?: boolean;
  /** The host's own, below the head. */
  aboveRows?: ReactNode;
  /** How the host renders cells. */
  externalDataCellConverters?: readonly ExternalConverterDefinition[];
  resizeObserver?: ReportResizeObserver;
}
