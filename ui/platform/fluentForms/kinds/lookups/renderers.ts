/*
 * Joins the lookup fields into one map, from which a form's field is rendered by the name of its
 * kind. Fields with a component of their own are entered by hand. The others are generated:
 * `createLookupFields` takes the merged lists for a single choice, and `createMultiLookupFields`
 * those for several. A new list therefore needs an entry in one of the list modules, not a
 * component here.
 */
import type { Renderers } from '../Renderers';
import { createLookupFields, createMultiLookupFields } from './createLookupFields';
import { benefitLists } from './lists/benefitLists';
import { caseLists } from './lists/caseLists';
import { companyLists } from './lists/companyLists';
import { jobLists } from './lists/jobLists';
import { multiSelectLists } from './lists/multiSelectLists';
import { payLists } from './lists/payLists';
import { personLists } from './lists/personLists';
import { placeLists } from './lists/placeLists';
import { timeLists } from './lists/timeLists';
import {
  RenderMultiSelectLookupComp,
  RenderMultiSelectPagesLookupComp,
  RenderTreeSingleSelectLookupComp,
} from './optionKinds';
import { RenderMultiEinSingleSelectComp } from './RenderMultiEinSingleSelectComp';
import { RenderSimpleComboBoxComp } from './RenderSimpleComboBoxComp';
import { RenderSingleSelectLookupComp } from './RenderSingleSelectLookupComp';
import { RenderTimeOffSingleSelectLookupComp } from './RenderTimeOffSingleSelectLookupComp';
import {
  HiringManagerSingleSelectLookup,
  RenderAssetsLookupComp,
  RenderHRSurveySingleSelectLookupComp,
  RenderMultiSelectApplicantLookupComp,
  RenderMultiSelectAreasOfInterestLookupComp,
  RenderMultiSelectEmployeeLookupCompLegacy,
  RenderPayPeriodSingleSelectLookupComp,
  RenderSingleSelectProfilesLookupComponent,
  RenderTimeZoneLookupComp,
} from './recordKinds';

/**
 * The keys must match the kind names in the forms exactly, including their mix of hyphens and
 * underscores. Order matters where a name occurs twice, because a later entry replaces an earlier
 * one: a generated field would win over one entered by hand, and a name in both `benefitLists` and
 * `timeLists` would be taken from `timeLists`. The lists for several choices stay apart since
 * their fields hold a list, such as `[5, 6]` for earning codes.
 */
export const renderers: Renderers<'lookups'> = {
  'simple-combobox': RenderSimpleComboBoxComp,
  'assets-lookup': RenderAssetsLookupComp,
  'hiring-manager-single-select-lookup': HiringManagerSingleSelectLookup,
  'multi-ein-single-select': RenderMultiEinSingleSelectComp,
  'multi-select-applicant-lookup': RenderMultiSelectApplicantLookupComp,
  'multi-select-areas_of_interest-lookup': RenderMultiSelectAreasOfInterestLookupComp,
  'multi-select-employee-lookup-legacy': RenderMultiSelectEmployeeLookupCompLegacy,
  'multi-select-lookup': RenderMultiSelectLookupComp,
  multi_select_pages_lookup: RenderMultiSelectPagesLookupComp,
  'single-select-hr-survey-lookup': RenderHRSurveySingleSelectLookupComp,
  'single-select-lookup': RenderSingleSelectLookupComp,
  time_off_single_select_lookup: RenderTimeOffSingleSelectLookupComp,
  'single-select-pay-period-lookup': RenderPayPeriodSingleSelectLookupComp,
  single_select_profiles_lookup: RenderSingleSelectProfilesLookupComponent,
  single_select_tree_lookup: RenderTreeSingleSelectLookupComp,
  'time-zone-lookup': RenderTimeZoneLookupComp,
  ...createLookupFields({
    ...benefitLists,
    ...caseLists,
    ...companyLists,
    ...jobLists,
    ...payLists,
    ...personLists,
    ...placeLists,
    ...timeLists,
  }),
  ...createMultiLookupFields(multiSelectLists),
};
