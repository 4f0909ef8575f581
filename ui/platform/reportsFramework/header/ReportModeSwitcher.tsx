import { localize } from '@tovu/i18n';
import { MenuPopover } from '../../components/popovers/menus/MenuPopover';
import { buildModeSwitcherItems, getShownMode, type ReportModeProps } from './modeSwitcherItems';
import './texts';

interface ReportModeSwitcherProps extends ReportModeProps {
  isVisible?: boolean;
  isDisabled?: boolean;
  modifiers?: string;
}

/** Chooses whether a report shows rows or charts, and how dense its rows are. */
export function ReportModeSwitcher({
  isVisible = true,
  isDisabled,
  modifiers,
  ...mode
}: ReportModeSwitcherProps) {
  if (!isVisible) return null;
  const { labelKey, icon, trackingId } = getShownMode(mode.viewMode);
  return (
    <MenuPopover
      isScrollLargeContent
      disabled={isDisabled}
      menuItems={() => buildModeSwitcherItems(mode)}
      iconName={icon}
      iconClasses="icon-field-dpd"
      ariaLabel={localize(labelKey)}
      trackingId={trackingId}
      buttonClasses={modifiers}
    />
  );
}
