import DOMPurify, { type Config, type DOMPurify as Purifier } from 'dompurify';
import { decodePiece } from '../text/decodePiece';
import { readFrame } from './frameAddress';
import { reduceStyles } from './outsideStyles';
import { isSafeAddress, NAVIGATE } from './safeAddress';

/** What the caller may decide: which elements and attributes pass. */
export type SanitizerOptions = Pick<
  Config,
  'ALLOWED_TAGS' | 'ALLOWED_ATTR' | 'ADD_TAGS' | 'ADD_ATTR' | 'FORBID_TAGS' | 'FORBID_ATTR'
>;

let purifier: Purifier | undefined;
let documentPurifier: Purifier | undefined;

/** Creates the sanitizer at its first use, with the rules that apply to all outside markup. */
function getPurifier() {
  if (purifier) return purifier;
  purifier = DOMPurify(window);
  purifier.addHook('uponSanitizeElement', (node) => {
    // Includes the style elements of SVG images, whose names are in lower case.
    if (node.nodeName.toLowerCase() === 'style')
      node.textContent = reduceStyles(node.textContent ?? '');
  });
  purifier.addHook('afterSanitizeAttributes', moveAddress);
  return purifier;
}

/** The harmless part of outside markup. No outside markup gets into the page without this module. */
export function sanitizeHtml(markup: string, options: SanitizerOptions = {}): string {
  // Without `FORCE_BODY`, a style element at the beginning would be lost.
  return getPurifier().sanitize(markup, { ...options, FORCE_BODY: true });
}

/**
 * The harmless part of a whole document, for a shadow root: its style sheets stay as they are, since
 * they can't reach the page from there.
 */
export function sanitizeDocument(markup: string): string {
  if (!documentPurifier) {
    documentPurifier = DOMPurify(window);
    documentPurifier.addHook('afterSanitizeAttributes', moveAddress);
  }
  return documentPurifier.sanitize(markup, { WHOLE_DOCUMENT: true });
}

/** Sanitizes outside markup, and puts it into an element in place of what is there. */
export function safehtml<Target extends Element>(element: Target, markup: string): Target {
  element.replaceChildren(...toNodes(markup));
  return element;
}

/** Sanitizes outside markup, and adds it at an element's end. */
export function safeAppend<Target extends Element>(element: Target, markup: string): Target {
  element.append(...toNodes(markup));
  return element;
}

function toNodes(markup: string) {
  if (typeof markup === 'object') throw new Error('only primitive arguments supported');
  const options = { FORCE_BODY: true, RETURN_DOM_FRAGMENT: true } as const;
  return getPurifier().sanitize(markup, options)?.childNodes ?? [];
}

let tipPurifier: Purifier | undefined;

/**
 * For the tooltips of charts, whose templates AI agents write too: allows text, its structure and its
 * colours. The address of a picture could send the chart's numbers to others.
 */
export function sanitizeTip(markup: string): string {
  if (!tipPurifier) {
    tipPurifier = DOMPurify(window);
    tipPurifier.addHook('uponSanitizeAttribute', (element, attribute) => {
      if (attribute.attrName === 'class') {
        attribute.keepAttr = /^c-chart-tip__\w+$/.test(attribute.attrValue);
      } else if (attribute.attrName === 'style') {
        const { color, fontWeight, textAlign } = (element as HTMLElement).style;
        attribute.attrValue = `color:${color};font-weight:${fontWeight};text-align:${textAlign}`;
      }
    });
  }
  return tipPurifier.sanitize(markup, {
    ALLOWED_TAGS: REPLY_TAGS.trim().split(/\s+/),
    FORBID_TAGS: ['a', 'img'],
    ALLOWED_ATTR: ['class', 'colspan', 'rowspan', 'style'],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  });
}

let letterPurifier: Purifier | undefined;

/**
 * For messages between users: keeps formatting and links, whose clicks the message's component handles.
 * Nothing in a message can pass for a form of the client, or be found by the client's scripts.
 */
export function sanitizeLetter(markup: string): DocumentFragment {
  if (!letterPurifier) {
    letterPurifier = DOMPurify(window);
    letterPurifier.addHook('afterSanitizeAttributes', (element) => {
      if (element.localName === 'iframe') limitFrame(element);
      const address = element.getAttribute('href');
      if (address !== null && !isSafeAddress(address)) element.removeAttribute('href');
    });
  }
  const letter = letterPurifier.sanitize(markup, {
    USE_PROFILES: { html: true },
    ADD_TAGS: ['iframe'],
    ADD_ATTR: LETTER_ATTRIBUTES.trim().split(/\s+/),
    ALLOW_DATA_ATTR: false,
    FORBID_TAGS: FORM_TAGS.trim().split(/\s+/),
    FORBID_ATTR: LETTER_ATTRIBUTES_OUT.trim().split(/\s+/),
    FORCE_BODY: true,
    RETURN_DOM_FRAGMENT: true,
  });
  return letter ?? document.createDocumentFragment();
}

const FORM_TAGS = `
  datalist dialog fieldset form input label legend marquee meter optgroup option output progress
  select style textarea`;
/** Allowed attributes in messages: those of frames and links, and those that the client itself adds. */
const LETTER_ATTRIBUTES = `
  allowfullscreen frameborder sandbox target data-id data-internal-link data-panel-link
  data-size-coefficient data-size-option data-size-utils data-velqor-nav-item-external-id
  data-velqor-nav-item-panel-id`;
/** Attributes that messages can't have: they name or connect elements, or hide the page behind one. */
const LETTER_ATTRIBUTES_OUT = `
  action aria-modal autoplay command commandfor for headers id list method name popover
  popovertarget popovertargetaction slot tabindex usemap`;

/** Removes or limits a frame. A file that can't be shown in a frame becomes a link. */
function limitFrame(frame: Element) {
  const shown = readFrame(frame.getAttribute('src'), frame.getAttribute('sandbox'));
  if (!shown) {
    frame.remove();
  } else if ('address' in shown) {
    frame.setAttribute('src', shown.address);
    frame.setAttribute('sandbox', shown.sandbox);
  } else {
    const link = frame.ownerDocument.createElement('a');
    link.href = shown.file;
    link.target = '_blank';
    link.textContent = decodePiece(shown.file.split('/').at(-1) ?? '');
    frame.replaceWith(link);
  }
}

/** The elements allowed in replies of AI agents: structure only, since the client decides how replies look. */
const REPLY_TAGS = `
  a abbr b blockquote br caption cite code dd del details div dl dt em h1 h2 h3 h4 h5 h6 hr i img ins
  kbd li mark ol p pre q s samp small span strong sub summary sup table tbody td tfoot th thead tr u
  ul var`;
const REPLY_ATTRIBUTES = 'alt class colspan href id lang open rowspan src start title';
/** Classes and ids that AI agents' replies may use. With others, a reply could imitate the client. */
const OWN_NAME = /^(?:c-markdown__|qnt-block-)/;
/** Finds styles that fetch something, and escapes that could hide that. */
const FETCHING_STYLE = /(?:url|src|image|image-set)\((?!#)|\\/i;

/** Whether a request to the address reaches the service only, and nobody else learns of it. */
type IsOwnAddress = (address: string) => boolean;

/**
 * For replies of AI agents: allows text and its structure. Pictures from other sites are removed, since a
 * manipulated agent could put the conversation into their addresses.
 */
export function createReplySanitizer(isOwnAddress: IsOwnAddress) {
  const replies = DOMPurify(window);
  replies.addHook('uponSanitizeAttribute', (_element, attribute) => {
    if (attribute.attrName !== 'class' && attribute.attrName !== 'id') return;
    const names = attribute.attrValue.split(/\s+/).filter((name) => OWN_NAME.test(name));
    attribute.attrValue = names.join(' ');
    attribute.keepAttr = names.length > 0;
  });
  replies.addHook('afterSanitizeAttributes', (element) => {
    if (element.localName !== 'img') moveAddress(element);
    else if (!isOwnPicture(element.getAttribute('src'), isOwnAddress)) {
      element.replaceWith(element.getAttribute('alt') ?? '');
    }
  });
  const config: Config = {
    ALLOWED_TAGS: REPLY_TAGS.trim().split(/\s+/),
    ALLOWED_ATTR: REPLY_ATTRIBUTES.split(' '),
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  };
  return (markup: string) => replies.sanitize(markup, config) as string;
}

/** For SVG images that are rendered from what AI agents write. */
export function createSvgSanitizer(isOwnAddress: IsOwnAddress) {
  const images = DOMPurify(window);
  images.addHook('uponSanitizeAttribute', (_element, attribute) => {
    if (FETCHING_STYLE.test(attribute.attrValue)) attribute.keepAttr = false;
  });
  images.addHook('afterSanitizeAttributes', (element) => {
    if (element.localName !== 'image') moveAddress(element);
    else if (!isOwnPicture(element.getAttribute('href'), isOwnAddress)) element.remove();
  });
  const config: Config = {
    USE_PROFILES: { svg: true, svgFilters: true },
    FORBID_TAGS: ['style'],
    // Removes roles, since screen readers take an SVG with a role for one picture, and skip its text.
    FORBID_ATTR: ['role', 'xlink:href'],
  };
  return (svg: string) => images.sanitize(svg, config) as string;
}

function isOwnPicture(address: string | null, isOwnAddress: IsOwnAddress) {
  if (!address || address.startsWith('data:image/')) return true;
  return URL.canParse(address, document.baseURI) && isOwnAddress(address);
}

/** Lets the client open all links, except for those to a position on the same page. */
function moveAddress(element: Element) {
  for (const name of element.localName === 'a' ? ['xlink:href', 'href'] : ['href']) {
    const address = element.getAttribute(name);
    if (address === null || address.startsWith('#')) continue;
    element.removeAttribute(name);
    element.setAttribute(NAVIGATE, address);
  }

  const target = element.getAttribute(NAVIGATE);
  if (target === null) return;
  if (!isSafeAddress(target)) {
    element.removeAttribute(NAVIGATE);
  } else if (element.matches('a:not([href])')) {
    // Lets the keyboard and screen readers treat an `a` element without "href" as a link.
    element.setAttribute('role', 'link');
    element.setAttribute('tabindex', '0');
  }
}
