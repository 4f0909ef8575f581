import type {
  BasicReportContext,
  BasicRowSelection,
} from '../../components/lookupsReportBased/common/reportContract';
import type { ReportExecutionSettings } from '../../services/reports/reportViewRecords';
import type { InitialFilters } from '../model/filters/initialColumnFilters';
import type { InlineMessageType } from '../model/reportRecords';

type Texts = string | readonly string[];

/** A report's interface for the page around it, row actions and cells. Always uses the latest state. */
export interface ReportContext extends BasicReportContext {
  /** Runs the current view, unless it waits for its run button. Resolves when its rows or an error show. */
  refreshReport(): Promise<void>;
  getRowSelection(): BasicRowSelection;
  clearSelection(): void;
  showInfo(texts: Texts): void;
  showWarning(texts: Texts): void;
  showError(texts: Texts): void;
  showSuccess(texts: Texts): void;
  clearInlineMessages(): void;
  clearMessagesByType?(type: InlineMessageType): void;
  /** The values of each selector above the report, such as its period, by the selector's name. */
  getSelectorParams(): Record<string, Record<string, unknown>>;
  /** The options of each selector above the report, by the selector's name. */
  getSelectorOptions(): Record<string, Record<string, unknown> | undefined>;
  /** Loads the definition of the screen around the report again, with the screen's buttons. */
  refreshScreenMetaData?(): Promise<void>;
  getUniqueReportInstanceId(): string;
  /** The settings that are sent to export the view, including unsaved changes. */
  getSettingsForExportPayload(): ReportExecutionSettings;
  /** Applies filters in the format of the page's initial filters for the report, and runs the view. */
  applyInitialFilters(
    filters: Pick<
      InitialFilters,
      'initialReportColumnFilters' | 'initialReportGlobalFilters' | 'initialReportFiltersMode'
    >,
  ): void;
  /** Whether the report has the column, even if the column isn't visible. */
  getIsFieldAvailable(name: string): Promise<boolean>;
}
