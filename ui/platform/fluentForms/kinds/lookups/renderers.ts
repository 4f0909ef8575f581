import type { Renderers } from '../Renderers';
import { createLookupFields, createMultiLookupFields } from './createLookupFields';
import { benefitLists } from './lists/benefitLists';
import { caseLists } from './lists/caseLists';
import { companyLists, listsForSeveral } from './lists/companyLists';
import { jobLists } from './lists/jobLists';
import { payLists } from './lists/payLists';
import { personLists } from './lists/personLists';
import { placeLists } from './lists/placeLists';
import { timeLists } from './lists/timeLists';
import { RenderSingleSelectLookupComp } from './RenderSingleSelectLookupComp';
import { RenderTimeOffSingleSelectLookupComp } from './RenderTimeOffSingleSelectLookupComp';

export const renderers: Renderers<'lookups'> = {
  'single-select-lookup': RenderSingleSelectLookupComp,
  time_off_single_select_lookup: RenderTimeOffSingleSelectLookupComp,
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
  ...createMultiLookupFields(listsForSeveral),
};
