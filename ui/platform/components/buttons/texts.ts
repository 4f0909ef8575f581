/*
 * Adds the English texts of the buttons under nested keys, which callers name by a path:
 * `actions.moveLeft` stands for "Move left". `SideArrowButton` imports the module just for this
 * effect, without using `texts`.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    SELECTED: 'Selected',
    select: 'Select',
    expand: 'Expand',
    collapse: 'Collapse',
    back: 'Back',
    toggleFullScreen: 'Full screen',
    moreActions: 'More actions',
    additionalActions: 'More actions',
    // The button's name is the same in both states, since `aria-pressed` distinguishes them.
    icons: { mask: 'Show value', show: 'Show value' },
  },
  actions: {
    add: 'Add',
    close: 'Close',
    moveUp: 'Move up',
    moveDown: 'Move down',
    moveLeft: 'Move left',
    moveRight: 'Move right',
  },
  navixAI: {
    navixAI: 'Navix AI',
    getInsightsFromNavixAi: 'Get insights from Navix AI',
  },
});
