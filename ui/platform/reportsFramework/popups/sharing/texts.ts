import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  reports: {
    default: 'default',
    makeSystemDefaultTooltip:
      'The report opens with this view for everybody in the company who has no default view of their own.',
    saveAndShare: 'Save and Share',
    saveViewShareDeliverWithPayrollWarning:
      'This view is delivered with payroll. That ends when you share it with the whole company.',
    saveViewShareScheduleWarning:
      'This view is made on a schedule. That ends when you share it with others.',
    share: 'Share',
    sharePermissionsWarning:
      'Changes made to the share settings will override the view’s previously configured share settings.',
    shareReportSettingsTitle: 'Share Report Settings',
    shareWithAll: 'Share with the whole company',
    shareWithAllLabel: 'Everybody who can open this report finds the view.',
    shareWithOthers: 'Share with others',
    shareWithOthersLabel: 'Those you choose find the view. Only you can change it.',
  },
});
