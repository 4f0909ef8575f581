import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    browseAndSelect: 'Browse and select',
    browseAndSelectAccounts: 'Choose accounts',
    browseAndSelectEmployee: 'Choose an employee',
    employeeLookup: 'Find an employee',
    level: 'level',
    name: 'Name',
  },
  survey: {
    editorStrings: {
      pe: {
        path: 'Path',
      },
    },
  },
  time: {
    costCenters: 'Cost centers',
  },
});
