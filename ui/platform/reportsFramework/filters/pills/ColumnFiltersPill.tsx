/*
 * Draws the pill that sums up a report's column filters. It holds no state: its text is derived
 * from the filters and columns on each render, and both buttons only call back to the owner. One
 * opens the panel at the column tab, the other asks for all column filters to be reset.
 */
import { localize } from '@tovu/i18n';
import { Component } from 'react';
import type { ShowFiltersPanel } from '../../api/ShowFiltersPanel';
import { FilterTab } from '../../model/filters/FilterTab';
import type { FilterMap } from '../../model/filters/reportFilterUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { reportToggles } from '../../model/reportToggles';
import { PillButton, PillCloseButton } from '../../selectors/pills/PillParts';
import { withPillWrapper } from '../../selectors/pills/withPillWrapper';
import { describeColumnFilters } from './buildPillsConfig';
import '../texts';

interface ColumnFiltersPillProps {
  filters: FilterMap;
  columns: readonly ReportColumn[];
  isDisabled?: boolean;
  isNarrowing?: boolean;
  onShowFiltersPanel: ShowFiltersPanel;
  /**
   * Gets no field name, since the pill stands for all column filters together.
   */
  onResetColumnFilters: () => void;
}

/** A pill for the column filters. The pill's remove button removes all of them. */
export const ColumnFiltersPill = withPillWrapper()(
  class extends Component<ColumnFiltersPillProps> {
    /**
     * The class has no name of its own, so this is what React's developer tools can show.
     */
    static displayName = 'ColumnFiltersPill';

    override render() {
      // `columns` is needed beside `filters` to describe them. `isDisabled` blocks both buttons,
      // so a disabled pill can neither open the panel nor remove filters.
      const { filters, columns, isDisabled, onShowFiltersPanel, onResetColumnFilters } = this.props;
      return (
        <>
          <PillButton
            {...describeColumnFilters(filters, columns)}
            icon={reportToggles.isModern() ? undefined : 'icon-column-filter'}
            isDisabled={isDisabled}
            trackingId="553e1cbb-951b-4172-90b6-677e7dd13331"
            onClick={() => onShowFiltersPanel({ tab: FilterTab.COLUMN })}
          />
          <PillCloseButton
            ariaLabel={localize('reports.removeAllColumnFilters')}
            isDisabled={isDisabled}
            trackingId="04f99d76-eec7-4f21-97aa-0fe81ff614de"
            onClick={onResetColumnFilters}
          />
        </>
      );
    }
  },
);
