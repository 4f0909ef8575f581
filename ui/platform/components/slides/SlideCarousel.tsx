import { localize } from '@tovu/i18n';
import { type ReactNode, useRef } from 'react';
import { IconButton } from '../buttons/IconButton';
import { AutoSizer } from '../display/AutoSizer';
import { useScrollerTabIndex } from '../popups/useScrollerTabIndex';
import { useStrip } from './useStrip';
import './SlideCarousel.css';
import './texts';

/** How far a click on an arrow scrolls the row, as a part of the row's whole width. */
const STEP = 0.1;

/** A row that scrolls horizontally, with arrows if its content doesn't fit. */
export function SlideCarousel({ children }: { children?: ReactNode }) {
  const strip = useRef<HTMLDivElement>(null);
  const { isFit, hasPrevious, hasNext, follow, shift, handleScrollEnd } = useStrip(strip, STEP);
  return (
    <div className="c-slide-carousel">
      {!isFit && (
        <IconButton
          iconName="icon-previous"
          modifiers="m-small-items"
          isDisabled={!hasPrevious}
          ariaLabel={localize('core.slider.prevFrame')}
          onClick={shift(-1)}
        />
      )}
      <div
        ref={strip}
        className="c-slide-carousel__container"
        tabIndex={useScrollerTabIndex(strip)}
        onScroll={follow}
        onScrollEnd={handleScrollEnd}
      >
        {children}
      </div>
      <AutoSizer isHeightDisabled onResize={follow} />
      {!isFit && (
        <IconButton
          iconName="icon-next"
          modifiers="m-small-items"
          isDisabled={!hasNext}
          ariaLabel={localize('core.slider.nextFrame')}
          onClick={shift(1)}
        />
      )}
    </div>
  );
}
