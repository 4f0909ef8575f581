/*
 * Keeps the actions of a report in one record and builds the report's menu from it. The order of
 * the record is the order of the menu, and its keys are the ids by which a single action can be
 * looked up. An action decides through its own buildItem whether it gets an entry; the code here
 * collects the entries and puts a separator before the first one that exports or prints.
 */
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

/** All actions for a report, in the order of the report's menu. */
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

/**
 * Follows from the record, so a new action there is a valid id at once. This works because
 * satisfies checks the values without widening the keys to string.
 */
export type ReportActionId = keyof typeof ACTIONS;

/** Actions that export or print. In the menu, a separator stands before the first available one. */
const EXPORTS: readonly ReportActionId[] = ['EXPORT_REPORT', 'EXPORT_SETTINGS', 'PRINT'];

export const getReportAction = (id: ReportActionId): ReportAction => ACTIONS[id];

type ListedAction = [id: ReportActionId, action: ReportAction];
/**
 * Object.entries returns string keys like these in the order they were written, which the menu
 * relies on. It types them as plain strings, hence the cast.
 */
export const listReportActions = () => Object.entries(ACTIONS) as ListedAction[];

/** The entries of a report's menu, one for each available action. */
export function buildActionItems(
  report: OwnedReport,
  getPopup?: (id: ReportActionId) => ActionPopupState,
): MenuItem[] {
  // The id is kept beside the entry because the search for the first export needs it. Actions
  // whose buildItem returns undefined drop out here.
  const offered = listReportActions().flatMap(([id, action]) => {
    const item = action.buildItem(report, getPopup?.(id));
    return item ? [{ id, item }] : [];
  });
  // Looks among the offered entries, so if PRINT is the sole export on offer, the separator stands
  // before PRINT. If there is none, this is undefined, matches no entry, and no separator is
  // added.
  const firstExport = offered.find(({ id }) => EXPORTS.includes(id));
  return offered.flatMap((entry) =>
    entry === firstExport ? [createSeparator(), entry.item] : entry.item,
  );
}

/** A separator in a menu. A text becomes the title of the entries below. */
export const createSeparator = (text?: string): MenuItem => ({
  component: ActionsPopoverSeparator,
  props: text ? { text, elClass: 'm-group-title' } : {},
});
