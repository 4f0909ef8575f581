/*
 * Holds the English wording for saving, running and managing report views, grouped under actions,
 * core, pallo and reports. The whole object passes through addTexts once, when the module is first
 * loaded, and other modules read the result through the exported constant.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * A {0} marks the place of a value, so a reworded text has to keep it: with a view named Payroll,
 * “Copy of {0}” stands for “Copy of Payroll”. Equal wording under two keys, such as
 * core.description and reports.manageViewsColumnDescription, stays two entries, and changing one
 * leaves the other as it is. Renaming a key breaks the code that reads it, while its wording can
 * change alone.
 */
export const texts = addTexts({
  actions: {
    cancel: 'Cancel',
    close: 'Close',
    delete: 'Delete',
    edit: 'Edit',
    save: 'Save',
  },
  core: {
    all: 'All',
    company: 'Company',
    description: 'Description',
    processing: 'Processing…',
  },
  pallo: { orvantis: 'Orvantis' },
  reports: {
    copyOfName: 'Copy of {0}',
    deletionAndOverwritingIsNotAllowed: 'Locked',
    deletionAndOverwritingIsNotAllowedInfoMessage:
      'Once saved, this view is locked: no one can delete it or save over it.',
    deletionAndOverwritingIsNotAllowedTooltip:
      'No one can delete a locked view or save over it. You can unlock it under “Manage views”.',
    manageViews: 'Manage views',
    manageViewsActionRun: 'Run',
    manageViewsActions: 'Actions',
    manageViewsActionsOf: 'Actions for {0}',
    manageViewsColumnCreated: 'Created',
    manageViewsColumnDefault: 'My default',
    manageViewsColumnDescription: 'Description',
    manageViewsColumnName: 'Name',
    manageViewsColumnOwner: 'Owner',
    manageViewsDeleteViewQuestion: 'Delete this view?',
    manageViewsDeleteViewWarn:
      '{0} will be deleted for everyone who uses it. If it’s emailed on a schedule, the emails will stop.',
    manageViewsFilter: 'Show',
    manageViewsFilterMy: 'My views',
    manageViewsFilterShared: 'Shared views',
    manageViewsFilterSystem: 'System views',
    manageViewsNone: 'There are no such views.',
    manageViewsOwnerMyself: 'Me',
    myDefault: 'My default view',
    name: 'Name',
    runImmediately: 'Run as soon as it opens',
    runImmediatelyTooltip: 'Otherwise, the view waits until someone chooses Run.',
    saveAndRun: 'Save and run',
    saveCompanyDefaultSettingsWarn:
      'This is the company’s default view. Your changes will apply to everyone.',
    saveView: 'Save view',
    saveViewAs: 'Save as',
    systemUserName: 'System',
    tag: 'Tag',
    viewGone: 'This view has been deleted. What you see can be saved as a new view.',
    viewNotLoaded: 'The view couldn’t be loaded',
    viewsNotLoaded: 'The views couldn’t be loaded',
  },
});
