import {
  type ReactNode,
  useContext,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { useEffectOnce } from '../../core/react/hooks/commonHooks';
import { withAbortableContext } from '../../core/react/withAbortableContext';
import { DirtyScopeContext } from '../../core/unsavedChanges/DirtyScopeContext';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { OwnedReportContext } from '../api/useReport';
import { loadViewSettingsByReportKey } from '../model/navigation/reportViewsByRoute';
import { ReportKey } from '../model/ReportKey';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
import { connectClassicFrame } from './connectClassicFrame';
import { createReportDialogs } from './createReportDialogs';
import { createReportOwner, type ReportOwner } from './createReportOwner';
import { exposeBoundComponents } from './exposeBoundComponents';
import { keepPageState } from './keepPageState';
import { ReportFailure } from './ReportFailure';
import { startDirtyCheck } from './startDirtyCheck';

/** Identifies a report, and contains the props that the page around it passes. */
export interface ReportSource
  extends Omit<ReportApiInputProps, 'reportKey' | 'uniqueReportInstanceId' | 'abortableContext'> {
  reportId?: string | number;
  reportURI?: string;
  subId?: string;
}

/** Provides a report to the components inside. A report with another key starts with a new state. */
export function ReportProvider({
  reportId,
  reportURI,
  subId,
  ...props
}: ReportSource & { children: ReactNode }) {
  const reportKey = new ReportKey({ reportId, reportURI, subId }).toString();
  return <ProviderOfOne key={reportKey} {...props} reportKey={reportKey} />;
}

let lastNumber = 0;

/** An id that distinguishes a report's popups from those of other reports on the same page. */
function createInstanceId() {
  lastNumber += 1;
  return `___${Date.now()}___${lastNumber}`;
}

type OneReportProps = Omit<ReportApiInputProps, 'uniqueReportInstanceId'> & { children: ReactNode };

const ProviderOfOne = withAbortableContext(function ReportProvider({
  children,
  ...host
}: OneReportProps) {
  const [uniqueReportInstanceId] = useState(createInstanceId);
  const props: ReportApiInputProps = { ...host, uniqueReportInstanceId };
  const owner = useReportOwner(props);
  const failure = useFailure(owner);
  if (!failure) return <OwnedReportContext value={owner.report}>{children}</OwnedReportContext>;
  const isDefault = props.settingsId === SYSTEM_DEFAULT_VIEW_ID;
  const openDefaultView = () =>
    props.onOpenSavedSettingsById({ newSettingId: SYSTEM_DEFAULT_VIEW_ID, isCheckDirty: false });
  return (
    <ReportFailure
      reasons={failure.reasons}
      onTryAgain={() => void owner.runner.loadView()}
      onOpenDefaultView={isDefault ? undefined : () => void openDefaultView()}
    />
  );
});

/** The reasons why the report's view couldn't be loaded, or `undefined` if it could. */
function useFailure({ report }: ReportOwner) {
  const getFailed = () => (report.getState().hasFatalError ? report.getState() : undefined);
  const failed = useSyncExternalStore(report.listen, getFailed);
  return failed && { reasons: failed.fatalErrorReasons };
}

/** Creates the report of this component at the first render, and stops it when the component unmounts. */
function useReportOwner(props: ReportApiInputProps) {
  const [owner] = useState(() => {
    const made: ReportOwner = createReportOwner(
      props,
      createReportDialogs(() => made.report),
    );
    return made;
  });
  useLayoutEffect(() => owner.update(props));
  useImperativeHandle(props.reportContextRef, () => owner.report.reportContext, [owner]);

  const scope = useContext(DirtyScopeContext);
  useEffect(() => startDirtyCheck(owner, scope), [owner, scope]);
  useEffectOnce(() => {
    const disconnect = connectClassicFrame(owner);
    const withdraw = exposeBoundComponents(owner);
    const { savedState, stop } = keepPageState(owner, {
      keeper: owner.report.scrollPosition,
      getElement: () => owner.report.dataTableScrollableRef.current,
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
  return owner;
}

/** Loads the reports of the same category, to which the header leads. The report works without them. */
function loadNeighbours({ store }: ReportOwner) {
  loadViewSettingsByReportKey().then(
    (navigationStructure) => store.apply((state) => ({ ...state, navigationStructure })),
    (error) => console.warn('The reports beside this one could not be loaded.', error),
  );
}
