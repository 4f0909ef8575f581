import type { FunctionComponent, Ref, RefObject } from 'react';
import type { AbortableCollection } from '../../core/http/AbortableCollection';
import type { DirtyStatePlugin } from '../../core/unsavedChanges/DirtyStatePlugin';
import type { ReportParameters } from '../../services/reports/reportParamsCodec';
import type { ReportDataMode } from '../../services/reports/reportTypes';
import type { ReportDescription } from '../model/changes/answers';
import type { DataTableScrollPosition } from '../model/changes/savedPageState';
import type { ExternalStateService } from '../model/changes/sharedPageState';
import type { InitialFilters } from '../model/filters/initialColumnFilters';
import type { ReportSettingsLoader } from '../model/ReportFacade';
import type { RowSelectionKey, RowSelectionSettings } from '../model/reportRecords';
import type { ReportContext } from './ReportContext';

/** The pieces of a report that the page around it may render itself. */
export const BoundComponentType = {
  EXTERNAL_GLOBAL_FILTERS: 'EXTERNAL_GLOBAL_FILTERS',
  CONTEXT_AWARE_ACTION: 'CONTEXT_AWARE_ACTION',
  REPORT_QUICK_ACTIONS: 'REPORT_QUICK_ACTIONS',
  REPORT_EXTERNAL_CHARTS: 'REPORT_EXTERNAL_CHARTS',
} as const;
export type BoundComponentType = keyof typeof BoundComponentType;

/** The events of which a report notifies the page around it. */
export type ReportEvent =
  /** Sent when the first row has been selected, or the last one deselected. */
  | { type: 'has-selected-rows'; hasSelectedRows: boolean }
  /** Another saved view is shown. */
  | { type: 'settings-id-changed'; settingsId: number };

/** For pages that show one chart of a report, or the rows behind it, in place of the whole report. */
export interface SingleChartModeSettings {
  viewMode?: Extract<ReportDataMode, 'DATA' | 'CHARTS'>;
  selectedChartSettingsId?: string;
  chartContainerRef?: RefObject<Element | null>;
}

/** What a page passes to its report. `settingsId`, `parameters` and `selectedRows` may change later. */
export interface ReportApiInputProps
  extends Pick<
    InitialFilters,
    'initialReportColumnFilters' | 'initialReportGlobalFilters' | 'initialReportFiltersMode'
  > {
  /** Identifies the report: the text of its `ReportKey`. */
  reportKey: string;
  settingsId: number;
  uniqueReportInstanceId: string;
  abortableContext: AbortableCollection;
  reportTitle?: string;
  /** Merged into the view's parameters. A change applies to the next request, but doesn't start one. */
  parameters?: ReportParameters;
  /** Columns that the page around the report needs, whether the view shows them or not. */
  additionalFields?: readonly string[];

  /** Opens another view. Rejects if the user stays with the current view because of unsaved changes. */
  onOpenSavedSettingsById: (view: {
    newSettingId: number;
    isCheckDirty?: boolean;
  }) => PromiseLike<unknown>;
  /** For pages that load the report's view themselves. */
  onLoadReportSettings?: ReportSettingsLoader;
  /** Awaited before each run of the report. It may return `{ parameters }`, which apply to that run only. */
  onBeforeExecuteReport?: (report: { reportContext: ReportContext }) => unknown;
  onReportChange?: (event: ReportEvent) => void;
  /** Called when the report unmounts. */
  onCleanupExternalContext?: () => void;

  initialReportMode?: ReportDataMode;
  /** What the page around the report adds to exported files. */
  exportReportSettings?: { extra_export_header_data: string; watermark?: string };
  reportDescription?: ReportDescription | null;
  isReportDescriptionFixed?: boolean;
  isIgnoreInlineFilterPersistedState?: boolean;
  /** Whether the page's initial filters don't count as changes of the view. The default is `true`. */
  isSkipInitialFiltersUponDirtyCheck?: boolean;

  isSaveStateEnabled?: boolean;
  isIgnoreSavedStateRestore?: boolean;
  externalStateService?: ExternalStateService;
  externalStateSuffix?: string;
  isEnabledDirtyChecking?: boolean;
  dirtyCheckPluginRef?: { current: DirtyStatePlugin | null };

  rowSelectionSettings?: RowSelectionSettings;
  /** The selected rows, for pages that control the selection (`isAllowExternallySelectedRows`). */
  selectedRows?: readonly RowSelectionKey[];
  /**
   * Called when the selection changes. If the page itself controls the selection, it isn't called for changes
   * that result from loading new rows.
   */
  onChangeSelectedRows?: (rows: RowSelectionKey[]) => void;

  reportContextRef?: Ref<ReportContext>;
  boundComponents?: readonly BoundComponentType[];
  onExposeBoundComponents?: (
    pieces?: Partial<Record<BoundComponentType, FunctionComponent<object> | null>>,
  ) => void;
  refreshScreenMetaData?: () => Promise<void>;

  isEmbeddedReport?: boolean;
  isRenderMobileVersion?: boolean;
  isBlendedUxAware?: boolean;
  isDisplayChart?: boolean;
  isDisplaySavedViewsSwitcher?: boolean;
  isDisplayViewSubViewSwitcher?: boolean;
  isSingleChartMode?: boolean;
  singleChartModeSettings?: SingleChartModeSettings | null;
  /** Called when the user chooses another view, view mode or chart. The change has the service's format. */
  onChangeSingleChartModeSettings?: (change: Record<string, unknown>) => void;
}

/** Stores the table's scroll position until the user returns to the page. */
export interface ScrollPositionKeeper {
  createParameters(element?: Element | null): DataTableScrollPosition | undefined;
  setParameters(positionY?: number, selector?: string): void;
  /** Restores the scroll position, once, after the rows have loaded. */
  scroll(element?: Element | null): void;
}
