/*
 * Adds the message about a refused file to the `core` texts.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { theFileWasRejected: 'The service refused the file. Try again, or use another one.' },
});
