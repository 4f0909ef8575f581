/*
 * Holds one shared object that starts out empty, through which a page part can offer the opening
 * of chart management, so callers must expect `openManageCharts` to be undefined.
 */
import type { ChartsListProps } from '../../orvantis/charts/ChartsListContainer';
import type { ExplorerCharts } from './ExplorerCharts';

export interface ManageChartsProps
  extends Pick<
    ChartsListProps,
    'charts' | 'tableApi' | 'metaFields' | 'formats' | 'onUpdatePivotChart'
  > {
  reportKey: string;
  settingsId: number;
  maxChartsPerReport: number;
  onGetPivotChartSettings: ExplorerCharts['reload'];
}

/** What stands on the page once it is there. */
export const explorerParts: {
  openManageCharts?: (props: ManageChartsProps) => unknown;
} = {};
