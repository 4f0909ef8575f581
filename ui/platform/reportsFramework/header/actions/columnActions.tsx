import { openPart } from '../../../components/popups/openPart';
import { SidePanelService } from '../../../components/popups/SidePanelService';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ReportColumn } from '../../model/reportRecords';
import { type ActionProps, createAction } from './ReportAction';
import '../texts';

type SortProps = ActionProps<
  'uniqueReportInstanceId' | 'columns' | 'sorting' | 'onSortChange',
  'isColumnBased'
>;

export const sortAction = createAction<SortProps>({
  id: 'SORT',
  labelKey: 'reports.sortPopupLabel',
  isVisible: ({ isColumnBased }) => Boolean(isColumnBased),
  triggerAction: ({ uniqueReportInstanceId, columns, sorting, onSortChange }) =>
    openPart(import('../../popups/sorting/SortPopupContainer'), ({ SortPopupContainer }) =>
      ViewPopupService.showPopup({
        id: `${uniqueReportInstanceId}_SORT`,
        componentElement: (
          <SortPopupContainer columns={columns} sorting={sorting} onSortChange={onSortChange} />
        ),
      }),
    ),
});

const isGroupable = ({ groupable, control }: ReportColumn) => Boolean(groupable) && !control;

type GroupProps = ActionProps<
  'uniqueReportInstanceId' | 'columns' | 'groups' | 'onReplaceGroups',
  'isRenderMobileVersion' | 'isGroupingAllowed'
>;

/** The desktop's table has this in its column menus. */
export const groupAction = createAction<GroupProps>({
  id: 'GROUP',
  labelKey: 'reports.group',
  isVisible: ({ isRenderMobileVersion, isGroupingAllowed = true, columns }) =>
    Boolean(isRenderMobileVersion && isGroupingAllowed && columns?.some(isGroupable)),
  triggerAction: ({ uniqueReportInstanceId, columns, groups, onReplaceGroups }) =>
    openPart(
      import('../../popups/grouping/GroupSettingsPopupContainer'),
      ({ GroupSettingsPopupContainer }) =>
        SidePanelService.showSidePanel({
          id: `${uniqueReportInstanceId}_GROUP`,
          componentElement: (
            <GroupSettingsPopupContainer
              columns={columns.filter(isGroupable)}
              groups={groups}
              onReplaceGroups={onReplaceGroups}
            />
          ),
        }),
    ),
});

type ColumnSettingProps = ActionProps<
  'uniqueReportInstanceId' | 'columns' | 'reportId' | 'onColumnSettingsChange',
  'isRenderMobileVersion' | 'isColumnBased'
>;

/** The desktop's table has this in its column menus, too. */
export const columnSettingAction = createAction<ColumnSettingProps>({
  id: 'COLUMN_SETTING',
  labelKey: 'reports.columnSettings',
  isVisible: ({ isRenderMobileVersion, isColumnBased }) =>
    Boolean(isRenderMobileVersion && isColumnBased),
  triggerAction: ({ uniqueReportInstanceId, columns, reportId, onColumnSettingsChange }) =>
    openPart(
      import('../../columns/settings/ChosenColumnSettingsPopup'),
      ({ ChosenColumnSettingsPopup }) =>
        ViewPopupService.showPopup({
          id: `${uniqueReportInstanceId}_COLUMN_SETTING`,
          componentElement: (
            <ChosenColumnSettingsPopup
              columns={columns}
              reportId={reportId}
              onSettingsChange={onColumnSettingsChange}
            />
          ),
        }),
    ),
});
