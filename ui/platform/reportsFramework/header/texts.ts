import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: { reportActions: 'Report actions' },
  reports: {
    modified: 'Changed',
    resetView: 'Reset',
    runReport: 'Run',
    saveView: 'Save view',
    saveViewAs: 'Save as',
    view: 'View',
    viewName: 'Name',
  },
});
