import { localize } from '@tovu/i18n';
import type { Editor } from 'hugerte';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import { EDITOR_NOTIFICATION_TIMEOUT, EDITOR_NOTIFICATION_TYPE } from '../editing/editorToolbars';
import '../texts';

/** A company's start page, where a fragment names a page of the client. */
const START_PAGE = /\/ta\/.*?.home?/;

/** An address without "https://", such as "example.com". Names of the service's pages don't match. */
const HOST = /^(?![\w-]+\.(?:home|login)\b)[\w-]+(?:\.[\w-]+)*\.[a-z]{2,}(?::\d+)?(?:[/?#]|$)/;

/** Whether a link can stay as it is. Links to the client's own site have to be changed or removed. */
export function checkUrlForSafe(address: string) {
  const host = location.hostname.toLowerCase();
  const isOwn = address.includes(`//${host}`) || address.includes(`//www.${host}`);
  return !(address.startsWith('http') && isOwn);
}

/** Removes unsafe links and links to sign-in pages. Links to the client's pages keep only the hash. */
export function processUnsafeLinks(editor: Editor, links: Iterable<HTMLAnchorElement>) {
  let isAnyRemoved = false;
  for (const link of links) {
    const typed = link.getAttribute('href')?.trim() ?? '';
    const written = HOST.test(typed) ? `https://${typed}` : typed;
    if (written !== typed) {
      editor.dom.setAttribs(link, { href: written, 'data-mce-href': written });
    }
    const { href, hash } = link;
    if (written && !isSafeAddress(written)) {
      // Removes the link, but not its text.
      editor.dom.remove(link, true);
      continue;
    }
    const address = href.toLowerCase();
    if (!/^http/i.test(written) || checkUrlForSafe(address)) continue;
    if (address.includes('.login')) {
      link.remove();
      isAnyRemoved = true;
      continue;
    }
    const target = link.getAttribute('target') ?? '';
    const next = START_PAGE.test(address) && hash ? hash : href;
    // The editor library stores the address in an attribute of its own as well.
    editor.dom.setAttribs(link, { href: next, 'data-mce-href': next, target });
  }
  if (!isAnyRemoved) return;
  editor.notificationManager.open({
    text: localize('core.deleteUnsafeLink'),
    type: EDITOR_NOTIFICATION_TYPE.ERROR,
    timeout: EDITOR_NOTIFICATION_TIMEOUT,
  });
}
