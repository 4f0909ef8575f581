/*
 * Shows a popup that edits the number formats of a table's metrics and writes the result straight
 * to the table. The data model and the measures feed useMetricFormat, and its model is shared by
 * the form and the buttons. Applying passes the selected metric's format to setFormat, while
 * closing goes through askToClose.
 */
import { localize } from '@tovu/i18n';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { POPUP_WIDTH, PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import type { TableApi } from '../../contract/TableApi';
import { MetricFormatService } from '../../formats/MetricFormatService';
import { FormatMetricsView } from './FormatMetricsView';
import { useMetricFormat } from './useMetricFormat';
import './texts';

export interface FormatMetricsProps {
  tableApi: TableApi;
  /** The name of the metric whose format is shown first. */
  measureUniqueName?: string;
}

/** The number formats of the metrics in the pivot explorer's table. */
export function FormatMetricsPopup({
  tableApi,
  measureUniqueName,
  ...popupProps
}: FormatMetricsProps & EditedPopupProps) {
  // The spread data model supplies the current formats and the field descriptions in metaFields.
  const model = useMetricFormat({
    ...tableApi.getDataModel(),
    metrics: tableApi.getMeasures(),
    initialValue: measureUniqueName,
  });
  const { metric, format, isChanged } = model;
  const popup = useEditedPopup(popupProps, isChanged);
  const apply = () =>
    popup.apply(() => {
      // With nothing changed, Apply leaves the table alone, so the metric doesn't gain a format
      // entry merely because the popup was opened and confirmed.
      if (metric && isChanged) tableApi.setFormat(format, metric.uniqueName);
    });
  return (
    <PopupWrapper width={POPUP_WIDTH.SMALL} onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.formatMetrics')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <FormatMetricsView model={model} />
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons
          popup={popup}
          isApplyDisabled={!metric || !MetricFormatService.isValidFormat(format)}
          onApply={apply}
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}
