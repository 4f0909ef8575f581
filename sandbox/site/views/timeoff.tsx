/*
 * Wraps the time off page as the view for routes ending in `timeoff`.
 */
import { TimeOffPage } from '../pages/time/TimeOffPage';
import { sitePage } from './sitePage';

export const timeoff = sitePage(<TimeOffPage />);
