/*
 * Wraps the preferences page with sitePage and exports the result.
 */
import { sitePage } from '../../parts/sitePage';
import { PreferencesPage } from './PreferencesPage';

export const settings = sitePage(<PreferencesPage />);
