/*
 * Shows the filter button, the pills and the panel over sample data, without a server-side report.
 * `Head` supplies a report state and its actions, and `HeadOfReport` draws the header and prints
 * the current filters as JSON. Applying in the panel merges the change into that state, so the
 * printed text shows the outcome. The end of the code registers two measurements on `window`, and
 * they must run in order: the first opens the panel in which the second clicks.
 */
import { useState } from 'react';
import { flushSync } from 'react-dom';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { round, time, timeEach } from '../../../components/table/longTable/measureFrames.example';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import type { FiltersChange } from '../../api/ReportApiHandlers';
import { useReportActions } from '../../api/useReport';
import { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';
import {
  INITIAL_REPORT_STATE,
  ReportLoadingState,
  type ReportState,
} from '../../model/ReportState';
import type { ReportColumn } from '../../model/reportRecords';
import { ReportOfState } from '../../reportTable/ReportOfState.example';
import { buildPillsConfig, type ReportFilters } from '../pills/buildPillsConfig';
import { GlobalFiltersBar } from '../pills/GlobalFiltersBar';
import { PillsList } from '../pills/PillsList';
import { useReportFilters } from '../pills/useReportFilters';
import { ValidationSelectors } from '../validation/ValidationSelectors';
import { FiltersPanel } from './FiltersPanel';

const operators = ['like', 'in', 'between', 'is null'].map((name) => ({ name, description: name }));
/**
 * The names run from "Column 1" to "Column 200", and the sample filters refer to them. Every
 * column is filterable and shares one operator list.
 */
const columns = Array.from({ length: 200 }, (_, index) => `Column ${index + 1}`).map(
  (name): ReportColumn => ({
    name,
    label: name,
    data_type: 'STRING',
    server_data_type: 'string',
    isFixed: false,
    isVisible: true,
    filterable: true,
    filter: { operators },
  }),
);
/**
 * The panel finds selectors by name, so several of the same type need different names. Without a
 * third argument, the type is the name.
 */
const select = (type: string, parameters: ReportSelector['parameters'], name = type) => ({
  name,
  type,
  label: name,
  parameters,
  is_visible: true,
  options: {},
});
/**
 * Covers a filter with a value, one whose operator needs none, and a custom filter with a
 * condition on "Secret", which isn't among the sample columns.
 */
const FILTERS: ReportFilters = {
  selectors: [
    select('States', { states: 'TX,NY' }),
    select('TimesheetWithCostCentersManagedByEE', { LimitTS: '1' }, 'Timesheets'),
  ],
  filters: {
    'Column 1': { field_name: 'Column 1', operator: { name: 'like' }, values: ['ann'] },
    'Column 2': { field_name: 'Column 2', operator: { name: 'is null' } },
  },
  custom_filter: {
    enabled: true,
    filter: {
      type: 'AND',
      children: [
        { type: 'RepColumn', name: 'Secret', label: 'Last review', operator: '>', value: '3' },
        { type: 'RepColumn', name: 'Column 3', label: 'Column 3', operator: 'like', value: 'a' },
      ],
    },
  },
};

/**
 * Each opening gets its own checker, so a new panel doesn't share one with an earlier panel.
 */
function openPanel(
  { selectors, filters, custom_filter }: ReportFilters,
  onApply: (change: FiltersChange) => void,
) {
  SidePanelService.showSidePanel({
    componentElement: (
      <FiltersPanel
        selectors={selectors}
        filters={filters}
        customFilter={custom_filter}
        columns={columns}
        onApply={onApply}
        reportKey="PEOPLE"
        settingsId={-1}
        filtersAppliedChecker={new FiltersAppliedChecker()}
      />
    ),
  });
}

/** The filters as they stand in the header of a report. */
function Head(initial: ReportFilters) {
  // Only the first render builds this state. Later changes go through the `setState` that
  // `getActions` receives.
  const [state] = useState<ReportState>({
    ...INITIAL_REPORT_STATE,
    ...initial,
    loadingState: ReportLoadingState.LOADED,
  });
  // React calls a function passed to `useState` to get the initial value, so the outer function is
  // needed to store the inner one.
  const [openFilters, setOpenFilters] = useState(() => async () => {});
  return (
    <ReportOfState
      state={state}
      frame={{ onShowFiltersPanel: openFilters }}
      getActions={(getState, setState) => {
        // The merge is shallow: a change with only `selectors` leaves the column filters and the
        // custom filter as they were.
        const apply = (change: FiltersChange) => setState({ ...getState(), ...change });
        // The outer function is again needed, since React would call a bare function as an
        // updater. `getState` runs on the click, so the panel starts from the filters applied
        // last.
        setOpenFilters(() => async () => openPanel(getState(), apply));
        return {
          onApplyGlobalFilters: apply,
          // Replaces just the flag and keeps the filter's conditions.
          onChangeCustomFilterToggle: (enabled) =>
            apply({ custom_filter: { ...getState().custom_filter, enabled } }),
        };
      }}
    >
      <HeadOfReport />
    </ReportOfState>
  );
}

/**
 * Must be rendered inside `ReportOfState`, from which its hooks get the report and its actions.
 */
function HeadOfReport() {
  const report = useReportFilters();
  const { onApplyGlobalFilters } = useReportActions();
  return (
    <>
      <div style={{ display: 'flex', gap: 8 }}>
        <GlobalFiltersBar />
        <PillsList pillsConfig={buildPillsConfig(report)} />
        <ValidationSelectors
          selectors={report.selectors}
          onApply={(selectors) => onApplyGlobalFilters({ selectors })}
        />
      </div>
      <pre style={{ whiteSpace: 'pre-wrap' }}>{JSON.stringify(report)}</pre>
    </>
  );
}

export const Filtered = () => <Head {...FILTERS} />;
export const WithoutFilters = () => <Head selectors={[]} filters={{}} />;
export const AuditOfW2 = () => (
  <Head selectors={[select('W2Audit', { AuditOption: '1' }, 'Audit')]} filters={{}} />
);
export const AuditOfT4 = () => (
  <Head selectors={[select('T4Audit', { AuditEnabled: '1' }, 'Audit')]} filters={{}} />
);

/**
 * The selectors come after the spread and so replace those of `FILTERS`. They are named "Selector
 * 1" to "Selector 20".
 */
const MANY: ReportFilters = {
  ...FILTERS,
  selectors: Array.from({ length: 20 }, (_, index) =>
    select('TimesheetWithCostCentersManagedByEE', { LimitTS: '0' }, `Selector ${index + 1}`),
  ),
};
/**
 * Applying does nothing here, because no report stands behind this panel.
 */
const openMany = () => openPanel(MANY, () => {});
export const TwentySelectors = () => <StyledButton label="Open" onClick={openMany} />;

// `npm run bench` runs these measurements and prints their results.
Object.assign(window, {
  measurements: {
    'A panel with 20 selectors and 200 columns': async () =>
      round(await time(() => flushSync(openMany))),
    'A tick in one of its selectors': async () => {
      // Queries the document on every call, because the boxes may appear some time after the panel
      // opens.
      const list = () => document.querySelectorAll<HTMLElement>('.side-panel [type=checkbox]');
      // Checks every 50 ms until there are at least 20 boxes, so it never ends if the panel isn't
      // open. The first 10 are then clicked, each timed separately.
      while (list().length < 20) await new Promise((resolve) => setTimeout(resolve, 50));
      return timeEach([...list()].slice(0, 10).map((box) => () => box.click()));
    },
  },
});
