import DOMPurify, { type Config, type DOMPurify as Purifier } from 'dompurify';
import { reduceStyles } from './outsideStyles';
import { isSafeAddress, NAVIGATE } from './safeAddress';

/** What the caller may decide: which elements and attributes pass. */
export type SanitizerOptions = Pick<
  Config,
  'ALLOWED_TAGS' | 'ALLOWED_ATTR' | 'ADD_TAGS' | 'ADD_ATTR' | 'FORBID_TAGS' | 'FORBID_ATTR'
>;

let purifier: Purifier | undefined;
let documentPurifier: Purifier | undefined;

/** The policy stands before anything is sanitised. */
function getPurifier() {
  if (purifier) return purifier;
  purifier = DOMPurify(window);
  purifier.addHook('uponSanitizeElement', (node) => {
    // Drawings have style elements too, with a name in small letters.
    if (node.nodeName.toLowerCase() === 'style')
      node.textContent = reduceStyles(node.textContent ?? '');
  });
  purifier.addHook('afterSanitizeAttributes', moveAddress);
  return purifier;
}

/** The harmless part of outside markup. Nothing from outside reaches the page but through here. */
export function sanitizeHtml(markup: string, options: SanitizerOptions = {}): string {
  // A style sheet at the beginning would be lost without the forced body.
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

/** Puts outside markup into an element, in place of what is there. */
export function safehtml<Target extends Element>(element: Target, markup: string): Target {
  element.replaceChildren(...toNodes(markup));
  return element;
}

/** Puts outside markup at an element's end. */
export function safeAppend<Target extends Element>(element: Target, markup: string): Target {
  element.append(...toNodes(markup));
  return element;
}

function toNodes(markup: string) {
  if (typeof markup === 'object') throw new Error('only primitive arguments supported');
  const options = { FORCE_BODY: true, RETURN_DOM_FRAGMENT: true } as const;
  return getPurifier().sanitize(markup, options)?.childNodes ?? [];
}

/** Links to a place on the same page keep their address; the others are followed by the client. */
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
    // Without "href" it would be no link to the keyboard and to screen readers.
    element.setAttribute('role', 'link');
    element.setAttribute('tabindex', '0');
  }
}
