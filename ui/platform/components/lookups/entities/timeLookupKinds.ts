/*
 * Describes how lookups find, show and store pay categories, shift premiums, time off types, time
 * zones and entries of a TA list. They use `searchWholeList`: `load` fetches the records for a
 * scope, and `match`, where given, builds the test for the typed text. Kinds whose records have
 * just an id and a name share the settings in `named`. Time zones are the exception in shape,
 * since their rows use `value` and `label` while the stored value uses `id` and `display_name`.
 */
import { localize } from '@tovu/i18n';
import {
  matchField,
  type NamedRecord,
  PayCategoryService,
  ShiftPremiumService,
  type TaListEntry,
  type TaListOptions,
  TaListService,
  type TimeOffOptions,
  type TimeOffRecord,
  TimeOffService,
  type TimeZoneRow,
  TimezoneService,
} from '../../../services/lookups/timeLookups';
import type { LookupTableSettings } from '../lookupTable';
import { createColumns } from './columns';
import { type LookupKind, searchWholeList } from './LookupKind';
import '../texts';

type Id = number | string;

export interface PayCategoryScope {
  accountId?: Id | null;
  /** The date for which pay categories are searched, as YYYY-MM-DD. */
  startDate?: string | null;
  /** The type of pay categories. "TIME" by default. */
  type?: string;
}

/**
 * One object serves both kinds that use it, so a change to it shows in both of their tables.
 */
const NAME_TABLE: LookupTableSettings = {
  columns: createColumns({ name: 'core.name' }),
  rowKey: 'id',
  highlightColumns: ['name'],
};

/** Settings that are the same for all lookups whose records only have an id and a name. */
const named = {
  valueField: 'id',
  labelField: 'name',
  toRow: (record: NamedRecord) => record,
  // Copies only the id and the name, so further fields of a loaded record aren't stored.
  toValue: ({ id, name }: NamedRecord) => ({ id, name }),
  describeTable: () => NAME_TABLE,
} as const;

const matchName = (text: string) => matchField(text, 'name');

export const payCategoryLookupKind: LookupKind<NamedRecord, NamedRecord, PayCategoryScope> = {
  ...named,
  scope: ['accountId', 'startDate', 'type'],
  ...searchWholeList<NamedRecord, PayCategoryScope>({
    load: PayCategoryService.getPayCategories,
    match: matchName,
  }),
};

export const shiftPremiumLookupKind: LookupKind<NamedRecord, NamedRecord, object> = {
  ...named,
  scope: [],
  ...searchWholeList<NamedRecord, object>({
    load: ShiftPremiumService.getShiftPremiums,
    match: matchName,
  }),
};

/**
 * Leaves out the two options that `load` works out itself from the rest of the scope.
 */
export interface TimeOffScope extends Omit<TimeOffOptions, 'isIncludeFullPath' | 'showAll'> {
  isShowFullPathColumn?: boolean;
}

/**
 * The table called `name` also serves the TA list below, whose entries have the same two fields.
 */
const TIME_OFF_TABLES = {
  name: {
    columns: createColumns({ display_name: 'core.name' }),
    rowKey: 'id',
    highlightColumns: ['display_name'],
  },
  path: {
    columns: createColumns({ display_name: 'core.name', full_path: 'core.fullPath' }),
    rowKey: 'id',
    highlightColumns: ['display_name', 'full_path'],
  },
} as const satisfies Record<string, LookupTableSettings>;

export const timeOffLookupKind: LookupKind<TimeOffRecord, TimeOffRecord, TimeOffScope> = {
  valueField: 'id',
  labelField: 'display_name',
  // Both directions pass the record on whole, so a stored value keeps all fields that were loaded,
  // such as the path.
  toRow: (record) => record,
  toValue: (record) => record,
  scope: [
    'accountId',
    'isRequestable',
    'isTimesheetTab',
    'onlyRequestable',
    'isShowFullPathColumn',
    'isConfidentialVisible',
    'durationType',
  ],
  // An undefined flag counts as false and selects the table without paths.
  describeTable: (_rows, { isShowFullPathColumn }) =>
    TIME_OFF_TABLES[isShowFullPathColumn ? 'path' : 'name'],
  ...searchWholeList<TimeOffRecord, TimeOffScope>({
    // `showAll` is true only for the table, and only without the timesheet tab or path column. A
    // table with neither flag asks for all; with `isTimesheetTab` set, it doesn't.
    load: ({ isShowFullPathColumn, ...scope }, isForTable) =>
      TimeOffService.getTimeOffs({
        ...scope,
        isIncludeFullPath: isShowFullPathColumn,
        showAll: isForTable && !scope.isTimesheetTab && !isShowFullPathColumn,
      }),
    // Paths are searched only in a table that shows them. The field's list is matched by name,
    // even if the path column is on.
    match: (text, { isShowFullPathColumn }, isForTable) =>
      matchField(text, isForTable && isShowFullPathColumn ? 'full_path' : 'display_name'),
  }),
};

interface TimeZoneOption {
  value: Id;
  label: string;
  /** The time zone's offset from GMT, such as "GMT+5:30". */
  offset?: string;
  /**
   * Holds the translated word for yes or an empty text, ready for display, rather than a flag.
   */
  dst?: string;
}

export type IdAndName = Pick<TaListEntry, 'id' | 'display_name'>;

const MINUTE = 60_000;

/** Formats an offset from GMT in milliseconds, such as "GMT+5:30". */
export function formatOffset(offset: number) {
  // Has to come first, since the sign test below would give zero a minus.
  if (!offset) return 'GMT';
  // Without the absolute value, rounding down would go wrong west of GMT: -12,600,000 ms is 210
  // minutes, so "GMT-3:30", whereas -3.5 hours would round to -4.
  const minutes = Math.abs(offset) / MINUTE;
  // A remainder of 0 is replaced by "00": 3,600,000 ms gives 60 minutes and "GMT+1:00". For
  // 19,800,000 ms, 330 minutes leave 30, which gives "GMT+5:30".
  const rest = minutes % 60 || '00';
  return `GMT${offset > 0 ? '+' : '-'}${Math.floor(minutes / 60)}:${rest}`;
}

/**
 * Formats while loading, so the table's cells show finished texts and `dst` has the language in
 * use at that time.
 */
const toTimeZoneOption = ({ id, display_name, offset, dst }: TimeZoneRow): TimeZoneOption => ({
  value: id,
  label: display_name,
  offset: formatOffset(offset),
  dst: dst ? localize('core.yes') : '',
});

const TIME_ZONE_TABLE: LookupTableSettings = {
  columns: createColumns(
    { label: 'core.name', offset: 'core.offset', dst: 'core.dst' },
    { isSortable: true },
  ),
  rowKey: 'value',
  highlightColumns: ['label', 'offset', 'dst'],
};

export const timeZoneLookupKind: LookupKind<TimeZoneOption, IdAndName, object> = {
  valueField: 'value',
  labelField: 'label',
  // A stored value knows no offset or `dst`, which is why both are optional in the row's type.
  toRow: ({ id, display_name }) => ({ value: id, label: display_name }),
  toValue: ({ value, label }) => ({ id: value, display_name: label }),
  scope: [],
  describeTable: () => TIME_ZONE_TABLE,
  ...searchWholeList<TimeZoneOption, object>({
    // The inner await is needed because the mapping works on the list, not on its promise.
    load: async () => (await TimezoneService.getTimeZones()).map(toTimeZoneOption),
    match: (text) => matchField(text, 'label'),
  }),
};

export const taListLookupKind: LookupKind<TaListEntry, TaListEntry, TaListOptions> = {
  valueField: 'id',
  labelField: 'display_name',
  toRow: (entry) => entry,
  toValue: (entry) => entry,
  scope: ['employeeId', 'tsLookupDate', 'tsListType'],
  describeTable: () => TIME_OFF_TABLES.name,
  // Always offers the whole list, whatever the user types, since it is short.
  ...searchWholeList<TaListEntry, TaListOptions>({
    // A reply without `items` counts as an empty list.
    load: async (scope) => (await TaListService.getTaList(scope)).items ?? [],
  }),
};
