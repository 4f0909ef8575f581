/*
 * Shows the columns that can still be added, with an optional button that adds the ticked ones.
 * The ticks live in the items themselves, so this list keeps no state: ticking goes out through
 * onSelect, and the caller passes in changed items.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ColumnListToolbar } from './ColumnListToolbar';
import { ColumnSelectionTable, type ColumnSelectionTableProps } from './ColumnSelectionTable';
import type { Items } from './columnEditorItems';
import './texts';

interface AvailableColumnsProps
  extends Pick<ColumnSelectionTableProps, 'items' | 'filter' | 'isCompactView'>,
    Pick<ColumnSelectionTableProps, 'onDisplayedItemsChange'> {
  /**
   * Gets the names concerned and their new state, as the table reports them.
   */
  onSelect: ColumnSelectionTableProps['onSelectToggle'];
  /** Missing if the button that adds columns stands outside of this list. */
  onAdd?: (added: Items) => void;
}

/** A list of columns that can be added to the report. */
export const AvailableColumns = memo(function AvailableColumns({
  items,
  onSelect,
  onAdd,
  ...tableProps
}: AvailableColumnsProps) {
  // Taken from all given items without applying the filter, so a ticked column counts even when
  // the search text doesn't match it. The order is that of the items.
  const ticked = items.filter(({ selected }) => selected);
  return (
    <div className="available-columns">
      <ColumnSelectionTable
        {...tableProps}
        title={localize('reports.columnSettingsAvailableColumns')}
        items={items}
        onSelectToggle={onSelect}
      />
      {onAdd && (
        <ColumnListToolbar>
          <StyledButton
            primary
            label={localize('actions.add')}
            ariaLabel={localize('reports.addColumns')}
            disabled={!ticked.length}
            trackingId="1dcc1f42-efba-47f3-b426-a7d47782f55a"
            onClick={() => onAdd(ticked)}
          />
        </ColumnListToolbar>
      )}
    </div>
  );
});
