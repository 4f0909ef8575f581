/*
 * Defines the actions that sort, group and set up columns. Each loads its popup's module on demand
 * and reads the report's state only once that has arrived, so the popup shows current columns even
 * if they changed during loading. Sorting and column settings open as popups, grouping as a side
 * panel. What the user chooses goes back through the report's actions.
 */
import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ReportColumn } from '../../model/reportRecords';
import { createAction } from './ReportAction';
import '../texts';

export const sortAction = createAction({
  id: 'SORT',
  labelKey: 'reports.sortPopupLabel',
  // Must be a real boolean, since `createAction` treats only `false` as hidden.
  isVisible: ({ getState }) => Boolean(getState().isColumnBased),
  triggerAction: ({ getState, getHost, actions }) =>
    openPart(import('../../popups/sorting/SortPopupContainer'), ({ SortPopupContainer }) => {
      const { columns, sorting } = getState();
      ViewPopupService.showPopup({
        id: `${getHost().uniqueReportInstanceId}_SORT`,
        componentElement: (
          <SortPopupContainer
            columns={columns}
            sorting={sorting}
            onSortChange={actions.onSortChange}
          />
        ),
      });
    }),
});

/**
 * Excludes columns with a `control`, even if they are marked as groupable. Visibility and the list
 * in the panel share this test, so the action isn't offered for columns that the panel would then
 * leave out.
 */
const isGroupable = ({ groupable, control }: ReportColumn) => Boolean(groupable) && !control;

/** Groups the report's rows. Only for phones: on desktops, each column's menu has this action. */
export const groupAction = createAction({
  id: 'GROUP',
  labelKey: 'reports.group',
  isVisible({ getState, getHost }) {
    // A report that says nothing about grouping allows it. On a phone, with `groupable` undefined
    // and one suitable column, the action is visible; with `groupable: false`, or with no columns
    // at all, it is hidden.
    const { groupable = true, columns } = getState();
    return Boolean(getHost().isRenderMobileVersion && groupable && columns.some(isGroupable));
  },
  triggerAction: ({ getState, getHost, actions }) =>
    openPart(
      import('../../popups/grouping/GroupSettingsPopupContainer'),
      ({ GroupSettingsPopupContainer }) => {
        // The groups are passed on unfiltered, unlike the columns, so the panel also gets a group
        // whose column fails the test.
        const { columns, groups } = getState();
        SidePanelService.showSidePanel({
          id: `${getHost().uniqueReportInstanceId}_GROUP`,
          componentElement: (
            <GroupSettingsPopupContainer
              columns={columns.filter(isGroupable)}
              groups={groups}
              onReplaceGroups={actions.onReplaceGroups}
            />
          ),
        });
      },
    ),
});

/** Opens the settings of a column. Only for phones: on desktops, each column's menu has this action. */
export const columnSettingAction = createAction({
  id: 'COLUMN_SETTING',
  labelKey: 'reports.columnSettings',
  // Both conditions are needed: a phone, and a report built from columns. Unlike grouping, this
  // doesn't check whether there are any columns.
  isVisible: ({ getState, getHost }) =>
    Boolean(getHost().isRenderMobileVersion && getState().isColumnBased),
  triggerAction: ({ getState, getHost, actions }) =>
    openPart(
      import('../../columns/settings/ChosenColumnSettingsPopup'),
      ({ ChosenColumnSettingsPopup }) => {
        // The two ids differ in purpose: the instance id tells apart popups of reports on the same
        // page, while `reportKey` tells the popup which report the columns belong to.
        const { uniqueReportInstanceId, reportKey } = getHost();
        ViewPopupService.showPopup({
          id: `${uniqueReportInstanceId}_COLUMN_SETTING`,
          componentElement: (
            <ChosenColumnSettingsPopup
              columns={getState().columns}
              reportId={reportKey}
              onSettingsChange={actions.onColumnSettingsChange}
            />
          ),
        });
      },
    ),
});
