/*
 * Shows the email schedules of a view in a searchable, sortable table and offers to add, edit,
 * send or delete them. The component keeps only the search text and the sort order; the records,
 * failure reasons and actions come from its owner. The visible rows are derived from these by
 * filtering first and sorting the result. While configs is undefined, a loading area with a retry
 * stands in for the table.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { IconButton } from '../../../components/buttons/IconButton';
import { InlineButton } from '../../../components/buttons/InlineButton';
import { StyledButton } from '../../../components/buttons/StyledButton';
import { HighlightedText } from '../../../components/display/HighlightedText';
import { RealTimeSearchInput } from '../../../components/formControls/search/RealTimeSearchInput';
import { ActionsPopover } from '../../../components/popovers/menus/ActionsPopover';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { LoadingInPopup } from '../../../components/popups/LoadingInPopup';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { getWeekDays } from '../../../components/selection/weekDays';
import { Table } from '../../../components/table/Table';
import type { TableColumn, TableSortItem } from '../../../components/table/TableColumn';
import { formatDate, formatDateTime } from '../../../core/dates/dateFormatUtils';
import { localizePattern } from '../../../core/dates/localizePattern';
import { ELLIPSIS } from '../../../core/text/punctuation';
import { EXPIRATION_TYPES } from '../schedule/expirationOptions';
import { EMAIL_SCHEDULE_TYPES, type EmailConfig, SCHEDULE_TYPE_LABELS } from './emailConfigs';
import { filterEmailConfigsByName, sortEmailConfigs } from './emailSchedulesListUtils';
import './EmailSchedulePopup.css';
import './texts';

/**
 * This is the pattern before localization; the date cells pass it through localizePattern when
 * they render.
 */
const EMAIL_SCHEDULE_DATE_FORMAT = 'MMM DD, YYYY';

/**
 * The name link and the edit action both open the editor, but are tracked under separate ids.
 */
const EMAIL_SCHEDULES_TABLE_TRACKING_IDS = {
  EDIT_EMAIL_CONFIG: 'c038f103-5d60-486f-b5be-b5ceba85694f',
  ACTION_EDIT: 'cb1f94f8-aaac-443a-87e4-e00f2abe20aa',
  ACTIONS_EMAIL_NOW: 'f2654ca8-730a-426a-9921-fc6964968a2d',
  ACTIONS_DELETE: '8d48a56d-29bf-421e-a05c-15aba4f897a1',
};

interface RowHandlers {
  onEditEmailConfig: (id: number) => void;
  onEmailNow: (id: number) => void;
  /**
   * Takes the whole record rather than an id, since the owner's confirmation question also shows
   * the name.
   */
  onDeleteEmailConfig: (config: EmailConfig) => void;
}

interface ManageEmailSchedulesPopupProps extends RowHandlers {
  /** The email schedules of the view. `undefined` until they are loaded. */
  configs?: readonly EmailConfig[];
  /** The reasons why the schedules couldn't be loaded or changed. */
  reasons: readonly string[];
  onReload: () => void;
  onAddConfig: () => void;
  close: () => void;
}

/** Lists the email schedules. All of them are loaded, so they are searched and sorted here. */
export function ManageEmailSchedulesPopup({
  configs,
  reasons,
  onReload,
  onAddConfig,
  onEditEmailConfig,
  onEmailNow,
  onDeleteEmailConfig,
  close,
}: ManageEmailSchedulesPopupProps) {
  const [query, setQuery] = useState('');
  // Starts with names in ascending order. The same state sorts the rows and goes to the table,
  // which replaces it through setSorting, so the table's sort marks and the row order agree.
  const [sorting, setSorting] = useState<TableSortItem[]>([{ name: 'name', isDescending: false }]);
  // An undefined configs stays undefined and keeps the loading area, while an empty array is
  // truthy and gives the table with its no-data message. A search without matches shows that same
  // message.
  const rows = useMemo(
    () => configs && sortEmailConfigs(filterEmailConfigsByName(configs, query), sorting),
    [configs, query, sorting],
  );
  // The name cell highlights the search text, so the columns must be rebuilt when query changes.
  // Handlers created anew on each render would defeat this memo.
  const columns = useMemo(
    () => buildColumns({ onEditEmailConfig, onEmailNow, onDeleteEmailConfig }, query),
    [onEditEmailConfig, onEmailNow, onDeleteEmailConfig, query],
  );
  // Failure reasons have two places: inside the loading area while nothing is loaded, and above
  // the table once there are rows. A failed send or deletion therefore doesn't hide the list.
  return (
    <PopupWrapper width="xwide" onClose={close}>
      <PopupWrapper.Header title={localize('reports.manageEmailSchedules')} />
      <PopupWrapper.Body>
        <div className="c-manage-email-schedule manage-views-popup">
          {!rows && (
            <LoadingInPopup
              title={localize('reports.emailSchedulesNotLoaded')}
              reasons={reasons}
              onTryAgain={onReload}
            />
          )}
          {rows && <EditedPopupReasons popup={{ reasons }} />}
          {rows && (
            <>
              <div className="c-manage-email-schedule__search">
                <RealTimeSearchInput
                  modifiers="m-no-max-width"
                  placeholder={`${localize('reports.searchEmailSchedule')}${ELLIPSIS}`}
                  value={query}
                  onSearch={setQuery}
                />
                <IconButton
                  iconName="icon-plus"
                  modifiers="m-extra-small-icon"
                  onClick={onAddConfig}
                >
                  {localize('reports.addSchedule')}
                </IconButton>
              </div>
              <div className="manage-views-table-wrapper">
                <Table
                  rowKey="id"
                  columns={columns}
                  data={rows}
                  sorting={sorting}
                  noDataMessage={localize('reports.noEmailSchedules')}
                  onSortChange={setSorting}
                />
              </div>
            </>
          )}
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <StyledButton label={localize('actions.close')} onClick={close} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

/** The weekdays of a schedule, such as "Mon, Thu". Empty for schedules that don't run by weekdays. */
const describeDays = ({ type, days = [] }: NonNullable<EmailConfig['schedule']>) =>
  type === EMAIL_SCHEDULE_TYPES.WEEKDAYS
    ? getWeekDays()
        .filter(({ idLong }) => days.includes(idLong))
        .map(({ labelShort }) => labelShort)
        .join(', ')
    : '';

/**
 * The labels are localized on each call, not at import. The query serves only to highlight names
 * here; the rows have been filtered before.
 */
function buildColumns(
  { onEditEmailConfig, onEmailNow, onDeleteEmailConfig }: RowHandlers,
  query: string,
): TableColumn<EmailConfig>[] {
  const ids = EMAIL_SCHEDULES_TABLE_TRACKING_IDS;
  // Shared by the columns that can be sorted and are transformed on mobile. The name column is
  // sortable without the mobile flag, and the actions column has neither.
  const folded = { isSortable: true, isTransformOnMobile: true };
  return [
    {
      name: 'name',
      label: localize('reports.emailSchedule'),
      isSortable: true,
      cellClasses: 'cell-name',
      cellRender: ({ data: { id, name } }) => (
        <InlineButton
          trackingId={ids.EDIT_EMAIL_CONFIG}
          onClick={() => onEditEmailConfig(Number(id))}
        >
          <HighlightedText text={name} highlight={query} />
        </InlineButton>
      ),
    },
    { name: 'description', label: localize('core.description'), ...folded },
    {
      name: 'active',
      label: localize('reports.enabled'),
      ...folded,
      // A missing active value reads as No, just like false.
      cellRender: ({ data: { active } }) => localize(active ? 'core.yes' : 'core.no'),
    },
    {
      name: 'schedule',
      label: localize('reports.emailScheduleType'),
      ...folded,
      // Weekday schedules show their days in the order of getWeekDays, whatever the order in the
      // record. An empty result, from another type or from no matching days, falls back to the
      // label of the type. A record without a schedule leaves the cell blank.
      cellRender: ({ data: { schedule } }) =>
        schedule ? describeDays(schedule) || localize(SCHEDULE_TYPE_LABELS[schedule.type]) : '',
    },
    {
      name: 'expiration_date',
      label: localize('reports.dateExpiration'),
      ...folded,
      cellClasses: 'cell-nowrap',
      // The type decides first: for a schedule that never expires, a date in the record is
      // ignored.
      cellRender: ({ data: { expiration_date, expiration_type } }) =>
        expiration_type === EXPIRATION_TYPES.NEVER_EXPIRE
          ? localize('reports.neverExpires')
          : formatDate(expiration_date, localizePattern(EMAIL_SCHEDULE_DATE_FORMAT)),
    },
    {
      name: 'created',
      label: localize('reports.dateCreated'),
      ...folded,
      cellClasses: 'cell-nowrap',
      cellRender: ({ data: { created } }) =>
        formatDateTime(created, localizePattern(EMAIL_SCHEDULE_DATE_FORMAT)),
    },
    {
      name: 'actions',
      label: localize('core.actions'),
      isWidthByContent: true,
      cellClasses: 'cell-actions',
      headerCellClasses: 'cell-actions',
      // The accessible name of the menu contains the schedule's name, so that the menus of
      // different rows can be told apart. Deleting hands over the record, while the other two
      // actions pass a numeric id.
      cellRender: ({ data }) => (
        <ActionsPopover
          iconClasses="icon-more-actions"
          buttonClasses="m-box"
          ariaLabel={localize('reports.actionsOfSchedule', [data.name])}
        >
          <StyledButton
            label={localize('actions.edit')}
            trackingId={ids.ACTION_EDIT}
            onClick={() => onEditEmailConfig(Number(data.id))}
          />
          <StyledButton
            label={localize('reports.emailNow')}
            trackingId={ids.ACTIONS_EMAIL_NOW}
            onClick={() => onEmailNow(Number(data.id))}
          />
          <StyledButton
            label={localize('actions.delete')}
            trackingId={ids.ACTIONS_DELETE}
            onClick={() => onDeleteEmailConfig(data)}
          />
        </ActionsPopover>
      ),
    },
  ];
}
