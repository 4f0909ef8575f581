/*
 * Renders the menu for one family of related reports, on a button that names the selected one. The
 * selection follows from the page's address instead of a state kept here, and choosing another
 * report is passed on to `onViewChange`.
 */
import { MenuPopover } from '../../../components/popovers/menus/MenuPopover';
import { joinLabel, withColon } from '../../../core/text/punctuation';
import type { ReportNavigationView } from '../../model/reportRecords';
import { buildRelatedViewItems, getSelectedView } from './relatedViews';
import { getSwitcherButtonClasses } from './switcherButton';

interface ReportSavedSettingsMenuProps {
  availableViews?: readonly ReportNavigationView[];
  variant?: 'main' | 'sub';
  label?: string;
  isCompactButtons?: boolean;
  onViewChange?: (view: ReportNavigationView) => void;
}

/** A menu that opens related reports, which show the same data in other ways. */
export function ReportSavedSettingsMenu({
  availableViews = [],
  variant = 'main',
  label,
  isCompactButtons,
  onViewChange,
}: ReportSavedSettingsMenuProps) {
  // Nothing is selected just when the list is empty, since otherwise the first view stands in for
  // a missing match.
  const selected = getSelectedView(availableViews);
  if (!selected) return null;
  // `||` also skips an empty short label. The menu's entries use the full labels.
  const name = selected.shortLabel || selected.label;
  return (
    <div className={`view-selector ${variant}`} data-test="ReportsFrameworkSavedSettingsMenu">
      {label && <span className="label">{withColon(label)}</span>}
      <MenuPopover
        menuItems={() => buildRelatedViewItems(availableViews, (view) => view.label, onViewChange)}
        iconClasses="icon-field-dpd"
        label={name}
        ariaLabel={label && joinLabel(label, name)}
        isUseAriaLabelForTitle={false}
        buttonClasses={`m-no-wrap ${getSwitcherButtonClasses(isCompactButtons)}`}
      />
    </div>
  );
}
