import { User } from '@tovu/runtime';
import { loadPart } from '../platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from './whenFirstPageIsReady';

/** What nobody misses until the first page can be used; each for those who have it. */
export async function loadTheRest() {
  await whenFirstPageIsReady();
  if (User.show_personal_experience) startHelp().catch(console.error);
}

async function startHelp() {
  const { startSupportPanel } = await loadPart(
    import('../platform/app/common/supportPanel/startSupportPanel'),
  );
  startSupportPanel();
}
