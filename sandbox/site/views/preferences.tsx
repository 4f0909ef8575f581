/*
 * Provides the preferences page, which the client looks up as `settings`.
 */
import { PreferencesPage } from '../pages/profile/PreferencesPage';
import { sitePage } from './sitePage';

export const settings = sitePage(<PreferencesPage />);
