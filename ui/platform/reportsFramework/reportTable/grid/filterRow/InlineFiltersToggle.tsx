/*
 * Offers two looks of the control that shows and hides the filter row: a button for the header and
 * a separate table row. Both draw their icons inside `ToggleButton`, which holds the label, the
 * state for screen readers and the click action. Whether the row is open lives in the report's
 * state, so each part reads it from there and none keeps its own copy.
 */
import { localize } from '@tovu/i18n';
import { memo, type ReactNode } from 'react';
import { Icon } from '../../../../components/icons/Icon';
import { fillRow } from '../../../../components/table/longTable/cellProps';
import { classNames } from '../../../../core/dom/domUtils';
import { useReport, useReportActions } from '../../../api/useReport';
import { isBackgroundExportInProcess } from '../../../model/ReportState';
import { useFilteredNames } from './useFilteredNames';
import '../texts';
import './inlineFilters.css';

/** The header's button that shows and hides the filter row. Always visible while a column is filtered. */
export const InlineFiltersButton = memo(function InlineFiltersButton() {
  const isOpen = useReport((state) => state.isFilterPanelVisible);
  // The names must come first: with `isOpen` on the left, an open row would skip the hook and
  // change the order of hooks between renders. An empty text means that no column has an applied
  // filter; unapplied edits don't count.
  const isKept = useFilteredNames() !== '' || isOpen;
  return (
    <div
      className={classNames('c-inline-filters-button', { 'm-kept': isKept })}
      data-test="InlineFiltersToggleWrapper"
    >
      <ToggleButton>
        <Icon icon="icon-filter" />
      </ToggleButton>
    </div>
  );
});

/** The button that shows and hides the filter row, in the classic look: in a row below the headers. */
export const InlineFiltersToggle = memo(function InlineFiltersToggle() {
  const isOpen = useReport((state) => state.isFilterPanelVisible);
  return (
    <tr className="c-grid-row m-header">
      <td
        {...fillRow()}
        className={classNames('c-inline-filters-toggle', { 'm-collapsed': !isOpen })}
        data-test="InlineFiltersToggleWrapper"
      >
        <div className="c-inline-filters-toggle__content">
          <ToggleButton>
            <Icon icon="icon-filter" />
            <Icon icon={isOpen ? 'icon-field-up' : 'icon-field-dpd'} />
          </ToggleButton>
        </div>
      </td>
    </tr>
  );
});

function ToggleButton({ children }: { children: ReactNode }) {
  const { onToggleFilterPanelVisible } = useReportActions();
  const isOpen = useReport((state) => state.isFilterPanelVisible);
  // The filter row can be neither opened nor closed by this button while an export runs in the
  // background.
  const isDisabled = useReport(isBackgroundExportInProcess);
  const label = localize('reports.toggleColumnFilters');
  return (
    <button
      type="button"
      className={classNames('c-inline-filters-toggle__button', {
        'm-collapsed': !isOpen,
        'm-disabled': isDisabled,
      })}
      title={label}
      aria-label={label}
      aria-expanded={isOpen}
      disabled={isDisabled}
      data-tracking-id="bc0a1ee1-cea4-4bad-8965-c7779b834437"
      onClick={onToggleFilterPanelVisible}
    >
      {children}
    </button>
  );
}
