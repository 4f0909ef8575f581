import { drawLists } from './drawKinds.example';
import { caseLists } from './lookups/lists/caseLists';
import { companyLists, listsForSeveral } from './lookups/lists/companyLists';

export const Company = () => drawLists(companyLists);
export const Several = () => drawLists(listsForSeveral);
export const Cases = () => drawLists(caseLists);
