/*
 * Hands the header's texts to `addTexts`, grouped so that `resetView` is found as
 * `reports.resetView`. The view menus import this module just for that effect.
 */
import { addTexts } from '../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel', save: 'Save' },
  core: { info: 'Information', reportActions: 'Report actions' },
  reports: {
    columnSettings: 'Column settings',
    debug: 'Debug',
    group: 'Group',
    modified: 'Changed',
    resetView: 'Reset',
    runReport: 'Run',
    saveView: 'Save view',
    saveViewAs: 'Save as',
    selectReportColumns: 'Select columns',
    sortPopupLabel: 'Sort',
    sqlQuery: 'SQL queries',
    view: 'View',
    viewName: 'Name',
  },
});
