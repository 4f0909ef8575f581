/*
 * Tests the slider and the scrolling strip in a real browser, where layout and movement are real.
 * `listVisible` compares the positions of slides with the viewport, so the tests see what a user
 * sees rather than the slider's state. Moves take time, so results are polled with `vi.waitFor` or
 * `expect.element`, while a plain `expect` marks what has to hold at once.
 */
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { setUpPopupPage } from '../popups/fakePage';
import { SlideCarousel } from './SlideCarousel';
import { Slider } from './Slider';
import type { SliderControl } from './useSlider';

setUpPopupPage();

const DAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
const slides = DAYS.map((day) => (
  <div key={day} style={{ height: 40 }}>
    {day}
  </div>
));

/** The texts of the slides that lie within the viewport. */
function listVisible() {
  const viewport = document.querySelector('.c-slider__viewport')?.getBoundingClientRect();
  return [...document.querySelectorAll('.c-slider__slide')]
    .filter((slide) => {
      const { left, right } = slide.getBoundingClientRect();
      // Leaves 5 px of tolerance at both edges; a slide that is cut off by more isn't listed.
      // Without a viewport, the list is empty.
      return viewport && left > viewport.left - 5 && right < viewport.right + 5;
    })
    .map(({ textContent }) => textContent);
}

test('arrows, markers and the owner turn the pages; the last one is full', async () => {
  const control = createRef<SliderControl>();
  const [onBeforeChange, onAfterChange] = [vi.fn(), vi.fn()];
  const screen = await render(
    <Slider
      slidesToShow={3}
      slidesToScroll={3}
      isInfinite={false}
      sliderControlRef={control}
      onBeforeChange={onBeforeChange}
      onAfterChange={onAfterChange}
    >
      {slides}
    </Slider>,
  );
  // Not polled: the first page has to be in place as soon as the slider is rendered.
  expect(listVisible()).toEqual(['Mon', 'Tue', 'Wed']);
  await expect.element(page.getByRole('button', { name: 'Previous' })).toBeDisabled();
  await page.getByRole('button', { name: 'Next' }).click();
  // Gets indexes of slides, not of pages, and is called when the move starts. `onAfterChange`
  // follows later, so it is polled.
  expect(onBeforeChange).toHaveBeenCalledExactlyOnceWith(0, 3);
  await vi.waitFor(() => expect(listVisible()).toEqual(['Thu', 'Fri', 'Sat']));
  await vi.waitFor(() => expect(onAfterChange).toHaveBeenCalledWith(3));
  await page.getByRole('button', { name: 'Page 3' }).click();
  // Seven slides in steps of three would start the third page at "Sun" and leave two gaps. Without
  // the endless mode, the slider stops at "Fri" instead, so two slides of the second page are
  // shown again.
  await vi.waitFor(() => expect(listVisible()).toEqual(['Fri', 'Sat', 'Sun']));
  await expect.element(page.getByRole('button', { name: 'Next' })).toBeDisabled();
  control.current?.goTo(0);
  await vi.waitFor(() => expect(listVisible()).toEqual(['Mon', 'Tue', 'Wed']));
  await screen.unmount();
  // The owner must not be left with the methods of a slider that is gone.
  expect(control.current).toBeNull();
});

test('an endless slider goes on from its end, without a second copy of any slide', async () => {
  const control = createRef<SliderControl>();
  await render(
    <Slider initialSlideIndex={6} sliderControlRef={control}>
      {slides}
    </Slider>,
  );
  await vi.waitFor(() => expect(listVisible()).toEqual(['Sun']));
  await page.getByRole('button', { name: 'Next' }).click();
  await vi.waitFor(() => expect(listVisible()).toEqual(['Mon']));
  // The slider has to go from "Sun" to "Mon" with the same seven elements, as copies would also
  // repeat their content for screen readers.
  expect(document.querySelectorAll('.c-slider__slide')).toHaveLength(7);
});

test('a slider plays until it is paused', async () => {
  const control = createRef<SliderControl>();
  const onBeforeChange = vi.fn();
  await render(
    <Slider
      isAutoplayEnabled
      autoplaySpeed={60}
      sliderControlRef={control}
      onBeforeChange={onBeforeChange}
    >
      {slides}
    </Slider>,
  );
  // A second call proves that the timer repeats.
  await vi.waitFor(() => expect(onBeforeChange.mock.calls.length).toBeGreaterThan(1));
  control.current?.pause();
  // Lets a move that is already under way finish before the calls are counted.
  await new Promise((resolve) => setTimeout(resolve, 100));
  const { length } = onBeforeChange.mock.calls;
  // More than three intervals of 60 ms, so a slider that still played would have moved again.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(onBeforeChange).toHaveBeenCalledTimes(length);
});

test('what is too high for its slide opens in a popup', async () => {
  // The content of 400 px can't fit into 150 px, so `BasicSlide` has to offer its button.
  await render(
    <div style={{ height: 150 }}>
      <Slider showMorePopupTitle="Travel policy">
        <div style={{ height: 400 }}>Book early</div>
      </Slider>
    </div>,
  );
  await page.getByRole('button', { name: 'Show more' }).click();
  const popup = page.getByRole('dialog', { name: 'Travel policy' });
  // Looks inside the dialog, because the slide behind it contains the same text.
  await expect.element(popup).toHaveTextContent('Book early');
  await popup.getByText('Close', { exact: true }).click();
  await expect.element(popup).not.toBeInTheDocument();
});

test('shadows lie over the neighbours, as wide as these can be seen', async () => {
  const mount = (centerPadding: string) => (
    <Slider isCenterMode withSideShadows centerPadding={centerPadding}>
      {slides}
    </Slider>
  );
  const screen = await render(mount('60px'));
  const listShadows = () => [...document.querySelectorAll<HTMLElement>('.c-slider__side-shadows')];
  // One shadow on each side, as wide as the visible edge of the neighbour.
  expect(listShadows().map(({ offsetWidth }) => offsetWidth)).toEqual([60, 60]);
  // "0px" is a non-empty string, but its number is 0, so there is no neighbour to cover.
  await screen.rerender(mount('0px'));
  expect(listShadows()).toEqual([]);
});

test('a strip has arrows while it doesn’t fit; each step is a tenth of all', async () => {
  const mount = (width: number) => (
    <div style={{ width }}>
      <SlideCarousel>
        <div style={{ width: 1000, height: 20 }} />
      </SlideCarousel>
    </div>
  );
  const screen = await render(mount(1000));
  const next = page.getByRole('button', { name: 'Next' });
  // The next check doesn't poll, so the strip gets a frame to measure itself first. Otherwise,
  // missing arrows could just mean that it hasn't measured yet.
  await new Promise(requestAnimationFrame);
  expect(next.elements()).toEqual([]);
  // Resizes the mounted strip, which has to notice by itself that 1000 px no longer fit into 850.
  await screen.rerender(mount(850));
  await expect.element(page.getByRole('button', { name: 'Previous' })).toBeDisabled();
  const strip = document.querySelector('.c-slide-carousel__container');
  await next.click();
  // A tenth of the content's 1000 px, not of the visible width.
  await vi.waitFor(() => expect(strip?.scrollLeft).toBe(100));
  await next.click();
  await next.click();
  // Three steps ask for 300 px, but the strip ends before that, so the last one stops at the end.
  await expect.element(next).toBeDisabled();
  await expect.element(page.getByRole('button', { name: 'Previous' })).toBeEnabled();
});
