/*
 * Adds the default texts for `core.address` and `core.noSelectedFile`.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({ core: { address: 'Address', noSelectedFile: 'No file selected' } });
