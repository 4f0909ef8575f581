import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { AdditionalSettingsButtonProps } from './AdditionalSettingsButtonProps';
import { findAdditionalSettings } from './settingsTypes';

const SettingsButton = onDemand(
  async () => (await loadPart(import('./SettingsButton'))).SettingsButton,
);

/** Opens a report's additional settings, and shows how many are active. Most reports have none. */
export const AdditionalSettingsButton = (props: AdditionalSettingsButtonProps) =>
  findAdditionalSettings(props.selectors) ? <SettingsButton {...props} /> : null;
