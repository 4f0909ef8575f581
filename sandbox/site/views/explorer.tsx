/*
 * Wraps the report explorer as the view for routes ending in `explorer`.
 */
import { ExplorerPage } from '../pages/reports/ExplorerPage';
import { sitePage } from './sitePage';

export const explorer = sitePage(<ExplorerPage />);
