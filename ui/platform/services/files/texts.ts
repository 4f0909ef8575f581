/*
 * Supplies the unit labels for `formatFileSize`, which imports them for their side effect.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { sizeB: 'B', sizeKB: 'KB', sizeMB: 'MB', sizeGB: 'GB', sizeTB: 'TB' },
});
