/*
 * Shows cards in a plain list if they all fit, or else in a slider with buttons and a page number.
 * The measured width determines the cards per page, and the current page is worked out on each
 * render from that and the page chosen last. The buttons turn the slider through its control; the
 * slider reports the move in `onBeforeChange`, which stores the new choice. The page number, the
 * disabled buttons and the inert cards then follow from the next render.
 */
import { localize } from '@tovu/i18n';
import { type CSSProperties, type ReactNode, useEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { classNames } from '../../core/dom/domUtils';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { getKey, listChildren } from '../../core/react/listChildren';
import { withColon } from '../../core/text/punctuation';
import { useIsCompactIconButton } from '../density/useDensity';
import { AutoSizer } from '../display/AutoSizer';
import { Icon } from '../icons/Icon';
import { Slider } from '../slides/Slider';
import type { SliderControl } from '../slides/useSlider';
import {
  CAROUSEL_SIZES,
  type ChosenPage,
  countCardsPerPage,
  findPage,
  fitsIntoList,
  getFirstCard,
  isOnPage,
} from './cardCarouselRules';
import './Card2Carousel.css';
import './texts';

interface Card2CarouselProps {
  children?: ReactNode;
  /** The noun after the total number of cards, such as "plans". */
  totalItemsName?: string;
  /** Whether all cards have the same width, and those of other pages are partly visible at the sides. */
  isFixedCardWidthWithOffset?: boolean;
  /**
   * Required even if the cards fit into a list, where none of these buttons is rendered.
   */
  trackingIds: { backToFirstBtn: string; prevBtn: string; nextBtn: string };
}

/** Pages through cards, or lists them when they all fit. */
export function Card2Carousel({
  children,
  totalItemsName,
  isFixedCardWidthWithOffset = false,
  trackingIds,
}: Card2CarouselProps) {
  const cards = listChildren(children);
  // Null while the cards are shown as a list, so each use has to allow for that.
  const slider = useRef<SliderControl>(null);
  const pageText = useRef<HTMLDivElement>(null);
  // Undefined until the first measurement, which the paging rules accept. A reported width of 0 is
  // ignored, and the last one stays.
  const [width, setWidth] = useState<number>();
  // Keeps the page together with the cards per page that it was counted with, and its first card.
  // Page 3 of five cards, two per page, is stored with card 3. At one card per page, the number 3
  // would be wrong, but the card leads to page 4.
  const [chosen, setChosen] = useState<ChosenPage>({ page: 1, perPage: 1, card: 0 });
  const perPage = countCardsPerPage(width, isFixedCardWidthWithOffset);
  const pageCount = Math.ceil(cards.length / perPage);
  // The upper limit matters when cards are removed. The lower one is applied last, since without
  // cards `pageCount` is 0 and the page must still be 1.
  const page = Math.max(Math.min(findPage(chosen, perPage), pageCount), 1);
  const paging = { page, pageCount, perPage, cardCount: cards.length };

  // When its width changes, the slider keeps its page number, under which other cards may stand now.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the slider itself turns pages.
  useEffect(() => slider.current?.goTo((page - 1) * perPage), [perPage]);

  // Moves the slider for a pressed button and then makes sure that the keyboard focus isn't lost.
  function turn(go: (control: SliderControl) => void) {
    // Renders the state set during the move at once. Otherwise the check below would still see the
    // buttons of the previous page, and a button about to be disabled would pass as enabled.
    flushSync(() => slider.current && go(slider.current));
    // If the clicked button is now disabled or removed, the text with the page's number gets the focus.
    if (!document.activeElement?.matches('.c-card-carousel__button:enabled')) {
      // A removed button leaves the focus on the page's body, and a disabled one may stay the
      // active element; the selector matches neither. The text has a `tabIndex` of -1, so it can
      // take the focus here without being a stop for Tab.
      pageText.current?.focus();
    }
  }

  const { MIN_CARD_WIDTH, MAX_CARD_WIDTH, SIDE_MARGIN } = CAROUSEL_SIZES;
  // Hands the sizes to the styles as custom properties, so that they are defined in one place. The
  // additional type is needed because `CSSProperties` doesn't know names that start with two
  // hyphens.
  const style: CSSProperties & Record<`--${string}`, string> = {
    '--card-carousel-min-width': `${MIN_CARD_WIDTH}px`,
    '--card-carousel-max-width': `${MAX_CARD_WIDTH}px`,
    '--card-carousel-side-margin-pos': `${SIDE_MARGIN}px`,
    '--card-carousel-side-margin-neg': `${-SIDE_MARGIN}px`,
  };
  // Compares the width with the number of all cards, not with those of one page: at 900 px three
  // cards form a list, while four need the slider.
  const isList = fitsIntoList(width, cards.length);
  return (
    <div
      className={classNames('c-card-carousel', useBackgroundModifiers(), {
        'm-compact-size': useIsCompactIconButton(),
      })}
      style={style}
    >
      <AutoSizer isHeightDisabled onResize={(size) => size.width && setWidth(size.width)} />
      {isList ? (
        <div className="c-card-carousel__card-list">
          {cards.map((card, index) => (
            <div key={getKey(card, index)} className="c-card-carousel__card-list-item">
              {card}
            </div>
          ))}
        </div>
      ) : (
        <>
          <Slider
            slidesToShow={perPage}
            slidesToScroll={perPage}
            isPaginationShown={false}
            isArrowsShown={false}
            isBottomPadding={false}
            isInfinite={false}
            withSlideWrapper={false}
            isVariableWidth={isFixedCardWidthWithOffset}
            isSidesOverflow={isFixedCardWidthWithOffset}
            speed={500}
            sliderControlRef={slider}
            onBeforeChange={(_, next) => {
              // `next` is the index of the first card to be shown. With three per page, 3 gives
              // page 2. The last page of seven cards may begin at 4 to be full, and rounding up
              // gives ceil(4 / 3) + 1 = 3, where rounding down would give 2.
              const nextPage = Math.ceil(next / perPage) + 1;
              // After a change of width, the effect above moves the slider to the page that is
              // already current. Storing that would overwrite the page chosen by the user, which
              // has to return with the former width.
              if (nextPage === page) return;
              // The first card isn't simply `next`, as the last page is filled up with cards of
              // the one before: with five cards, two per page, page 3 begins at card 3 and not at
              // 4.
              setChosen({
                page: nextPage,
                perPage,
                card: getFirstCard({ ...paging, page: nextPage }),
              });
            }}
          >
            {cards.map((card, index) => (
              <div
                key={getKey(card, index)}
                className="c-card-carousel-slider-card-wrapper"
                style={{
                  width: isFixedCardWidthWithOffset ? CAROUSEL_SIZES.CARD_SLOT : '100%',
                }}
                inert={!isOnPage(index, paging)}
              >
                <div className="c-card-carousel-slider-card">{card}</div>
              </div>
            ))}
          </Slider>
          <div className="c-card-carousel__slider-footer">
            <div className="c-card-carousel__pagination">
              <div className="c-card-carousel__buttons-list">
                <CarouselButton
                  icon="icon-back-link-arrow"
                  label={localize('core.slider.prevSlide')}
                  trackingId={trackingIds.prevBtn}
                  isDisabled={page === 1}
                  onClick={() => turn((control) => control.goPrev())}
                />
                <CarouselButton
                  icon="icon-link-arrow"
                  label={localize('core.slider.nextSlide')}
                  trackingId={trackingIds.nextBtn}
                  isDisabled={page === pageCount}
                  onClick={() => turn((control) => control.goNext())}
                />
                {/* The button back to the first page comes last, so that the other buttons keep their
                    position. */}
                {page > 1 && page === pageCount && (
                  <CarouselButton
                    icon="icon-double-caret-left"
                    label={localize('core.slider.backToFirstSlide')}
                    trackingId={trackingIds.backToFirstBtn}
                    onClick={() => turn((control) => control.goTo(0))}
                  />
                )}
              </div>
              <div ref={pageText} className="c-card-carousel__pagination-text" tabIndex={-1}>
                {page} {localize('core.of')} {pageCount}
              </div>
            </div>
            <div className="c-card-carousel__total">
              {withColon(localize('hr.total'))} {cards.length}{' '}
              {totalItemsName ?? localize('core.slider.items', [cards.length])}
            </div>
          </div>
        </>
      )}
    </div>
  );
}

interface CarouselButtonProps {
  icon: string;
  label: string;
  trackingId: string;
  /**
   * If left out, the button is enabled, as for the one back to the first page, which is removed
   * instead of disabled.
   */
  isDisabled?: boolean;
  onClick: () => void;
}

/**
 * `turn` finds these buttons by their class to decide whether the focus is still on a usable one,
 * so the two must change together. The label names the button, which has no text of its own.
 */
const CarouselButton = ({ icon, label, trackingId, isDisabled, onClick }: CarouselButtonProps) => (
  <button
    type="button"
    className="c-card-carousel__button"
    aria-label={label}
    data-tracking-id={trackingId}
    disabled={isDisabled}
    onClick={onClick}
  >
    <Icon icon={icon} />
  </button>
);
