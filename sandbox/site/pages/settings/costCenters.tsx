/*
 * Wraps the cost center page with sitePage and exports the result.
 */
import { sitePage } from '../../parts/sitePage';
import { CostCentersPage } from './CostCentersPage';

export const costCenters = sitePage(<CostCentersPage />);
