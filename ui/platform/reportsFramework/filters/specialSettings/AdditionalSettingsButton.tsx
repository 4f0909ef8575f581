import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { AdditionalSettingsButtonProps } from './AdditionalSettingsButtonProps';
import { findAdditionalSettings } from './settingsTypes';

const SettingsButton = onDemand(
  async () => (await loadPart(import('./SettingsButton'))).SettingsButton,
);

/** Opens the settings of a special report, and says how many are active. Other reports have none. */
export const AdditionalSettingsButton = (props: AdditionalSettingsButtonProps) =>
  findAdditionalSettings(props.selectors) ? <SettingsButton {...props} /> : null;
