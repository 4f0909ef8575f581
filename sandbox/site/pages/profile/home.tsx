/*
 * Wraps the profile page with sitePage and exports the result.
 */
import { sitePage } from '../../parts/sitePage';
import { ProfilePage } from './ProfilePage';

export const home = sitePage(<ProfilePage />);
