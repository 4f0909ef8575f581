/*
 * Registers the texts of the toast about unseen chat messages when the module is imported.
 */
import { addTexts } from '../../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    supportPanel: {
      notifyMessageSent: {
        title: 'Support has answered',
        description: 'There is a new message in your chat.',
        viewMessage: 'View message',
      },
    },
  },
});
