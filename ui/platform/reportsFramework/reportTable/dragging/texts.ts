import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    columnMovedToPosition: '{1} is now column {0}.',
    columnsPinnedPartially: 'Only {0} could be pinned. At most {1} columns can be.',
    movingNColumns: '{0} columns',
    onlySomePinned: 'Only {0} could be pinned.',
  },
});
