import { User } from '@tovu/runtime';
import { DataService } from '../../../services/DataService';
import { encodeQuery } from '../../../services/encodeQuery';
import { readList } from '../../../services/lookups/searchList';

type Values = Record<string, unknown>;
/** The service's response to a search. The names of the fields with the records and their number vary. */
type Answer = { _total_count?: number; totalCount?: number } & Values;

interface SuggestionSource {
  /** The field of the response that contains the records. */
  list?: string;
  toRecord?: (item: Values) => object;
}

/** Loads the records that match a search. */
export async function findSuggestions(
  path: string,
  query: Values,
  { list = 'items', toRecord }: SuggestionSource = {},
) {
  const answer = await readList<Answer>(path, encodeQuery(query));
  const items = (answer[list] ?? []) as Values[];
  return {
    data: toRecord ? items.map(toRecord) : items,
    totalCount: answer._total_count ?? answer.totalCount,
  };
}

/** The address of a list with records of the user's company, such as its vehicles. */
export const getCompanyPath = (name: string) => `/v2/companies/${User.company?.id}/lookup/${name}`;

const service = new DataService({ isReturnErrors: true });

/** Searches the planner's schedules in a report, since the service has no list of them. */
export async function findSchedules(q: string, parameters: Values) {
  const filter = q
    ? { field_name: 'PlannerName', operator: { name: 'like' }, values: [q] }
    : { field_name: 'PlannerName', operator: { name: 'is not null' } };
  const { body } = await service.post<{ body?: { rows?: ScheduleRow[] | null } }>(
    encodeURI('/ui/reports/;prod|schedule|SchedulePlannerLookup;/execution'),
    {
      fields: ['PlannerPlannerId', 'PlannerName'],
      view_mode: 'DATA',
      page: { number: 0, size: 50 },
      parameters,
      filters: [filter],
    },
    undefined,
    { canShowOfflineModal: false },
  );
  const data = (body?.rows ?? []).map(({ row_id, values }) => ({
    schedule_id: row_id,
    schedule_name: values[0],
  }));
  return { data, totalCount: data.length };
}

interface ScheduleRow {
  row_id: number | string;
  values: unknown[];
}
