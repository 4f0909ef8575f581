import type { MenuItem } from '../../../components/popovers/menus/menuLevels';
import type { ReportActionProps } from '../../api/ReportActionProps';
import { additionalSettingsAction } from './additionalSettingsAction';
import { addRemoveColumnsAction } from './addRemoveColumnsAction';
import { columnSettingAction, groupAction, sortAction } from './columnActions';
import { debugAction } from './debugAction';
import type { ReportAction } from './ReportAction';
import { saveAction, saveAsAction } from './saveActions';

/** All that can be done with a report, in the order of the menu. */
const ACTIONS = {
  SAVE: saveAction,
  SAVE_AS: saveAsAction,
  SORT: sortAction,
  GROUP: groupAction,
  COLUMN_SETTING: columnSettingAction,
  ADDITIONAL_SETTINGS: additionalSettingsAction,
  ADD_REMOVE_COLUMNS: addRemoveColumnsAction,
  DEBUG: debugAction,
};

export type ReportActionId = keyof typeof ACTIONS;

/** The action with this id. */
export const getReportAction = <Id extends ReportActionId>(id: Id) => ACTIONS[id];

/** The entries of the menu. */
export const buildActionItems = (props: ReportActionProps): MenuItem[] =>
  Object.values<ReportAction>(ACTIONS).flatMap((action) => action.buildItem(props) ?? []);
