import { LookupsService } from './LookupsService';
import type {
  EmployerChoice,
  LookupAnswer,
  LookupConverter,
  LookupItem,
  LookupParams,
} from './lookupTypes';

/** Lists that each company keeps for itself. */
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

/** Lists of one employer. */
const EMPLOYER_LISTS = new Set(['retirement-plan-profiles', 'pay-period-profiles']);

/** Lists with whole paths of their own. */
const RECRUITMENT_LISTS = new Set([
  'recruitment/applicants/job-requisitions',
  'recruitment/lookup/offer-letter-templates',
  'recruitment/lookup/job-requisition-templates',
]);

/**
 * What loads the list of that name, from wherever it is served. It resolves with what the converter
 * makes of the answer, or with the answer's items. Only lists of one employer ask for the employer.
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
