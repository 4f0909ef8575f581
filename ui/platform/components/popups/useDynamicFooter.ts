import { type RefObject, useEffect } from 'react';

interface FooterPlace {
  /** The element of a popup, side panel or page that scrolls above the footer. */
  container: HTMLElement;
  footer: HTMLElement;
}

/**
 * Keeps a footer in reach while its container scrolls on a phone, and returns a function that ends this.
 * Until the page layout sets `follow`, the footer stays where the style sheet puts it.
 */
export const dynamicFooterPort: { follow(place: FooterPlace): (() => void) | undefined } = {
  follow: () => undefined,
};

/** On phones, hides a footer while the user scrolls down. Finds the elements in `frame` by class. */
export function useDynamicFooter(
  frame: RefObject<HTMLElement | null>,
  { container, footer, isOn = true }: { container: string; footer: string; isOn?: boolean },
) {
  useEffect(() => {
    const [containerElement, footerElement] = [container, footer].map((name) =>
      frame.current?.querySelector<HTMLElement>(`.${name}`),
    );
    if (!isOn || !containerElement || !footerElement) return undefined;
    return dynamicFooterPort.follow({ container: containerElement, footer: footerElement });
  }, [frame, container, footer, isOn]);
}
