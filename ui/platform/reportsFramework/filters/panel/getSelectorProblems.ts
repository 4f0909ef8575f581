import { unique } from '../../../core/collections/listUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { getEeoClassificationDependency } from '../../selectors/kinds/places/eeoClassification';
import { SelectorsRules } from '../../selectors/SelectorsRules';

/** The errors of visible selectors. The user couldn't correct those of hidden ones. */
export function getSelectorProblems(selectors: readonly ReportSelector[]) {
  const shown = SelectorsRules.getSortedVisibleSelectors(selectors);
  const edited = shown.filter(
    (selector) =>
      SelectorsRules.hasEditor(selector) &&
      !getEeoClassificationDependency(selector, shown).shouldHide,
  );
  const errors = edited.flatMap(({ parameters }) =>
    Array.isArray(parameters?.errors) ? parameters.errors.map(String) : [],
  );
  return {
    errors: unique(errors),
    hasErrors: edited.some(({ parameters }) => Boolean(parameters?.hasErrors)),
  };
}
