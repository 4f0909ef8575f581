import { DynamicFooter } from './DynamicFooter';

/** On a phone, the footer of a popup makes room for the reader. Its buttons may stand in several rows. */
export function followPopupFooter({
  container,
  footer,
}: {
  container: HTMLElement;
  footer: HTMLElement;
}) {
  if (!DynamicFooter.isSupported()) return undefined;
  const dynamicFooter = DynamicFooter.for({ container, footer, isTrackFooterHidden: true });
  const sizes = new ResizeObserver(() => {
    container.style.setProperty('--footer-height', `${footer.offsetHeight}px`);
  });
  sizes.observe(footer);
  return () => {
    sizes.disconnect();
    dynamicFooter.dispose();
  };
}
