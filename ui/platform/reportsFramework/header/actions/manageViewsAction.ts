import type { ReportActionProps } from '../../api/ReportActionProps';
import { createAction } from './ReportAction';
import '../texts';

export const manageViewsAction = createAction<
  Pick<ReportActionProps, 'currentSettingsLinks' | 'isExecuting' | 'onShowManageViewsPopup'>
>({
  id: 'MANAGE_VIEWS',
  labelKey: 'reports.manageViews',
  isForExports: true,
  isVisible: ({ currentSettingsLinks }) => Boolean(currentSettingsLinks),
  triggerAction: ({ onShowManageViewsPopup }) => onShowManageViewsPopup(),
});
