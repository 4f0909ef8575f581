import { localize } from '@tovu/i18n';
import { getCookie } from '../dom/getCookie';
import { DirtyStateService } from '../unsavedChanges/DirtyStateService';
import { agreeToExit } from '../unsavedChanges/guardExit';
import { LeaveGuard } from '../unsavedChanges/LeaveGuard';
import { reloadPage } from './reloadPage';
import { serviceAddress } from './serviceAddress';
import { addSessionHeaders } from './sessionHeaders';
import { defaultHeaders } from './transport';
import './texts';

/** Whether another session has replaced the page's own. Pages at `embeddedHost` adopt the new one. */
export function isSessionReplaced() {
  const own = defaultHeaders['X-XSRF-TOKEN'];
  const current = getCookie('XSRF-TOKEN');
  if (!own || !current || own === current) return false;
  const { embeddedHost } = serviceAddress;
  if (!embeddedHost || !location.href.includes(embeddedHost)) return true;
  addSessionHeaders();
  return false;
}

let question: Promise<void> | undefined;
let isStaying = false;

/**
 * Rejects a request that would act for another session, and reloads the page after asking about unsaved
 * changes. When the user chooses to stay, only a write asks again.
 */
export async function rejectForReload(isWrite: boolean): Promise<never> {
  if (isWrite || !isStaying) {
    question ??= askToReload().finally(() => {
      question = undefined;
    });
    await question;
  }
  return Promise.reject();
}

async function askToReload() {
  try {
    // With `isDirty`, the dialog offers no saving: the save would wait until this dialog is closed.
    const isDirty = DirtyStateService.mayLoseChanges;
    await LeaveGuard.leavePage({ content: localize('core.sessionReplaced'), isDirty });
  } catch {
    isStaying = true;
    return;
  }
  agreeToExit();
  reloadPage();
}
