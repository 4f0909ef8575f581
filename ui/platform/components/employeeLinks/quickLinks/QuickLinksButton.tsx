/*
 * Draws the box around a quick link or action and takes its hover and focus colours from the
 * theme. The generated rules style the link or button inside the box, not the box itself.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../../core/dom/domUtils';
import { withThemedStyles } from '../../theming/withThemedStyles';
import './QuickLinksPopup.css';

const quickLinkBoxStyles = withThemedStyles(({ theme: { main } }) => {
  const [hovered, focused] = [main?.tertiary2, main?.tertiary1];
  // Skips the rule of a colour that the theme lacks, so `undefined` never gets into the CSS.
  return [
    hovered && `:is(.c-link, .btn-block):hover { background: ${hovered}; }`,
    focused && `:is(.c-link, .btn-block):focus-visible { background: ${focused}; }`,
  ]
    .filter(Boolean)
    .join(' ');
});

interface QuickLinksButtonProps {
  className?: string;
  children?: ReactNode;
}

/** The box around each link and action in the quick links' popup. */
export const QuickLinksButton = quickLinkBoxStyles(function QuickLinksButton({
  className,
  children,
}: QuickLinksButtonProps) {
  return <div className={classNames('c-quick-link-box', className)}>{children}</div>;
});
QuickLinksButton.displayName = 'QuickLinksButton';
