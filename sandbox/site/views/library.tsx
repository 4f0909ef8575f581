/*
 * Wraps the report library as the view for routes ending in `library`.
 */
import { LibraryPage } from '../pages/reports/LibraryPage';
import { sitePage } from './sitePage';

export const library = sitePage(<LibraryPage />);
