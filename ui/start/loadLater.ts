import { User } from '@tovu/runtime';
import { loadModal } from '../platform/app/shell/dialogs/loadModal';
import { loadPopovers } from '../platform/components/popovers/panel/SimplePopover';
import { Device } from '../platform/core/shell/Device';
import { hasToast } from '../platform/core/user/hasToast';
import { loadPart } from '../platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from './whenFirstPageIsReady';

/** Parts of the client that can load after the first page, and which users need each of them. */
const parts = [
  // Without a network, the dialogs that say so couldn't be loaded any more.
  { isWanted: () => true, load: loadModal },
  { isWanted: () => true, load: loadPopovers },
  {
    isWanted: () => true,
    async load() {
      const { uncoverFocus } = await loadPart(import('../platform/components/layout/uncoverFocus'));
      uncoverFocus();
    },
  },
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

/** Loads the remaining parts of the client as soon as the first page can be used. */
export async function loadLater() {
  await whenFirstPageIsReady();
  for (const { isWanted, load } of parts) if (isWanted()) load().catch(console.error);
}
