import { drawLists } from './drawKinds.example';
import { jobLists } from './lookups/lists/jobLists';
import { personLists } from './lookups/lists/personLists';

export const People = () => drawLists(personLists);
export const Jobs = () => drawLists(jobLists);
