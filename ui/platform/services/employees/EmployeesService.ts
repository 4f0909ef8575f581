import { Observer } from '../../core/collections/Observer';
import type { Query } from '../../core/http/requestTypes';
import { AnswerCache } from '../AnswerCache';
import { DataService } from '../DataService';
import { encodeQuery } from '../encodeQuery';

type Id = string | number;
type Links = Record<string, unknown>;

export interface EmployeeRecord {
  account_id: Id;
  display_name?: string;
  /** The employee's initials. */
  abbr?: string;
  _links?: { photo_href?: string };
  [field: string]: unknown;
}

export interface ApplicantRecord {
  account_id: Id;
  first_name?: string;
  last_name?: string;
  full_name?: string;
  _links?: { photo_href?: string };
  [field: string]: unknown;
}

interface EmployeesAnswer {
  employees?: EmployeeRecord[] | null;
  _links?: Links | null;
}

interface ApplicantsAnswer {
  applicants?: ApplicantRecord[] | null;
  _total_count?: number;
}

interface PageOfList {
  sorting?: { name: string; isDescending?: boolean };
  /** The requested page of the list of employees or applicants. Pages count from 1. */
  pagination?: { pageNumber?: number; rowsOnPage?: number };
}

interface EmployeeSearch extends PageOfList {
  query?: string;
  terminatedStatus?: boolean | string;
  onlyAccountsWithoutAllEins?: boolean;
  limit?: number;
  includeAll?: boolean;
}

interface ApplicantSearch extends PageOfList {
  query?: string;
  hired?: boolean;
  /** The search parameter "all-or-nothing". With null, it isn't sent, so the service's default applies. */
  allOrNothing?: boolean | null;
  searchMode?: string;
}

/** Loads the company's employees and applicants, as whole lists or by searching them. */
class EmployeesServiceClass extends Observer {
  private readonly service = new DataService();
  private readonly lists = new AnswerCache<ReturnType<typeof readEmployees>>();
  /** The employee lists that are still loading, by the same keys as `lists`. */
  private readonly pending = new Map<string, Promise<EmployeeRecord[] | undefined>>();

  constructor() {
    super({ events: ['employees'] });
  }

  /** Resolves with `undefined` if the request fails. The error has been shown to the user by then. */
  async getEmployees(
    isFromMemory = true,
    isPublished = false,
    isWithMcc = false,
    isPrimaryAccountOnly = false,
  ) {
    const query = encodeQuery({
      include_mcc: isWithMcc || undefined,
      is_primary_account_only: isPrimaryAccountOnly || undefined,
    });
    const key = Object.keys(query).join();
    const known = isFromMemory ? this.lists.get(key)?.employees : undefined;
    if (known) {
      if (isPublished) this.publish('employees', known);
      return known;
    }
    const question = this.pending.get(key) ?? this.load(key, query, isPublished);
    this.pending.set(key, question);
    return question;
  }

  private async load(key: string, query: Query, isPublished: boolean) {
    try {
      const question = this.service.read<EmployeesAnswer>('/ui/employees', query);
      const { employees } = await this.lists.ask(key, question.then(readEmployees));
      if (isPublished) this.publish('employees', employees);
      return employees;
    } catch (error) {
      console.error(error);
      return undefined;
    } finally {
      this.pending.delete(key);
    }
  }

  /** The links for actions that the user may perform with the list of employees. */
  async getLinks(isFromMemory = true) {
    await this.getEmployees(isFromMemory);
    return this.lists.getNewest()?.links ?? {};
  }

  lookupEmployees({
    query,
    terminatedStatus,
    onlyAccountsWithoutAllEins,
    limit,
    includeAll,
    sorting,
    pagination,
  }: EmployeeSearch) {
    const page = pagination?.pageNumber || undefined;
    return this.service.get<{ employees: EmployeeRecord[]; _total_count?: number }>(
      '/ui/lookup/employees',
      encodeQuery({
        sort: toSortText(sorting),
        q: query,
        'status.terminated': terminatedStatus,
        accounts_without_all_eins: onlyAccountsWithoutAllEins,
        size: page ? pagination?.rowsOnPage : limit,
        include_all: includeAll,
        page,
      }),
    );
  }

  lookupApplicants({
    query,
    hired,
    allOrNothing = true,
    sorting,
    pagination,
    searchMode,
  }: ApplicantSearch = {}) {
    return this.service.get<ApplicantsAnswer>(
      '/ui/recruitment/lookup/applicants',
      encodeQuery({
        sort: toSortText(sorting),
        q: query,
        hired,
        page: pagination?.pageNumber,
        size: pagination?.rowsOnPage,
        'all-or-nothing': allOrNothing === null ? undefined : Number(allOrNothing),
        'search-mode': searchMode,
      }),
    );
  }

  /** Resolves with `undefined` if the request fails. The error has been shown to the user by then. */
  async getApplicants(isHired = false) {
    try {
      const path = `/ui/recruitment/lookup/applicants?hired=${isHired}`;
      const { applicants } = await this.service.read<ApplicantsAnswer>(path);
      return [...(applicants ?? [])];
    } catch (error) {
      console.error(error);
      return undefined;
    }
  }
}

const readEmployees = ({ employees, _links }: EmployeesAnswer) => ({
  employees: employees ?? [],
  links: _links ?? {},
});

const toSortText = (sorting: PageOfList['sorting']) =>
  sorting && `${sorting.isDescending ? '-' : ''}${sorting.name}`;

export const EmployeesService = new EmployeesServiceClass();
