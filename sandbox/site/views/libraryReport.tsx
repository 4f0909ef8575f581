import { LibraryReport } from '../pages/reports/LibraryReport';
import { sitePage } from './sitePage';

/** The view of one report, by the last part of its address. */
export const openReport = (name: string) => ({
  [name]: sitePage(<LibraryReport id={name.toUpperCase()} />),
});
