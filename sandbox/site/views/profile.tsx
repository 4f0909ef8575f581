import { ProfilePage } from '../pages/profile/ProfilePage';
import { loadFirstKinds, loadOwnRecord } from '../pages/profile/useProfileForm';
import { sitePage } from './sitePage';

export async function openProfile() {
  // Ignores a failure, which the page itself shows.
  await loadFirstKinds().catch(() => {});
  return { home: sitePage(<ProfilePage />), reads: [loadOwnRecord] };
}
