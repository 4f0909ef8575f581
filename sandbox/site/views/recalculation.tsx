/*
 * Provides the recalculation page as `timesheets`, a name that `timesheet.tsx` exports too.
 */
import { RecalculationPage } from '../pages/people/RecalculationPage';
import { sitePage } from './sitePage';

export const timesheets = sitePage(<RecalculationPage />);
