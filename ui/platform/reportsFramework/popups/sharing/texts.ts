/*
 * Passes the texts of the share popup and its options to `addTexts` when the module loads. Files
 * that show them import it just for that effect, so a key renamed here must also change in their
 * `localize` calls.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * `default` is in lower case; `SharingOptions` capitalizes it for its label.
 */
export const texts = addTexts({
  reports: {
    default: 'default',
    makeSystemDefaultTooltip:
      'The report opens with this view for everyone in the company who has no default view of their own.',
    saveAndShare: 'Save and share',
    saveViewShareDeliverWithPayrollWarning:
      'This view is delivered with payroll. That stops when you share it with the whole company.',
    saveViewShareScheduleWarning:
      'This view runs on a schedule. That stops when you share it with others.',
    share: 'Share',
    sharePermissionsWarning: 'What you choose here replaces the view’s current share settings.',
    shareReportSettingsTitle: 'Share view',
    shareWithAll: 'Share with the whole company',
    shareWithAllLabel: 'Everyone who can open this report can use the view.',
    shareWithOthers: 'Share with others',
    shareWithOthersLabel: 'The people you choose can use the view. Only you can change it.',
  },
});
