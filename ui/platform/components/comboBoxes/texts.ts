import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    browse: 'Browse...',
    choosePlaceholder: 'Choose or type',
    toggleDropdown: 'List for {NAME}',
    done: 'Done',
  },
  actions: { cancel: 'Cancel' },
  employee: { citizenship_usa: 'Citizenship', ethnicity_usa: 'Ethnicity' },
});
