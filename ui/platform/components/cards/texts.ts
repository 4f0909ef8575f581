import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    dayOfOne: 'day',
    days: 'days',
    informationTile: 'Information',
  },
});
