/*
 * Creates the owner of a report when the component mounts, keeps it supplied with the latest
 * props, and passes its values and actions to the wrapped component through props and context.
 * Changes flow from the owner's store through `useStore` into a new drawing. After a fatal error,
 * a failure message takes the component's place, while the owner lives on so that it can load
 * again. Loading starts in an effect, after the first drawing, and ends on unmount.
 */
import { useStore } from '@nanostores/react';
import {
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
import { type AnyComponent, customWrapper } from '../../core/react/wrapper';
import { DirtyScopeContext } from '../../core/unsavedChanges/DirtyScopeContext';
import type { ReportApiInputProps } from '../api/ReportApiProps';
import { OwnedReportContext } from '../api/useReport';
import { getReportAction } from '../header/actions/reportActions';
import { loadViewSettingsByReportKey } from '../model/navigation/reportViewsByRoute';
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
import { WithReportAPIKey } from './WithReportAPIKey';
import { WithUniqueReportInstanceId } from './WithUniqueReportInstanceId';

/** Gives the layers below a report to show, and all that can be done with it. */
export const withReportApi = () => (component: AnyComponent) =>
  WithReportAPIKey(WithUniqueReportInstanceId(withAbortableContext(withOwner(component))));

const withOwner = customWrapper(
  'withReportApi',
  function OwnedReport(props: ReportApiInputProps, Inner) {
    const { owner, report } = useReportOwner(props);
    const state = useStore(owner.store.$state);
    const values = useApiValues(state, props);
    if (!state.hasFatalError) {
      // These three functions stay out of the props of `Inner`; components below can reach them
      // through the context. In the spreads, computed values and actions win over props of the
      // same name.
      const { getState: _, listen: __, getProps: ___, actions, ...objects } = report;
      return (
        <OwnedReportContext value={report}>
          <Inner {...props} {...values} {...objects} {...actions} />
        </OwnedReportContext>
      );
    }
    // If the default view itself has failed, a button that opens it would lead back to the same
    // failure, so none is offered.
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
  },
);

/** The report of this component, from its first drawing to its last. */
function useReportOwner(props: ReportApiInputProps) {
  const dataTableScrollableRef = useRef<HTMLElement>(null);
  const reportsFrameworkRef = useRef<HTMLElement>(null);
  // The initializer runs for the first drawing and its result is kept, so later props don't create
  // another owner. The callbacks refer to `made` before it is assigned, which works only because
  // they are called later; `createReportDialogs` must not call them while it is being set up.
  const [{ owner, report }] = useState(() => {
    const made = createReportOwner(
      props,
      createReportDialogs({
        getProps: () => made.store.props,
        reportsFrameworkRef,
        openSave: (newerView) =>
          getReportAction('SAVE').triggerAction({
            ...{ ...made.store.props, ...made.handlers, newerView },
            reportId: made.store.props.reportKey,
          }),
        openSaveAs: () =>
          getReportAction('SAVE_AS').triggerAction({
            ...{ ...made.store.props, ...made.handlers },
            reportId: made.store.props.reportKey,
          }),
      }),
    );
    const page = {
      withDataTableScrollPosition: new DataTableScrollPosition(props.isEmbeddedReport),
      ...{ dataTableScrollableRef, reportsFrameworkRef },
    };
    return { owner: made, report: toOwnedReport(made, page) };
  });
  // Has no dependency list on purpose: it runs after each drawing that is committed, and before
  // the effects below, so they and the handlers find the latest props in the store.
  useLayoutEffect(() => owner.update(props));
  useImperativeHandle(props.reportContextRef, () => owner.reportContext, [owner]);

  const scope = useContext(DirtyScopeContext);
  // Another scope ends the running check and registers a new one.
  useEffect(() => startDirtyCheck(owner, scope), [owner, scope]);
  // The order matters: `keepPageState` returns the saved state that `start` needs, and the frame
  // and the bound components are connected before the runner begins.
  useEffectOnce(() => {
    const disconnect = connectClassicFrame(owner);
    const withdraw = exposeBoundComponents(owner);
    const { savedState, stop } = keepPageState(owner, {
      keeper: report.withDataTableScrollPosition,
      getElement: () => dataTableScrollableRef.current,
    });
    owner.runner.start(savedState);
    if (owner.store.props.isDisplayViewSubViewSwitcher) loadNeighbours(owner);
    return () => {
      stop();
      disconnect();
      withdraw();
      owner.runner.stop();
      // Read from the store at this moment, so the function of the latest props is called, not the
      // one from the first drawing.
      owner.store.props.onCleanupExternalContext?.();
    };
  });
  return { owner, report };
}

/** The report does without them if they don't come. */
function loadNeighbours({ store }: ReportOwner) {
  // A failure is only logged, and the report keeps working without `navigationStructure`. On
  // success just that key is replaced, in whatever state the report has reached by then.
  loadViewSettingsByReportKey().then(
    (navigationStructure) => store.apply((state) => ({ ...state, navigationStructure })),
    (error) => console.warn('The reports beside this one could not be loaded.', error),
  );
}

/** Lists that hold the same stay the same, or 500 rows would be drawn anew. */
function useApiValues(...[state, props]: Parameters<typeof toApiValues>) {
  const values = toApiValues(state, props);
  const { savedSettings, checkboxColumnsNames, cellConverterTypesUsed } = values;
  const same = {
    savedSettings: useSameWhileEqual(savedSettings),
    checkboxColumnsNames: useSameWhileEqual(checkboxColumnsNames),
    cellConverterTypesUsed: useSameWhileEqual(cellConverterTypesUsed),
  };
  // Spread last, so that the lists kept from the previous drawing replace equal ones that were
  // just computed.
  return { ...values, ...same };
}
