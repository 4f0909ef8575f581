import { localize } from '@tovu/i18n';
import { CheckBox } from './CheckBox';
import './SelectAllCheckbox.css';
import './texts';

interface SelectAllCheckboxProps {
  selectedCount: number;
  itemsCount: number;
  /** Called with true to select all items, and with false to select none. */
  onSelectAll?: (isSelected: boolean) => void;
  isDisabled?: boolean;
}

/** A checkbox above a list that selects all items, and shows how many are selected. */
export function SelectAllCheckbox({
  selectedCount,
  itemsCount,
  onSelectAll,
  isDisabled,
}: SelectAllCheckboxProps) {
  const isAllSelected = selectedCount === itemsCount;
  const isInactive = isDisabled || typeof onSelectAll !== 'function';
  const label = (
    <span className="c-select-all">
      <span className="only-desktop">{localize('core.selectAll')}</span>
      <span className="only-mobile">{localize('core.all')}</span>
      {'\u00a0('}
      <span className={selectedCount > 0 ? 'c-base-checkbox__label-accent' : undefined}>
        {selectedCount}
      </span>
      /{itemsCount})
    </span>
  );
  return (
    <CheckBox
      label={label}
      ariaLabel={localize('core.selectAll')}
      checked={isAllSelected && itemsCount > 0}
      disabled={isInactive}
      tabIndex={isInactive ? undefined : 0}
      onChange={() => onSelectAll?.(!isAllSelected)}
    />
  );
}
SelectAllCheckbox.displayName = 'SelectAllCheckbox';
