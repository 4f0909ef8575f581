/*
 * Registers the English texts of the picker, its popup and its question. Importing this module for
 * its side effect is enough; `{name}` is a slot that callers fill through `buildMessage`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { add: 'Add', close: 'Close' },
  core: {
    NEW: 'New',
    addAvailableItems: 'Add available {name}',
    availableItems: 'Available items',
    currentItems: 'Current items',
    itemsInTitle: 'items',
    no: 'No',
    remove: 'Remove',
    removeConfirmationContent:
      'Items that are no longer active can’t be added again after you remove them: {name}',
    removeConfirmationTitle: 'Remove permanently?',
    search: 'Search',
    viewRemainingItems: 'View remaining {name}',
    yes: 'Yes',
  },
});
