import { ActionsPopoverSeparator } from '../../../components/popovers/menus/ActionsPopoverSeparator';
import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import type { OwnedReport } from '../../api/useReport';
import { additionalSettingsAction } from './additionalSettingsAction';
import { addRemoveColumnsAction } from './addRemoveColumnsAction';
import { columnSettingAction, groupAction, sortAction } from './columnActions';
import { debugAction } from './debugAction';
import { exportReportAction, exportSettingsAction } from './exportActions';
import { manageViewsAction } from './manageViewsAction';
import type { ActionPopupState, ReportAction } from './ReportAction';
import { printAction, refreshAction, resetAction } from './runActions';
import { saveAction, saveAsAction } from './saveActions';
import {
  deliverWithPayrollAction,
  manageEmailSchedulesAction,
  scheduleReportAction,
} from './scheduleActions';
import { shareLinkAction } from './shareLinkAction';

/** All that can be done with a report, in the order of the menu. */
const ACTIONS = {
  REFRESH: refreshAction,
  RESET: resetAction,
  SAVE: saveAction,
  SAVE_AS: saveAsAction,
  MANAGE_VIEWS: manageViewsAction,
  SHARE_LINK_TO_REPORT: shareLinkAction,
  SORT: sortAction,
  GROUP: groupAction,
  COLUMN_SETTING: columnSettingAction,
  ADDITIONAL_SETTINGS: additionalSettingsAction,
  ADD_REMOVE_COLUMNS: addRemoveColumnsAction,
  EXPORT_REPORT: exportReportAction,
  EXPORT_SETTINGS: exportSettingsAction,
  PRINT: printAction,
  SCHEDULE_REPORT: scheduleReportAction,
  DELIVER_WITH_PAY_ROLL: deliverWithPayrollAction,
  MANAGE_EMAIL_SCHEDULES: manageEmailSchedulesAction,
  DEBUG: debugAction,
} satisfies Record<string, ReportAction>;

export type ReportActionId = keyof typeof ACTIONS;

/** A line stands before the first of them that is offered. */
const EXPORTS: readonly ReportActionId[] = ['EXPORT_REPORT', 'EXPORT_SETTINGS', 'PRINT'];

/** The action with this id. */
export const getReportAction = (id: ReportActionId): ReportAction => ACTIONS[id];

type ListedAction = [id: ReportActionId, action: ReportAction];
export const listReportActions = () => Object.entries(ACTIONS) as ListedAction[];

/** The entries of the menu. */
export function buildActionItems(
  report: OwnedReport,
  getPopup?: (id: ReportActionId) => ActionPopupState,
): MenuItem[] {
  const offered = listReportActions().flatMap(([id, action]) => {
    const item = action.buildItem(report, getPopup?.(id));
    return item ? [{ id, item }] : [];
  });
  const firstExport = offered.find(({ id }) => EXPORTS.includes(id));
  return offered.flatMap((entry) =>
    entry === firstExport ? [createSeparator(), entry.item] : entry.item,
  );
}

/** With a text, it is the title of what follows. */
export const createSeparator = (text?: string): MenuItem => ({
  component: ActionsPopoverSeparator,
  props: text ? { text, elClass: 'm-group-title' } : {},
});
