/*
 * Draws a popup into an element that the caller owns, creating the inner markup on the first call
 * and updating it on later ones. Strings pass through safehtml, and other content is rendered by
 * React within a ThemeProvider. Either way, onRendered runs once the content is in the document.
 */
import { ThemeProvider } from '@tovu/runtime';
import { type ReactNode, useLayoutEffect } from 'react';
import { safehtml } from '../../core/dom/sanitizeHtml';
import { render, unmount } from '../../core/page/renderRoots';
import type { GenericPopup } from './GenericPopup';

/** Draws a popup of the service's older pages, whose content may be outside markup. */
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
    // An earlier call may have rendered React content here, which has to go before the string
    // takes its place.
    unmount(copy);
    safehtml(copy, popup.content);
    onRendered();
  } else {
    render(<LegacyContent onRendered={onRendered}>{popup.content}</LegacyContent>, copy);
  }
}

function LegacyContent({ children, onRendered }: { children: ReactNode; onRendered: () => void }) {
  // Without a dependency list this runs after every render of the content, before the browser
  // paints.
  useLayoutEffect(onRendered);
  return <ThemeProvider>{children}</ThemeProvider>;
}

function createMarkup() {
  const template = document.createElement('template');
  template.innerHTML =
    '<div id="_popup"><div class="_screen"><div class="_overlay"><span class="_copy"></span></div></div></div>';
  return template.content;
}
