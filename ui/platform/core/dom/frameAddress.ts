import { getSiteSettings } from '../shell/siteSettings';

/** What a frame in a text may do at most. Nothing lets it lead the client's window elsewhere. */
const FRAME_RIGHTS = `
  allow-downloads allow-forms allow-storage-access-by-user-activation allow-scripts allow-same-origin
  allow-presentation allow-popups-to-escape-sandbox allow-popups allow-pointer-lock
  allow-orientation-lock allow-modals`
  .trim()
  .split(/\s+/);

const isPdf = (address: string) => /\.pdf$/i.test(address);

/**
 * What a frame in a text shows, and what it may do there: web pages of others, and PDF files in the
 * site's viewer. Anything else has no place in a text. Without a viewer a file can only be linked, as
 * browsers show none in a frame with limits.
 */
export function readFrame(
  source: string | null | undefined,
  rights?: string | null,
  /** For what the service itself offers, whose pages may be no safer than the client's. */
  { canBePlainHttp = false } = {},
): { address: string; sandbox: string } | { file: string } | undefined {
  const { pdfViewer } = getSiteSettings();
  const url = source && URL.canParse(source, document.baseURI) && new URL(source, document.baseURI);
  if (!url || !/^https?:$/.test(url.protocol)) return undefined;
  const viewer = pdfViewer && new URL(pdfViewer, document.baseURI).href;
  const isShown = Boolean(viewer) && url.href.startsWith(`${viewer}?`);
  if (isPdf(source) && !isShown) {
    if (!viewer) return { file: url.href };
    const file = encodeURIComponent(URL.canParse(source) ? source : url.href);
    return {
      address: `${pdfViewer}?embedded=true&url=${file}`,
      sandbox: limitRights(rights, new URL(viewer).origin),
    };
  }
  const isSafe = url.protocol === 'https:' || (canBePlainHttp && location.protocol === 'http:');
  const isOfOthers = isSafe && url.origin !== location.origin;
  if (!isShown && !isOfOthers) return undefined;
  return { address: source, sandbox: limitRights(rights, url.origin) };
}

/** None given means all that there are. A page of our own origin could take its limits off. */
function limitRights(rights: string | null | undefined, origin: string) {
  const wanted = rights?.trim() ? rights.toLowerCase().split(/\s+/) : FRAME_RIGHTS;
  return wanted
    .filter((right) => FRAME_RIGHTS.includes(right))
    .filter((right) => right !== 'allow-same-origin' || origin !== location.origin)
    .join(' ');
}
