/*
 * Pairs a checker, which filter inputs share, with a function that waits for it before it opens
 * the panel.
 */
import { useState } from 'react';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import type { ShowFiltersPanel } from '../../api/ShowFiltersPanel';
import { useOwnedReport } from '../../api/useReport';
import { describeFilters } from '../../filters/panel/describeFilters';
import { openFiltersPanel } from '../../filters/panel/openFiltersPanel';
import { FiltersAppliedChecker } from '../../model/filters/FiltersAppliedChecker';

/** Lets all parts of a report open the filters panel, once filter inputs have applied their values. */
export function useFiltersPanel() {
  const report = useOwnedReport();
  // Created once per mounted report, so inputs and panel deal with the same checker.
  const [filtersAppliedChecker] = useState(() => new FiltersAppliedChecker());
  const onShowFiltersPanel: ShowFiltersPanel = useEvent(async (place) => {
    await filtersAppliedChecker.waitUntilAllFiltersApplied();
    // The filters are described by a callback after the wait, so they include values just applied.
    await openFiltersPanel(
      () => describeFilters(report, filtersAppliedChecker, place),
      `${report.getHost().uniqueReportInstanceId}_report_filters_panel`,
    );
  });
  return { onShowFiltersPanel, filtersAppliedChecker };
}
