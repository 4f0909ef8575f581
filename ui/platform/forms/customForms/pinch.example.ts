/**
 * Drives the page preview with synthetic touch events, moving two fingers apart or together by 12
 * px per step, and returns the median and slowest step times.
 */
const STEP = 12;

/** Simulates a pinch on a page, and measures how many ms each step takes to render. */
export function pinch(from: number, to: number) {
  const target = document.querySelector('.c-preview-wrapper') as HTMLElement;
  const { left, top } = target.getBoundingClientRect();
  const send = (type: string, distance: number) => {
    const touches = [-1, 1].map(
      (side, identifier) =>
        new Touch({
          identifier,
          target,
          clientX: left + 150 + (side * distance) / 2,
          clientY: top + 100,
        }),
    );
    target.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }));
  };
  send('touchstart', from);
  send('touchmove', from);
  const times: number[] = [];
  const step = to > from ? STEP : -STEP;
  // The distance must hit `to` exactly, so the two distances have to differ by a multiple of 12,
  // but not by 0: 100 to 160 works.
  for (let distance = from + step; distance !== to; distance += step) {
    const start = performance.now();
    send('touchmove', distance);
    // Reading the layout forces the browser to compute it now, so the measured time includes it.
    document.body.getBoundingClientRect();
    times.push(performance.now() - start);
  }
  send('touchend', to);
  times.sort((a, b) => a - b);
  return { median: times[times.length >> 1] ?? 0, slowest: times.at(-1) ?? 0 };
}
