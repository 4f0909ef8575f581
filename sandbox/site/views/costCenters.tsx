/*
 * Wraps the cost centers page as the view for `costCenters` routes.
 */
import { CostCentersPage } from '../pages/settings/CostCentersPage';
import { sitePage } from './sitePage';

export const costCenters = sitePage(<CostCentersPage />);
