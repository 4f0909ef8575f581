/*
 * Loads lists of options, either one at a time or for several fields at once. The methods whose
 * names end in `LookupList` build a path and pass it to `getLookupList`, which reads the answer
 * and converts it. `getDropdownValues` groups fields by path instead, sends the requests together
 * and lets `LookupResponseParser` deal the answers out by position. Company paths and the user's
 * account id come from the shared `User` at the time of the call.
 */
import { User } from '@tovu/runtime';
import { isDefined } from '../../runtime/objects/objectUtils';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';
import type {
  DropdownField,
  EmployerChoice,
  FieldOfList,
  Id,
  InternationalField,
  InternationalFieldType,
  LookupAnswer,
  LookupConverter,
  LookupItem,
  LookupParams,
  RequestGroup,
} from './lookupTypes';
import { readList } from './searchList';

class LookupsServiceClass extends DataService {
  /** Loads the options for an employee's citizenship or ethnicity, as the employer's country defines them. */
  readonly getInternationalFieldsListOptions = async (
    einId: Id,
    type: InternationalFieldType,
    accountId?: Id | null,
  ) => {
    // An account id of null, 0 or '' becomes `undefined`, which leaves the parameter out of the
    // query.
    const query = encodeQuery({
      ein_id: einId,
      international_field_type: type,
      account_id: accountId || undefined,
    });
    const path = '/ui/lookup/international-fields';
    const { items } = await this.read<LookupAnswer<InternationalField>>(path, query);
    return { options: items ?? [] };
  };

  /** Loads the options of several fields, by field name. Fields with the same path share a request. */
  async getDropdownValues<Context>(fields: readonly DropdownField<Context>[], context: Context) {
    // The map keeps the order in which the paths first appear, and the fields of a group keep
    // theirs.
    const groups = new Map<string, RequestGroup>();
    for (const { name, lookupParameters } of fields) {
      if (!lookupParameters) continue;
      const { path, param = '', transform } = lookupParameters(context);
      const group = groups.get(path) ?? { path, fields: [] };
      group.fields.push({ name, param, transform });
      groups.set(path, group);
    }
    // Without any field to load, the result is an empty array and not an object.
    if (!groups.size) return [];
    const requests = [...groups.values()];
    // `Promise.all` returns the answers in the order of `requests`, which the parser relies on.
    // One failed request rejects the whole call.
    const answers = await Promise.all(
      requests.map((group) =>
        this.read<LookupAnswer>(`${group.path}?${this.getParamStr(group.fields)}`),
      ),
    );
    return LookupResponseParser.parseLookupResponses(requests, answers);
  }

  getParamStr(fields: readonly FieldOfList[]) {
    // Encoding keeps a `param` with its own query in one piece: `states?country=US&all` is sent as
    // `uri=states%3Fcountry%3DUS%26all`. An empty `param` adds no `uri`.
    return fields.map(({ param }) => param && `uri=${encodeURIComponent(param)}`).join('&');
  }

  getV2LookupList<Result, Answer>(
    name: string,
    converter?: LookupConverter<Answer, Result>,
    params?: LookupParams,
  ) {
    // The name is not encoded, because names such as `profiles/pay-grades` contain slashes that
    // belong to the path.
    const path = `/v2/companies/${User.company?.id}/lookup/${name}`;
    return this.getLookupList(path + this.toQueryText(params), converter);
  }

  getUILookupList<Result, Answer>(
    name: string,
    converter?: LookupConverter<Answer, Result>,
    params?: LookupParams,
  ) {
    return this.getLookupList(`/ui/lookup/${name}${this.toQueryText(params)}`, converter);
  }

  getSpecificUILookupList<Result, Answer>(
    name: string,
    converter?: LookupConverter<Answer, Result>,
    employer: EmployerChoice = '',
  ) {
    // A bare id and an object end up in the same form: 12 gives an `ein_id` of 12 and no further
    // parameters. Without an employer, `ein_id` is still sent, but empty.
    const { ein_id = '', ...others } =
      typeof employer === 'object' ? employer : { ein_id: employer };
    // The path below already has its question mark, so `?active=true` has to continue it as
    // `&active=true`.
    const further = this.toQueryText(others).replace('?', '&');
    const path = `/ui/lookup/${name}?ein_id=${encodeURIComponent(ein_id)}`;
    return this.getLookupList(path + further, converter);
  }

  getCustomizedLookupList<Result, Answer>(
    path: string,
    converter?: LookupConverter<Answer, Result>,
    params?: LookupParams,
  ) {
    return this.getLookupList(`/ui/${path}${this.toQueryText(params)}`, converter);
  }

  /** Loads a list for the signed-in user, whose account id is added to the parameters. */
  getCustomizedParamsLookupList<Result, Answer>(
    name: string,
    converter?: LookupConverter<Answer, Result>,
    params?: LookupParams,
  ) {
    // The user's id comes last and so replaces any `id` among the caller's parameters.
    return this.getUILookupList(name, converter, { ...params, id: User.account_id });
  }

  async getLookupList<Result, Answer>(
    path: string,
    converter?: LookupConverter<Answer, Result>,
  ): Promise<Result> {
    const convert = (converter ?? readItems) as LookupConverter<Answer, Result>;
    // The converter gets the whole answer, including the count, and does not run if reading fails.
    return convert(await readList<Answer>(path));
  }

  /** The categories under which an outside job board lists a job. */
  getEquestList(id: Id) {
    return this.read('/ui/lookup/nvmap', encodeQuery({ id }));
  }

  getObjectList(name: string) {
    const path = `/v2/companies/${User.company?.id}/lookup/object-lists`;
    // Here the name is encoded, so a slash in it stays part of a single segment.
    return this.read(`${path}/${encodeURIComponent(name)}`);
  }

  private toQueryText(params?: LookupParams) {
    return this.composeQuery(encodeQuery(params));
  }
}

/**
 * Stands in for a missing converter, so callers get an empty array even if the answer has no
 * items.
 */
const readItems = ({ items }: LookupAnswer) => items ?? [];

export const LookupsService = new LookupsServiceClass();

/** Assigns the lists in the responses to the fields that have requested them. */
const LookupResponseParser = {
  parseLookupResponses(
    groups: readonly RequestGroup[],
    answers: readonly (LookupAnswer | Record<string, LookupAnswer>)[],
  ): Record<string, unknown> {
    const lists = groups.flatMap(({ fields }, index) => {
      const answer = answers[index] ?? {};
      // Only an answer for several fields is keyed by `param`. With `items` at the top, the list
      // belongs to the first field of the group.
      if ('items' in answer) return [toEntry(fields[0], (answer as LookupAnswer).items)];
      return Object.entries(answer as Record<string, LookupAnswer>).map(([param, { items }]) => {
        const field = fields.find((candidate) => (candidate.param ?? '') === param);
        // A key that matches no field makes the whole load fail instead of dropping the list
        // silently.
        if (!field) throw new Error(`No field has asked for the list "${param}".`);
        return toEntry(field, items);
      });
    });
    // If two fields have the same name, the later list replaces the earlier one.
    return Object.fromEntries(lists);
  },
};

function toEntry(field: FieldOfList | undefined, items: LookupItem[] | null = []) {
  const list = (items ?? []).filter(isDefined);
  return [field?.name ?? '', field?.transform ? field.transform(list) : list] as const;
}
