import { addTexts } from '../../../../../core/i18n/addTexts';

export const texts = addTexts({
  navixAI: { blockFailed: "This part of the answer can't be shown." },
});
