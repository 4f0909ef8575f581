import { classNames } from '../../../core/dom/domUtils';
import type { NarrowTableProps } from './narrowTypes';

/** By these, pages and hosts lay the table out. */
export function getOverflowTableClasses(props: NarrowTableProps, isTinyMode: boolean) {
  const { visibleColumns, data, groups, hasRowSelectionColumn, className } = props;
  const count = visibleColumns.length;
  const size = count <= 2 ? '2-less' : count >= 8 ? '8-more' : count;
  const either = (isThere: unknown, name: string) => `${isThere ? 'with' : 'no'}-${name}`;
  return classNames(
    'c-report-overflow-data-table c-measured-table fixed-header mobile',
    `cols-${size}`,
    either(hasRowSelectionColumn, 'row-selection'),
    either(groups?.length, 'grouping'),
    either(props.hasAggregatedControlColumnsColumn, 'aggregated-control-columns-column'),
    { 'no-data': data.length === 0, 'm-tiny-mode': isTinyMode },
    className,
  );
}
