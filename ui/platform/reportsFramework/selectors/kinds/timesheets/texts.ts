import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({ time: { myTimesheetsOnly: 'My timesheets only' } });
