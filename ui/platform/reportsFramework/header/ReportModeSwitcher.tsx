import { localize } from '@tovu/i18n';
import { MenuPopover } from '../../components/popovers/menus/MenuPopover';
import { useReportModes } from './useReportModes';
import './texts';

interface ReportModeSwitcherProps {
  /** Whether the button for the report's view mode has a label in place of its icon. */
  hasLabel?: boolean;
  modifiers?: string;
}

/** Switches between rows and charts, and changes the density of the rows. */
export function ReportModeSwitcher({ hasLabel, modifiers }: ReportModeSwitcherProps) {
  const modes = useReportModes();
  if (!modes) return null;
  const { labelKey, icon, trackingId } = modes.shown;
  const label = localize(labelKey);
  return (
    <MenuPopover
      isScrollLargeContent
      disabled={modes.isDisabled}
      menuItems={modes.buildItems}
      label={hasLabel ? label : undefined}
      iconName={hasLabel ? undefined : icon}
      iconClasses="icon-field-dpd"
      ariaLabel={label}
      trackingId={trackingId}
      buttonClasses={modifiers}
    />
  );
}
