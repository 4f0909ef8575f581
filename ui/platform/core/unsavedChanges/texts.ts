import { addTexts } from '../i18n/addTexts';

export const texts = addTexts({
  core: { youLoseNotSavedChanges: 'If you choose OK, your unsaved changes will be lost.' },
});
