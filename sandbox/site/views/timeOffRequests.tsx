/*
 * Serves two routes with one page component, which `isForAway` switches to its second form.
 */
import { TimeOffRequestsPage } from '../pages/team/TimeOffRequestsPage';
import { sitePage } from './sitePage';

export const timeOffRequests = sitePage(<TimeOffRequestsPage />);
export const away = sitePage(<TimeOffRequestsPage isForAway />);
