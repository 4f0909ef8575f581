/*
 * Hands the English texts of the paginated table, grouped by namespace, to `addTexts` and exports
 * its result; `{0}` marks a place for a value.
 */
import { addTexts } from '../../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { add: 'Add', noDataAvailable: 'No data available' },
  actions: { save: 'Save', tryAgain: 'Try again' },
  navixAI: {
    table: {
      errorFound: 'Error found',
      unsavedRows: 'Unsaved rows: {0}',
      saved: 'Saved',
      rowsNotLoaded: 'The rows couldn’t be loaded.',
      rowRefused: 'Not saved: {0}',
      rowsNotSaved: 'Your changes couldn’t be saved. They are still here.',
    },
  },
});
