/*
 * Registers the side columns' texts; `{panel}` takes the name of a panel.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    close: 'Close',
    leftPanel: 'left panel',
    rightPanel: 'right panel',
    expandPanel: 'Expand {panel}',
    collapsePanel: 'Collapse {panel}',
  },
});
