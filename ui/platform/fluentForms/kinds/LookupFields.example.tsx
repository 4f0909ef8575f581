/*
 * Shows the kinds of the `lookups` part that belong to none of the nine imported groups of lists,
 * which have galleries of their own.
 */
import { FIELD_KINDS } from './fieldKinds';
import { benefitLists } from './lookups/lists/benefitLists';
import { caseLists } from './lookups/lists/caseLists';
import { companyLists } from './lookups/lists/companyLists';
import { jobLists } from './lookups/lists/jobLists';
import { multiSelectLists } from './lookups/lists/multiSelectLists';
import { payLists } from './lookups/lists/payLists';
import { personLists } from './lookups/lists/personLists';
import { placeLists } from './lookups/lists/placeLists';
import { timeLists } from './lookups/lists/timeLists';
import { renderKinds } from './renderKinds.example';

/**
 * Only the keys matter here. A group that isn't spread into this object has its lookup kinds shown
 * in this gallery too.
 */
const ELSEWHERE = {
  ...benefitLists,
  ...caseLists,
  ...companyLists,
  ...multiSelectLists,
  ...jobLists,
  ...payLists,
  ...personLists,
  ...placeLists,
  ...timeLists,
};

export const OptionsAndRecords = () =>
  renderKinds(FIELD_KINDS.lookups.filter((uiType) => !Object.hasOwn(ELSEWHERE, uiType)));
