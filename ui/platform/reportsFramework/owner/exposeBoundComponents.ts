import { createBoundComponentsManager } from '../../core/react/boundComponents/createBoundComponentsManager';
import { StateObserver } from '../../core/react/boundComponents/StateObserver';
import { BoundComponentType } from '../api/ReportApiProps';
import { ContextAwareAction } from '../boundComponents/ContextAwareAction';
import { ReportQuickActions } from '../boundComponents/ReportQuickActions';
import { createReportActions } from './createReportActions';
import type { ReportOwner } from './createReportOwner';

/** Hands the host the pieces of the report that it draws itself. Returns what takes them back. */
export function exposeBoundComponents(owner: ReportOwner) {
  const { store, reportContext } = owner;
  const { boundComponents: selectedTypes, onExposeBoundComponents } = store.props;
  if (!selectedTypes?.length || !onExposeBoundComponents) return () => {};
  const observer = new StateObserver({
    onNotifyRequested: () => observer.notify({ newState: store.state }),
  });
  const unlisten = store.$state.listen((newState, prevState) =>
    observer.notify({ prevState, newState }),
  );
  const manager = createBoundComponentsManager<BoundComponentType>({
    allTypes: Object.values(BoundComponentType),
    selectedTypes,
    mainStateObserver: observer,
    onExposeComponents: onExposeBoundComponents,
    typesInitializers: {
      CONTEXT_AWARE_ACTION: {
        component: ContextAwareAction,
        bindings: [{ path: 'selectedRows', propName: 'selectedRows' }],
        bindingsStatic: [{ propName: 'reportContext', propValue: reportContext }],
      },
      REPORT_QUICK_ACTIONS: {
        component: ReportQuickActions,
        bindings: [{ path: 'loadingState', propName: 'loadingState' }],
        bindingsStatic: [{ propName: 'reportActions', propValue: createReportActions(owner) }],
      },
    },
  });
  manager.init();
  return () => {
    unlisten();
    observer.destroy();
    manager.destroy();
  };
}
