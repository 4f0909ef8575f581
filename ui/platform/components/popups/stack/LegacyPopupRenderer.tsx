/*
 * Puts the content of a classic page's popup into a fixed frame, which is built once per element
 * and reused by later renderings. A string goes through the sanitizer into the innermost element,
 * and other content is rendered there by React. The callback onRendered tells the caller that the
 * content is on the page.
 */
import { ThemeProvider } from '@tovu/runtime';
import { type ReactNode, useLayoutEffect } from 'react';
import { render, unmount } from '../../../core/react/renderRoots';
import { escapeHTML } from '../../../core/text/escapeHTML';
import { DirtyScopeContext } from '../../../core/unsavedChanges/DirtyScopeContext';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { GenericPopup } from './GenericPopup';

/** The sanitizer is large and rarely needed, so the first popup with markup loads it. */
let sanitizer: typeof import('../../../core/dom/sanitizeHtml') | undefined;

/** Renders a popup of the service's classic pages, whose content may be untrusted markup. */
export function renderLegacyPopup(popup: GenericPopup, element: Element, onRendered: () => void) {
  element.firstElementChild ?? element.append(createMarkup());
  const [root, screen, copy] = ['#_popup', '._screen', '._copy'].map((selector) =>
    element.querySelector(selector),
  );
  if (!root || !screen || !copy) return;
  root.className = `messaging ${popup.contextClass}`;
  root.classList.toggle('active', popup.isVisible);
  screen.classList.toggle('visible', popup.isVisible);

  if (typeof popup.content === 'string') {
    // An earlier rendering may have left a React root here, which has to go before the markup is
    // written into the same element.
    unmount(copy);
    writeMarkup(copy, popup, onRendered);
  } else {
    const content = (
      <LegacyContent key={popup.mountKey} onRendered={onRendered}>
        <DirtyScopeContext value={popup.dirtyScope}>{popup.content}</DirtyScopeContext>
      </LegacyContent>
    );
    render(content, copy);
  }
}

async function writeMarkup(place: Element, popup: GenericPopup, onRendered: () => void) {
  const markup = String(popup.content);
  try {
    // Once the sanitizer is loaded, the assignment skips the await, so the markup is on the page
    // before the call returns.
    sanitizer ??= await loadPart(import('../../../core/dom/sanitizeHtml'));
    // Stops if the popup has received other content while the sanitizer was loading.
    if (popup.content !== markup) return;
    sanitizer.safehtml(place, markup);
  } catch (error) {
    console.error(error);
    place.textContent = escapeHTML(markup);
  }
  onRendered();
}

function LegacyContent({ children, onRendered }: { children: ReactNode; onRendered: () => void }) {
  // Without a dependency list, the effect runs after each rendering, so updates of the same
  // content are reported too.
  useLayoutEffect(onRendered);
  return <ThemeProvider>{children}</ThemeProvider>;
}

function createMarkup() {
  const template = document.createElement('template');
  template.innerHTML =
    '<div id="_popup"><div class="_screen"><div class="_overlay"><span class="_copy"></span></div></div></div>';
  return template.content;
}
