import { localize } from '@tovu/i18n';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { onDemand } from '../../../core/react/onDemand';
import { ELLIPSIS } from '../../../core/text/punctuation';
import { loadPart } from '../../../runtime/loaders/loadPart';
import {
  ADDITIONAL_SETTINGS_APPEARANCE,
  type AdditionalSettingsButtonProps,
} from './AdditionalSettingsButtonProps';
import { findAdditionalSettings } from './settingsTypes';
import '../texts';

/** Keeps the button's place in a menu while its code loads, so that the entries below don't move. */
const MenuPlaceholder = ({ appearance }: AdditionalSettingsButtonProps) =>
  appearance === ADDITIONAL_SETTINGS_APPEARANCE.MenuButton && (
    <StyledButton
      label={localize('reports.additionalSettings') + ELLIPSIS}
      disabled
      noPresetStyles
    />
  );

const SettingsButton = onDemand(
  async () => (await loadPart(import('./SettingsButton'))).SettingsButton,
  MenuPlaceholder,
);

/** Loads the button's code before it is rendered, so that its menu opens with the number of settings. */
export const loadSettingsButton = SettingsButton.preload;

/** Opens a report's additional settings, and shows how many are active. Most reports have none. */
export const AdditionalSettingsButton = (props: AdditionalSettingsButtonProps) =>
  findAdditionalSettings(props.selectors) ? <SettingsButton {...props} /> : null;
