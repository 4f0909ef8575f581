/*
 * Draws a table row for one column with a checkbox, a label and, in tables that allow it, a pin.
 * The row keeps no state: clicks go out by column name, and the changed item comes back through
 * props. It is memoized, so it renders again only when a prop changes identity.
 */
import { localize } from '@tovu/i18n';
import { memo, useId } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { HighlightedText } from '../../../components/display/HighlightedText';
import { CheckBox } from '../../../components/selection/CheckBox';
import { classNames } from '../../../core/dom/domUtils';
import type { Ticks } from './ColumnSettingsEditorContainerFacade';
import { type ColumnEditorItem, getShownLabel, isPinned } from './columnEditorItems';
import './texts';

export interface ColumnSelectionRowProps {
  item: ColumnEditorItem;
  /** The row's position in the whole table, from 1. */
  rowIndex: number;
  /** The search text, which is highlighted in the column's label. */
  filter: string;
  /**
   * Whether the table has a pin cell at all. Custom and repeatable columns then get an empty cell,
   * which keeps the rows aligned.
   */
  isPinnable: boolean;
  /**
   * Stops further pinning only. A column that is already pinned can still be unpinned, as
   * otherwise nobody could get below the limit again.
   */
  isPinDisabled: boolean;
  isCompact: boolean;
  /**
   * A row reports just its own name, in the list form that ticks for several columns also use.
   */
  onSelectToggle: (ticks: Ticks) => void;
  onToggleFreeze?: (name: string) => void;
  /**
   * Without it, a custom column's label ticks the checkbox, as in other rows.
   */
  onCustomColumnClick?: (name: string) => void;
}

/** A row for one column, which the user can select, pin, and open if it is a custom column. */
export const ColumnSelectionRow = memo(function ColumnSelectionRow({
  item,
  rowIndex,
  filter,
  isPinnable,
  isPinDisabled,
  isCompact,
  onSelectToggle,
  onToggleFreeze,
  onCustomColumnClick,
}: ColumnSelectionRowProps) {
  // Joins the label to the checkbox, so that a click on the text ticks the row.
  const id = useId();
  const { name, selected = false, isCustomColumn, selectable } = item;
  // An empty label falls back to the name, so the row and its buttons always have a text to go by.
  const label = getShownLabel(item) || name;
  // Spaces around the search text are ignored: " pay " highlights "pay".
  const text = <HighlightedText text={label} highlight={filter.trim()} className="value" />;
  // Selection goes before pinning in the row's look: m-frozen is left out while the row is
  // selected, but the pin icon still shows the pinned state.
  const isRowPinned = isPinned(item);
  return (
    <tr
      aria-rowindex={rowIndex}
      className={classNames('row', { selected, 'm-frozen': !selected && isRowPinned })}
    >
      <td className="m-selector-cell">
        <CheckBox
          id={id}
          name={name}
          ariaLabel={localize('core.selectNamed', [label])}
          checked={selected}
          disabled={!selectable}
          modifiers="m-box"
          onChange={(isSelected) => onSelectToggle({ names: [name], selected: isSelected })}
        />
      </td>
      <td className="m-text-cell">
        {isCustomColumn && onCustomColumnClick ? (
          <InlineButton onClick={() => onCustomColumnClick(name)}>{text}</InlineButton>
        ) : (
          <label htmlFor={id}>{text}</label>
        )}
      </td>
      {isPinnable && (
        <td className="column-settings-table__frozen-state-cell">
          {!isCustomColumn && !item.isRepeatable && (
            <IconButton
              iconName={isRowPinned ? 'icon-pin' : 'icon-unpin'}
              modifiers={isCompact ? 'm-compact m-big-icon' : 'm-big-icon'}
              ariaLabel={localize('reports.pinColumn', [label])}
              aria-pressed={isRowPinned}
              title={localize('core.pinTitle')}
              isDisabled={isPinDisabled && !isRowPinned}
              trackingId="52664992-d765-4680-a7da-43b6b74f480c"
              onClick={() => onToggleFreeze?.(name)}
            />
          )}
        </td>
      )}
    </tr>
  );
});
