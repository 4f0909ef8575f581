import { loadScript } from '../../core/dom/scriptLoader';
import { getSiteSettings } from '../../core/shell/siteSettings';

/** How signing with the external service can end. */
export const DocuSignSessionEndType = {
  SIGNING_COMPLETE: 'signing_complete',
  CANCEL: 'cancel',
  DECLINE: 'decline',
  EXCEPTION: 'exception',
  FAX_PENDING: 'fax_pending',
  SESSION_TIMEOUT: 'session_timeout',
  TTL_EXPIRED: 'ttl_expired',
  VIEWING_COMPLETE: 'viewing_complete',
} as const;
export type DocuSignSessionEndType =
  (typeof DocuSignSessionEndType)[keyof typeof DocuSignSessionEndType];

interface SigningView {
  on(event: 'sessionEnd', handler: (end: { sessionEndType: DocuSignSessionEndType }) => void): void;
  mount(selector: string): void;
}

interface SigningKit {
  signing(options: { url: string; displayFormat: 'focused'; showDecline: boolean }): SigningView;
}

declare global {
  /** Defined by the script of the external signing service. */
  var DocuSign: { loadDocuSign(integrationKey: string): Promise<SigningKit> } | undefined;
}

interface OutsideSigning {
  scriptUrl: string;
  integrationKey: string;
  /** The address at which the document is signed. */
  docUrl: string;
  /** The CSS selector of the element that shows the document. */
  selector: string;
  /** Whether the element for the document is still on the page. */
  isWanted: () => boolean;
  onEnd: (type: DocuSignSessionEndType) => void;
}

/** Opens a document in the view of the external signing service. */
export async function openOutsideSigning(signing: OutsideSigning) {
  if (!isTrusted(signing.scriptUrl)) {
    throw new Error('The script for signing comes from a host that the site doesn’t know.');
  }
  await loadScript(signing.scriptUrl);
  const kit = await globalThis.DocuSign?.loadDocuSign(signing.integrationKey);
  if (!signing.isWanted()) return;
  if (!kit) throw new Error('The script for signing has brought nothing to sign with.');
  const options = { url: signing.docUrl, displayFormat: 'focused', showDecline: true } as const;
  const view = kit.signing(options);
  view.on('sessionEnd', ({ sessionEndType }) => signing.onEnd(sessionEndType));
  view.mount(signing.selector);
}

/** A script has full access to the page, so only hosts from the site's settings are allowed. */
function isTrusted(address: string) {
  const { host, protocol } = new URL(address, document.baseURI);
  const isEncrypted = protocol === 'https:' || protocol === location.protocol;
  return isEncrypted && Boolean(getSiteSettings().signingHosts?.includes(host));
}
