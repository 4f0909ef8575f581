import type {
  BasicReportContext,
  BasicRowSelection,
} from '../../components/lookupsReportBased/common/reportContract';
import type { ReportExecutionSettings } from '../../services/reports/reportViewRecords';
import type { InitialFilters } from '../model/filters/initialColumnFilters';
import type { InlineMessageType } from '../model/reportRecords';

type Texts = string | readonly string[];

/** What a report offers its host, the actions of its rows and its cells. Each member reads the newest state. */
export interface ReportContext extends BasicReportContext {
  /** Runs the view as it is. Fulfils when the new rows are in sight, or the reason why there are none. */
  refreshReport(): Promise<void>;
  getRowSelection(): BasicRowSelection;
  clearSelection(): void;
  showInfo(texts: Texts): void;
  showWarning(texts: Texts): void;
  showError(texts: Texts): void;
  showSuccess(texts: Texts): void;
  clearInlineMessages(): void;
  clearMessagesByType?(type: InlineMessageType): void;
  /** What is chosen in each parameter of the report, by its name. */
  getSelectorParams(): Record<string, Record<string, unknown>>;
  /** What each parameter offers, by its name. */
  getSelectorOptions(): Record<string, Record<string, unknown> | undefined>;
  /** Loads the screen anew on which the report stands, with its buttons. */
  refreshScreenMetaData?(): Promise<void>;
  getUniqueReportInstanceId(): string;
  /** The view as an export sends it. */
  getSettingsForExportPayload(): ReportExecutionSettings;
  /** Filters as a host gives them when it opens a report. Runs the view. */
  applyInitialFilters(
    filters: Pick<
      InitialFilters,
      'initialReportColumnFilters' | 'initialReportGlobalFilters' | 'initialReportFiltersMode'
    >,
  ): void;
  /** Whether the report has the column, in sight or not. */
  getIsFieldAvailable(name: string): Promise<boolean>;
}
