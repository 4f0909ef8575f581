import { User } from '@tovu/runtime';
import { reportToggles } from './reportToggles';

export const DENSITY_PREFERENCE = 'REPORT_COMPACT_VIEW';

/** Whether the user wants the rows of all reports to be low. */
export const isCompactPreferred = () =>
  reportToggles.hasFrozenFormats() && Boolean(User.getPreference(DENSITY_PREFERENCE)?.value);
