import { addTexts } from '../i18n/addTexts';

export const texts = addTexts({
  core: { youLoseNotSavedChanges: 'Your changes are not saved. Leave and lose them?' },
});
