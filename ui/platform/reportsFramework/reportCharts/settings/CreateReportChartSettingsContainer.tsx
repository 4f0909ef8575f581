import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { SidePanel } from '../../../components/popups/SidePanel';
import type { EditedPopupProps } from '../../../components/popups/useEditedPopup';
import { explainFailure } from '../../../core/http/explainFailure';
import { useAsync } from '../../../core/react/hooks/useAsync';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { ReportColumnFilter } from '../../model/reportRecords';
import { ReportChartSettingsService } from '../data/ReportChartSettingsService';
import type { ChartSettingDto, ReportChartSetting } from '../model/chartRecords';
import type { ReportOfCharts } from '../useReportOfCharts';
import { CreateReportChartSettings } from './CreateReportChartSettings';
import { getFormMode, getFormTitle } from './formModes';
import './texts';

export interface ChartFormProps
  extends Partial<
    Pick<
      ReportOfCharts,
      | 'selectors'
      | 'filters'
      | 'columns'
      | 'chartTypes'
      | 'onApplyGlobalFilters'
      | 'onColumnFilterChange'
    >
  > {
  reportId: string;
  settingsId?: number | string;
  fields?: readonly string[];
  /** A copy of the report's selectors, since the form writes the selected employees into them. */
  chartSelectors?: ReportSelector[];
  /** The chart to change, or to copy when the service defines it. */
  chartSetting?: ReportChartSetting;
  /** Filters that replace the chart's own. */
  chartFilters?: ReportColumnFilter[];
  /** Whether the page stores the chart itself. The form then only passes the chart to `onUpdate`. */
  isExternalChangeHandling?: boolean;
  isCreatedChartVisible?: boolean;
  /** Has to run the task, which changes the view. Handles the error if the view has been deleted. */
  onWrite?: (task: () => Promise<unknown>) => Promise<unknown>;
  /** Called with the stored chart. If the callback fails, saving the form again calls it once more. */
  onCreate?: (chart: ReportChartSetting) => Promise<unknown>;
  /** Called with the changed chart. A chart without an id is new, and the callback has to store it. */
  onUpdate?(charts: (ChartSettingDto & Partial<ReportChartSetting>)[]): Promise<unknown>;
  onClone?: (copy: ReportChartSetting, sourceId: ReportChartSetting['id']) => Promise<unknown>;
  onCancel: () => void;
}

/** The side panel in which the user creates or changes a chart. Loads the columns for charts first. */
export function CreateReportChartSettingsContainer(
  props: ChartFormProps & Pick<EditedPopupProps, 'ref'>,
) {
  const { reportId, settingsId, columns, chartSetting, fields = [], onCancel } = props;
  const [load] = useState(() => () => {
    const own = chartSetting?.categories.map(({ id }) => id) ?? [];
    return ReportChartSettingsService.getChartFields({
      reportId,
      settingsId,
      columns,
      fields: [...new Set([...own, ...fields])],
    });
  });
  const loading = useAsync(load);
  if (loading.data) return <CreateReportChartSettings {...props} chartFields={loading.data} />;
  return (
    <SidePanel>
      <SidePanel.Header title={getFormTitle(getFormMode(props))} onClose={onCancel} />
      <SidePanel.Body>
        <LoadingInPopup
          title={localize('reports.chartFormFailed')}
          reasons={loading.isLoading ? undefined : explainFailure(loading.error)}
          onTryAgain={() => loading.refresh().catch(() => {})}
        />
      </SidePanel.Body>
      <SidePanel.Footer>
        <StyledButton label={localize('actions.cancel')} onClick={onCancel} />
      </SidePanel.Footer>
    </SidePanel>
  );
}
