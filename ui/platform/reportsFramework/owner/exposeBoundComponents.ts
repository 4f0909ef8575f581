/*
 * Lets the page around a report render parts of it, such as filters, charts and actions, in places
 * of its own. The page names the types it wants and gets the components through a callback. A
 * `StateObserver` connects them with the report: it is told of each state change, and `bindings`
 * name the state field that feeds each prop. The props in `bindingsStatic` are set once and lead
 * back to the report's actions. The returned function has to be called when the report goes away,
 * or the store keeps its listener.
 */
import { createBoundComponentsManager } from '../../core/react/boundComponents/createBoundComponentsManager';
import { StateObserver } from '../../core/react/boundComponents/StateObserver';
import type { ReportSelector } from '../../services/reports/reportViewRecords';
import { BoundComponentType } from '../api/ReportApiProps';
import { ContextAwareAction } from '../boundComponents/ContextAwareAction';
import { ReportQuickActions } from '../boundComponents/ReportQuickActions';
import { renderOnDemand } from '../boundComponents/renderOnDemand';
import { createReportActions } from './createReportActions';
import type { ReportOwner } from './createReportOwner';

/**
 * Created once for the module, because React would remount the component if each call made a new
 * type. The import inside the function loads the code on demand.
 */
const ExternalFilters = renderOnDemand(
  async () =>
    (await import('../boundComponents/ExternalGlobalFiltersList')).ExternalGlobalFiltersList,
);
const ExternalCharts = renderOnDemand(
  async () => (await import('../boundComponents/ExternalReportCharts')).ExternalReportCharts,
);

/** Fields of the report's state that the charts receive as props of the same names. */
const OF_CHARTS = [
  'selectors',
  'filters',
  'columns',
  'reportId',
  'chartTypes',
  'chartSelectors',
  'fields',
  'parameters',
];

/** Passes the page the report's parts that the page renders. Returns a function that withdraws them. */
export function exposeBoundComponents(owner: ReportOwner) {
  const { store } = owner;
  const { reportContext, actions } = owner.report;
  // Both props are read only here, so a later change of them takes effect only with a new call.
  const { boundComponents: selectedTypes, onExposeBoundComponents } = store.props;
  // With nothing to expose, the caller still gets a function, so it can clean up without a check.
  if (!selectedTypes?.length || !onExposeBoundComponents) return () => {};
  const observer = new StateObserver({
    // Answers a request of the observer with the current state. There is no previous state to
    // pass, since no change has caused it.
    onNotifyRequested: () => observer.notify({ newState: store.state }),
  });
  // Listening starts before `manager.init()`, so no state change during the setup is missed.
  const unlisten = store.$state.listen((newState, prevState) =>
    observer.notify({ prevState, newState }),
  );
  const manager = createBoundComponentsManager<BoundComponentType>({
    allTypes: Object.values(BoundComponentType),
    selectedTypes,
    mainStateObserver: observer,
    onExposeComponents: onExposeBoundComponents,
    typesInitializers: {
      EXTERNAL_GLOBAL_FILTERS: {
        component: ExternalFilters,
        bindings: [{ path: 'selectors', propName: 'selectors' }],
        bindingsStatic: [
          {
            propName: 'onChangeSelectors',
            // The second argument is left out and defaults to true, so new selectors are applied
            // and the view runs.
            propValue: (selectors: ReportSelector[]) => actions.onApplyGlobalFilters({ selectors }),
          },
        ],
      },
      REPORT_EXTERNAL_CHARTS: {
        component: ExternalCharts,
        bindings: [
          { path: 'custom_filter', propName: 'customFilter' },
          ...OF_CHARTS.map((name) => ({ path: name, propName: name })),
        ],
        bindingsStatic: [
          { propName: 'onColumnFilterChange', propValue: actions.onColumnFilterChange },
        ],
      },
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
    // The store is disconnected first, so that no state change can reach an observer that is
    // already destroyed.
    unlisten();
    observer.destroy();
    manager.destroy();
  };
}
