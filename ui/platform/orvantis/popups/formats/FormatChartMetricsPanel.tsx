/*
 * Shows a side panel that edits the number format of one chart metric at a time and hands the
 * result to the caller as a changed slice. The chart's metrics, completed with their names, feed
 * useMetricFormat, whose model drives the form. On saving, formatMetric writes the edited format
 * into a copy of the saved slice, and popup.apply runs onSave, so a rejection ends up among the
 * reasons shown above the form.
 */
import { localize } from '@tovu/i18n';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { SidePanel } from '../../../components/popups/SidePanel';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import type { PivotChartRecord } from '../../contract/chartRecords';
import type { TableFieldDescription } from '../../contract/TableApi';
import type { MetricFormat } from '../../contract/tableRecords';
import { MetricFormatService } from '../../formats/MetricFormatService';
import type { ChartModel } from '../../rules/chartModel';
import { findByUniqueName } from '../../rules/exploreUtils';
import { FormatMetricsView } from './FormatMetricsView';
import { useMetricFormat } from './useMetricFormat';
import './texts';

export interface FormatChartMetricsProps {
  /** All fields and metrics of the table, including calculated metrics. */
  allMeasures: readonly TableFieldDescription[];
  /**
   * Only these three parts of the chart model are needed, so a plain object with them will do.
   */
  chartModel: Pick<ChartModel, 'chartMetrics' | 'metaFields' | 'savedChartSettings'>;
  /** Saves the chart's changed number formats. If the promise rejects, the panel shows the reason. */
  onSave: (changes: Pick<PivotChartRecord, 'slice'>) => Promise<unknown>;
}

export function FormatChartMetricsPanel({
  allMeasures,
  chartModel: { chartMetrics, metaFields, savedChartSettings },
  onSave,
  ...popupProps
}: FormatChartMetricsProps & EditedPopupProps) {
  const model = useMetricFormat({
    formats: chartMetrics.map(({ metricFormat }) => metricFormat),
    metaFields,
    metrics: chartMetrics.flatMap((metric) => {
      // A chart metric carries no display name, so it is looked up among all measures. A metric
      // that isn't found there is left out of the list and can't be formatted.
      const field = findByUniqueName(allMeasures, metric.uniqueName);
      return field ? [{ ...metric, name: field.name }] : [];
    }),
  });
  const { metric, format, isChanged } = model;
  const popup = useEditedPopup(popupProps, isChanged);
  // The format goes out through onSave alone; the chart model passed in isn't modified. A chart
  // without saved settings starts from an empty slice, and its measures then stay undefined.
  const save = () =>
    popup.apply(() =>
      onSave({ slice: formatMetric(savedChartSettings?.slice ?? {}, metric?.uniqueName, format) }),
    );
  return (
    <SidePanel isDynamicFooterSupported={false}>
      <SidePanel.Header title={localize('reports.formatMetrics')} onClose={popup.askToClose} />
      <SidePanel.Body>
        <EditedPopupReasons popup={popup} />
        <div inert={popup.isApplying}>
          <FormatMetricsView model={model} isChart />
        </div>
      </SidePanel.Body>
      <SidePanel.Footer>
        <EditedPopupButtons
          popup={popup}
          applyLabel={localize('actions.save')}
          isApplyDisabled={!metric || !MetricFormatService.isValidFormat(format)}
          onApply={save}
        />
      </SidePanel.Footer>
    </SidePanel>
  );
}

/**
 * Returns a new slice in which each measure with this unique name gets the format. If Cost is
 * shown both as a sum and as a count, both entries change, because a field has a single format.
 */
function formatMetric(
  slice: PivotChartRecord['slice'],
  uniqueName: string | undefined,
  format: MetricFormat,
) {
  // The settings are reduced before they are stored and replace the measure's earlier
  // formatSettings as a whole, so nothing of the old format is merged in.
  const formatSettings = MetricFormatService.excludeDefaultSettings(format);
  return {
    ...slice,
    measures: slice.measures?.map((measure) =>
      measure.uniqueName === uniqueName ? { ...measure, formatSettings } : measure,
    ),
  };
}
