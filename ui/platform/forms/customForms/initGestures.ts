export interface Point {
  x: number;
  y: number;
}

interface Gestures {
  onTap(target: Element): void;
  onDoubleTap(point: Point): void;
  /** Called when two fingers begin to pinch. Returns a callback for their further movements. */
  onPinch(center: Point): (factor: number, center: Point) => void;
}

/** The longest time between the two taps of a double tap, in ms. `TAP_DISTANCE` is in px. */
const DOUBLE_TAP = 300;
const TAP_DISTANCE = 150;
/** How many px the distance between two fingers has to change to count as a pinch. Until then, they scroll. */
const PINCH_START = 10;

/** Listens to taps and pinches until the returned function is called. The browser handles scrolling. */
export function initGestures(element: HTMLElement, gestures: Gestures) {
  const listening = new AbortController();
  const { signal } = listening;
  const endPinches = listenToPinches(element, gestures, signal);
  const taps = listenToTaps(element, gestures, signal);
  return () => {
    listening.abort();
    endPinches();
    taps.cancel();
  };
}

function listenToTaps(element: HTMLElement, gestures: Gestures, signal: AbortSignal) {
  let waiting: (Tap & { timer: ReturnType<typeof setTimeout> }) | undefined;
  const cancel = () => {
    clearTimeout(waiting?.timer);
    waiting = undefined;
  };
  const finish = () => {
    const target = waiting?.target;
    cancel();
    if (target) gestures.onTap(target);
  };
  const handleClick = (event: MouseEvent) => {
    const target = event.target as Element;
    // A click by keyboard or screen reader counts at once, since it is never part of a double tap.
    if (event.detail === 0) return gestures.onTap(target);
    const point = { x: event.clientX, y: event.clientY };
    if (waiting && isSamePlace(waiting, { point, target })) {
      cancel();
      return gestures.onDoubleTap(point);
    }
    finish();
    waiting = { timer: setTimeout(finish, DOUBLE_TAP), point, target };
  };
  element.addEventListener('click', handleClick, { signal });
  return { cancel };
}

interface Tap {
  point: Point;
  target: Element;
}

/** Whether two taps form a double tap. Taps on different buttons are separate clicks. */
const isSamePlace = (a: Tap, b: Tap) =>
  a.target.closest('button') === b.target.closest('button') &&
  getDistance(a.point, b.point) <= TAP_DISTANCE;

function listenToPinches(element: HTMLElement, gestures: Gestures, signal: AbortSignal) {
  let start: number | undefined;
  let follow: ReturnType<Gestures['onPinch']> | undefined;
  const end = () => {
    start = undefined;
    follow = undefined;
  };
  const handleMove = (event: TouchEvent) => {
    const [a, b] = Array.from(event.touches, ({ clientX: x, clientY: y }) => ({ x, y }));
    if (!a || !b || event.touches.length > 2) return end();
    const distance = getDistance(a, b);
    const center = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
    start ??= distance;
    if (!follow) {
      if (Math.abs(distance - start) < PINCH_START) return;
      // The zoom is relative to the fingers' distance now, since the page would jump otherwise.
      start = distance;
      follow = gestures.onPinch(center);
    }
    if (event.cancelable) event.preventDefault();
    follow(distance / start, center);
  };
  element.addEventListener('touchstart', end, { signal, passive: true });
  element.addEventListener('touchmove', handleMove, { signal, passive: false });
  element.addEventListener('touchend', end, { signal, passive: true });
  element.addEventListener('touchcancel', end, { signal, passive: true });
  return end;
}

const getDistance = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y);
