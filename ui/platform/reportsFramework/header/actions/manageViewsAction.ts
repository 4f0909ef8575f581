/*
 * Offers the popup that manages the views of a report, provided the state has links for the
 * current settings.
 */
import { showManageViewsPopup } from '../showManageViewsPopup';
import { createAction } from './ReportAction';
import '../texts';

export const manageViewsAction = createAction({
  id: 'MANAGE_VIEWS',
  labelKey: 'reports.manageViews',
  isForExports: true,
  isVisible: ({ getState }) => Boolean(getState().currentSettingsLinks),
  triggerAction: (report) => showManageViewsPopup(report),
});
