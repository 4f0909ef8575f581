/*
 * Builds the class string that tells the styles how many columns the table has, and which special
 * columns, groups and states are in play.
 */
import { classNames } from '../../../core/dom/domUtils';
import type { NarrowPlan } from './useNarrowPlan';

/** Classes by which the styles of the pages around the table adjust it. */
export function getOverflowTableClasses(plan: NarrowPlan, isEmpty: boolean, className?: string) {
  // Counts folded columns and the menus' column too: 2 give `cols-2-less`, 5 give `cols-5` and 9
  // give `cols-8-more`.
  const count = plan.visibleColumns.length;
  const size = count <= 2 ? '2-less' : count >= 8 ? '8-more' : count;
  const either = (isThere: boolean, name: string) => `${isThere ? 'with' : 'no'}-${name}`;
  return classNames(
    'c-report-overflow-data-table c-measured-table fixed-header mobile',
    `cols-${size}`,
    either(plan.hasRowSelectionColumn, 'row-selection'),
    either(plan.hasGroups, 'grouping'),
    either(plan.hasMenuColumn, 'aggregated-control-columns-column'),
    { 'no-data': isEmpty, 'm-tiny-mode': plan.layout.isTinyMode },
    className,
  );
}
