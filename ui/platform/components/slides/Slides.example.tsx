/*
 * Shows sliders and a strip with different settings, mostly filled with the same seven day cards.
 * Most examples only pass props. `MovedFromOutside` also holds a ref, through which a button
 * outside the slider moves it.
 */
import { type ReactNode, useRef } from 'react';
import { StyledButton } from '../buttons/StyledButton';
import { Tag } from '../display/Tag';
import { SlideCarousel } from './SlideCarousel';
import { Slider } from './Slider';
import type { SliderControl } from './useSlider';

const Slide = ({ children }: { children: ReactNode }) => (
  <div
    style={{
      height: '100%',
      margin: 'var(--space-4)',
      padding: 'var(--space-24) var(--space-12)',
      borderRadius: 'var(--radius-card)',
      background: 'var(--color-brand-chosen)',
      color: 'var(--color-ink)',
    }}
  >
    {children}
  </div>
);

const DAYS = ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'];
/**
 * The cards are created once and shared by the examples. Each shows three letters, such as "Mon"
 * for "Monday".
 */
const slides = DAYS.map((day) => <Slide key={day}>{day.slice(0, 3)}</Slide>);

export const OneAfterTheOther = () => <Slider>{slides}</Slider>;

/**
 * Seven slides moved three at a time start as `Math.ceil(7 / 3)`, or 3 pages, until the engine
 * reports its own count.
 */
export const ThreeAtOnce = () => (
  <Slider slidesToShow={3} slidesToScroll={3} isInfinite={false}>
    {slides}
  </Slider>
);

export const BetweenItsNeighbours = () => (
  <Slider isCenterMode centerPadding="60px" withSideShadows isArrowsOutside={false}>
    {slides}
  </Slider>
);

export const TwoRows = () => (
  <Slider rows={2} slidesToShow={2} mode={Slider.MODES.TRANSPARENT}>
    {slides}
  </Slider>
);

/**
 * A heading and seven paragraphs need more than the 180px of the box, so both slides are too high
 * for it.
 */
export const TooHigh = () => (
  <div style={{ height: 180 }}>
    <Slider showMorePopupTitle="Travel policy">
      {['Trains', 'Planes'].map((title) => (
        <div key={title}>
          <h3>{title}</h3>
          {DAYS.map((day) => (
            <p key={day}>On {day}, book at least two weeks ahead.</p>
          ))}
        </div>
      ))}
    </Slider>
  </div>
);

/**
 * `goTo` takes the index of a slide, counted from 0, so 4 is Friday. The ref is null until the
 * slider is mounted, hence the optional call.
 */
export function MovedFromOutside() {
  const control = useRef<SliderControl>(null);
  return (
    <>
      <p style={{ marginBottom: 'var(--space-12)' }}>
        <StyledButton label="To Friday" onClick={() => control.current?.goTo(4)} />
      </p>
      <Slider sliderControlRef={control} isArrowsShown={false} isAutoplayEnabled shouldPauseOnHover>
        {slides}
      </Slider>
    </>
  );
}

export const Strip = () => (
  <SlideCarousel>
    {DAYS.map((day) => (
      <Tag key={day} label={`${day}, 07:00 to 15:30`} />
    ))}
  </SlideCarousel>
);
