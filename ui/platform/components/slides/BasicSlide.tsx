/*
 * Shows content in a slide of limited height and offers a "show more" button if the content is
 * higher than that. An effect compares the heights of two nested elements, at first and after each
 * change of size, and keeps the result in `isFit`. The button hands the same children to a popup,
 * so they are rendered a second time there, with their own state, while the slide keeps its copy.
 */
import { localize } from '@tovu/i18n';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { Button } from '../buttons/Button';
import { StyledButton } from '../buttons/StyledButton';
import { POPUP_WIDTH, PopupWrapper } from '../popups/PopupWrapper';
import { type ShownInPopup, ViewPopupService } from '../popups/ViewPopupService';
import './BasicSlide.css';
import './texts';

interface BasicSlideProps {
  children?: ReactNode;
  /** Whether the whole content can be opened in a popup if it is too high for the slide. */
  isUseShowMore?: boolean;
  showMorePopupTitle?: ReactNode;
}

export function BasicSlide({
  children,
  isUseShowMore = true,
  showMorePopupTitle,
}: BasicSlideProps) {
  const slide = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  // Starts as true, so the button isn't rendered before a measurement has shown the need for it.
  const [isFit, setIsFit] = useState(true);
  // Measures before the browser paints, so that the button doesn't appear a moment after the
  // slide. The effect runs once, which is enough because both elements stay mounted as long as the
  // slide.
  useLayoutEffect(() => {
    const [outer, inner] = [slide.current, content.current];
    if (!outer || !inner) return undefined;
    // Content of 400 px in a slide of 150 px doesn't fit; equal heights do.
    const check = () => setIsFit(outer.clientHeight >= inner.offsetHeight);
    check();
    const observer = new ResizeObserver(check);
    // Both are observed, since the slide can shrink, and the content can grow, without a new
    // render of this component.
    observer.observe(outer);
    observer.observe(inner);
    return () => observer.disconnect();
  }, []);

  // The element is created without `close`, which is why the container below has to cope with its
  // absence.
  const showAll = () =>
    ViewPopupService.showPopup({
      baseId: 'slide',
      componentElement: (
        <SliderShowMorePopupContainer title={showMorePopupTitle} content={children} />
      ),
    });
  return (
    <div className={classNames('c-basic-slide', isFit && 'm-content-fit')}>
      <div ref={slide} className="c-basic-slide__content-wrapper">
        <div ref={content} className="c-basic-slide__content">
          {children}
        </div>
      </div>
      {!isFit && isUseShowMore && (
        <Button
          noPresetStyles
          buttonClasses="c-basic-slide__show-more-btn"
          label={localize('actions.showMore')}
          title={localize('actions.showMore')}
          trackingId="5020ce92-ffdf-4ebe-a9ac-54aeb83f34f0"
          onClick={showAll}
        />
      )}
    </div>
  );
}

interface Slide {
  title?: ReactNode;
  content?: ReactNode;
}

/** Shows the whole content of a slide that is too high for its slider. */
const SliderShowMorePopupView = ({ title, content, onClose }: Slide & { onClose?: () => void }) => (
  <PopupWrapper
    width={POPUP_WIDTH.WIDE}
    trackingIdRoot="3ba24261-838a-4be9-bdc1-634352d6b362"
    onClose={onClose}
  >
    <PopupWrapper.Header title={title} />
    <PopupWrapper.Body>{content}</PopupWrapper.Body>
    <PopupWrapper.Footer>
      <StyledButton
        primary
        label={localize('actions.close')}
        trackingId="c66ddf0d-d5a5-4e77-bf6f-052ef0a4eb5a"
        onClick={onClose}
      />
    </PopupWrapper.Footer>
  </PopupWrapper>
);

/**
 * Wraps `close` so that the click event of the button isn't passed to it as an argument. Without
 * `close`, `onClose` stays undefined.
 */
const SliderShowMorePopupContainer = ({ close, ...slide }: Slide & ShownInPopup) => (
  <SliderShowMorePopupView {...slide} onClose={close && (() => close())} />
);
