import { localize } from '@tovu/i18n';
import type { Editor } from 'hugerte';
import { isSafeAddress } from '../../../core/dom/safeAddress';
import { EDITOR_NOTIFICATION_TIMEOUT, EDITOR_NOTIFICATION_TYPE } from '../editing/editorToolbars';
import '../texts';

/** A company's start page, where a fragment names a page of the client. */
const START_PAGE = /\/ta\/.*?.home?/;

/** An address on the client's own host isn't safe in a text that others read elsewhere. */
export function checkUrlForSafe(address: string) {
  const host = location.hostname.toLowerCase();
  const isOwn = address.includes(`//${host}`) || address.includes(`//www.${host}`);
  return !(address.startsWith('http') && isOwn);
}

/** Links to our own host lead to the client's pages, and none to a page where one logs in. */
export function processUnsafeLinks(editor: Editor, links: Iterable<HTMLAnchorElement>) {
  let isAnyRemoved = false;
  for (const link of links) {
    const { href, hash } = link;
    const written = link.getAttribute('href') ?? '';
    if (written && !isSafeAddress(written)) {
      // Only its words stay.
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
    // The editor writes the address from its own copy.
    editor.dom.setAttribs(link, { href: next, 'data-mce-href': next, target });
  }
  if (!isAnyRemoved) return;
  editor.notificationManager.open({
    text: localize('core.deleteUnsafeLink'),
    type: EDITOR_NOTIFICATION_TYPE.ERROR,
    timeout: EDITOR_NOTIFICATION_TIMEOUT,
  });
}
