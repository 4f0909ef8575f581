import { localize } from '@tovu/i18n';
import { MenuPopover } from '../../components/popovers/menus/MenuPopover';
import { useReportModes } from './useReportModes';
import './texts';

interface ReportModeSwitcherProps {
  /** There is room for words in place of the icon. */
  hasLabel?: boolean;
  modifiers?: string;
}

/** Chooses whether a report shows rows or charts, and how dense its rows are. */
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
