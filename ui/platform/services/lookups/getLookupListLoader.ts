import { LookupsService } from './LookupsService';
import type {
  EmployerChoice,
  LookupAnswer,
  LookupConverter,
  LookupItem,
  LookupParams,
} from './lookupTypes';

/** The names of lists of options that differ between companies. */
const COMPANY_LISTS = new Set([
  'assets',
  'asset-types',
  'eye-color',
  'shift-premiums',
  'workers-comp-codes',
  'profiles/system-access',
  'profiles/performance-review',
  'profiles/training',
  'profiles/pst-population',
  'termination-reason',
  'vehicles',
  'questionnaire',
  'eins',
  'earning-codes',
  'deduction-codes',
  'first-screens',
  'timezones',
  'profiles/delivery-policies',
  'profiles/pay-grades',
  'manual-counters',
]);

/** The names of lists of options that differ between the employers of a company. */
const EMPLOYER_LISTS = new Set(['retirement-plan-profiles', 'pay-period-profiles']);

/** Lists of options for recruiting. Their names are the paths of their requests, without "/ui/". */
const RECRUITMENT_LISTS = new Set([
  'recruitment/applicants/job-requisitions',
  'recruitment/lookup/offer-letter-templates',
  'recruitment/lookup/job-requisition-templates',
]);

/**
 * Returns a function that loads the list of the given name, whatever its endpoint. The function resolves with
 * the converter's result, or else with the items of the response. `employer` is only sent for lists that
 * belong to an employer.
 */
export function getLookupListLoader<Result = LookupItem[], Answer = LookupAnswer>(
  name: string,
  converter?: LookupConverter<Answer, Result>,
  employer?: EmployerChoice,
): (params?: LookupParams) => Promise<Result> {
  if (COMPANY_LISTS.has(name)) {
    return (params) => LookupsService.getV2LookupList(name, converter, params);
  }
  if (EMPLOYER_LISTS.has(name)) {
    return () => LookupsService.getSpecificUILookupList(name, converter, employer);
  }
  if (RECRUITMENT_LISTS.has(name)) {
    return (params) => LookupsService.getCustomizedLookupList(name, converter, params);
  }
  if (name === 'certifications-ess') {
    return (params) =>
      LookupsService.getCustomizedParamsLookupList('certifications', converter, params);
  }
  return (params) => LookupsService.getUILookupList(name, converter, params);
}
