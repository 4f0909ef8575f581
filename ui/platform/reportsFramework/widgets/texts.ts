import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({ reports: { savingReportsSettings: 'Saving the view' } });
