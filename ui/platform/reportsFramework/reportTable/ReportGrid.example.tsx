/*
 * Shows reports of the service in a GridOfState, for use as examples. ServiceGrid keeps the
 * report's state itself: it loads the view's settings once, adds paging and the optional
 * preparation, then runs the report. Each run shows the loading state, loads the data, fetches the
 * converters that the data needs and shows the result. Changes from the grid start from the newest
 * state and either run the report again or only redraw it.
 */
import { useRef, useState } from 'react';
import { Spinner } from '../../components/display/Spinner';
import { AbortableCollection } from '../../core/http/AbortableCollection';
import { useEffectOnce, useEvent } from '../../core/react/hooks/commonHooks';
import type { ConvertersFactory } from '../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../converters/convertersFactoryBuilder';
import { loadDataHandle } from '../model/changes/answers';
import { groupBy, toggleFreezeColumn } from '../model/changes/columnChanges';
import { ReportFacade } from '../model/ReportFacade';
import { ReportLoadingState, type ReportState } from '../model/ReportState';
import { SYSTEM_DEFAULT_VIEW_ID } from '../model/reportConstants';
import {
  type Change,
  type GridExampleProps,
  GridOfState,
  rowSelectionSettings,
} from './GridOfState.example';

interface ServiceGridProps extends Pick<GridExampleProps, 'reportId' | 'isCompactView'> {
  rowsOnPage?: number;
  /** Changes to the report's view, as a user would make them. */
  prepare?: Change;
}

/** A report whose rows come from the service. */
function ServiceGrid({ reportId, prepare, rowsOnPage = 50, isCompactView }: ServiceGridProps) {
  const [state, setState] = useState<ReportState>();
  // Holds the state that was shown last, even before React has rendered it, so that two changes in
  // a row build on each other.
  const newest = useRef(state);
  const [builder] = useState(() => new convertersFactoryBuilder());
  const [convert, setConvert] = useState<ConvertersFactory>();
  const [facade] = useState(
    () => new ReportFacade({ abortableContext: new AbortableCollection() }),
  );
  const show = (next: ReportState) => {
    newest.current = next;
    setState(next);
  };
  const run = async (reportState: ReportState) => {
    show({ ...reportState, loadingState: ReportLoadingState.LOADING });
    const loadedData = await facade.loadData({ reportKey: reportId, reportState });
    const loaded = loadDataHandle({ prevState: reportState, loadedData, rowSelectionSettings });
    const cellConverterTypesUsed = loaded.__metadata?.cellConvertersTypes;
    const found = await builder.get({ cellConverterTypesUsed });
    // React calls a function that it is given as the next state. The wrapper makes it store the
    // factory itself.
    setConvert(() => found);
    show(loaded);
  };
  useEffectOnce(() => {
    const settingsId = SYSTEM_DEFAULT_VIEW_ID;
    facade.loadCurrentSettings({ reportKey: reportId, settingsId }).then((view) => {
      const paged = { ...view, paging: { pageNumber: 1, rowsOnPage } };
      return run(prepare?.(paged) ?? paged);
    });
  });
  // A change before the first run has no state to work on and is dropped.
  const change = useEvent((apply: Change, isRun?: boolean) => {
    if (!newest.current) return;
    const next = apply(newest.current);
    if (isRun) void run(next);
    else show(next);
  });
  // The first run shows its state before its converters are there, so the spinner stays until both
  // are set. Later runs keep the grid in place.
  return state && convert ? (
    <GridOfState
      reportId={reportId}
      state={state}
      change={change}
      convert={convert}
      isCompactView={isCompactView}
    />
  ) : (
    <Spinner />
  );
}

/**
 * Returns columns in the order of the names, not of the report. A name without a column adds
 * nothing, as flatMap flattens the empty array.
 */
const pick = ({ columns }: ReportState, ...names: string[]) =>
  names.flatMap((name) => columns.find((column) => column.name === name) ?? []);

export const People = () => <ServiceGrid reportId="PEOPLE" />;

/** A report with two group levels and a pinned column. */
export const DetailedHours = () => (
  <ServiceGrid
    reportId="DETAILED_HOURS"
    rowsOnPage={500}
    isCompactView
    prepare={(state) =>
      toggleFreezeColumn(groupBy(state, pick(state, 'Person', 'Department')), { name: 'Day' })
    }
  />
);

export const PayrollRegister = () => <ServiceGrid reportId="PAYROLL_REGISTER" />;
