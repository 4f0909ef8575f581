import { User } from '@tovu/runtime';
import { loadPopovers } from '../platform/components/popovers/panel/SimplePopover';
import { Device } from '../platform/core/shell/Device';
import { hasToast } from '../platform/core/user/hasToast';
import { loadPart } from '../platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from './whenFirstPageIsReady';

/** What can wait until the first page can be used, each with those who get it. */
const parts = [
  { isWanted: () => true, load: loadPopovers },
  {
    isWanted: () => Device.desktop && hasToast('NAVIX_DOCUMENT'),
    async load() {
      const { NavixAIToastService } = await loadPart(
        import('../platform/navixAI/components/navixAIPanel/NavixAIToastService'),
      );
      await NavixAIToastService.initToast();
    },
  },
  {
    isWanted: () => User.show_personal_experience === true,
    async load() {
      const { startSupportPanel } = await loadPart(
        import('../platform/app/common/supportPanel/startSupportPanel'),
      );
      startSupportPanel();
    },
  },
];

/** Waits for the first page. */
export async function loadLater() {
  await whenFirstPageIsReady();
  for (const { isWanted, load } of parts) if (isWanted()) load().catch(console.error);
}
