/*
 * Adds the texts for tags, and the names of times that `emailPopupConstants.ts` puts into a
 * comparison error, the later time first.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    addTags: 'Add tags',
    currentDateTime: 'now',
    description: 'Description',
    downloadTags: 'Download all tags',
    fromTime: 'the start',
    name: 'Name',
    scheduledSubmitDateTime: 'The send time',
    tags: 'Tags',
    toTime: 'The end',
  },
});
