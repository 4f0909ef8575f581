/*
 * Registers the support panel's English texts: its title, the names of its tabs, and the messages
 * for a failed load or a page without help.
 */
import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    loading: 'Loading',
    supportPanel: {
      supportPanel: 'Help and support',
      myRolesTabTitle: 'My roles',
      myEventsTabTitle: 'My topics',
      supportChat: 'Support chat',
      helpLinksTabTitle: 'Helpful links',
      notLoaded: 'This couldn’t be loaded. Check your connection, then try again.',
      nothingHere: 'There is no help for this page yet. Other pages may have some.',
    },
  },
});
