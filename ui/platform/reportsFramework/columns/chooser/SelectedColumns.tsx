/*
 * Shows the report's columns in a table, with buttons that remove the ticked ones or move them up
 * and down. The component changes no list itself: it works out which columns can be removed and
 * which move is possible, reports that through callbacks and gets the result as new `items`.
 * `findMove` decides both whether an arrow is enabled and what pressing it does, so the two agree.
 * Whether `onOpenAddColumnsPopup` is set decides between the phone layout and the desktop layout.
 */
import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { reportToggles } from '../../model/reportToggles';
import { findMove } from './blockMoves';
import { ColumnListToolbar } from './ColumnListToolbar';
import { ColumnSelectionTable, type ColumnSelectionTableProps } from './ColumnSelectionTable';
import type { BlockMove } from './ColumnSettingsEditorContainerFacade';
import type { Items } from './columnEditorItems';
import { LongClick } from './LongClick';
import './texts';

/**
 * The omitted props are set in this component, with `onSelect` in place of `onSelectToggle`. The
 * others that it doesn't use itself go on to the table.
 */
interface SelectedColumnsProps
  extends Omit<ColumnSelectionTableProps, 'title' | 'autoScrollOnNew' | 'onSelectToggle'> {
  onSelect: ColumnSelectionTableProps['onSelectToggle'];
  /**
   * Gets just the ticked columns that may be hidden, not all ticked ones.
   */
  onRemove: (removed: Items) => void;
  onChangeOrder: (move: BlockMove) => void;
  /** Set on phones, where another popup adds columns. */
  onOpenAddColumnsPopup?: () => void;
}

/**
 * `step` is the direction in the list: -1 leads to a smaller index, which is further up. It also
 * serves as the React key.
 */
const ARROWS = [
  { step: -1, iconName: 'icon-field-up', label: 'reports.columnSettingsMoveUp' },
  { step: 1, iconName: 'icon-field-dpd', label: 'reports.columnSettingsMoveDown' },
] as const;

/** The columns of the report, to remove and to put in order. */
export const SelectedColumns = memo(function SelectedColumns({
  items,
  filter = '',
  onSelect,
  onRemove,
  onChangeOrder,
  onOpenAddColumnsPopup,
  ...tableProps
}: SelectedColumnsProps) {
  // Ticked columns that aren't `hideable` stay in the report. If A and B are ticked and B isn't
  // hideable, the button removes A. It is disabled only if no such column is left.
  const removable = items.filter(({ selected, hideable }) => selected && hideable);
  const modifiers = reportToggles.hasFrozenFormats() ? 'm-squircle m-border' : undefined;
  const move = useEvent((step: 1 | -1) => {
    const change = findMove(items, filter, step);
    if (change) onChangeOrder(change);
    // `LongClick` repeats the action while the arrow is held, until it gets `false`. Without this
    // result, the timer would go on after the last possible move.
    return Boolean(change);
  });
  // The icon buttons have no click handler on purpose, because `LongClick` triggers the move for
  // clicks, too. With a handler of their own, one click would move the columns twice.
  const arrows = ARROWS.map(({ step, iconName, label }) => (
    <LongClick key={step} onTriggerAction={() => move(step)}>
      <IconButton
        iconName={iconName}
        modifiers={modifiers}
        ariaLabel={localize(label)}
        title={localize(label)}
        isDisabled={!findMove(items, filter, step)}
      />
    </LongClick>
  ));
  // Shared by both layouts. The props after the spread take precedence over those passed in, and
  // `autoScrollOnNew` lets the table follow columns that were just added or moved.
  const table = (
    <ColumnSelectionTable
      {...tableProps}
      items={items}
      filter={filter}
      title={localize('reports.columnSettingsSelectedColumns')}
      autoScrollOnNew
      onSelectToggle={onSelect}
    />
  );
  const remove = () => onRemove(removable);
  if (!onOpenAddColumnsPopup) {
    return (
      <div className="selected-columns">
        {table}
        <ColumnListToolbar>
          <StyledButton
            primary
            label={localize('reports.columnSettingsRemoveColumn')}
            ariaLabel={localize('reports.removeColumns')}
            disabled={!removable.length}
            trackingId="d2c6f919-8063-4dcb-beaa-63cff6f1e885"
            onClick={remove}
          />
          <span className="reorder-controls">{arrows}</span>
        </ColumnListToolbar>
      </div>
    );
  }
  // On phones, the toolbar comes before the table and has an additional button that opens the
  // popup for adding columns.
  return (
    <>
      <ColumnListToolbar>
        <IconButton
          iconName="icon-plus"
          modifiers={modifiers ?? 'm-small-items'}
          ariaLabel={localize('reports.addColumns')}
          trackingId="8d8ce4c6-c562-4c60-9385-abefff2ddce0"
          onClick={onOpenAddColumnsPopup}
        />
        <IconButton
          iconName="icon-delete"
          modifiers={modifiers}
          ariaLabel={localize('reports.removeColumns')}
          isDisabled={!removable.length}
          trackingId="73fa345e-90c2-44e1-bfd7-72a3acdee586"
          onClick={remove}
        />
        <span className="reorder-controls">{arrows}</span>
      </ColumnListToolbar>
      <div className="selected-columns">{table}</div>
    </>
  );
});
