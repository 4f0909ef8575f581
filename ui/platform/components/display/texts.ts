/*
 * Registers the default texts of the display components under the keys that they pass to
 * `localize`. Components import this module for that effect alone.
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * Numbers in braces refer to positions in the list of values, so `[7]` turns "Show {0} more" into
 * "Show 7 more".
 */
export const texts = addTexts({
  core: {
    NEW: 'New',
    open: 'Open',
    showMore: 'Show {0} more',
    countSupportingDocuments: '{count} supporting documents',
    supportingDocuments: 'Supporting documents',
    progressingMsg: '{0} of {1} done',
    progressBar: {
      increased: 'Now at {percentage}%',
      decreased: 'Back at {percentage}%',
      stepChange: '{completedStep} of {totalSteps} steps done',
    },
  },
  actions: {
    goToPrev: 'Go to previous',
    goToNext: 'Go to next',
    showMore: 'Show more',
    showLess: 'Show less',
    showMoreItems: 'Show {0} more',
    showLessItems: 'Show less',
  },
});
