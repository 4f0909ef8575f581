/*
 * Wraps the reports' overview page as the view for `overview` routes.
 */
import { OverviewPage } from '../pages/reports/OverviewPage';
import { sitePage } from './sitePage';

export const overview = sitePage(<OverviewPage />);
