/*
 * Hands the English labels under `core` and `reports` to `addTexts`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { export: 'Export', filters: 'Filters', print: 'Print' },
  reports: { toggleFullScreen: 'Full screen' },
});
