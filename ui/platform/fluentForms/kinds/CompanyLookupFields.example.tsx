/*
 * Three galleries of lookups, each passing one group of lists to `renderLists`: companies,
 * multiple selection and cases.
 */
import { caseLists } from './lookups/lists/caseLists';
import { companyLists } from './lookups/lists/companyLists';
import { multiSelectLists } from './lookups/lists/multiSelectLists';
import { renderLists } from './renderKinds.example';

export const Company = () => renderLists(companyLists);
export const Several = () => renderLists(multiSelectLists);
export const Cases = () => renderLists(caseLists);
