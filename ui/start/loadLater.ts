import { AppShell } from '../platform/app/shell/AppShell';
import { TOAST_CONSTANTS } from '../platform/components/LibraryConstants';
import { Device } from '../platform/core/shell/Device';
import { hasToast } from '../platform/core/user/hasToast';
import { loadPart } from '../platform/runtime/loaders/loadPart';

/** What can wait until the first page can be used, each with those who get it. */
const parts = [
  {
    isWanted: () => Device.desktop && hasToast(TOAST_CONSTANTS.TOAST_TYPE.NAVIX_DOCUMENT),
    async load() {
      const { NavixAIToastService } = await loadPart(
        import('../platform/navixAI/components/navixAIPanel/NavixAIToastService'),
      );
      await NavixAIToastService.initToast();
    },
  },
];

/** In ms. What the page itself asks for goes first. */
const PAUSE = 1000;

/** Waits for the first page. */
export function loadLater() {
  const start = () => {
    AppShell.unsubscribeViewChange(start);
    setTimeout(() => {
      for (const { isWanted, load } of parts) if (isWanted()) load().catch(console.error);
    }, PAUSE);
  };
  AppShell.viewChange(start);
}
