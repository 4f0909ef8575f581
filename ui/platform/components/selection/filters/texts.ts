/*
 * Passes the filter texts to `addTexts`; `{0}` takes a name, as in "Clear Day".
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { clear: 'Clear', clearAll: 'Clear all', clearNamed: 'Clear {0}' },
  core: { apply: 'Apply', close: 'Close', filters: 'Filters', from: 'From', to: 'To' },
});
