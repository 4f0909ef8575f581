/*
 * Adds two `core` texts and exports what `addTexts` returns for them.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({ core: { COMPLETED: 'Completed', Incomplete: 'Incomplete' } });
