/*
 * Lays out a landing page from Hero and Content blocks and tells the components in each block
 * whether their background is dark. The layout first declares everything inside it light; a hero
 * then overrides this for its own children, depending on its colour. Content has no override, so
 * it keeps the layout's setting even next to a dark hero.
 */
import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { useIsMobileBreakpoint } from '../../core/react/hooks/modifierHooks';
import { listChildren } from '../../core/react/listChildren';
import { isSlot } from '../../core/react/slots';
import { isDarkColor } from '../../runtime/theme/colorUtils';
import { ThemeOverride } from '../theming/ThemeOverride';
import { getColorTokenByName } from '../theming/tokensUtils';
import { resolveOpaqueColor, SURFACE_LIGHT_TOKEN } from './resolveOpaqueColor';
import './LandingPageLayout.css';

/** A page that consists of a hero and sections of content below it. */
export function LandingPageLayout({ children }: { children?: ReactNode }) {
  const blocks = listChildren(children);
  // Text and foreign elements stop the rendering with an error instead of appearing unstyled
  // between the blocks.
  if (!blocks.every(isBlock)) throw new Error('LandingPageLayout contains unexpected children');
  const style = { '--lpl-background-color': getColorTokenByName(SURFACE_LIGHT_TOKEN) };
  return (
    <ThemeOverride newTheme={{ isDarkBackground: false }}>
      <div className="c-landing-page-layout" style={style}>
        {blocks}
      </div>
    </ThemeOverride>
  );
}

const isBlock = (child: ReactNode) =>
  isSlot(child, LandingPageLayoutHero) || isSlot(child, LandingPageLayoutContent);

interface LandingPageLayoutHeroProps {
  children?: ReactNode;
  /** The colour token of the hero's background. On a dark background, the children are rendered light. */
  backgroundColorToken?: string;
}

export function LandingPageLayoutHero({
  children,
  backgroundColorToken,
}: LandingPageLayoutHeroProps) {
  const color = getColorTokenByName(backgroundColorToken);
  // A translucent colour is judged by how it looks once laid over the surface: black at 0.5 counts
  // as light, at 0.8 as dark.
  const isDarkBackground = isDarkColor(resolveOpaqueColor(color));
  // Without a colour, the variable stays unset, so the hero adds no inline style.
  const style = color ? { '--hero-block-background-color': color } : undefined;
  return (
    <ThemeOverride newTheme={{ isDarkBackground }}>
      <div
        className={classNames('c-landing-page-layout__hero', isDarkBackground && 'm-cm-dark')}
        style={style}
      >
        {children}
      </div>
    </ThemeOverride>
  );
}

interface LandingPageLayoutContentProps {
  title?: ReactNode;
  children?: ReactNode;
  /** Content beside the section's title, and on phones below the section's body. */
  itemsArea?: ReactNode;
}

export function LandingPageLayoutContent({
  title,
  children,
  itemsArea,
}: LandingPageLayoutContentProps) {
  const isPhone = useIsMobileBreakpoint();
  // The wrapper is left out when there are no items. Otherwise it appears in one of two places,
  // and crossing the breakpoint mounts it anew, which resets any state inside.
  const items = itemsArea && <div className="c-landing-page-layout__items-area">{itemsArea}</div>;
  return (
    <div className="c-landing-page-layout__block">
      <div className="c-landing-page-layout__block-head">
        <h3 className="c-landing-page-layout__block-title">{title}</h3>
        {!isPhone && items}
      </div>
      <div className="c-landing-page-layout__block-body">{children}</div>
      {isPhone && items}
    </div>
  );
}

// These are the same functions that isBlock checks for, so blocks are recognised under either
// name.
LandingPageLayout.Hero = LandingPageLayoutHero;
LandingPageLayout.Content = LandingPageLayoutContent;
