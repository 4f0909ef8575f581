import { ProfilePage } from '../pages/profile/ProfilePage';
import { loadFirstKinds, loadOwnRecord } from '../pages/profile/useProfileForm';
import { sitePage } from './sitePage';

export async function openProfile() {
  // The page tells of a failure.
  await loadFirstKinds().catch(() => {});
  return { home: sitePage(<ProfilePage />), reads: [loadOwnRecord] };
}
