import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { Icon } from '../../../../components/icons/Icon';
import { fillRow } from '../../../../components/table/longTable/cellProps';
import { classNames } from '../../../../core/dom/domUtils';
import { useReport, useReportActions } from '../../../api/useReport';
import { isBackgroundExportInProcess } from '../../../model/ReportState';
import '../texts';
import './inlineFilters.css';

/** Folds the filter row away. */
export const InlineFiltersToggle = memo(function InlineFiltersToggle() {
  const { onToggleFilterPanelVisible } = useReportActions();
  const isFilterPanelVisible = useReport((state) => state.isFilterPanelVisible);
  const isDisabled = useReport(isBackgroundExportInProcess);
  const look = { 'm-collapsed': !isFilterPanelVisible, 'm-disabled': isDisabled };
  const label = localize('reports.toggleColumnFilters');
  return (
    <tr className="c-grid-row m-header">
      <td
        {...fillRow()}
        className={classNames('c-inline-filters-toggle', { 'm-collapsed': !isFilterPanelVisible })}
        data-test="InlineFiltersToggleWrapper"
      >
        <div className="c-inline-filters-toggle__content">
          <button
            type="button"
            className={classNames('c-inline-filters-toggle__button', look)}
            title={label}
            aria-label={label}
            aria-expanded={isFilterPanelVisible}
            disabled={isDisabled}
            data-tracking-id="bc0a1ee1-cea4-4bad-8965-c7779b834437"
            onClick={onToggleFilterPanelVisible}
          >
            <Icon icon="icon-filter" />
            <Icon icon={isFilterPanelVisible ? 'icon-field-up' : 'icon-field-dpd'} />
          </button>
        </div>
      </td>
    </tr>
  );
});
