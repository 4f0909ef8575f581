/*
 * Provides the timesheet page, whose route ends in the plural `timesheets`.
 */
import { TimesheetPage } from '../pages/time/TimesheetPage';
import { sitePage } from './sitePage';

export const timesheets = sitePage(<TimesheetPage />);
