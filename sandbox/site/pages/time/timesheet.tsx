/*
 * Creates the TimesheetPage element once, on import, for `sitePage` to wrap.
 */
import { sitePage } from '../../parts/sitePage';
import { TimesheetPage } from './TimesheetPage';

export const timesheets = sitePage(<TimesheetPage />);
