/*
 * Shows the job section for two accounts, which differ only in the id passed.
 */
import { JobSection } from '../../site/pages/person/JobSection';

export const ThreeJobs = () => <JobSection accountId={1025} />;
export const OneJob = () => <JobSection accountId={1029} />;
