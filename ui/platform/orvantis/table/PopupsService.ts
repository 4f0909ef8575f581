import type { PivotSliceMeasure } from '../contract/tableRecords';
import { openConditionalFormatting } from '../popups/conditions/openConditionalFormatting';
import { openCalculatedMetric } from '../popups/fields/openCalculatedMetric';
import { openFieldsList } from '../popups/fields/openFieldsList';
import { openFormatMetrics } from '../popups/formats/openFormatMetrics';
import { openLayoutOptions } from '../popups/layout/openLayoutOptions';
import { isEmptySlice } from '../rules/sliceFields';
import type { ExplorerTable } from './ExplorerTable';

interface FieldsListOptions {
  /** Opens guided analysis, which creates a view from the user's answers. If missing, it isn't offered. */
  onOpenGuidedAnalysis?: () => void;
  onSetIsContentDirty: (isDirty: boolean) => void;
  onSetIsPivotTableEmpty: (isEmpty: boolean) => void;
}

/** Opens the popups in which the user changes the pivot explorer's table. */
export class PopupsService {
  constructor(private readonly table: ExplorerTable) {}

  openFieldsListPopup({
    onOpenGuidedAnalysis,
    onSetIsContentDirty,
    onSetIsPivotTableEmpty,
  }: FieldsListOptions) {
    return openFieldsList({
      tableApi: this.table,
      onOpenGuidedAnalysis,
      onApply: (_metrics, isChanged) => {
        if (isChanged) onSetIsContentDirty(true);
      },
      onClose: () => onSetIsPivotTableEmpty(isEmptySlice(this.table.getReport().slice)),
    });
  }

  /** Edits the given metric, or creates a new one. */
  openCalculatedMetricsPopup({ measure }: { measure?: PivotSliceMeasure } = {}) {
    return openCalculatedMetric({ tableApi: this.table, uniqueName: measure?.uniqueName });
  }

  /** Opens the number formats of the table's metrics, with that of the given metric first. */
  openFormatMetricsPopup({ measureUniqueName }: { measureUniqueName?: string } = {}) {
    return openFormatMetrics({ tableApi: this.table, measureUniqueName });
  }

  openConditionalFormattingPopup() {
    return openConditionalFormatting({ tableApi: this.table });
  }

  openLayoutOptionsPopup() {
    return openLayoutOptions(this.table);
  }
}
