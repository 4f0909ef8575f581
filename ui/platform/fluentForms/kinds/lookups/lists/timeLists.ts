/*
 * Describes the lookup lists for counters, days profiles, shift premiums and work schedules. The
 * two counter kinds share their columns and the default choice of counter types, and differ in
 * their list, paging and extra filters. Cell renderers turn the stored type codes and flags into
 * localized text.
 */
import { localize } from '@tovu/i18n';
import { createColumns } from '../../../../components/lookups/entities/columns';
import { BARE, type LookupFieldKind, type LookupFieldSettings, SORTED } from '../LookupFieldKind';
import '../texts';

interface Counter {
  type?: string;
  cumulative?: boolean;
}

/**
 * Keys are the upper-case codes found in rows, while the default filter lists its types in lower
 * case.
 */
const COUNTER_TYPES: Partial<Record<string, string>> = {
  TIME: 'time.time',
  DAYS: 'time.days',
  AMOUNT: 'time.amount',
  QUANTITY: 'core.quantity',
};

/**
 * Only a null or undefined setting gets the default. DAYS has a label above but is not among the
 * default types, so a field that needs such counters has to name them in its types setting.
 */
const getCounterTypes = ({ types }: LookupFieldSettings) => ({
  types: types ?? 'time,quantity,amount',
});

/**
 * Has neither a list nor a filter; each counter kind adds its own. The type is stored with the id
 * and name, so it is available without loading the counter again.
 */
const COUNTER = {
  name: 'WithCounterLookup',
  title: 'schedule.browseAndSelectCounter',
  labelField: 'name',
  columns: [
    ...createColumns({ name: 'employee.name', description: 'employee.description' }),
    ...createColumns(
      { type: 'core.type' },
      {
        // Falls back to the raw code when there is no label: TIME is localized, while an unlisted
        // code such as POINTS shows as POINTS. A missing type becomes an empty string and leaves
        // the cell empty.
        cellRender({ data: { type = '' } }: { data: Counter }) {
          const key = COUNTER_TYPES[type];
          return key ? localize(key) : type;
        },
      },
    ),
    ...createColumns(
      { cumulative: 'reports.cumulative' },
      {
        // A missing flag shows as "no", the same as false.
        cellRender: ({ data }: { data: Counter }) =>
          localize(data.cumulative ? 'core.yes' : 'core.no'),
      },
    ),
  ],
  highlighted: ['name'],
  keeps: ['id', 'type', 'name'],
};

export const timeLists = {
  counter_lookup: {
    ...COUNTER,
    list: 'counters',
    getFilter: getCounterTypes,
    isUnpaged: true,
  },
  manual_counter_lookup: {
    ...COUNTER,
    list: 'manual-counters',
    // owner_id and date are sent on under their own names. The remaining settings go to
    // getCounterTypes, which reads only types, so other settings don't leak into the query.
    getFilter: ({ owner_id, date, ...settings }) => ({
      ...getCounterTypes(settings),
      owner_id,
      date,
    }),
  },
  'days-profile-lookup': {
    ...BARE,
    name: 'withDaysProfileLookup',
    list: 'days-profiles',
    title: 'reports.daysProfile',
    columns: createColumns({ display_name: 'core.name', description: 'core.description' }, SORTED),
    highlighted: ['display_name'],
    keeps: ['id', 'display_name'],
  },
  default_shift_lookup: {
    name: 'withDefaultShiftLookup',
    list: 'shift-premiums',
    title: 'core.companyShiftPremiumLookupTitle',
    labelField: 'name',
    columns: createColumns(
      { name: 'employee.name', description: 'employee.description', code: 'employee.code' },
      SORTED,
    ),
    keeps: ['id', 'name'],
  },
  'work-schedule-profile-lookup': {
    name: 'withWorkScheduleProfileLookup',
    list: 'work-schedule-profiles',
    // Only the names change. An option set to false is sent as false, and one that is not set
    // stays undefined.
    getFilter: ({ isScheduler, excludePersonalSchedules }) => ({
      is_scheduler: isScheduler,
      exclude_personal_schedules: excludePersonalSchedules,
    }),
    title: 'employee.workScheduleProfileLookupTitle',
    columns: createColumns({ display_name: 'core.name', description: 'employee.description' }),
    sortedBy: null,
    keeps: ['id'],
  },
} satisfies Record<string, LookupFieldKind>;
