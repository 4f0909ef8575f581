import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { Button } from '../buttons/Button';
import { Icon } from '../icons/Icon';
import type { TableSortItem } from './TableColumn';
import './texts';

interface SortButtonProps {
  /** How the column is sorted; `undefined` if it isn't. */
  sorting?: TableSortItem;
  onClick?: () => void;
  ariaLabel?: string;
}

export function SortButton({
  sorting,
  onClick,
  ariaLabel = localize('core.table.sort'),
}: SortButtonProps) {
  const order = sorting?.isDescending ? 'icon-descending' : 'icon-ascending';
  return (
    <Button
      noPresetStyles
      buttonClasses={classNames('btn-action btn-sort', sorting && 'active')}
      ariaLabel={ariaLabel}
      onClick={onClick}
    >
      <Icon icon={sorting ? order : 'icon-sorting'} />
    </Button>
  );
}
