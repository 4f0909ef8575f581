import { ProfilePage } from '../pages/profile/ProfilePage';
import { sitePage } from './sitePage';

export const home = sitePage(<ProfilePage />);
