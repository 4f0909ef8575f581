import { User } from '@tovu/runtime';
import { reportToggles } from './reportToggles';

export const DENSITY_PREFERENCE = 'REPORT_COMPACT_VIEW';

/** Whether the user prefers compact rows in all reports. */
export const isCompactPreferred = () =>
  reportToggles.hasFrozenFormats() && Boolean(User.getPreference(DENSITY_PREFERENCE)?.value);
