/*
 * Shows a list of columns as a grid with a header checkbox, one row per column and a message when
 * there is nothing to list. `findByLabel` narrows the items to the search text, and the result
 * feeds the scrolling, the row numbers, the header checkbox and the message alike. Ticks aren't
 * stored here: a change leaves through `onSelectToggle`, and is visible once the owner passes new
 * `items`. Just the slice chosen by `useRenderedRows` is in the DOM, while a gap above and below
 * it stands in for the height of the other rows.
 */
import { localize } from '@tovu/i18n';
import { memo, useMemo } from 'react';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { CheckBox } from '../../../components/selection/CheckBox';
import { classNames } from '../../../core/dom/domUtils';
import { isDefined } from '../../../runtime/objects/objectUtils';
import { reportToggles } from '../../model/reportToggles';
import { ColumnSelectionRow } from './ColumnSelectionRow';
import type { Ticks } from './ColumnSettingsEditorContainerFacade';
import { findByLabel, type Items } from './columnEditorItems';
import { useRenderedRows } from './useRenderedRows';
import { useRowsInView } from './useRowsInView';
import { useTableFocusMode } from './useTableFocusMode';
import './ColumnSelectionTable.css';
import './texts';

/**
 * `SelectedColumns` derives its own props from these and passes most of them on, so a prop added
 * here also becomes a prop of that list.
 */
export interface ColumnSelectionTableProps {
  title: string;
  /**
   * The whole list, before the search. Names must be unique, since they serve as React keys and
   * tell the owner which columns to tick.
   */
  items: Items;
  filter?: string;
  /** Whether rows that were added or moved scroll into view. */
  autoScrollOnNew?: boolean;
  isCompactView?: boolean;
  /**
   * Disables pinning in the rows. The table doesn't compare the pins with `frozenColumnsLimit`, so
   * the owner has to keep the two in step.
   */
  isFreezeLimitReached?: boolean;
  frozenColumnsLimit?: number;
  /**
   * The header checkbox sends the names of all found columns in one call, also of those outside
   * the rendered slice. If a search finds 8 of 50 columns, it sends 8 names, and the other 42 keep
   * their state.
   */
  onSelectToggle: (ticks: Ticks) => void;
  /** Called with the number of columns that a search has found. */
  onDisplayedItemsChange?: (count: number) => void;
  onCustomColumnClick?: (name: string) => void;
  /** Pins or unpins a column. Without this callback, columns can't be pinned. */
  onToggleFreeze?: (name: string) => void;
}

/** A table in which the user selects columns, and finds them by their label. */
export const ColumnSelectionTable = memo(function ColumnSelectionTable({
  title,
  items,
  filter = '',
  autoScrollOnNew = false,
  isCompactView = false,
  isFreezeLimitReached = false,
  frozenColumnsLimit,
  onSelectToggle,
  onDisplayedItemsChange,
  onCustomColumnClick,
  onToggleFreeze,
}: ColumnSelectionTableProps) {
  const shown = useMemo(() => findByLabel(items, filter), [items, filter]);
  const focusMode = useTableFocusMode();
  // Works on the whole found list rather than on the rendered slice, so that rows outside the DOM
  // count as well. The ref it returns has to sit on the element around the table, because
  // `useRenderedRows` uses the same ref.
  const scroller = useRowsInView({ items: shown, filter, autoScrollOnNew, onDisplayedItemsChange });
  // `start` and `end` are indexes into `shown`. With a `start` of 20, the first rendered row gets
  // the `rowIndex` 20 + 0 + 2 = 22, as if all rows before it were in the DOM.
  const rendered = useRenderedRows(scroller, shown.length);
  // The header cell and the rows share this one value, so that the pin column is either in both or
  // in neither.
  const isPinnable = Boolean(onToggleFreeze) && reportToggles.hasFrozenFormats();
  const isCompact = isCompactView && reportToggles.hasColumnMoves();
  // `aria-rowcount` counts the header and all found columns: 101 for 100 columns, however few are
  // rendered. The header checkbox checks the length first, since `every` is true for an empty list
  // and would show it as ticked. A search text of blanks counts as no search when the message is
  // chosen.
  return (
    <div
      ref={scroller}
      className={classNames('column-settings-table__container', { 'm-compact-view': isCompact })}
    >
      <table
        {...focusMode}
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the arrow keys move between its controls, as in a grid.
        role="grid"
        aria-label={title}
        aria-rowcount={shown.length + 1}
        className="column-settings-table"
      >
        <thead className="title">
          <tr>
            <th className="m-selector-cell">
              <CheckBox
                ariaLabel={localize('core.selectAll')}
                checked={shown.length > 0 && shown.every(({ selected }) => selected)}
                disabled={!shown.some(({ selectable }) => selectable)}
                modifiers="m-box"
                onChange={(selected) =>
                  onSelectToggle({ names: shown.map(({ name }) => name), selected })
                }
              />
            </th>
            <th className="column-settings-table__header-title-cell">{title}</th>
            {isPinnable && (
              <th className="column-settings-table__frozen-state-header-cell">
                <PinHeader limit={frozenColumnsLimit} />
              </th>
            )}
          </tr>
        </thead>
        <tbody className="content">
          <Gap height={rendered.heightBefore} />
          {shown.slice(rendered.start, rendered.end).map((item, index) => (
            <ColumnSelectionRow
              key={item.name}
              // Row numbers start at 1, which is the table's header row.
              rowIndex={rendered.start + index + 2}
              isPinDisabled={isFreezeLimitReached}
              item={item}
              filter={filter}
              isPinnable={isPinnable}
              isCompact={isCompact}
              onSelectToggle={onSelectToggle}
              onToggleFreeze={onToggleFreeze}
              onCustomColumnClick={onCustomColumnClick}
            />
          ))}
          <Gap height={rendered.heightAfter} />
        </tbody>
      </table>
      {!shown.length && (
        <p className="column-settings-table__no-data">
          {localize(filter.trim() ? 'core.searchNoResultsParams' : 'core.noDataToDisplay')}
        </p>
      )}
    </div>
  );
});

/** Fills the space of rows that aren't rendered. */
const Gap = ({ height }: { height: number }) => height > 0 && <tr style={{ height }} />;

/**
 * A limit of 0 is defined and therefore shown. Without a limit, just the general hint remains in
 * the tooltip.
 */
const PinHeader = ({ limit }: { limit?: number }) => (
  <ContextInfoWithTooltip
    trackingId="e0743814-0b02-49b8-933d-4ec8dbfc4d71"
    text={
      <>
        {isDefined(limit) && (
          <>
            {localize('reports.frozenColumnsLimit', [limit])}
            <br />
          </>
        )}
        {localize('reports.frozenColumnsLimitAdditional')}
      </>
    }
  >
    {localize('core.pinTitle')}
  </ContextInfoWithTooltip>
);
