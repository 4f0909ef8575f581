import { getSiteSettings } from '../shell/siteSettings';

/** The most that a frame in outside markup may do. None of these rights lets it navigate the client's window. */
const FRAME_RIGHTS = `
  allow-downloads allow-forms allow-storage-access-by-user-activation allow-scripts allow-same-origin
  allow-presentation allow-popups-to-escape-sandbox allow-popups allow-pointer-lock
  allow-orientation-lock allow-modals`
  .trim()
  .split(/\s+/);

const isPdf = (address: string) => /\.pdf$/i.test(address);

/**
 * The address and rights of a frame in outside markup: web pages of other sites, and PDF files in the site's
 * viewer. Other frames are left out. Without a viewer a PDF file can only be linked, since browsers show none
 * in a sandboxed frame.
 */
export function readFrame(
  source: string | null | undefined,
  rights?: string | null,
  /** For frames that the service itself offers: `http:` pages are allowed when the client's own page is one. */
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

/** The rights a frame gets. With `allow-same-origin`, the client's own pages could remove the sandbox. */
function limitRights(rights: string | null | undefined, origin: string) {
  const wanted = rights?.trim() ? rights.toLowerCase().split(/\s+/) : FRAME_RIGHTS;
  return wanted
    .filter((right) => FRAME_RIGHTS.includes(right))
    .filter((right) => right !== 'allow-same-origin' || origin !== location.origin)
    .join(' ');
}
