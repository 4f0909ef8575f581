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
import { useDrawnRows } from './useDrawnRows';
import { useRowsInView } from './useRowsInView';
import { useTableFocusMode } from './useTableFocusMode';
import './ColumnSelectionTable.css';
import './texts';

export interface ColumnSelectionTableProps {
  title: string;
  items: Items;
  filter?: string;
  /** Rows that have come or moved are scrolled into view. */
  autoScrollOnNew?: boolean;
  isCompactView?: boolean;
  isFreezeLimitReached?: boolean;
  frozenColumnsLimit?: number;
  onSelectToggle: (ticks: Ticks) => void;
  /** Gets the number of columns that a search has found. */
  onDisplayedItemsChange?: (count: number) => void;
  onCustomColumnClick?: (name: string) => void;
  /** Lets people pin columns. */
  onToggleFreeze?: (name: string) => void;
}

/** Columns to tick, found by their label. */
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
  const scroller = useRowsInView({ items: shown, filter, autoScrollOnNew, onDisplayedItemsChange });
  const drawn = useDrawnRows(scroller, shown.length);
  const isPinnable = Boolean(onToggleFreeze) && reportToggles.hasFrozenFormats();
  const isCompact = isCompactView && reportToggles.hasColumnMoves();
  return (
    <div
      ref={scroller}
      className={classNames('column-settings-table__container', { 'm-compact-view': isCompact })}
    >
      <table
        {...focusMode}
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: its controls are reached like those of one.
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
          <Gap height={drawn.heightBefore} />
          {shown.slice(drawn.start, drawn.end).map((item, index) => (
            <ColumnSelectionRow
              key={item.name}
              // The head is the first.
              rowIndex={drawn.start + index + 2}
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
          <Gap height={drawn.heightAfter} />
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

/** In place of rows that aren't drawn. */
const Gap = ({ height }: { height: number }) => height > 0 && <tr style={{ height }} />;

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
