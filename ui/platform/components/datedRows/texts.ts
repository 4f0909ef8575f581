/*
 * Registers the English texts that the validators and the row editor look up by key.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    date: 'Date',
    effectiveDate: 'Effective date',
    effectiveTo: 'Effective to',
    rowAdded: 'A row was added.',
    rowDeleted: 'Row {ROW_NUMBER} was deleted.',
    add: 'Add',
    delete: 'Delete',
  },
});
