/*
 * Renders a button with the name of the current saved view, and a menu whose entries are built
 * from the props by `buildSavedViewItems`. It keeps no state: the list, a failure and the
 * callbacks come from the parent.
 */
import { localize } from '@tovu/i18n';
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import { joinLabel, withColon } from '../../../core/text/punctuation';
import { reportToggles } from '../../model/reportToggles';
import { buildSavedViewItems, type SavedViewsProps } from './savedViewItems';
import { getSwitcherButtonClasses } from './switcherButton';
import '../texts';

interface ReportCombinedSettingsMenuProps extends SavedViewsProps {
  /**
   * Counts as empty if missing. It is part of the visible label and of the aria label.
   */
  shownName?: string;
  isCompactButtons?: boolean;
  /**
   * In the modern look the label is part of the button's text, otherwise it stands in front of the
   * button.
   */
  isShowLabel?: boolean;
  /**
   * Runs when the menu opens, which is the parent's chance to load the views.
   */
  onOpen: () => void;
}

/** Shows the current saved view of a report, with a menu that opens the others. */
export function ReportCombinedSettingsMenu({
  shownName = '',
  isCompactButtons,
  isShowLabel,
  onOpen,
  ...views
}: ReportCombinedSettingsMenuProps) {
  const isModern = reportToggles.isModern();
  return (
    <div className="saved-settings" data-test="ReportsFrameworkCombinedSettingsMenu">
      {isShowLabel && !isModern && (
        <span className="label">{withColon(localize('reports.reportHub.current'))} </span>
      )}
      <div className="c-report-view-switcher__dropdown">
        <MenuPopover
          menuItems={() => buildSavedViewItems(views)}
          onOpen={onOpen}
          dropdownClasses="m-no-wrap"
          isCapitalizeItems={false}
          iconClasses="icon-field-dpd"
          label={
            isShowLabel && isModern
              ? joinLabel(localize('reports.shownView'), shownName)
              : shownName
          }
          ariaLabel={joinLabel(localize('reports.currentView'), shownName)}
          isUseAriaLabelForTitle={false}
          buttonClasses={`m-no-wrap ${getSwitcherButtonClasses(isCompactButtons)}`}
        />
      </div>
    </div>
  );
}
