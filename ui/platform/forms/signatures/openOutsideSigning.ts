import { loadScript } from '../../core/dom/scriptLoader';
import { getSiteSettings } from '../../core/shell/siteSettings';

/** How the outside service says that a signing has ended. */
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
  /** What the outside service's script brings. */
  var DocuSign: { loadDocuSign(integrationKey: string): Promise<SigningKit> } | undefined;
}

interface OutsideSigning {
  scriptUrl: string;
  integrationKey: string;
  /** Where the document is signed. */
  docUrl: string;
  /** The element that takes the view. */
  selector: string;
  /** Whether that element is still there. */
  isWanted: () => boolean;
  onEnd: (type: DocuSignSessionEndType) => void;
}

/** Shows a document of the outside service to be signed. */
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

/** A script can do whatever the person can, so an answer alone doesn't bring one in. */
function isTrusted(address: string) {
  const { host, protocol } = new URL(address, document.baseURI);
  const isEncrypted = protocol === 'https:' || protocol === location.protocol;
  return isEncrypted && Boolean(getSiteSettings().signingHosts?.includes(host));
}
