/*
 * Draws a page's picture with a gradient over it, and shows the gradient only once the size of the
 * picture is known. When the image has loaded, `fit` measures it and stores a view box. That one
 * piece of state switches the wrapper's class, the height of the SVG and its view box together.
 * The gradient runs sideways, and a mask lets it through more strongly towards the bottom.
 */
import { useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { PAGE_LAYOUT_CONSTANTS } from '../tabs/pageLayoutConstants';
import { useNewBrandingModifiers } from '../theming/themeModifiers';
import './PageLayoutBackground.css';

const { BACKGROUND_HEIGHT_FACTOR } = PAGE_LAYOUT_CONSTANTS;

interface PageLayoutBackgroundProps {
  backgroundUrlSettings?: { src?: string; srcSet?: string };
  className?: string;
}

/** The theme's picture behind a page, which fades into its background. */
export function PageLayoutBackground({
  backgroundUrlSettings: { src, srcSet } = {},
  className,
}: PageLayoutBackgroundProps) {
  // Stays undefined if the picture is missing or fails to load. The SVG then keeps the view box `0
  // 0 0 0`, with which browsers draw nothing.
  const [viewBox, setViewBox] = useState<string>();
  const { NEW_BRANDING: isNewBranding } = useNewBrandingModifiers();
  const fit = (picture: HTMLImageElement) => {
    const { width, height } = picture.getBoundingClientRect();
    // If the factor were 0.5, a picture drawn at 1200.6 by 400.8 px would give the view box `0 0
    // 1200 200`.
    const visibleHeight = Math.trunc(height) * BACKGROUND_HEIGHT_FACTOR;
    // The first measurement is kept if another `srcSet` candidate loads later. That is enough,
    // since `preserveAspectRatio` stretches the drawing to the current size of the SVG.
    setViewBox((known) => known ?? `0 0 ${Math.trunc(width)} ${visibleHeight}`);
  };
  return (
    <div className={classNames('l-page-layout-background', className)}>
      <div className={classNames('l-page-layout-background__img', viewBox && 'm-img-loaded')}>
        <img src={src} srcSet={srcSet} alt="" onLoad={(event) => fit(event.currentTarget)} />
        <svg
          id="backgroundSVG"
          aria-hidden="true"
          width="100%"
          height={viewBox ? `${BACKGROUND_HEIGHT_FACTOR * 100}%` : '100%'}
          viewBox={viewBox ?? '0 0 0 0'}
          preserveAspectRatio="none"
        >
          <defs>
            <linearGradient id="pageLayoutBackgroundGradientV" x2="0" y2="1">
              <stop offset="0" stopColor="black" />
              <stop offset="1" stopColor="white" />
            </linearGradient>
            <linearGradient id="pageLayoutBackgroundGradientH">
              <stop offset="0" className="l-page-layout-background__start-gradient" />
              {isNewBranding && (
                <stop offset="0.5" className="l-page-layout-background__middle-gradient" />
              )}
              <stop offset="1" className="l-page-layout-background__end-gradient" />
            </linearGradient>
            <mask id="pageLayoutBackgroundGradientMask">
              <rect width="100%" height="100%" fill="url(#pageLayoutBackgroundGradientV)" />
            </mask>
          </defs>
          <rect
            width="100%"
            height="100%"
            fill="url(#pageLayoutBackgroundGradientH)"
            mask="url(#pageLayoutBackgroundGradientMask)"
          />
        </svg>
      </div>
    </div>
  );
}
