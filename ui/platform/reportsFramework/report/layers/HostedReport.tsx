/*
 * Prepares a report that is embedded in a page: loads what the page needs first, then hands
 * finished props to the `children` function that draws the report. `loadHostData` fetches the
 * screen's metadata and the page's own data, `resolveProps` calculates props from both, and
 * `HostedReport` keeps the result in its state. Until the first result there is a spinner or a
 * failure with a retry. Once a report is open, the same `refresh` can run again behind it, and a
 * failure then appears inside the report without closing it.
 */
import { localize } from '@tovu/i18n';
import { Fragment, type ReactNode, useEffect, useRef, useState } from 'react';
import { Spinner } from '../../../components/display/Spinner';
import { progressModals } from '../../../components/modals/progressModals';
import { newestOnly } from '../../../core/async/newestOnly';
import { explainFailure } from '../../../core/http/explainFailure';
import type { Query } from '../../../core/http/requestTypes';
import { mergeRefs, useEvent } from '../../../core/react/hooks/commonHooks';
import { EXPLAINED_IN_PLACE } from '../../../services/DataService';
import type { ReportParameters } from '../../../services/reports/reportParamsCodec';
import type { ScreenMetadata } from '../../../services/screenMetadata/ScreenMetadata';
import { ScreenMetadataService } from '../../../services/screenMetadata/ScreenMetadataService';
import type { ReportApiInputProps } from '../../api/ReportApiProps';
import type { ReportContext } from '../../api/ReportContext';
import type { ExternalConverterDefinition } from '../../converters/ConvertersFactory';
import { ReportKey } from '../../model/ReportKey';
import { ReportFailure } from '../../owner/ReportFailure';
import type { ReportPlace } from '../parts/reportParts';
import type { ReportLook } from '../ReportProps';
import { buildPageHeaderButtons, type PageHeaderButton } from './pageHeaderButtons';
import '../../widgets/texts';
import '../../owner/texts';

/** The data from which a page can calculate the props of its report. */
interface HostData {
  /**
   * Undefined when the page names no `screenId`.
   */
  screenData?: ScreenMetadata;
  externalContextData?: unknown;
}
/**
 * A page gives either the finished value or a function that calculates it from the loaded data.
 */
type Resolvable<Value> = Value | ((data: HostData) => Value);

interface ResolvedProps
  extends Pick<
    ReportApiInputProps,
    | 'initialReportGlobalFilters'
    | 'initialReportColumnFilters'
    | 'initialReportFiltersMode'
    | 'reportDescription'
    | 'exportReportSettings'
    | 'reportTitle'
    | 'onBeforeExecuteReport'
  > {
  reportParameters?: ReportParameters;
  /** Functions with which the page around the report renders cells, by type of cell. */
  externalDataCellConverters?: Readonly<
    Record<string, ExternalConverterDefinition['registerCallback']>
  >;
}

/** Props that the report gets unchanged from the page around it. */
const PASSED = [
  'additionalFields',
  'boundComponents',
  'dirtyCheckPluginRef',
  'externalStateService',
  'externalStateSuffix',
  'isContentScrollingEnabled',
  'isEmbeddedReportDirtyCheckEnabled',
  'isHeaderHidden',
  'isIgnoreInlineFilterPersistedState',
  'isIgnoreSavedStateRestore',
  'isNavigationApiEnabled',
  'isPageHeaderVisible',
  'isRenderMobileVersion',
  'isReportDescriptionFixed',
  'isSingleChartMode',
  'isSkipInitialFiltersUponDirtyCheck',
  'noRowsTitle',
  'onChangeSelectedRows',
  'onChangeSingleChartModeSettings',
  'onExposeBoundComponents',
  'onReportChange',
  'outerLayoutType',
  'reportContextRef',
  'rowSelectionSettings',
  'selectedRows',
  'singleChartModeSettings',
] as const;

interface HostProps extends ReportApiInputProps, ReportPlace, Pick<ReportLook, 'noRowsTitle'> {
  isEmbeddedReportDirtyCheckEnabled?: boolean;
  isNavigationApiEnabled?: boolean;
  isPageHeaderVisible?: boolean;
}
type PassedProps = Partial<Pick<HostProps, (typeof PASSED)[number]>>;

/**
 * Copies only the names that are present in the props. An absent prop stays absent, while one that
 * is explicitly undefined is passed on as undefined.
 */
const pickPassed = (props: PassedProps): PassedProps =>
  Object.fromEntries(PASSED.flatMap((name) => (name in props ? [[name, props[name]]] : [])));

export type EmbeddedReportProps = PassedProps & {
  [Name in keyof ResolvedProps]: Resolvable<ResolvedProps[Name]>;
} & {
  reportURI: string;
  reportSubId?: string | (() => string | undefined);
  settingsId?: number | string;
  buttons?: readonly PageHeaderButton[];
  /** The screen whose metadata determine which buttons are visible. */
  screenId?: string;
  screenIdParams?: Query | (() => Query);
  externalContextProvider?: () => unknown;
  onCleanupExternalContext?: (data: unknown) => void;
};

/**
 * Any function counts as a calculation and is called with the data. So `onBeforeExecuteReport` has
 * to be a function that returns the actual handler.
 */
const resolve = <Value,>(value: Resolvable<Value>, data: HostData) =>
  typeof value === 'function' ? (value as (data: HostData) => Value)(data) : value;

async function loadHostData(props: EmbeddedReportProps): Promise<HostData> {
  const { screenId, screenIdParams, externalContextProvider } = props;
  // Wrong input is logged and then skipped by the check below, so the report still opens, without
  // external data.
  if (externalContextProvider && typeof externalContextProvider !== 'function') {
    console.error('externalContextProvider must be a function');
  }
  // Calculated again for each load, so a refresh asks with the parameters of that moment.
  const query = typeof screenIdParams === 'function' ? screenIdParams() : screenIdParams;
  // Both loads run side by side, and the failure of either one fails the whole. The provider may
  // return its data directly or as a promise.
  const [screenData, externalContextData] = await Promise.all([
    screenId ? ScreenMetadataService.load(screenId, query, EXPLAINED_IN_PLACE) : undefined,
    typeof externalContextProvider === 'function' ? externalContextProvider() : undefined,
  ]);
  return { screenData, externalContextData };
}

/** Loads data for the report before it opens, and calculates the props that depend on that data. */
async function resolveProps(props: EmbeddedReportProps) {
  const data = await loadHostData(props);
  const converters = resolve(props.externalDataCellConverters, data) ?? {};
  // Turns the record into a list: `{ 'edit-punch': build }` becomes `[{ type: 'edit-punch',
  // registerCallback: build }]`. An empty list is left out of the result altogether.
  const definitions = Object.entries(converters).map(([type, registerCallback]) => ({
    type,
    registerCallback,
  }));
  // `given` goes to the report. `data` is kept beside it, because the parameters and the cleanup
  // need it later.
  return {
    data,
    given: {
      initialReportGlobalFilters: resolve(props.initialReportGlobalFilters, data),
      initialReportColumnFilters: resolve(props.initialReportColumnFilters, data),
      initialReportFiltersMode: resolve(props.initialReportFiltersMode, data),
      reportDescription: resolve(props.reportDescription, data),
      exportReportSettings: resolve(props.exportReportSettings, data),
      ReportTitle: resolve(props.reportTitle, data),
      onBeforeExecuteReport:
        props.onBeforeExecuteReport && resolve(props.onBeforeExecuteReport, data),
      externalContextData: data.externalContextData,
      pageHeaderButtons: buildPageHeaderButtons({ ...props, ...data }),
      ...(definitions.length > 0 && { externalDataCellConverters: definitions }),
    },
  };
}
type Resolved = Awaited<ReturnType<typeof resolveProps>>;

const explain = (error: unknown) =>
  explainFailure(error, localize('core.difficultyRetrievingData'));

/**
 * Buttons with the ids b and a give "a,b", whatever their order. The sorting works on the array
 * made by `map`, so the caller's buttons keep their order. Without buttons the result is
 * undefined.
 */
const listIds = (buttons?: readonly PageHeaderButton[]) =>
  buttons
    ?.map(({ id }) => id)
    .sort()
    .join();

/** The props of a report, once those that depend on loaded data have been calculated. */
export type HostedReportProps = PassedProps &
  Resolved['given'] &
  Pick<ReportApiInputProps, 'parameters' | 'refreshScreenMetaData' | 'onCleanupExternalContext'> & {
    reportURI: string;
    subId?: string;
    settingsId?: number;
  };

interface HostedChildren {
  children: (report: HostedReportProps) => ReactNode;
}

/** Calculates the props that depend on loaded data, and passes all props to the report. */
export function HostedReport({ children, ...props }: EmbeddedReportProps & HostedChildren) {
  const { reportURI, settingsId, reportSubId, buttons, reportParameters } = props;
  const [resolved, setResolved] = useState<Resolved>();
  const [error, setError] = useState<unknown>();
  // React calls `newestOnly` once, so all loads of this component share one instance and can
  // supersede each other.
  const [newest] = useState(newestOnly);
  // Filled only while a report is mounted, which is how `refresh` knows whether one is open.
  const context = useRef<ReportContext>(null);
  // Fills both the caller's ref and the one above. It is built once, so the report gets the same
  // ref on each drawing.
  const [reportContextRef] = useState(() => mergeRefs(props.reportContextRef, context));
  // The report gets this function as `refreshScreenMetaData` and shows progress by default. The
  // first load and the retry pass false, since a spinner or the failure is on the screen then.
  const refresh = useEvent(async (isProgressShown = true) => {
    const close = isProgressShown
      ? progressModals.showProgress(
          null,
          localize('core.processing'),
          'REFRESH_METADATA_PROGRESS_ID',
        )
      : undefined;
    try {
      // Without a result here, the state stays as it is. Both setters depend on it, so an
      // overtaken load can neither replace newer props nor clear an error.
      const latest = await newest(resolveProps(props));
      if (latest) setResolved(latest.answer);
      if (latest) setError(undefined);
    } catch (reason) {
      console.error('What the report needs of its page could not be loaded.', reason);
      // If the report is open already, it stays open, with all of the user's changes.
      if (context.current) context.current.showError(explain(reason));
      else setError(reason);
    } finally {
      // Runs after success and failure alike, so the progress dialog never outlives its load.
      close?.();
    }
  });
  // A string compares by its content, so a new array with the same buttons on each drawing doesn't
  // start another load.
  const ids = listIds(buttons);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other buttons need other metadata.
  useEffect(() => {
    void refresh(false);
    return newest.cancel;
  }, [ids, refresh, newest]);
  // Reads the data of the latest successful load when it is called. If the provider gave nothing,
  // the page's callback isn't called.
  const cleanup = useEvent(() => {
    const data = resolved?.data.externalContextData;
    if (data) props.onCleanupExternalContext?.(data);
  });

  // Set only if a load failed while no report was open. It stays visible during a retry and goes
  // away when that succeeds.
  if (error !== undefined) {
    return <ReportFailure reasons={explain(error)} onTryAgain={() => refresh(false)} />;
  }
  if (!resolved) return <Spinner />;
  const subId = typeof reportSubId === 'function' ? reportSubId() : reportSubId;
  // Later entries win: calculated props replace those passed unchanged, and the merged ref
  // replaces the caller's own. A `settingsId` of '12' becomes 12, and an undefined one is left
  // out.
  const given = {
    ...pickPassed(props),
    ...resolved.given,
    reportURI,
    subId,
    reportContextRef,
    ...(settingsId !== undefined && { settingsId: Number(settingsId) }),
    // Parameters may change at any time. The next request uses the latest ones.
    parameters: resolve(reportParameters, resolved.data),
    refreshScreenMetaData: refresh,
    onCleanupExternalContext: cleanup,
  };
  // Another report or sub-report gets another key, so React mounts it afresh instead of reusing
  // the old one's state. New parameters alone keep the open report.
  const key = new ReportKey({ reportURI, subId }).toString();
  return <Fragment key={key}>{children(given)}</Fragment>;
}
