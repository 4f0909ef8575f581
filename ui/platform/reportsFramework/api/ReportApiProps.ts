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

/** The pieces of a report that its host may draw itself. */
export const BoundComponentType = {
  EXTERNAL_GLOBAL_FILTERS: 'EXTERNAL_GLOBAL_FILTERS',
  CONTEXT_AWARE_ACTION: 'CONTEXT_AWARE_ACTION',
  REPORT_QUICK_ACTIONS: 'REPORT_QUICK_ACTIONS',
  REPORT_EXTERNAL_CHARTS: 'REPORT_EXTERNAL_CHARTS',
} as const;
export type BoundComponentType = keyof typeof BoundComponentType;

/** What a report tells its host. */
export type ReportEvent =
  /** Whether any row is chosen now. */
  | { type: 'has-selected-rows'; hasSelectedRows: boolean }
  /** Another saved view is shown. */
  | { type: 'settings-id-changed'; settingsId: number };

/** A host that shows one chart, or the rows behind it, in place of the whole report. */
export interface SingleChartModeSettings {
  viewMode?: Extract<ReportDataMode, 'DATA' | 'CHARTS'>;
  selectedChartSettingsId?: string;
  chartContainerRef?: RefObject<Element | null>;
}

/** What the owner of a report takes. `settingsId` and `parameters` may change; the rest is read when needed. */
export interface ReportApiInputProps
  extends Pick<
    InitialFilters,
    'initialReportColumnFilters' | 'initialReportGlobalFilters' | 'initialReportFiltersMode'
  > {
  /** The text of the `ReportKey`. */
  reportKey: string;
  settingsId: number;
  uniqueReportInstanceId: string;
  abortableContext: AbortableCollection;
  reportTitle?: string;
  /** Laid over those of the view. The next request takes the newest; they start none. */
  parameters?: ReportParameters;
  /** Columns that the host needs, whether the view shows them or not. */
  additionalFields?: readonly string[];

  /** Rejects when the user stays with the view on the screen. */
  onOpenSavedSettingsById: (view: {
    newSettingId: number;
    isCheckDirty?: boolean;
  }) => PromiseLike<unknown>;
  /** For hosts that bring the view themselves. */
  onLoadReportSettings?: ReportSettingsLoader;
  /** Awaited before each run. It may give `{ parameters }`, for that run only. */
  onBeforeExecuteReport?: (report: { reportContext: ReportContext }) => unknown;
  onReportChange?: (event: ReportEvent) => void;
  /** When the report goes. */
  onCleanupExternalContext?: () => void;

  initialReportMode?: ReportDataMode;
  /** What a host adds to exported files. */
  exportReportSettings?: { extra_export_header_data: string; watermark?: string };
  reportDescription?: ReportDescription | null;
  isReportDescriptionFixed?: boolean;
  isIgnoreInlineFilterPersistedState?: boolean;
  /** The filters with which the host opens the report don't count as changes. That's the default. */
  isSkipInitialFiltersUponDirtyCheck?: boolean;

  isSaveStateEnabled?: boolean;
  isIgnoreSavedStateRestore?: boolean;
  externalStateService?: ExternalStateService;
  externalStateSuffix?: string;
  isEnabledDirtyChecking?: boolean;
  dirtyCheckPluginRef?: { current: DirtyStatePlugin | null };

  rowSelectionSettings?: RowSelectionSettings;
  /** For hosts that hold the choice themselves (`isAllowExternallySelectedRows`). */
  selectedRows?: readonly RowSelectionKey[];
  /** Such hosts hear of what the user or `clearSelection` did, others of every change. */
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
  /** What the user wants to see instead, in the form in which the service stores it. */
  onChangeSingleChartModeSettings?: (change: Record<string, unknown>) => void;
}

/** Keeps where the table is scrolled to, for the way back. */
export interface ScrollPositionKeeper {
  createParameters(element?: Element | null): DataTableScrollPosition | undefined;
  setParameters(positionY?: number, selector?: string): void;
  /** Once, after the rows are there. */
  scroll(element?: Element | null): void;
}
