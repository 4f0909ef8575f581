import { useStore } from '@nanostores/react';
import {
  type ReactNode,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import { useSameWhileEqual } from '../../core/react/hooks/useSameWhileEqual';
import { withAbortableContext } from '../../core/react/withAbortableContext';
import { DirtyScopeContext } from '../../core/unsavedChanges/DirtyScopeContext';
import type { ReportApiInputProps, ReportApiProps } from '../api/ReportApiProps';
import { OwnedReportContext } from '../api/useReport';
import { getReportAction } from '../header/actions/reportActions';
import { loadViewSettingsByReportKey } from '../model/navigation/reportViewsByRoute';
import { ReportKey } from '../model/ReportKey';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
import { connectClassicFrame } from './connectClassicFrame';
import { createReportDialogs } from './createReportDialogs';
import { createReportOwner, type ReportOwner } from './createReportOwner';
import { DataTableScrollPosition } from './DataTableScrollPosition';
import { exposeBoundComponents } from './exposeBoundComponents';
import { keepPageState } from './keepPageState';
import { ReportFailure } from './ReportFailure';
import { startDirtyCheck } from './startDirtyCheck';
import { toApiValues } from './toApiValues';
import { toOwnedReport } from './toOwnedReport';

interface Children {
  /** Renders the report. For the parts of it that still take props, here they are. */
  children: (report: ReportApiProps) => ReactNode;
}

/** Which report it is, and what its owner takes of its host. */
export interface ReportSource
  extends Omit<ReportApiInputProps, 'reportKey' | 'uniqueReportInstanceId' | 'abortableContext'> {
  reportId?: string | number;
  reportURI?: string;
  subId?: string;
}

/** Owns a report, and lets all below know it. Another report begins anew; another view of the same doesn't. */
export function ReportProvider({ reportId, reportURI, subId, ...props }: ReportSource & Children) {
  const reportKey = new ReportKey({ reportId, reportURI, subId }).toString();
  return <ProviderOfOne key={reportKey} {...props} reportKey={reportKey} />;
}

let lastNumber = 0;

/** Tells the popups of a report from those of another one that is shown beside it. */
function createInstanceId() {
  lastNumber += 1;
  return `___${Date.now()}___${lastNumber}`;
}

type OneReportProps = Omit<ReportApiInputProps, 'uniqueReportInstanceId'> & Children;

const ProviderOfOne = withAbortableContext(function ReportProvider({
  children,
  ...host
}: OneReportProps) {
  const [uniqueReportInstanceId] = useState(createInstanceId);
  const props: ReportApiInputProps = { ...host, uniqueReportInstanceId };
  const { owner, objects, report } = useReportOwner(props);
  const state = useStore(owner.store.$state);
  const values = useApiValues(state, props);
  if (!state.hasFatalError) {
    return (
      <OwnedReportContext value={report}>
        {children({ ...props, ...values, ...objects, ...report.actions })}
      </OwnedReportContext>
    );
  }
  const isDefault = props.settingsId === SYSTEM_DEFAULT_VIEW_ID;
  const openDefaultView = () =>
    props.onOpenSavedSettingsById({ newSettingId: SYSTEM_DEFAULT_VIEW_ID, isCheckDirty: false });
  return (
    <ReportFailure
      reasons={state.fatalErrorReasons}
      onTryAgain={() => void owner.runner.loadView()}
      onOpenDefaultView={isDefault ? undefined : () => void openDefaultView()}
    />
  );
});

/** The report of this component, from its first render to its last. */
function useReportOwner(props: ReportApiInputProps) {
  const dataTableScrollableRef = useRef<HTMLElement>(null);
  const reportsFrameworkRef = useRef<HTMLElement>(null);
  const [{ owner, objects, report }] = useState(() => {
    const made = createReportOwner(
      props,
      createReportDialogs({
        getProps: () => made.store.props,
        reportsFrameworkRef,
        openSave: (newerView, onSaved) =>
          getReportAction('SAVE').triggerAction({
            ...made.store.props,
            ...made.handlers,
            newerView,
            onSaved,
            reportId: made.store.props.reportKey,
          }),
        openSaveAs: (onSaved) =>
          getReportAction('SAVE_AS').triggerAction({
            ...made.store.props,
            ...made.handlers,
            onSaved,
            reportId: made.store.props.reportKey,
          }),
      }),
    );
    const objects = {
      reportContext: made.reportContext,
      withReportAPIEvents: made.runner.events,
      withDataTableScrollPosition: new DataTableScrollPosition(props.isEmbeddedReport),
      dataTableScrollableRef,
      reportsFrameworkRef,
    };
    return { owner: made, objects, report: toOwnedReport(made, objects) };
  });
  useLayoutEffect(() => owner.update(props));
  useImperativeHandle(props.reportContextRef, () => owner.reportContext, [owner]);

  const scope = useContext(DirtyScopeContext);
  useEffect(() => startDirtyCheck(owner, scope), [owner, scope]);
  useEffectOnce(() => {
    const disconnect = connectClassicFrame(owner);
    const withdraw = exposeBoundComponents(owner);
    const { savedState, stop } = keepPageState(owner, {
      keeper: objects.withDataTableScrollPosition,
      getElement: () => dataTableScrollableRef.current,
    });
    owner.runner.start(savedState);
    if (owner.store.props.isDisplayViewSubViewSwitcher) loadNeighbours(owner);
    return () => {
      stop();
      disconnect();
      withdraw();
      owner.runner.stop();
      owner.store.props.onCleanupExternalContext?.();
    };
  });
  return { owner, objects, report };
}

/** The report does without them if they don't come. */
function loadNeighbours({ store }: ReportOwner) {
  loadViewSettingsByReportKey().then(
    (navigationStructure) => store.apply((state) => ({ ...state, navigationStructure })),
    (error) => console.warn('The reports beside this one could not be loaded.', error),
  );
}

/** Lists that hold the same stay the same, or 500 rows would be drawn anew. */
function useApiValues(...[state, props]: Parameters<typeof toApiValues>) {
  const values = toApiValues(state, props);
  const { savedSettings, cellConverterTypesUsed } = values;
  const same = {
    savedSettings: useSameWhileEqual(savedSettings),
    cellConverterTypesUsed: useSameWhileEqual(cellConverterTypesUsed),
  };
  return { ...values, ...same };
}
