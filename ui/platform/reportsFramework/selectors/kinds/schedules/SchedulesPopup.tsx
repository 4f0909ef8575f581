/*
 * Shows schedules in a searchable table with checkboxes and hands the selected ids to `onChoose`.
 * The schedules are already in memory, so a search filters and sorts them through `findRows`
 * instead of sending a request. Ids leave the popup as texts, whatever type the table's keys have.
 */
import { localize } from '@tovu/i18n';
import type {
  LookupTableSearchRequest,
  LookupTableSettings,
} from '../../../../components/lookups/lookupTable';
import { SelectionPopup } from '../../../../components/lookups/selectionPopup/SelectionPopup';
import type { ShownInPopup } from '../../../../components/popups/ViewPopupService';
import { readWrittenDate } from '../../../../core/dates/writtenDates';
import { findRows } from '../../entities/findRows';
import type { Schedule } from './scheduleWords';
import './texts';

interface SchedulesPopupProps extends ShownInPopup {
  schedules: readonly Schedule[];
  chosen: readonly string[];
  /**
   * Gets the whole selection rather than the difference: '2' and '99' chosen before plus a tick on
   * '3' arrive as all three ids.
   */
  onChoose: (ids: readonly string[]) => void;
}

/**
 * A function rather than a constant, so that the labels are localized when the popup renders, not
 * when the module loads.
 */
const getTable = (): LookupTableSettings => ({
  rowKey: 'id',
  highlightColumns: ['name', 'start_date', 'end_date'],
  columns: [
    { name: 'name', label: localize('core.name'), isSortable: true },
    {
      name: 'start_date',
      label: localize('core.startDate'),
      isSortable: true,
      isWidthByContent: true,
    },
    { name: 'end_date', label: localize('core.endDate'), isWidthByContent: true },
  ],
});

/** A popup in which the user searches and selects schedules. */
export function SchedulesPopup({ schedules, chosen, onChoose, close }: SchedulesPopupProps) {
  const table = getTable();
  // `start` exists for sorting only and isn't a column. It stays undefined if the schedule has no
  // date that can be read.
  const rows = schedules.map((schedule) => ({
    ...schedule,
    start: readWrittenDate(schedule.start_date ?? '')?.toString(),
  }));
  const search = (request: LookupTableSearchRequest) =>
    findRows(rows, table.columns, {
      ...request,
      // Dates come as formatted texts, which can't be sorted. `start` contains the date itself.
      sorting: request.sorting?.map((order) =>
        order.name === 'start_date' ? { ...order, name: 'start' } : order,
      ),
    });
  return (
    <SelectionPopup
      close={() => close?.()}
      title={localize('reports.schedulesFilter')}
      tableSettings={table}
      isMultiSelection
      isShowClearAndClose
      selectedKeys={chosen}
      onSearch={search}
      onSelect={(keys) => onChoose(keys.map(String))}
    />
  );
}
