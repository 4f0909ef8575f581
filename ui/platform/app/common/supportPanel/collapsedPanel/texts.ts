import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: { collapsedPanel: 'Collapsed Panel' },
  hr: { checklist: 'Checklist' },
});
