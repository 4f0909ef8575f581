/*
 * Wraps the charts page as the view for routes ending in `charts`.
 */
import { ChartsPage } from '../pages/reports/ChartsPage';
import { sitePage } from './sitePage';

export const charts = sitePage(<ChartsPage />);
