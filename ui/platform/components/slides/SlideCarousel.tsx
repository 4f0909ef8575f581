import { localize } from '@tovu/i18n';
import { type ReactNode, useRef, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { IconButton } from '../buttons/IconButton';
import { AutoSizer } from '../display/AutoSizer';
import './SlideCarousel.css';
import './texts';

/** How far one press moves, in percent of all that the strip holds. */
const SLIDE_PERCENTAGE = 10;

/** A strip that scrolls sideways, with arrows while its content doesn't fit. */
export function SlideCarousel({ children }: { children?: ReactNode }) {
  const strip = useRef<HTMLDivElement>(null);
  const [{ isFit, hasPrevious, hasNext }, setState] = useState({
    isFit: true,
    hasPrevious: false,
    hasNext: false,
  });

  const measure = useEvent(() => {
    if (!strip.current) return;
    const { parentElement, scrollWidth, scrollLeft, clientWidth } = strip.current;
    setState({
      // Without the arrows, the strip would have all the room.
      isFit: (parentElement?.clientWidth ?? 0) >= scrollWidth,
      hasPrevious: scrollLeft > 0,
      hasNext: Math.round(scrollWidth - scrollLeft) > clientWidth,
    });
  });
  const slide = (direction: 1 | -1) => {
    const { current } = strip;
    current?.scrollBy({ left: (direction * current.scrollWidth * SLIDE_PERCENTAGE) / 100 });
  };

  return (
    <div className="c-slide-carousel">
      {!isFit && (
        <IconButton
          iconName="icon-previous"
          modifiers="m-small-items"
          isDisabled={!hasPrevious}
          ariaLabel={localize('core.slider.prevFrame')}
          onClick={() => slide(-1)}
        />
      )}
      <div ref={strip} className="c-slide-carousel__container" onScroll={measure}>
        {children}
      </div>
      <AutoSizer isHeightDisabled onResize={measure} />
      {!isFit && (
        <IconButton
          iconName="icon-next"
          modifiers="m-small-items"
          isDisabled={!hasNext}
          ariaLabel={localize('core.slider.nextFrame')}
          onClick={() => slide(1)}
        />
      )}
    </div>
  );
}
