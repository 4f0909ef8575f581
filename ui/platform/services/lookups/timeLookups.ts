import { User } from '@tovu/runtime';
import { containsIgnoreCase } from '../../core/text/stringUtils';
import { AnswerCache } from '../AnswerCache';
import { encodeQuery } from '../encodeQuery';
import { type ListSearch, readList, toListQuery } from './searchList';

/* This file loads short lists for timesheets, such as pay categories and time zones. */

type Id = number | string;

interface ItemsAnswer<Item> {
  items?: Item[] | null;
}

const getCompanyPath = (name: string) => `/v2/companies/${User.company?.id}/lookup/${name}`;

/** Returns a filter for records whose field contains the text, in any case. A blank text matches all. */
export const matchField =
  <Field extends string>(text: string, field: Field) =>
  (record: { [Name in Field]?: unknown }) =>
    containsIgnoreCase(String(record[field] ?? '').trim(), text.trim());

export interface NamedRecord {
  id: Id;
  name: string;
}

interface PayCategoryOptions {
  accountId?: Id | null;
  /** The day for which pay categories are loaded, as YYYY-MM-DD. */
  startDate?: string | null;
  type?: string;
}

export const PAY_CATEGORY_TYPE = { EXTRA_PAY: 'EXTRA_PAY', TIME: 'TIME' } as const;

export const PayCategoryService = {
  /** Loads an employee's pay categories on a day. Without an employee or a day, there are none. */
  async getPayCategories({ accountId, startDate, type }: PayCategoryOptions) {
    if (!accountId || !startDate) return [];
    const { pay_categories, items } = await readList<
      ItemsAnswer<NamedRecord> & { pay_categories?: NamedRecord[] | null }
    >(
      getCompanyPath('pay-categories'),
      encodeQuery({ owner_id: accountId, date: startDate, type: type || PAY_CATEGORY_TYPE.TIME }),
    );
    return (pay_categories ?? items ?? []).map(toNamedRecord);
  },
  /** Loads pay categories of the whole company. Without a page number, all of them are loaded. */
  async findPayCategories(search?: ListSearch) {
    const query = toListQuery(search, {
      names: { page: 'page', size: 'size', ...(search?.q && { q: 'q' }), sort: 'sort' },
      columns: { descriptionText: 'description' },
    });
    const { items, _total_count } = await readList<
      ItemsAnswer<PayCategory> & { _total_count?: number }
    >('/ui/lookup/pay-categories', { 'search-mode': 'REQ', ...query });
    return { payCategories: items ?? [], totalCount: _total_count };
  },
};

export interface PayCategory {
  id: Id;
  display_name: string;
  description?: string;
}

export const ShiftPremiumService = {
  async getShiftPremiums() {
    const path = getCompanyPath('shift-premiums');
    return ((await readList<ItemsAnswer<NamedRecord>>(path)).items ?? []).map(toNamedRecord);
  },
};

const toNamedRecord = ({ id, name }: NamedRecord): NamedRecord => ({ id, name });

interface TimeOffRow {
  id: Id;
  name: string;
  full_path?: string;
  available_dynamic_durations?: unknown;
  allow_time_allocation?: boolean;
  is_confidential?: boolean;
  is_requestable_payout?: boolean;
  requestable?: boolean;
}

export interface TimeOffRecord extends Omit<TimeOffRow, 'name' | 'requestable'> {
  display_name: string;
}

export interface TimeOffOptions {
  accountId?: Id | null;
  /** If null, the result includes time off that can't be requested. */
  isRequestable?: boolean | null;
  isIncludeFullPath?: boolean;
  onlyRequestable?: boolean;
  isTimesheetTab?: boolean;
  showAll?: boolean;
  isConfidentialVisible?: boolean;
  durationType?: string | null;
}

export const TimeOffService = {
  /** The kinds of time off that an employee can take. */
  async getTimeOffs({
    accountId,
    isRequestable = null,
    isIncludeFullPath = false,
    onlyRequestable = false,
    isTimesheetTab = false,
    showAll = false,
    isConfidentialVisible = true,
    durationType,
  }: TimeOffOptions): Promise<TimeOffRecord[]> {
    const query = encodeQuery({
      only_requestable: onlyRequestable,
      owner_id: accountId || undefined,
      is_timesheet_tab: isTimesheetTab || undefined,
      show_all: showAll || undefined,
      duration_type: durationType || undefined,
    });
    const { items } = await readList<ItemsAnswer<TimeOffRow>>('/ui/lookup/time-offs', query);
    return (items ?? [])
      .filter((row) => isConfidentialVisible || !row.is_confidential)
      .filter((row) => showAll || isRequestable === null || row.requestable === isRequestable)
      .filter((row) => showAll || !onlyRequestable || row.allow_time_allocation)
      .map((row) => ({
        id: row.id,
        display_name: row.name,
        ...(isIncludeFullPath && { full_path: row.full_path }),
        available_dynamic_durations: row.available_dynamic_durations,
        allow_time_allocation: row.allow_time_allocation,
        is_confidential: row.is_confidential,
        is_requestable_payout: row.is_requestable_payout,
      }));
  },
};

export interface TimeZoneRow {
  id: Id;
  display_name: string;
  /** The time zone's offset from GMT, in ms. */
  offset: number;
  dst?: boolean;
}

const timeZones = new AnswerCache<TimeZoneRow[]>();

export const TimezoneService = {
  /** Loads the company's time zones once. */
  getTimeZones: () =>
    timeZones.read(String(User.company?.id), async () => {
      const { items } = await readList<ItemsAnswer<TimeZoneRow>>(getCompanyPath('timezones'));
      return items ?? [];
    }),
};

export interface TaListEntry {
  id: Id;
  display_name: string;
}

export interface TaListOptions {
  employeeId?: Id | null;
  /** The day of the timesheet for which reason codes are loaded, as YYYY-MM-DD. */
  tsLookupDate?: string | null;
  tsListType?: string | null;
}

export const TaListService = {
  /** Loads the reason codes that an employee can select in the timesheet of a day. */
  async getTaList({ employeeId, tsLookupDate, tsListType }: TaListOptions) {
    if (!employeeId) throw new Error('Account id is required');
    if (!tsLookupDate) throw new Error('Date is required');
    if (!tsListType) throw new Error('TA list Type is required');
    const query = encodeQuery({ date: tsLookupDate, owner_id: employeeId, type: tsListType });
    return readList<ItemsAnswer<TaListEntry>>(getCompanyPath('reason-codes'), query);
  },
};
