/*
 * Passes the English wording of the comboboxes to `addTexts`, grouped by prefix, and exports the
 * result. `{NAME}`, `{0}` and `{1}` mark places for inserted values.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    all: 'All',
    browse: 'Browse…',
    choosePlaceholder: 'Choose or type',
    toggleDropdown: 'List for {NAME}',
    done: 'Done',
    browseMultipleItems: 'Browse to choose several…',
    itemsPlaceholder: 'Items ({0})',
    showingResults: 'Showing {0} of {1}',
    viewAllResults: 'View all results',
  },
  actions: { cancel: 'Cancel' },
  employee: { citizenship_usa: 'Citizenship', ethnicity_usa: 'Ethnicity' },
});
