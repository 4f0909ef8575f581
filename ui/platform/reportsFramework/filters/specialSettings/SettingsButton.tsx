/*
 * Shows the button for a report's additional settings in one of two forms, an icon or a menu
 * entry, each with the number of active settings. The count is derived from the selectors at every
 * render, so it follows them without state of its own. A click opens the settings with a getter
 * for the selectors and a wrapped apply handler, not with the values of one render.
 */
import { localize } from '@tovu/i18n';
import { IconButton } from '../../../components/buttons/IconButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { classNames } from '../../../core/dom/domUtils';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { ELLIPSIS } from '../../../core/text/punctuation';
import {
  ADDITIONAL_SETTINGS_APPEARANCE,
  type AdditionalSettingsButtonProps,
} from './AdditionalSettingsButtonProps';
import { AdditionalSettingsService } from './AdditionalSettingsService';
import { openAdditionalSettings } from './openAdditionalSettings';
import '../texts';
import './texts';

const TRACKING_ID = '0939d689-45f9-4688-80b3-9d75439ca491';

/** Opens a report's additional settings. The button loads on demand, as it imports all their forms. */
export function SettingsButton({
  appearance,
  selectors,
  onApply,
  disabled = false,
  modifiers = '',
}: AdditionalSettingsButtonProps) {
  const getSelectors = useEvent(() => selectors);
  const apply = useEvent(onApply);
  const count = AdditionalSettingsService.countSettings(selectors);
  const title = localize('reports.additionalSettings');
  const open = () => void openAdditionalSettings({ getSelectors, onApply: apply });
  const shared = { title, trackingId: TRACKING_ID, onClick: open };

  // The icon is for desktop only, and only this form uses the modifiers. Its title lacks the
  // number, so the number is repeated in the label for screen readers.
  if (appearance === ADDITIONAL_SETTINGS_APPEARANCE.IconButton) {
    return (
      <IconButton
        {...shared}
        iconName="icon-settings"
        modifiers={classNames('only-desktop', modifiers)}
        ariaLabel={`${title} (${count})`}
        isDisabled={disabled}
      >
        {`(${count})`}
      </IconButton>
    );
  }
  // The no-break space keeps the number on the same line as the title. A count of 0 is shown as
  // well, as '(0)'.
  const label = `${title}\u00a0(${count})${ELLIPSIS}`;
  return <StyledButton {...shared} label={label} disabled={disabled} noPresetStyles />;
}
