/*
 * Both services turn an optional search into query parameters with `toListQuery`, load through
 * `readList`, and replace a missing list with an empty one, so callers can iterate over the result
 * directly. The total count is passed on as received and may be undefined. For areas of interest,
 * the address of the current page also supplies the company for the path and the language for the
 * request.
 */
import { type ListSearch, readList, toListQuery, USUAL_NAMES } from './searchList';

/* This file loads applicants and areas of interest for lookups in recruitment. */

export interface ApplicantRow {
  account_id: number | string;
  display_name: string;
  first_name?: string;
  last_name?: string;
  username?: string;
}

interface ApplicantsAnswer {
  applicants?: ApplicantRow[] | null;
  _total_count?: number;
}

/**
 * Copies the usual names without `hired`, so a `hired` filter in a search for areas is dropped
 * instead of sent.
 */
const { hired: _, ...AREA_NAMES } = USUAL_NAMES;

export const ApplicantLookupService = {
  async getApplicants(search?: ListSearch) {
    const query = toListQuery(search, { names: USUAL_NAMES });
    const path = '/ui/recruitment/lookup/applicants';
    const { applicants, _total_count } = await readList<ApplicantsAnswer>(path, query);
    return { applicants: applicants ?? [], totalCount: _total_count };
  },
};

export interface AreaOfInterest {
  id: number | string;
  display_name: string;
}

interface AreasAnswer {
  items?: AreaOfInterest[] | null;
  _total_count?: number;
}

/** The kinds of work that a company's careers page offers. */
export const AreasOfInterestLookupService = {
  async getAreasOfInterests(search?: ListSearch) {
    const { company, language } = readCareersPage(window.location);
    // Sorting by `display_name` in descending order is sent as `-name`.
    const query = toListQuery(search, { names: AREA_NAMES, columns: { display_name: 'name' } });
    const path = `/ui/recruitment/lookup/companies/|${encodeURIComponent(String(company))}/areas-of-interest`;
    const { items, _total_count } = await readList<AreasAnswer>(
      path,
      company === null ? query : { ...query, lang: String(language) },
      language ? { 'Accept-Language': language } : undefined,
    );
    return { areasOfInterest: items ?? [], totalCount: _total_count };
  },
};

/** The company and the language of a careers page. On other pages, both are null. */
export function readCareersPage({ pathname, search }: Pick<Location, 'pathname' | 'search'>) {
  // Takes the path segment before the suffix: `/ta/ACME.careers` gives `ACME`.
  const [, company] = /\/([^/]+)\.(?:careers|jobs)(?=$|[/;])/.exec(pathname) ?? [];
  if (!company) return { company: null, language: null };
  const wanted = new URLSearchParams(search).get('lang') ?? '';
  // `en-US` and `pt_BR` pass, while `english` is too long and gives null, so no language header is
  // sent.
  const isLocale = /^[a-z]{2,3}([-_][a-z\d]{2,8})*$/i.test(wanted);
  return { company: decodeSegment(company), language: isLocale ? wanted : null };
}

function decodeSegment(segment: string) {
  try {
    // Throws on a malformed escape such as `50%`, in which case the raw segment is used.
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}
