/*
 * Adds two texts; `{0}` marks where a name goes.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({ core: { select: 'Select', selectNamed: 'Select {0}' } });
