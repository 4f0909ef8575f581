import { type RefObject, useEffect } from 'react';

interface FooterPlace {
  /** What scrolls. */
  container: HTMLElement;
  footer: HTMLElement;
}

/**
 * Keeps a footer in reach while its container scrolls on a phone, and returns what ends that. Until the
 * page layout fills this in, the footer stays where the style sheet puts it, which is in reach too.
 */
export const dynamicFooterPort: { follow(place: FooterPlace): (() => void) | undefined } = {
  follow: () => undefined,
};

/** Does so for the frame that gets the reference; the names are the classes of its parts. */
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
