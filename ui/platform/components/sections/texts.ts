/*
 * Passes the English texts of the section components to addTexts. SkipToJumpLink imports this
 * module just for that effect and finds its label by the path core.skipToJumpLink, so renaming a
 * key breaks such lookups.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    adjustSize: 'Adjust size',
    tileWidth: 'Width',
    rowHeight: 'Height',
    resizePanel: {
      increaseTileWidth: 'Wider',
      decreaseTileWidth: 'Narrower',
      increaseRowHeight: 'Taller',
      decreaseRowHeight: 'Shorter',
    },
    anchorLinkLayout: {
      jumpTo: 'Sections',
      expandAllWidgets: 'Expand all',
      collapseAllWidgets: 'Collapse all',
    },
    expandAllTiles: 'Expand all sections',
    collapseAllTiles: 'Collapse all sections',
    skipToJumpLink: 'Back to the list of sections',
  },
});
