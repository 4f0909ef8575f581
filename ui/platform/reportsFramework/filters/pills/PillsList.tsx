/*
 * Renders one list item for each selector pill, then one for the column filters and one for the
 * custom filter, as far as the given config asks for them. The config decides which pills exist,
 * while the values and handlers come from the report around the component. Selector and column
 * changes go out through one handler that takes selectors and filters together, so each change
 * also passes on the half that it leaves alone. The custom filter has a handler of its own. While
 * a background export runs, the pills are disabled.
 */
import type { RefObject } from 'react';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { useReport, useReportActions, useReportFrame } from '../../api/useReport';
import { isBackgroundExportInProcess } from '../../model/ReportState';
import { reportToggles } from '../../model/reportToggles';
import { isSelectorDisabled, SelectorsRules } from '../../selectors/SelectorsRules';
import type { PillsConfig } from './buildPillsConfig';
import { ColumnFiltersPill } from './ColumnFiltersPill';
import { CustomFilterPill } from './CustomFilterPill';
import { useFocusAfterRemoval } from './useFocusAfterRemoval';
import { useReportFilters } from './useReportFilters';

interface PillsListProps {
  pillsConfig: PillsConfig;
  /** Gets the focus when the user removes the last pill. */
  filtersButtonRef?: RefObject<HTMLElement | null>;
}

/** A report's filters as pills. A click opens the filters panel. Removing a filter applies at once. */
export function PillsList({ pillsConfig, filtersButtonRef }: PillsListProps) {
  const { onApplyGlobalFilters, onChangeCustomFilterToggle } = useReportActions();
  const { onShowFiltersPanel } = useReportFrame();
  const { selectors, filters, custom_filter } = useReportFilters();
  const columns = useReport((state) => state.columns);
  const isDisabled = useReport(isBackgroundExportInProcess);
  // This must stay above the early return: hooks have to run in every render, and the hook's
  // effect is what focuses the filters button after the last pill has gone.
  const { list, followPress } = useFocusAfterRemoval(filtersButtonRef);
  if (!pillsConfig.hasAtLeastOnePill) return null;

  // Replaces the parameters of the selector with this name and sends the whole list. Clearing Home
  // in a report with Home and Work sends both, with Work as it was. The state's own objects are
  // copied, not changed.
  const apply = (name: string, parameters: ReportSelector['parameters']) =>
    onApplyGlobalFilters({
      selectors: selectors.map((selector) =>
        selector.name === name ? { ...selector, parameters } : selector,
      ),
      filters,
    });
  // The press is recorded in the capture phase, before the pill's own click handler runs. At that
  // moment the pill is still in the list, so its place among the visible ones can be found.
  return (
    <ul
      ref={list}
      className={reportToggles.isModern() ? 'c-report-pills-list' : 'c-report-filters-pills'}
      data-test="ReportsFrameworkPillsList"
      onClickCapture={followPress}
    >
      {pillsConfig.selectorPills.map(({ Component, selector }) => (
        <Component
          key={selector.name}
          selectorName={selector.name}
          label={selector.label}
          options={selector.options ?? {}}
          parameters={selector.parameters}
          isDisabled={isDisabled || isSelectorDisabled(selector, selectors)}
          isNarrowing={isNarrowing(selector)}
          onShowFiltersPanel={onShowFiltersPanel}
          onChange={(parameters) => apply(selector.name, parameters)}
        />
      ))}
      {pillsConfig.isShowColumnsPill && (
        <ColumnFiltersPill
          filters={filters}
          columns={columns}
          isNarrowing
          isDisabled={isDisabled}
          onShowFiltersPanel={onShowFiltersPanel}
          onResetColumnFilters={() =>
            onApplyGlobalFilters({ selectors: [...selectors], filters: {} })
          }
        />
      )}
      {pillsConfig.isShowCustomFilterPill && (
        <CustomFilterPill
          customFilter={custom_filter}
          isNarrowing={Boolean(custom_filter?.enabled)}
          isDisabled={isDisabled}
          onShowFiltersPanel={onShowFiltersPanel}
          onChangeCustomFilterToggle={onChangeCustomFilterToggle}
        />
      )}
    </ul>
  );
}

/** Whether a parameter restricts the report's rows: it counts as an active filter, and has a value. */
const isNarrowing = (selector: ReportSelector) =>
  SelectorsRules.countEnabledSelectors([selector]) > 0 &&
  Object.values(selector.parameters ?? {}).some(
    (value) => !['', '0', 'false'].includes(String(value ?? '')),
  );
