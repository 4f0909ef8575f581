import { localize } from '@tovu/i18n';
import { Component } from 'react';
import type { ShowFiltersPanel } from '../../api/ShowFiltersPanel';
import { FilterTab } from '../../model/filters/FilterTab';
import type { FilterMap } from '../../model/filters/reportFilterUtils';
import { reportToggles } from '../../model/reportToggles';
import { PillButton, PillCloseButton } from '../../selectors/pills/PillParts';
import { withPillWrapper } from '../../selectors/pills/withPillWrapper';
import { countColumnFilters } from './buildPillsConfig';
import '../texts';

interface ColumnFiltersPillProps {
  filters: FilterMap;
  isDisabled?: boolean;
  isNarrowing?: boolean;
  onShowFiltersPanel: ShowFiltersPanel;
  onResetColumnFilters: () => void;
}

/** How many columns are filtered; its cross takes all of that away. */
export const ColumnFiltersPill = withPillWrapper()(
  class extends Component<ColumnFiltersPillProps> {
    static displayName = 'ColumnFiltersPill';

    override render() {
      const { filters, isDisabled, onShowFiltersPanel, onResetColumnFilters } = this.props;
      return (
        <>
          <PillButton
            value={localize('reports.columnsPill', [countColumnFilters(filters)])}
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
