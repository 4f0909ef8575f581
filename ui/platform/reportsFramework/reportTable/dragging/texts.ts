/*
 * Registers the messages about moving and pinning columns; the numbers in braces are zero-based
 * places in the list of values.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    columnMovedToPosition: '{1} is now column {0}.',
    columnsPinnedPartially: 'Only {0} could be pinned. You can pin up to {1} columns.',
    customColumnsNotPinned: 'Only {0} could be pinned. Custom columns can’t be pinned.',
    movingNColumns: '{0} columns',
    onlySomePinned: 'Only {0} could be pinned.',
  },
});
