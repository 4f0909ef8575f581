import { unique } from '../../../core/collections/listUtils';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { getEeoClassificationDependency } from '../../selectors/kinds/places/eeoClassification';
import { SelectorsRules } from '../../selectors/SelectorsRules';
import { getShownErrors, isJustEmpty } from '../../selectors/selectorErrors';

/** What is wrong in visible selectors. The user couldn't correct hidden ones. */
export function getSelectorProblems(selectors: readonly ReportSelector[]) {
  const shown = SelectorsRules.getSortedVisibleSelectors(selectors);
  const edited = shown.filter(
    (selector) =>
      SelectorsRules.hasEditor(selector) &&
      !getEeoClassificationDependency(selector, shown).shouldHide,
  );
  const wrong = edited.filter(({ parameters }) => parameters?.hasErrors);
  /** Selectors that lack values, which isn't said before the user applies the filters. */
  const empty = wrong.filter(({ parameters }) => isJustEmpty(parameters));
  const errors = unique(edited.flatMap(({ parameters = {} }) => getShownErrors(parameters)));
  return { errors, hasErrors: wrong.length > empty.length, empty };
}
