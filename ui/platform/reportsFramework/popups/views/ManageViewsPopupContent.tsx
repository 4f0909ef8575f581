/*
 * Renders the popup with a report's saved views and reports what the user does through callbacks,
 * without holding any state itself. `rows` decides what is shown: the loading panel while it is
 * `undefined`, otherwise the filter and the table. `buildColumns` turns the row handlers into
 * table cells, where the rights computed for each row decide which actions its menu offers.
 * Sorting and filtering are only passed on, so the rows have to arrive already filtered and in
 * order.
 */
import { localize } from '@tovu/i18n';
import { useMemo } from 'react';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { ShownInPopup } from '../../../components/popups/ViewPopupService';
import { RadioButton } from '../../../components/selection/RadioButton';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import { Table } from '../../../components/table/Table';
import type { TableColumn } from '../../../components/table/TableColumn';
import { formatDate } from '../../../core/dates/dateFormatUtils';
import { localizePattern } from '../../../core/dates/localizePattern';
import { Device } from '../../../core/shell/Device';
import { joinLabel, withColon } from '../../../core/text/punctuation';
import type { ReportSortItem } from '../../model/reportRecords';
import { SettingsGroup } from '../../model/savedSettingRights';
import type { ManageViewsRow } from './manageViews';
import './ManageViewsPopup.css';
import './texts';

/**
 * Gives the full month name, the day without a leading zero and the year in four digits.
 * `localizePattern` adapts the pattern before it is used.
 */
const MANAGE_VIEWS_DATE_FORMAT = 'MMMM D, YYYY';

/**
 * Running needs just the id. The other handlers get the whole row, because they also read fields
 * such as the name or the current default.
 */
interface RowHandlers {
  onRun: (id: number) => void;
  onEdit: (row: ManageViewsRow) => void;
  onDelete: (row: ManageViewsRow) => void;
  onSetDefault: (row: ManageViewsRow) => void;
}

interface ManageViewsPopupContentProps extends RowHandlers, ShownInPopup {
  /** The saved views of the report. `undefined` until they are loaded. */
  rows?: readonly ManageViewsRow[];
  /** The reasons why the views couldn't be loaded or changed. */
  reasons: readonly string[];
  /**
   * An empty string stands for all groups, and is what the "all" option of the select yields.
   */
  filterValue: SettingsGroup | '';
  sorting: ReportSortItem[];
  /**
   * Removes the delete action from each row, even if the user has the right to delete the view.
   */
  isSingleChartMode?: boolean;
  /**
   * Is offered only in the loading panel, so not while rows are shown, even if there are reasons
   * above them.
   */
  onReload: () => void;
  onSort: (sorting: ReportSortItem[]) => void;
  onFilterChange: (group: SettingsGroup | '') => void;
}

/**
 * An empty `rows` array differs from `undefined`: it shows the table with its "no data" message,
 * and the filter stays available so that the user can choose another group. The reasons have two
 * places: inside the loading panel, next to the button to try again, if there are no rows, and
 * above the table if a change failed while rows are shown.
 */
export function ManageViewsPopupContent({
  rows,
  reasons,
  filterValue,
  sorting,
  isSingleChartMode = false,
  close,
  onReload,
  onSort,
  onFilterChange,
  onRun,
  onEdit,
  onDelete,
  onSetDefault,
}: ManageViewsPopupContentProps) {
  // The columns are kept between renders only while the handlers keep their identity, so a caller
  // that passes new functions each time makes this memo useless.
  const columns = useMemo(
    () => buildColumns({ onRun, onEdit, onDelete, onSetDefault }, isSingleChartMode),
    [onRun, onEdit, onDelete, onSetDefault, isSingleChartMode],
  );
  return (
    <PopupWrapper width="xwide" onClose={() => close?.()}>
      <PopupWrapper.Header title={localize('reports.manageViews')} />
      <PopupWrapper.Body noPaddings={Device.mobile}>
        <div className="manage-views-popup">
          {!rows && (
            <LoadingInPopup
              title={localize('reports.viewsNotLoaded')}
              reasons={reasons}
              onTryAgain={onReload}
            />
          )}
          {rows && <EditedPopupReasons popup={{ reasons }} />}
          {rows && (
            <>
              <div className="c-left-label-field">
                <SelectUnified
                  name="filter_views"
                  label={withColon(localize('reports.manageViewsFilter'))}
                  isLeftLabel
                  options={listFilterOptions()}
                  allowEmpty
                  emptyLabel={localize('core.all')}
                  value={filterValue}
                  onChange={(group) => onFilterChange(group as SettingsGroup | '')}
                />
              </div>
              <Table
                rowKey="id"
                columns={columns}
                data={rows}
                sorting={sorting}
                noDataMessage={localize('reports.manageViewsNone')}
                onSortChange={onSort}
              />
            </>
          )}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.close')} onClick={() => close?.()} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/**
 * Is a function, so that the labels are looked up when the popup renders and not when the module
 * loads. The values have to be those that `getSettingsGroup` returns, since `listViewRows`
 * compares them for equality.
 */
const listFilterOptions = () => [
  { value: SettingsGroup.SHARED, label: localize('reports.manageViewsFilterShared') },
  { value: SettingsGroup.MY, label: localize('reports.manageViewsFilterMy') },
  { value: SettingsGroup.SYSTEM, label: localize('reports.manageViewsFilterSystem') },
];

/**
 * The `name` of a sortable column has to match a key of `COMPARE` in `manageViews.ts`. Without
 * such a key the comparison yields 0, and the rows just end up in the order of their ids.
 */
function buildColumns(
  { onRun, onEdit, onDelete, onSetDefault }: RowHandlers,
  isSingleChartMode: boolean,
): TableColumn<ManageViewsRow>[] {
  // Is shared by the description, owner and creation columns. The name and default columns set
  // `isSortable` themselves, as they shouldn't get `isTransformOnMobile`.
  const folded = { isSortable: true, isTransformOnMobile: true };
  return [
    {
      name: 'name',
      label: localize('reports.manageViewsColumnName'),
      isSortable: true,
      cellClasses: 'cell-name',
      cellRender: ({ data: { id, name } }) => (
        <InlineButton onClick={() => onRun(id)}>{name}</InlineButton>
      ),
    },
    {
      name: 'description',
      label: localize('reports.manageViewsColumnDescription'),
      ...folded,
      cellClasses: 'cell-description',
    },
    {
      name: 'ownerDisplayName',
      label: localize('reports.manageViewsColumnOwner'),
      ...folded,
      cellClasses: 'cell-owner',
    },
    {
      name: 'created',
      label: localize('reports.manageViewsColumnCreated'),
      ...folded,
      cellClasses: 'cell-created',
      cellRender: ({ data: { created } }) =>
        formatDate(created, localizePattern(MANAGE_VIEWS_DATE_FORMAT)),
    },
    {
      name: 'default',
      label: localize('reports.manageViewsColumnDefault'),
      isSortable: true,
      cellClasses: 'cell-default center m-cell-radio',
      headerCellClasses: 'cell-default center',
      // Each radio button has a name of its own, such as `is_default12` for the view with id 12,
      // so the buttons don't form one group. What is checked follows from the data, and the mark
      // moves to another row once the list has been reloaded. The label includes the view's name,
      // to tell the rows apart for screen readers.
      cellRender: ({ data }) => (
        <RadioButton
          name={`is_default${data.id}`}
          ariaLabel={joinLabel(localize('reports.manageViewsColumnDefault'), data.name)}
          modifiers="m-box"
          checked={data.default === true}
          onChange={() => onSetDefault(data)}
        />
      ),
    },
    {
      name: 'actions',
      label: localize('reports.manageViewsActions'),
      isWidthByContent: true,
      cellClasses: 'for-buttons',
      // Running is offered for each row. With `canEdit` false and `canDelete` true, the menu
      // offers Run and Delete, or Run alone in single chart mode.
      cellRender: ({ data }) => (
        <ActionsPopover
          iconClasses="icon-more-actions"
          buttonClasses="m-box"
          ariaLabel={localize('reports.manageViewsActionsOf', [data.name])}
        >
          <StyledButton
            label={localize('reports.manageViewsActionRun')}
            onClick={() => onRun(data.id)}
          />
          {data.canEdit && (
            <StyledButton label={localize('actions.edit')} onClick={() => onEdit(data)} />
          )}
          {data.canDelete && !isSingleChartMode && (
            <StyledButton label={localize('actions.delete')} onClick={() => onDelete(data)} />
          )}
        </ActionsPopover>
      ),
    },
  ];
}
