import { DynamicFooter } from './DynamicFooter';

/** On phones, hides a popup's footer while the user scrolls down. Its height depends on its buttons. */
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
