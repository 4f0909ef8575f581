import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: { browse: 'Browse...', employeesSelectorAllEmployees: 'All employees' },
});
