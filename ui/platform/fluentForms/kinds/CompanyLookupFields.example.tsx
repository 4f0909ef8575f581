import { drawLists } from './drawKinds.example';
import { caseLists } from './lookups/lists/caseLists';
import { companyLists } from './lookups/lists/companyLists';
import { multiSelectLists } from './lookups/lists/multiSelectLists';

export const Company = () => drawLists(companyLists);
export const Several = () => drawLists(multiSelectLists);
export const Cases = () => drawLists(caseLists);
