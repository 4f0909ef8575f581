/*
 * Draws the pill of a report's custom filter, with a button that opens the filter's tab in the
 * panel and a toggle that switches it on or off. The pill doesn't remember the position of the
 * toggle: a click only reports the wanted value, and the toggle moves once the owner passes a
 * changed `customFilter`.
 */
import { localize } from '@tovu/i18n';
import { Component } from 'react';
import { Toggle2 } from '../../../components/selection/Toggle2';
import { LightBackgroundThemingComp } from '../../../components/theming/themeSurfaces';
import { classNames } from '../../../core/dom/domUtils';
import type { ReportCustomFilter } from '../../../services/reports/reportViewRecords';
import type { ShowFiltersPanel } from '../../api/ShowFiltersPanel';
import { FilterTab } from '../../model/filters/FilterTab';
import { reportToggles } from '../../model/reportToggles';
import { PillButton } from '../../selectors/pills/PillParts';
import { withPillWrapper } from '../../selectors/pills/withPillWrapper';
import '../texts';
import './customFilterPill.css';

interface CustomFilterPillProps {
  customFilter?: ReportCustomFilter | null;
  isDisabled?: boolean;
  isNarrowing?: boolean;
  onShowFiltersPanel: ShowFiltersPanel;
  /**
   * The pill passes only the first argument, so `isRun` is undefined for changes made here.
   */
  onChangeCustomFilterToggle: (isEnabled: boolean, isRun?: boolean) => void;
}

/** A pill that switches a report's custom filter on and off. */
export const CustomFilterPill = withPillWrapper({ isBgControlledByPill: true })(
  class extends Component<CustomFilterPillProps> {
    /**
     * Names the anonymous class for React's developer tools.
     */
    static displayName = 'CustomFilterPill';

    override render() {
      const { customFilter, isDisabled, onShowFiltersPanel, onChangeCustomFilterToggle } =
        this.props;
      // A missing filter, null and a filter without the flag all count as off. The result is a
      // real boolean, so `checked` is never undefined, and the same value picks the class for the
      // unchecked look.
      const isEnabled = Boolean(customFilter?.enabled);
      // Serves as both the button's text and the toggle's title, so the two controls carry the
      // same name.
      const label = localize('reports.customFilter');
      return (
        // The pill is light on dark pages, too.
        <LightBackgroundThemingComp>
          <div
            className={classNames(
              'report-filters-pill-content m-advanced-filter',
              !isEnabled && 'm-advanced-filter-unchecked',
            )}
          >
            <PillButton
              value={label}
              icon={reportToggles.isModern() ? undefined : 'icon-filter'}
              isDisabled={isDisabled}
              trackingId="0dcfadb7-55cd-45cd-ad45-d4496fa2a9e1"
              onClick={() => onShowFiltersPanel({ tab: FilterTab.CUSTOM_FILTER })}
            />
            <Toggle2
              size="small"
              title={label}
              checked={isEnabled}
              disabled={isDisabled}
              onChange={(isOn) => onChangeCustomFilterToggle(isOn)}
            />
          </div>
        </LightBackgroundThemingComp>
      );
    }
  },
);
