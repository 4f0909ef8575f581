const STEP = 12;

/** Two fingers move apart or together over a page; tells how many ms a step takes until the page stands again. */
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
  for (let distance = from + step; distance !== to; distance += step) {
    const start = performance.now();
    send('touchmove', distance);
    document.body.getBoundingClientRect();
    times.push(performance.now() - start);
  }
  send('touchend', to);
  times.sort((a, b) => a - b);
  return { median: times[times.length >> 1] ?? 0, slowest: times.at(-1) ?? 0 };
}
