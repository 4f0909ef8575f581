/*
 * Registers the table's button and yes/no labels under `core`.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { add: 'Add', delete: 'Delete', yes: 'Yes', no: 'No' },
});
