/*
 * Two galleries of lookups, one for the person lists and one for the job lists.
 */
import { jobLists } from './lookups/lists/jobLists';
import { personLists } from './lookups/lists/personLists';
import { renderLists } from './renderKinds.example';

export const People = () => renderLists(personLists);
export const Jobs = () => renderLists(jobLists);
