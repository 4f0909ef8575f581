import { Icon } from '../../../ui/platform/components/icons/Icon';
import './SortableHead.css';

interface SortableHeadProps {
  label: string;
  column: string;
  /** The list's order: a column, with "-" in front for the descending one. */
  sort: string;
  className?: string;
  onSort: (sort: string) => void;
}

/** A column's head, which orders the list by it, and turns the order around when pressed again. */
export function SortableHead({ label, column, sort, className, onSort }: SortableHeadProps) {
  const isDescending = sort === `-${column}`;
  const isSorted = isDescending || sort === column;
  const order = isDescending ? 'descending' : 'ascending';
  return (
    <th scope="col" className={className} aria-sort={isSorted ? order : undefined}>
      <button
        type="button"
        className="site-sort"
        onClick={() => onSort(sort === column ? `-${column}` : column)}
      >
        {label}
        <Icon icon={isSorted ? `icon-${order}` : 'icon-sorting'} />
      </button>
    </th>
  );
}
